/*
 * Handles the two actions of the achievement list: claiming rewards and going to the related
 * screen. Show hands its handlers to the tab, and rows call back with themselves. A claim asks the
 * server first and then runs Claim, which marks, credits and redraws before showing popups; going
 * somewhere closes the panel first and navigates from its Hide callback.
 */
using static Vortelin.Game.AchievementValueType;

namespace Vortelin.Game;

/// <summary>The achievements screen. It pays out what is completed, and leads to where the rest can be advanced.</summary>
public sealed class UIAchievement_Controller : BackKeyPanel
{
    public required AchievementTabController achievementController;

    /// <summary>
    /// The range arm relies on the numeric order of the enum, so a value placed between its two
    /// ends also leads to the league. A type without an arm goes to Home.
    /// </summary>
    public static ScreenID GetScreenIdFromAchievementType(AchievementValueType type) =>
        type switch
        {
            PlayLeagueIn1Day or KillBossWithoutPet or KillBossIn1Game => ScreenID.LeaderboardLeague,
            >= KillBossWithoutEquipment and <= UsePetDuskmaneKillBoss => ScreenID.LeaderboardLeague,
            FriendsNumber => ScreenID.LeaderboardFriend,
            RollLuckyWheel => ScreenID.LuckyWheel,
            IAP => ScreenID.CashShop,
            ClearToT or Top10TourTheSky or Top10FireFlies => ScreenID.Dungeon,
            Brivel50Level or Brivel5Stars => ScreenID.BrivelDetail,
            BrivelMaxSkill => ScreenID.BrivelDetailSkill,
            Pet5Stars or PetMaxSkill or SellPet5Stars or ExpandPetInventory => ScreenID.PetList,
            VudIdOdu => ScreenID.Vudidodu,
            UpEquipmentTo12 => ScreenID.BrivelDetailEquipment,
            ClearMapStory => ScreenID.StoryMode,
            _ => ScreenID.Home,
        };

    public override void Show()
    {
        base.Show();
        // The handlers are assigned before RefreshUI because rows copy them while being filled.
        achievementController.onGoClicked = OnGoClickOnAchievementRow;
        achievementController.onClaimClicked = OnClaimClickOnAchievementRow;
        achievementController.RefreshUI();
    }

    /// <summary>Shows on an open list what counts for one day, or for days in a row.</summary>
    public void OnNewDay()
    {
        // A closed panel needs no redraw here, as Show refreshes the list anyway.
        if (isShowing)
            achievementController.RefreshUI();
    }

    public override void OnCloseClicked() => OnClickButtonBack();

    public void OnClickButtonBack() => Hide();

    public void OnClaimClickOnAchievementRow(AchievementRowController row)
    {
        // The detail is taken at the tap, because the row may be showing another achievement by
        // the time the reply arrives.
        var detail = row.achievementDetail;
        WebserviceHelper.Instance.ClaimAchievementReward(ServiceReply.BehindOverlay(() => StartRoutine(Claim(detail))));
    }

    private void OnGoClickOnAchievementRow(AchievementRowController row)
    {
        if (row.achievementDetail.GetAchievementInfo() is { } info)
            Hide(() => GoToPlaceOf(info.type));
    }

    private static void GoToPlaceOf(AchievementValueType type)
    {
        MainMenuScreenController.instance.GoToScreen(GetScreenIdFromAchievementType(type));
        // The home screen hides the nest until that opens.
        if (
            type is HatchEgg or Hatch12HoursEgg or Hatch24HoursEgg
            && ModeLock.MessageForScreen(UIKeys.EggPanel) is { } message
        )
            PopupManager.Instance.CreateToast(message);
    }

    /// <summary>Credits everything along with the mark, so that quitting during the popups loses nothing.</summary>
    private IEnumerator Claim(WSAchievementDetail detail)
    {
        // If two taps both get a reply, the second finds the achievement already claimed and ends
        // here, so nothing is credited twice.
        if (detail.isClaimedReward || detail.GetAchievementInfo() is not { } info)
            yield break;

        detail.isClaimedReward = true;
        foreach (var reward in info.rewards)
            RewardClaim.Keep(reward.RewardData);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.collectReward);
        // Redrawing after the mark moves the achievement among the claimed ones before the first
        // popup appears.
        achievementController.RefreshUI();

        foreach (var reward in info.rewards)
        {
            // Each popup is waited for before the next, and the shown balance is updated after
            // each one, although the rewards were already credited above.
            yield return PopupManager.Instance.CreatePopupReward(reward.RewardData);
            MainMenuScreenController.instance.UpdateCashValue();
        }
    }
}
