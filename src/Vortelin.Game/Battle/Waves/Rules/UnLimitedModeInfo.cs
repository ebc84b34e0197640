/*
 * Supplies stages, bosses and difficulty for a run with no last stage. Stage numbers past the list
 * go to the loop stage, while bosses rotate through a list of their own. Attack level depends on
 * the wave alone; hit points also follow team power.
 */
namespace Vortelin.Game;

/// <summary>The rules of a mode whose stages go on until the mount falls.</summary>
public class UnLimitedModeInfo : GeneratedModeInfo
{
    public EndlessModeGenerator endlessModeGenerator = new();
    public List<PathOfEndLessStagesInfo> pathsOfEndlessStagesInfo = [];

    /// <summary>Taken in turn, round and round.</summary>
    public List<BossStageInfo> bossStageInfo = [];

    /// <summary>The upper end is never drawn.</summary>
    public RandomValue numWaveToFightBoss = new();

    public override int numEndlessStagesInfo => pathsOfEndlessStagesInfo.Count;

    /// <summary>
    /// With three entries, stage 4 uses entry 1. The path is drawn on each call, so a caller that
    /// needs the same boss twice must keep the answer.
    /// </summary>
    public override string GetPathWaveBoss(int indexStage) =>
        bossStageInfo.Count == 0 ? "" : Rng.Pick(bossStageInfo[indexStage % bossStageInfo.Count].pathsWaveBoss);

    public override int GetNumWaveToFightBoss(int indexStage) => numWaveToFightBoss.RandomIntBelowMax();

    /// <summary>
    /// Wave 1 gives level 1 and wave 10 gives 41.
    /// </summary>
    public override int GetWaveAttackLevelInWaveManager(int indexWave) =>
        Maths.RoundToInt(MathF.Pow(indexWave * 150000f, 0.306f) - 37);

    public override int GetWaveHpLevelInWaveManager(int indexWave, float totalTeamPower)
    {
        var teamLevel = LevelOfTeam(totalTeamPower);
        // The ceiling that hit points approach but don't pass: power 12800 gives team level 101
        // and a top of 139, of which wave 1 gets 5.
        var topLevel = teamLevel + MathF.Ceiling((teamLevel - 1 + 6.67f) * 0.35f);
        return Maths.FloorToInt((1 - MathF.Exp(indexWave * -0.038f)) * topLevel);
    }

    public override float GetWeightLimitOfWaveManager(int indexWave, float weightLimitShiftRate) =>
        endlessModeGenerator.WeightLimitAt(indexWave) * weightLimitShiftRate;

    protected override EndlessStageInfo? StageAt(int index) =>
        pathsOfEndlessStagesInfo.ElementAtOrDefault(index)?.endlessStageInfo;

    protected override int FindLoopStage()
    {
        var index = pathsOfEndlessStagesInfo.FindIndex(stage => stage.canLoop);
        // FindIndex answers -1 for no match, the same value as NoStage, and StageAt turns that
        // into null.
        if (index == NoStage)
            Log.Error("pathsOfEndlessStagesInfo is chưa setup PlayLoop!"); // PlayLoop isn't set up.
        return index;
    }
}
