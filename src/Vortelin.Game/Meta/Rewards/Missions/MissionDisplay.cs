namespace Vortelin.Game;

/// <summary>What the rows and the detail panel show alike of a mission.</summary>
internal static class MissionDisplay
{
    extension(WSOrderedMissionDetail mission)
    {
        public bool IsClaimable => mission.IsCompleted() && !mission.isClaimedReward;

        public bool IsSettled => mission.IsCompleted() && mission.isClaimedReward;

        public string Description =>
            Loc.Format(mission.GetMissionInfo()?.descriptionTerm ?? "", mission.GetRealTargetValue());

        public void ShowProgress(ProgressBar bar, Label text)
        {
            var total = mission.fixedTargetValue;
            // A mission that counts as one step shows it only when its real target is met.
            var shown = mission.IsCompleted() ? total : Math.Clamp(mission.Progress, 0, Math.Max(0, total - 1));
            (bar.Max, bar.Value) = (total, shown);
            text.Text = $"{shown}/{total}";
        }
    }
}
