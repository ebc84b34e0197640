/*
 * Runs one routine in step with the animator: a trigger starts a clip, and the routine waits until
 * animationEvent.state reports how far the clip has come. The tier shown changes in the middle of
 * each Transform clip.
 */
using State = Vortelin.Game.EndlessModeLeagueUpAnimationEvent.State;

namespace Vortelin.Game;

/// <summary>Steps from the league that the player was in to the one that their new best score reaches.</summary>
public sealed class EndlessModeLeagueUpPanelController : AnnouncementScreen
{
    private const float PauseBetweenSteps = 0.2f;

    public required Animator animator;
    public required Label textLeagueRank;
    public required Image imageLeagueIcon;
    public required IReadOnlyList<RewardCellController> listRewardPanelController;
    public required EndlessModeLeagueUpAnimationEvent animationEvent;

    public override void Show()
    {
        base.Show();
        StartRoutine(StepThroughTheTiers());
    }

    private IEnumerator StepThroughTheTiers()
    {
        var league = DataManager.Instance.leaderboardDataV2.currentLeagueRank;
        var reached = Leagues.TierOfScore(DataManager.Instance.bestScoreInWeek2).id;
        ShowTier(league);
        animator.PlayNow("Ready");
        yield return Play("Intro", until: State.Complete);
        yield return Wait.Seconds(PauseBetweenSteps);

        // A player two tiers below the reached one sees Transform twice. If the tiers are equal,
        // the loop is skipped and Congrat follows the intro.
        while (league < reached)
        {
            yield return Play("Transform", until: State.Execute);
            ShowTier(++league);
            yield return Wait.Until(() => animationEvent.state == State.Complete);
            yield return Wait.Seconds(PauseBetweenSteps);
        }
        animator.SetTrigger("Congrat");
    }

    private Wait Play(string trigger, State until)
    {
        // The reset must come before the trigger, or a Complete left by the previous clip would
        // end the wait at once. Comparing with >= lets a wait for Execute also end when Complete
        // has already been reported.
        animationEvent.state = State.None;
        animator.SetTrigger(trigger);
        return Wait.Until(() => animationEvent.state >= until);
    }

    private void ShowTier(LeagueV2 id)
    {
        // An id that is not among the weekly tiers leaves the previous badge, name and rewards in
        // place.
        if (Leagues.WeeklyTiers.Find(tier => tier.id == id) is not { } tier)
            return;
        textLeagueRank.Text = tier.myName;
        imageLeagueIcon.Sprite = tier.icon;
        Leagues.FillCells(listRewardPanelController, tier.rewards, forceShowQuantity: true);
    }
}
