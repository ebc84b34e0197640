namespace Vortelin.Game;

/// <summary>Orbee circles its mount, by turning the pivot that its slot hangs from.</summary>
public sealed class Pet15Controller : PlainPetController
{
    /// <summary>Degrees a second.</summary>
    public float rotSpeed;

    protected override void OnFly()
    {
        base.OnFly();
        StartRoutine(DoActionTurnAroundPlayer());
    }

    protected override void OnHide()
    {
        base.OnHide();
        objFollow?.Parent?.LocalRotation = 0;
    }

    private IEnumerator DoActionTurnAroundPlayer()
    {
        while (objFollow is { IsActive: true, Parent: { } pivot })
        {
            pivot.LocalRotation += rotSpeed * Time.FixedDelta;
            yield return Wait.PhysicsStep;
        }
    }
}
