namespace Vortelin.Game;

/// <summary>The rules of a boss raid: the day's boss at once, growing fiercer for as long as the clock runs.</summary>
public sealed class BossRaidModeInfo : GeneratedModeInfo
{
    public EndlessModeGenerator levelGenerator = new();

    /// <summary>One for each day of the week.</summary>
    public List<SOBossRaidStageInfo> listStageInfo = [];

    public override int numEndlessStagesInfo => listStageInfo.Count;

    public SOBossRaidStageInfo? Today =>
        listStageInfo.ElementAtOrDefault(BossRaidStorage.Instance.Data.CurrentStageIndex);

    public override string GetPathWaveBoss(int indexStage) => Today?.BossPath ?? "";

    public override int GetNumWaveToFightBoss(int indexStage) => 0;

    public override int GetWaveAttackLevelInWaveManager(int indexWave) =>
        Maths.RoundToInt(MathF.Pow(indexWave * 180000f, 0.32f) - 20);

    public override int GetWaveHpLevelInWaveManager(int indexWave, float totalTeamPower) =>
        Maths.FloorToInt((1 - MathF.Exp(indexWave * -0.2f)) * LevelOfTeam(totalTeamPower));

    public override float GetWeightLimitOfWaveManager(int indexWave, float weightLimitShiftRate) =>
        levelGenerator.WeightLimitAt(indexWave) * weightLimitShiftRate;

    protected override EndlessStageInfo? StageAt(int index) => index >= 0 && index < listStageInfo.Count ? Today : null;

    protected override int FindLoopStage() => 0;
}
