/*
 * Integrates a throw: InstallExtras turns direction and speed into a velocity, and Advance bends
 * it by gravity each frame. ResetData clears the throw, so each new life needs its own.
 */
namespace Vortelin.Game;

/// <summary>Is thrown and falls, bouncing off the sides. Its wave or its parent sets the throw before installing it.</summary>
public sealed class Monster51Controller : SplittingMonster<Monster51Controller>
{
    private const float DefaultGravity = -10;
    private const float ChildSpread = 3;

    public Vector2 initialDirection;
    public float gravity = DefaultGravity;
    public float speedOfChild;
    public float gravityOfChild = -2;

    private Vector2 veclocity;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_51;

    public override void InstallExtras()
    {
        base.InstallExtras();
        veclocity = initialDirection.Normalized * moveSpeed * SpeedFactor;
    }

    public override void ResetData()
    {
        base.ResetData();
        (moveSpeed, initialDirection, gravity) = (0, Vector2.Zero, DefaultGravity);
    }

    protected override void Advance(float seconds)
    {
        // The launch speed carries the factor once, gravity twice. At 1.3 they grow by 1.3 and
        // 1.69, so the arc keeps its height and is only flown faster.
        veclocity.Y += gravity * SpeedFactor * SpeedFactor * seconds;
        Position += veclocity * seconds;
        veclocity.X = OffTheSides(veclocity.X);
    }

    protected override void Launch(Monster51Controller child, int childIndex)
    {
        (child.moveSpeed, child.gravity) = (speedOfChild, gravityOfChild);
        child.initialDirection = new(Rng.Range(-ChildSpread, ChildSpread), 1);
        // Comes last, because InstallExtras reads the speed and direction set above.
        child.Install(hpLevel, atkLevel, childIndex);
    }
}
