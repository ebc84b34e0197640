namespace Vortelin.Game;

/// <summary>Lightning that grows in width and damage while it stays on one target.</summary>
public sealed class GunLightningType02Controller : GunLightningController
{
    private const int FullFocus = 5;

    private Node? lastTarget;
    private int focus;

    protected override bool PrepareShot()
    {
        var isReady = base.PrepareShot();
        focus = targetLocked == lastTarget ? Math.Min(focus + 1, FullFocus) : 1;
        lastTarget = targetLocked;
        return isReady;
    }

    protected override float StrengthOf(LightningBeamController beam) =>
        beam is LightningBeamController_Pet79 ? 1 : (float)focus / FullFocus;
}
