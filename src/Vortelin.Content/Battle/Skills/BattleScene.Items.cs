/*
 * Attaches the scene's ItemManager and gives it the templates for gold, team level-ups and super
 * power.
 */
namespace Vortelin.Content;

public sealed partial class BattleScene
{
    private static ItemManager BuildItemManager(Node node) =>
        node.Attach(
            new ItemManager
            {
                itemGoldHolder = Items.GoldHolder,
                itemTeamLevelUp = PowerUps.TeamLevelUp,
                itemSuperPower = PowerUps.SuperShot,
            }
        );
}
