/*
 * Takes a mission row from the claim click to its payout. OnRegisterMissionCompleted marks the
 * mission and sends the claim to the web service, and PayOut runs from the reply to keep the
 * rewards and refresh the hub. The row is redrawn without relying on that reply having come. A
 * starter mission also leaves its lists, and its row slides out while the next one slides in.
 */
namespace Vortelin.Game;

// Claiming a mission, and paying it out.
public sealed partial class SeasonPassMissionController
{
    private const float SlideDelay = 0.2f;
    private const float SlideSeconds = 1;

    /// <summary>Marks a row's mission as claimed and pays it, unless that has been done.</summary>
    public void OnRegisterMissionCompleted(DailyMissionListRowController row)
    {
        var mission = row.missionDetail;
        if (!mission.IsClaimable)
            return;
        mission.isClaimedReward = true;
        // Comes after isClaimedReward is set, so the clone is taken from a mission already marked
        // as claimed.
        if (row.type == MissionType.WeeklyMission)
            Season.AddCompletedMission(mission.WiseClone());
        OnClaimClickOnMissionRow(row);
        row.SetData(mission);
        if (row.type == MissionType.StarterMission)
            ReplaceStarterRow(row);
        CalculateNotificationBadge();
    }

    public void OnClaimClickOnMissionRow(DailyMissionListRowController row) =>
        WebserviceHelper.Instance.ClaimMissionReward(
            $"{row.missionDetail.missionId}",
            ServiceReply.BehindOverlay((WSClaimMissionRewardResponse _) => PayOut(row))
        );

    private static void PayOut(DailyMissionListRowController row)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.collectReward);
        // A mission without info pays nothing, but its completion is still logged and the hub
        // still refreshed.
        foreach (var reward in row.missionDetail.GetMissionInfo()?.rewards ?? [])
        {
            RewardClaim.Keep(reward.RewardData);
            if (reward.item == ItemInfo.ItemID.exp)
                Hub.ShowEffectAndGainExp(reward.numberOfRewardItem, row.Position);
            else if (reward.item == ItemInfo.ItemID.SeasonPoint)
                Hub.ShowEffectAndGainBattlePoint(reward.numberOfRewardItem, row.Position);
        }
        LogCompletion(row);
        Hub.UpdateCashValue();
        Hub.StartCountDownEnergy();
    }

    /// <summary>
    /// Daily and weekly missions have their own events; other types, starter ones among them, log
    /// nothing. For a claim made through OnRegisterMissionCompleted, mission_count is read after
    /// AddCompletedMission has run.
    /// </summary>
    private static void LogCompletion(DailyMissionListRowController row)
    {
        var id = row.missionDetail.missionId;
        if (row.type == MissionType.DailyMission)
            ApplicationManager.instance.LogEvent("daily_mission_completed", new() { ["mission_id"] = id });
        else if (row.type == MissionType.WeeklyMission)
            ApplicationManager.instance.LogEvent(
                "battle_pass_mission_completed",
                new()
                {
                    ["mission_id"] = id,
                    ["battle_pass_season_id"] = Season.ID,
                    ["mission_count"] = Season.completedMissions?.Count ?? 0,
                    ["battle_pass_purchased"] = $"{Season.paid}",
                }
            );
    }

    private void ReplaceStarterRow(DailyMissionListRowController row)
    {
        // The finished mission leaves both lists before a replacement is asked for, so it no
        // longer takes up a place among them.
        Missions.currentStarterMissions.Remove(row.missionDetail);
        missionTab.listStarterMissions.Remove(row);
        if (missionTab.addNewStarterMission() is { } next)
            SlideIn(next.MainCanvasGroup);
        ShowStartersLeft();
        // Settled now, since the player may leave before the row has slid away.
        if (IsWaitingForSeason)
        {
            Missions.finishedMainMissionDate = Data.lastLogedInDate;
            Data.nextSeasonPassDate = DateTimeHelper.Instance.CalculateNextDay();
        }
        SlideOut(row);
    }

    private static void SlideIn(CanvasGroup group)
    {
        // The resting place is read before the tween moves the card: with X at 0 and a width of
        // 600, it starts at 600 and ends at 0.
        var card = group.Node.Rect;
        var place = card.AnchoredPosition.X;
        group.TweenAlpha(1, SlideSeconds).From(0).Eased(Ease.OutQuart);
        card.TweenAnchoredX(place, SlideSeconds).From(place + card.Width).Eased(Ease.OutQuart);
    }

    /// <summary>
    /// After a rest of 0.2 seconds, the fade, the shift and the collapse run together for one
    /// second. The height tween works on the row itself and the shift on its card, so the row's
    /// space shrinks gradually instead of vanishing when the node is destroyed.
    /// </summary>
    private void SlideOut(DailyMissionListRowController row)
    {
        var (rect, card) = (row.Node.Rect, row.MainCanvasGroup.Node.Rect);
        Tween
            .Sequence(row)
            .Rest(SlideDelay)
            .Then(row.MainCanvasGroup.TweenAlpha(0, SlideSeconds).Eased(Ease.OutQuart))
            .With(card.TweenAnchoredX(card.AnchoredPosition.X + card.Width, SlideSeconds).Eased(Ease.OutQuart))
            .With(rect.TweenHeight(0, SlideSeconds).Eased(Ease.OutQuart))
            .OnComplete(() =>
            {
                row.Node.Destroy();
                // Left until the slide is over, because RefreshUI switches the mission tab off
                // during the wait and would hide the row halfway.
                if (IsWaitingForSeason)
                    RefreshUI();
            });
    }
}
