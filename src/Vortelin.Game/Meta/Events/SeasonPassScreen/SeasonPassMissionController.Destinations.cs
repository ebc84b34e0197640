/*
 * Decides where the "Go" of a mission takes the player. GoToPlaceOf looks up the mission's info,
 * raises the hub's tutorial flag for endless kinds, then opens the screen that
 * GetScreenIdFromMissionType picks. The two mappings are separate and overlap:
 * CollectGoldPerSession counts as endless, yet leads to Home. A new mission kind has to be checked
 * against both, since one left out of the switch goes to the league leaderboard.
 */
using static Vortelin.Game.MissionInfomation.MissionValueType;

namespace Vortelin.Game;

public sealed partial class SeasonPassMissionController
{
    /// <summary>Where a mission's "Go" leads.</summary>
    public static ScreenID GetScreenIdFromMissionType(MissionInfomation.MissionValueType type) =>
        type switch
        {
            OpenVideoGiftBox
            or CollectGoldPerSession
            or KillTavrin
            or KillTavrinPrerequisite
            or KillBossWithoutTakingDamage
            or OpenBattleGiftBox
            or KillBossPerSession
            or KillMagicalChestInLeague => ScreenID.Home,
            FeedBrivelTillUpLevel or EvolveBrivel or SummonOrEvolveBrivel or LevelUpBrivel => ScreenID.BrivelDetail,
            UpgrageSkillBrivel => ScreenID.BrivelDetailSkill,
            UpgradeEquipmentSuccess or UpgradeEquipment => ScreenID.BrivelDetailEquipment,
            FeedPet or EvolvePet or UpgradeSkillPet or EquipPet or LevelUpPet => ScreenID.PetList,
            BuySoulstone or BuyInDailyShop => ScreenID.ShopSoulstone,
            BuyPet or BuyInGachaShop or OpenFreeGacha => ScreenID.ShopPet,
            BuyEquipment => ScreenID.ShopEquipment,
            InviteFriend or SendEnergy => ScreenID.LeaderboardFriend,
            StartTreasureHunt or FinishTreasureHunt => ScreenID.TreasureHunt,
            RollLuckyWheel => ScreenID.LuckyWheel,
            WatchAd => ScreenID.CashShop,
            DestroyEnemyBullets or PassStage or CollectStars or UseConsumableItem => ScreenID.StoryMode,
            BackupData or BindAccount => ScreenID.Settings,
            OpenEgg or HatchEgg => ScreenID.EggCollectors,
            // All the other kinds are done in battle.
            _ => Enum.IsDefined(type) ? ScreenID.LeaderboardLeague : ScreenID.Home,
        };

    /// <summary>Whether a mission is done in endless battles, which its "Go" may have to explain.</summary>
    public static bool CanMissionTypeTriggersIntroduction(MissionInfomation.MissionValueType type) =>
        type
            is PlayEndless
                or CollectGold
                or CollectPowerUp
                or KillMonster
                or KillBoss
                or KillXTypeOfMonster
                or LevelUpPetInBattle
                or CollectGoldPerSession
                or CollectEggDuringEndless;

    private static void GoToPlaceOf(DailyMissionListRowController row)
    {
        // Without info there is no type to choose a screen by, so the click leads nowhere.
        if (row.missionDetail.GetMissionInfo() is not { } info)
            return;
        // Raised before GoToScreen, so that the flag is already set when the screen changes. Other
        // kinds leave it as it is and don't clear it.
        if (CanMissionTypeTriggersIntroduction(info.type))
            Hub.needShowEndlessModeTutorialThroughStarter = true;
        // FeedPet, for example, opens PetList. PlayEndless has no arm of its own and gets
        // LeaderboardLeague, while a number that the enum doesn't define gets Home.
        Hub.GoToScreen(GetScreenIdFromMissionType(info.type));
    }
}
