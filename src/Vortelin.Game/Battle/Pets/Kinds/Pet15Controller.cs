namespace Vortelin.Game;

/// <summary>Orbee circles its mount, by turning the pivot that its slot hangs from.</summary>
public sealed class Pet15Controller : PlainPetController
{
    /// <summary>Degrees a second.</summary>
    public float rotSpeed;

    public override void ResetData()
    {
        // The slot outlasts the pet, and the next one would be left wherever this one stopped.
        if (isInstalled)
            RestorePivot();
        base.ResetData();
    }

    protected override void OnFly()
    {
        base.OnFly();
        StartRoutine(DoActionTurnAroundPlayer());
    }

    protected override void OnHide()
    {
        base.OnHide();
        RestorePivot();
    }

    private void RestorePivot() => objFollow?.Parent?.LocalRotation = 0;

    private IEnumerator DoActionTurnAroundPlayer()
    {
        while (objFollow is { IsActive: true, Parent: { } pivot })
        {
            pivot.LocalRotation += rotSpeed * Time.FixedDelta;
            yield return Wait.PhysicsStep;
        }
    }
}
