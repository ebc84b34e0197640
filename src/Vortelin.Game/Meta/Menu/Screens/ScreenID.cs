/*
 * The numbers are written out, so a name can be inserted or moved without shifting the others; a
 * value kept or sent as a number relies on them staying as they are.
 */
namespace Vortelin.Game;

/// <summary>The places that <see cref="MainMenuScreenController.GoToScreen"/> can take the player to.</summary>
public enum ScreenID
{
    Home = 0,
    BrivelDetail = 1,
    BrivelDetailSkill = 2,
    BrivelDetailEquipment = 3,
    PetList = 4,
    ShopSoulstone = 5,
    ShopPet = 6,
    ShopEquipment = 7,
    LeaderboardFriend = 8,
    LeaderboardLeague = 9,
    TreasureHunt = 10,
    Ranking = 11,
    LuckyWheel = 12,
    CashShop = 13,
    Dungeon = 14,
    StoryMode = 15,
    Vudidodu = 16,
    Settings = 17,
    Mission = 18,
    EggCollectors = 19,
    BossRaid = 20,
}
