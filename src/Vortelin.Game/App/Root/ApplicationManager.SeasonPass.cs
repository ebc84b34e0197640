using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    private const int SeasonRewardMailLifetime = 7 * (int)TimeSpan.SecondsPerDay;
    private const int FoodPetLevel = 10;

    private static SeasonPassData SeasonPass => DataManager.Instance.playerData.seasonPassData;

    private static SeasonPassPanel? SeasonPanel => MainMenuScreenController.Current?.seasonPassPanel;

    /// <summary>Starts the next season. What was earned in the old one and not claimed goes to the mail box.</summary>
    public void ResetSeasonPass() => SeasonPass.Reset(() => SeasonPanel?.ShowOffline(), CloseSeason, OpenSeason);

    /// <summary>Claims the finished weekly missions: answers their season points, and mails their other rewards.</summary>
    public int CollectPointsFromUnclaimedMissions()
    {
        var missions = DataManager
            .Instance.missionData.currentWeeklyMissions.SelectMany(week => week)
            .Where(mission => mission.IsCompleted() && !mission.isClaimedReward)
            .ToList();
        foreach (var mission in missions)
        {
            mission.isClaimedReward = true;
            SeasonPass.AddCompletedMission(mission.WiseClone());
        }
        var points = 0;
        foreach (var reward in missions.SelectMany(mission => mission.GetMissionInfo()?.rewards ?? []))
        {
            if (reward.item == ItemID.SeasonPoint)
                points += reward.numberOfRewardItem;
            else
                MailSeasonReward(reward.RewardData, UtilitiesForWebserviceOffline.MailLifetime);
        }
        return points;
    }

    public void AddUnusedSeasonPoints(int points)
    {
        if (points > 0)
            SeasonPass.AddPoints(points);
    }

    /// <summary>Mails what the season has brought and nobody has claimed.</summary>
    public void AddUnclaimedRewards() => MailUnclaimedRewards(SeasonPass, SeasonPass.paid);

    /// <summary>Mails every reward of a pass that was reached and not claimed, perks apart; false if there was none.</summary>
    public bool MailUnclaimedRewards(SeasonPassData pass, bool isPaid)
    {
        var hasMailed = false;
        foreach (var level in pass.rewards?.Take(pass.currentStep) ?? [])
        {
            MailIfUnclaimed(level.freeReward);
            if (isPaid)
                MailIfUnclaimed(level.premiumReward);
        }
        return hasMailed;

        void MailIfUnclaimed(RewardInfo reward)
        {
            if (reward.claim || !ItemInfo.IsItemACollectibleReward(reward.reward))
                return;
            reward.claim = hasMailed = true;
            SendSeasonPassRewardToMail(reward.reward, reward.quantity);
        }
    }

    public void SendSeasonPassRewardToMail(ItemID reward, int quantity)
    {
        IPetInfo.PetType? food = reward switch
        {
            ItemID.Glowbit => IPetInfo.PetType.PetFoodExp,
            ItemID.Dadovuv => IPetInfo.PetType.PetFoodSkill,
            _ => null,
        };
        if (food is not { } pet)
            MailSeasonReward(new WSRewardData(reward, quantity), SeasonRewardMailLifetime);
        for (var mail = 0; food != null && mail < quantity; mail++)
            MailSeasonReward(FoodPet(food.Value), SeasonRewardMailLifetime);

        static WSRewardData FoodPet(IPetInfo.PetType type) =>
            WSRewardData.OfPet(new WSPetDetail { petType = type, level = FoodPetLevel });
    }

    /// <summary>Draws the weekly missions of the current season.</summary>
    public void RepopulateWeeklyMissionCache(Action? onFinished = null)
    {
        WeeklyMissionDraw.Fill(DataManager.Instance.missionData.currentWeeklyMissions, SeasonPass);
        onFinished?.Invoke();
    }

    private static void MailSeasonReward(WSRewardData reward, int lifetime) =>
        DataManager.Instance.mailBoxData.CreateAndAddNewMail(
            UtilitiesForWebserviceOffline.MailSender,
            MailDetail.MailType.SeasonPassReward,
            reward,
            lifetime
        );

    private void CloseSeason()
    {
        // Midnight can be noticed here first, and yesterday's missions belong to the old season.
        DataManager.Instance.missionData.StartDay();
        DataManager.Instance.playerData.ResetAllPerks();
        // Added first, because these points can reach further rewards of the old season.
        AddUnusedSeasonPoints(CollectPointsFromUnclaimedMissions());
        AddUnclaimedRewards();
    }

    private void OpenSeason()
    {
        LogEvent(
            "battle_pass_new_season_started",
            new()
            {
                ["player_lv"] = DataManager.Instance.playerData.level,
                ["battle_pass_season_id"] = SeasonPass.GetID(),
            }
        );
        RepopulateWeeklyMissionCache();
        seasonPassResetTrigger = false;
        SeasonPanel?.OnSeasonStarted();
        MainMenuScreenController.Current?.SetPerksData();
    }
}
