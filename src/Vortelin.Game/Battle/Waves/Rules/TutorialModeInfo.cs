/*
 * Gives the tutorial battle constant levels and team power, whatever the wave or the player's
 * team, and bars bosses; stages and weight budget still come from UnLimitedModeInfo.
 */
namespace Vortelin.Game;

/// <summary>The rules of the tutorial battle, whose levels are fixed.</summary>
public sealed class TutorialModeInfo : UnLimitedModeInfo
{
    public int waveHPLevel = 1000;
    public int waveAttackLevel = -22;
    public int teamPower = 6000;

    public override bool canSummonBoss => false;

    public override float GetTotalTeamPowerInWaveManager() => teamPower;

    public override int GetWaveAttackLevelInWaveManager(int indexWave) => waveAttackLevel;

    public override int GetWaveHpLevelInWaveManager(int indexWave, float totalTeamPower) => waveHPLevel;
}
