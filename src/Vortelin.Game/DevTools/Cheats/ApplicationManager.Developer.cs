/*
 * Shortcuts for the developer panel that grant currency, items, pets and perks, finish missions,
 * and empty the mail, egg and event data. They work on the live records of the one DataManager,
 * reached through Records, so the running game sees a change at once. Two go other ways:
 * completing the daily missions works through the rows of the open menu, and the online login
 * waits for a reply from the web service.
 */
using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

// Operations for the developer panel. They change the records in place and save nothing.
public sealed partial class ApplicationManager : IHasOptions
{
    private const string DeveloperCategory = "Application";
    private const int LastPetKind = 99;
    private const int CheatStack = 1000;
    /// <summary>
    /// 99 days in seconds: 99 * 86,400 = 8,553,600, which fits an int.
    /// </summary>
    private const int CheatMailLifetime = 99 * (int)TimeSpan.SecondsPerDay;

    private static DataManager Records => DataManager.Instance;

    /// <summary>
    /// Rules out 90, 91 and 96 to 99, which leaves 93 of the numbers 1 to 99. It sets no outer
    /// bounds, so 0 or 100 would pass; the caller has to supply the range.
    /// </summary>
    public static bool IsPetImplemented(IPetInfo.PetType pet) => (int)pet is not (90 or 91 or (>= 96 and <= 99));

    /// <summary>
    /// Fills the list rows, not the mission records directly, so it does nothing unless the main
    /// menu and its season pass panel exist.
    /// </summary>
    [Option(DeveloperCategory)]
    public void CheatForceCompleteForAllDailyMissions() =>
        MainMenuScreenController
            .Current?.seasonPassPanel?.missionController.missionTab.containerDailyMissions.GetAllInChildren<DailyMissionListRowController>()
            .ForEach(row => row.ForceFillData());

    [Option(DeveloperCategory)]
    public void CheatForceCompleteForTreasureHunt() =>
        Records.treasureHuntData.treasureLandDatas.ForEach(land => land.status = TreasureLandData.Status.FinishHunting);

    [Option(DeveloperCategory)]
    public void CheatDeleteAllMails() => ClearMail();

    public void ClearMail() => Records.mailBoxData.listMails.Clear();

    [Option(DeveloperCategory)]
    public void CheatDumpDailyMissionInternalData()
    {
        // A mission whose info can't be found is still listed, with an empty type between the
        // brackets.
        var missions = Records.missionData.dailyMissions;
        var lines = missions.Select(mission => $"{mission.missionId} ({mission.GetMissionInfo()?.type})\n");
        Log.Info($"{missions.Count} missions:\n(?){string.Concat(lines)}");
    }

    [Option(DeveloperCategory)]
    public void CheatDumpSPMissionInternalData() =>
        Log.Info(
            string.Concat(Records.missionData.currentWeeklyMissions.SelectMany(week => week).Select(DescribeMission))
        );

    [Option(DeveloperCategory)]
    public void CheatGetDiamond()
    {
        var player = Records.playerData;
        player.Diamond += 10_000;
        player.gold += 100_000;
        player.staminaInfo.stamina += CheatStack;
        player.timeToRegainStamina = PlayerData.zeroTime;
    }

    [Option(DeveloperCategory)]
    public void CheatClearEvent21Data()
    {
        // Either event may have no data, so each is checked on its own and a missing one is
        // skipped.
        if (Records.metaEvent_21_Data is { } pets)
            (pets.petBuyCount, pets.petWeights) = (0, []);
        if (Records.metaEvent_22_Data is { } gear)
            (gear.equipmentBuyCount, gear.equipmentWeights) = (0, []);
    }

    [Option(DeveloperCategory)]
    public void CheatClearAllEggSlots() => Records.inventoryData.eggStoreData.slots.ForEach(slot => slot.ResetData());

    [Option(DeveloperCategory)]
    public void CheatRefillAllEggSlots()
    {
        // Emptying the slots first makes the loop replace the eggs already there as well as fill
        // the free slots. The loop ends only when the store reports that it can take no more, so
        // AddEgg has to use up room on each pass.
        CheatClearAllEggSlots();
        var store = Records.inventoryData.eggStoreData;
        while (store.canAddEgg)
            store.AddEgg(
                Rng.Pick([ItemID.silverEgg, ItemID.goldEgg, ItemID.MagicalEgg, ItemID.SuperMagicalEgg]),
                IMountInfo.MountType.None
            );
    }

    [Option(DeveloperCategory)]
    public void Cheat1000SoulstoneForEachBrivel()
    {
        // Steps through the numeric values of the enum, so any member placed between these two
        // would be granted as well. Number 07 is passed over.
        for (var stone = ItemID.SoulStone_Brivel_00; stone <= ItemID.SoulStone_Brivel_09; stone++)
        {
            if (stone != ItemID.SoulStone_Brivel_07)
                Records.inventoryData.AddStackableItem(stone, CheatStack);
        }
    }

    [Option(DeveloperCategory)]
    public void AddPetShard()
    {
        Records.inventoryData.AddStackableItem(ItemID.Shard_Riroravu_PetFoodSkill, CheatStack);
        Records.inventoryData.AddStackableItem(ItemID.Shard_Riroravu_00, CheatStack);
    }

    [Option(DeveloperCategory)]
    public void CheatLoginOnline()
    {
        var service = WebserviceHelper.instance;
        service.CheatLoginOnline(
            (ok, _, reply) =>
            {
                // A failed login or an empty reply leaves the present credentials as they are.
                if (ok && reply != null)
                    (service.tf, service.accessToken) = (reply.tf, reply.accessToken);
            }
        );
    }

    [Option(DeveloperCategory)]
    public void CheatUnlockAllPets()
    {
        // Number 0 is left out by starting at 1, and IsPetImplemented drops the gaps, so AddNewPet
        // runs 93 times, each time with evolution level 5.
        foreach (
            var kind in Enumerable
                .Range(1, LastPetKind)
                .Select(number => (IPetInfo.PetType)number)
                .Where(IsPetImplemented)
        )
            Records.petData.AddNewPet(kind, levelEvolution: 5);
    }

    [Option(DeveloperCategory)]
    public void CheatClearAllPets()
    {
        var pets = Records.petData;
        pets.listPetDetail.Clear();
        // The left and right pets are held apart from the list; without this they would still
        // point to pets that were removed from it.
        pets.currentPetOnLeftDetail = pets.currentPetOnRightDetail = null;
    }

    [Option(DeveloperCategory)]
    public void CheatResetBattlePassToFirstSeason()
    {
        // The ID is set before the reset, so that the reset already finds season 0.
        Records.playerData.seasonPassData.ID = 0;
        ResetSeasonPass();
    }

    [Option(DeveloperCategory)]
    public void CheatUnlockAllBattlePassPerks()
    {
        List<ItemID> perks =
        [
            ItemID.EggHatchPerk,
            ItemID.EggChangeDropRatePerk,
            ItemID.GoldPerk,
            ItemID.DoublePetEXPPerk,
            ItemID.FreeDailyShopRefreshPerk,
            ItemID.IncreaseUpgradeEquipmentSuccessRatePerk,
        ];
        perks.ForEach(Records.playerData.UnlockPerk);
    }

    [Option(DeveloperCategory)]
    public void SendMailBattlePass() =>
        Records.mailBoxData.CreateAndAddNewMail(
            "Shit Reward",
            MailDetail.MailType.SeasonPassReward,
            new WSRewardData(ItemID.battlePass, 1),
            CheatMailLifetime
        );

    [Option(DeveloperCategory)]
    public void TestRefreshDailyMission() => StartRoutine(WaitAndRefreshData());

    private static string DescribeMission(WSOrderedMissionDetail mission)
    {
        var info = mission.GetMissionInfo();
        // The first match wins, so a mission with both flags is shown as a single value. Missing
        // info matches neither pattern and ends at "(?)", the same as info with no flag set.
        var counting = info switch
        {
            { countAsASingleValue: true } => "countAsASingleValue",
            { countAsHighScore: true } => "countAsHighScore",
            _ => "(?)",
        };
        return $"ID: {mission.missionId} Type: {info?.type} Statistics type: {counting} Current/Target: {mission.currentValue}/{mission.GetRealTargetValue()}\n";
    }
}
