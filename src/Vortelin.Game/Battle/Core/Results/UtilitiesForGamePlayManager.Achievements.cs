/*
 * Derives achievement values from a battle's tally and the equipped pets and mount. Feats is the
 * single source for both uses: GenerateAchievementStatistic turns it into the list that is posted
 * with the score, and AddValueToAchievementData applies it to the local achievements after the
 * reply. A feat added to that table therefore reaches both.
 */
using static Vortelin.Game.AchievementValueType;

namespace Vortelin.Game;

// What a battle does for the achievements.
public static partial class UtilitiesForGamePlayManager
{
    public static List<WSAchievementStatistic> GenerateAchievementStatistic(GamePlayManager gamePlayManager) =>
        [
            .. Feats(gamePlayManager.collectionInfo)
                .Where(feat => HasAchievementWithType(feat.Kind))
                .Select(feat => new WSAchievementStatistic { type = (int)feat.Kind, quantity = feat.Value }),
        ];

    /// <summary>Whether an achievement of this kind is still open.</summary>
    public static bool HasAchievementWithType(AchievementValueType kind) =>
        Data.achievementData.achievements.Any(achievement =>
            achievement.GetAchievementInfo()?.type == kind && !achievement.IsCompleted()
        );

    /// <summary>
    /// Unlike the posted list, this doesn't filter by open achievements; each feat that Feats
    /// yields is passed on.
    /// </summary>
    public static void AddValueToAchievementData(GamePlayManager gamePlayManager)
    {
        foreach (var (kind, value) in Feats(gamePlayManager.collectionInfo))
        {
            // These two are worth 1 per battle and add up over battles. The others pass this
            // battle's own figure as the value to set.
            if (kind is Get9999Score or Get4999Score)
                Data.achievementData.AddValueToAchievement(kind, value);
            else
                Data.achievementData.SetValueToAchievement(kind, value);
        }
    }

    private static IEnumerable<Count<AchievementValueType>> Feats(CollectionInfo tally)
    {
        var bosses = tally.numBossesKilled;
        // The pattern needs a mount to be present: without one it is false, and the feat counts 0.
        var isUnequipped =
            Data.mountData.currentMountDetail is { weaponData: null, clothesData: null, jewelryData: null };
        // The two score feats need an exact hit: 9999 yields 1 for Get9999Score, while 10000
        // yields nothing.
        Count<AchievementValueType>[] feats =
        [
            new(KillBossWithoutPet, LeftPet == null && RightPet == null ? bosses : 0),
            new(KillBossIn1Game, bosses),
            new(KillBossWithoutEquipment, isUnequipped ? bosses : 0),
            new(KillBossWithoutSpecialSkill, tally.maxStageWithoutSpecialSkill),
            new(Get9999Score, tally.score == 9999 ? 1 : 0),
            new(Get4999Score, tally.score == 4999 ? 1 : 0),
            new(DontKillChest, tally.numMonsterMagicChestAlived),
            new(EatDoubleGunConinuously, tally.maxDualShotContinuouslyCollectedCount),
            new(RiradudaSwitchElement, tally.riradudaSwitchElementCount),
            new(AntabaEatBullet, tally.antabaEatBulletCount),
            new(KillBossWith2Flatbill, BothPetsAre(IPetInfo.PetType.Pet_02) ? bosses : 0),
            new(KillTavrinWith2Glimhorn, BothPetsAre(IPetInfo.PetType.Pet_36) ? tally.numBoss08Killed : 0),
            new(KillBossWith2Tuskbelly, BothPetsAre(IPetInfo.PetType.Pet_01) ? bosses : 0),
            new(UsePetCoinTealCreateCoin, tally.coinTealGoldCount),
            new(UsePetDuskmaneKillBoss, tally.bossKilledByDuskmaneCount),
        ];
        // Zeros are dropped, so a battle without a feat can't set that achievement's value to 0.
        return feats.Where(feat => feat.Value > 0);
    }

    /// <summary>
    /// An empty slot compares as false, so one matching pet alone is not enough.
    /// </summary>
    private static bool BothPetsAre(IPetInfo.PetType kind) => LeftPet?.petType == kind && RightPet?.petType == kind;
}
