namespace Vortelin.Game;

/// <summary>A straight gun whose every bullet flies a distance of its own.</summary>
public sealed class GunNormalRandomRangeController : GunNormalController
{
    public required RandomValue rangeShotRandom;

    public override float currentRangeShot => rangeShot = rangeShotRandom.Random();
}
