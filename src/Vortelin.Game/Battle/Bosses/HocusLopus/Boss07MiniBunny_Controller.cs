namespace Vortelin.Game;

/// <summary>A bunny of the bunny boss. Once it is sent off, in whatever way, it removes itself outside the view.</summary>
public sealed class Boss07MiniBunny_Controller : FragileUnderling<Boss07MiniBunny_Controller>
{
    private const float FlightRange = 99;

    private static readonly Vector2 ViewMargin = new(0.5f);

    public required HomingMissle homingMissle;

    /// <summary>Of one leg of the zigzag.</summary>
    public float moveDuration = 0.4f;

    /// <summary>The zigzag's legs: sideways, and down.</summary>
    public Vector2 moveDistance = new(1, 0.5f);

    private Routine? movement;

    public override void SetUpPoison(IBulletInfo bulletInfo, float timePoison, float damagePoison) { }

    public override void CountTotalEnemiesKilled() => Tally.numBulletsDestroyed++;

    public void StartMoveToPosition(Vector2 point, float duration) =>
        movement = StartRoutine(DoActionMoveWithDuration(point, duration));

    /// <summary>One that is thrown upwards crosses no edge that counts, so the flight's end removes it too.</summary>
    public void StartShoot(Vector2 direction, float speed) =>
        SendOff(DoActionMoveWithSpeed(Position + direction * FlightRange, speed, DestroyEnemy));

    /// <summary>Eases to a point and is gone.</summary>
    public void StartLob(Vector2 point, float duration) =>
        SendOff(DoActionMoveWithDuration(point, duration, DestroyEnemy));

    public void StartMoveZigzag(int direction) => SendOff(MoveZigzag(direction));

    /// <param name="angle">The first direction, in degrees from the right.</param>
    /// <param name="target">Null to keep that direction.</param>
    public void FlyToPlayer(float angle, Node? target)
    {
        (homingMissle.originDirection, homingMissle.targetTransform) = (Vector2.FromAngle(angle), target);
        homingMissle.Shoot();
        StartRoutine(DestroyWhenOutOfCamera());
    }

    /// <summary>Every death of a bunny is counted, when it is complete.</summary>
    protected override void CountSweptAway() { }

    private void SendOff(IEnumerator flight)
    {
        movement?.Stop();
        movement = StartRoutine(flight);
        StartRoutine(DestroyWhenOutOfCamera());
    }

    private IEnumerator DestroyWhenOutOfCamera()
    {
        do yield return null;
        while (!BossScripting.HasLeftView(Position, ViewMargin));
        DestroyEnemy();
    }

    private IEnumerator MoveZigzag(int direction)
    {
        while (true)
        {
            yield return Hop(moveDistance.X * direction, 0);
            yield return Hop(0, -moveDistance.Y);
            direction = -direction;
            yield return Hop(moveDistance.X * direction, 0);
        }
    }

    private IEnumerator Hop(float x, float y) => DoActionMoveWithDuration(Position + new Vector2(x, y), moveDuration);
}
