namespace Vortelin.Game;

/// <summary>What the rows and the detail panel show alike of a mission.</summary>
internal static class MissionDisplay
{
    extension(WSOrderedMissionDetail mission)
    {
        public bool IsClaimable => mission.IsCompleted() && !mission.isClaimedReward;

        public bool IsSettled => mission.IsCompleted() && mission.isClaimedReward;

        public string Description => Loc.Format(mission.DescriptionKey, mission.GetRealTargetValue());

        private string DescriptionKey =>
            mission.GetMissionInfo() switch
            {
                { type: MissionInfomation.MissionValueType.WatchAd } videos => VideoWords.KeyFor(
                    videos.descriptionTerm
                ),
                var info => info?.descriptionTerm ?? "",
            };

        /// <summary>A mission that counts as one step shows it only when its real target is met.</summary>
        public int ShownOf(int progress)
        {
            var total = mission.fixedTargetValue;
            return progress >= mission.GetRealTargetValue() ? total : Math.Clamp(progress, 0, Math.Max(0, total - 1));
        }

        public void ShowProgress(ProgressBar bar, Label text)
        {
            var (shown, total) = (mission.ShownOf(mission.Progress), mission.fixedTargetValue);
            (bar.Max, bar.Value) = (total, shown);
            text.Text = $"{shown:N0}/{total:N0}";
        }
    }
}
