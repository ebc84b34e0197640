/*
 * Attaches the components that run waves, maps and live events to a battle node, and gathers the
 * rules of the game modes. The build methods do not call one another. Where a manager needs a
 * helper, the helper is attached to the same node first, because the initializer runs before the
 * outer Attach.
 */
namespace Vortelin.Content;

// The wave sequencer, the authored-map loader, the live events and the mode rules.
public sealed partial class BattleScene
{
    /// <summary>
    /// Ends in "#" because the name of a mode's entry is added to it, as in "modes/rules#tower".
    /// </summary>
    private const string RulesTable = "modes/rules#";

    private static WaveManager BuildWaveManager(Node node) =>
        node.Attach(
            new WaveManager
            {
                myUtility = node.Attach(new UtilityForWaveManager()),
                eggItem = Items.Egg,
                additionalRewardChestItem = Items.RewardChest,
                randomIndexMagicChestContainAdditionalReward = new(1, 3),
                monsterTypeList = Troops.ListByKind(),
            }
        );

    private static MapController BuildMapController(Node node) => node.Attach(new MapController());

    /// <summary>
    /// Both kinds of event have a manager of their own on this node, and EventInGameManager holds
    /// the references to them.
    /// </summary>
    private static EventInGameManager BuildEventManager(Node node) =>
        node.Attach(
            new EventInGameManager
            {
                wordEventManager = node.Attach(new WordEventManager { itemWordEventPrefab = Items.WordLetter }),
                eventSummonSpecialMonsterManager = node.Attach(
                    new EventSummonSpecialMonsterManager
                    {
                        timeSummonSetting = new(15, 40),
                        pathOfEventMonsterType_01 = "EventMonster01",
                    }
                ),
            }
        );

    /// <summary>
    /// The three elemental lands share one type but load separate entries. The boss raid's rules
    /// come from GameInformation instead of the table, so its instance and bossRaidInfo must be set
    /// before this runs.
    /// </summary>
    private static BattleModes BuildModes() =>
        new()
        {
            tutorialModeInfo = Tables.Load<TutorialModeInfo>(RulesTable + "tutorial"),
            endlessModeInfo = Tables.Load<UnLimitedModeInfo>(RulesTable + "endless"),
            survivalDodgingModeInfo = Tables.Load<SurvivalDodgingModeInfo>(RulesTable + "survival"),
            interChangeModeInfo = Tables.Load<InterChangeModeInfo>(RulesTable + "interchange"),
            elementalFireLandModeInfo = Tables.Load<ElementalLandModeInfo>(RulesTable + "fireLand"),
            elementalWaterLandModeInfo = Tables.Load<ElementalLandModeInfo>(RulesTable + "waterLand"),
            elementalWoodLandModeInfo = Tables.Load<ElementalLandModeInfo>(RulesTable + "woodLand"),
            tourTheSkyModeInfo = Tables.Load<TourTheSkyModeInfo>(RulesTable + "tour"),
            towerOfTrialsModeInfo = Tables.Load<TowerOfTrialsModeInfo>(RulesTable + "tower"),
            storyModeInfo = Tables.Load<StoryModeInfo>(RulesTable + "story"),
            bossRaidModeInfo = GameInformation.instance.bossRaidInfo.ModeInfo,
        };
}
