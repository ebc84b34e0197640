namespace Vortelin.Game;

/// <summary>The lands of fire, wood and water: no eggs, partners, consumables or live events.</summary>
public sealed class ElementalLandModeInfo : UnLimitedModeInfo
{
    public override bool canDropEgg => false;
    public override bool canSummonPartner => false;
    public override bool canBuyConsumableItem => false;
    public override bool canAddEventSetting => false;
}

/// <summary>The relay: when one mount falls the next takes over, so there is no revive and no other help.</summary>
public sealed class InterChangeModeInfo : UnLimitedModeInfo
{
    public override bool canDropEgg => false;
    public override bool canSummonPartner => false;
    public override bool canRevive => false;
    public override bool canBuyConsumableItem => false;
    public override bool canAddEventSetting => false;
    public override bool canSetInterChange => true;
}

/// <summary>Dodging for as long as possible: the same for every team, and without bosses.</summary>
public sealed class SurvivalDodgingModeInfo : UnLimitedModeInfo
{
    public override bool canSummonBoss => false;
    public override bool canAddScoreBytime => true;

    public override float GetTotalTeamPowerInWaveManager() => 10000;

    public override int GetWaveAttackLevelInWaveManager(int indexWave) =>
        Maths.RoundToInt(MathF.Log10(indexWave) * 38 + 50);
}

/// <summary>An endless run with a lent team.</summary>
public sealed class TourTheSkyModeInfo : UnLimitedModeInfo;
