namespace Vortelin.Game;

/// <summary>What a mount's template hands to its controller, whichever kind that is.</summary>
public sealed class MountParts
{
    public required MountMovermentController movermentController;
    public required IMountCallbackManager myCallbackManager;
    public required Animator myAnimator;

    /// <summary>Where the mount may fly, measured from the middle of the view.</summary>
    public required Bound bound;

    /// <summary>What blinks while the mount can't be hurt.</summary>
    public required List<Renderer> myBodyPartRenderers;
    public required Node slotPetOnLeft;
    public required Node slotPetOnRight;
    public required Collider myMainCollider;

    /// <summary>Collects the items that it touches.</summary>
    public required MyCollider2D myVirtualCollider;

    /// <summary>Draws in the items that it touches.</summary>
    public required MyCollider2D myMagnetAura;

    /// <summary>Has the main gun on or below its root.</summary>
    public required ITemplate gunPrefab;
    public Vector2 posOfGun;
    public ExplosionLauncherController? explosionReviveLauncher;
    public EffectOfPcPlayer effects = new();
}
