namespace Vortelin.Game;

/// <summary>Flatbill turns to face away from where it is going, and its gun turns with it.</summary>
public sealed class Pet02Controller : PlainPetController
{
    /// <summary>Degrees a second.</summary>
    public float rotSpeed;

    private Routine? actionRotateAndShot;

    public override void ResetData()
    {
        base.ResetData();
        Straighten();
    }

    protected override void OnFly()
    {
        base.OnFly();
        actionRotateAndShot ??= StartRoutine(DoActionRotateAndShot());
    }

    public override void HideAndWaitToRevive()
    {
        // It glides back to its slot where others jump.
        var place = Position;
        base.HideAndWaitToRevive();
        Position = place;
        Straighten();
    }

    private void Straighten()
    {
        actionRotateAndShot = null;
        Node.Rotation = 0;
    }

    private IEnumerator DoActionRotateAndShot()
    {
        var facing = new BackwardFacing(Node);
        while (true)
        {
            yield return Wait.PhysicsStep;
            facing.Step(rotSpeed);
        }
    }
}
