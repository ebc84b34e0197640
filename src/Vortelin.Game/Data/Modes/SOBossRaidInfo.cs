namespace Vortelin.Game;

/// <summary>The tuning of the boss raid.</summary>
public sealed class SOBossRaidInfo
{
    /// <summary>Attempts per day.</summary>
    public int AttempLimit;
    public int StaminaCost;
    public int BaseCoefficient = 2;
    public int ScorePerHealthBar;
    public int DamagePerScore;
    public int BossCoinPerHealthBar;

    /// <summary>In seconds.</summary>
    public int TimeLimit;
    public SOBossRaidShopInfo ShopInfo = new();
    public BossRaidModeInfo ModeInfo = new();
}
