/*
 * Moves one bee through its three modes: trailing a slot of the hexagon, gliding to the gathering
 * point, or homing on the player. The first two are routines that share the movement field, so
 * starting one stops the other. The homing flight stops that routine as well, hands over to
 * homingMissle, and leaves a second routine to destroy the bee once it is out of view.
 */
namespace Vortelin.Game;

/// <summary>One of the swarm: it trails its slot, is gathered below the boss, and flies at the player.</summary>
public sealed class Boss01MiniBee_Controller : FragileUnderling<Boss01MiniBee_Controller>
{
    private const float DepthPerIndex = -0.5f;
    private const float LeastVeer = 0.2f;

    public required HomingMissle homingMissle;

    /// <summary>The following or the gathering, whichever moves it.</summary>
    private Routine? movement;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        Node.Depth = DepthPerIndex * index;
    }

    public void Shoot() => Trigger("Shoot");

    public void StartFollowHexagon(Node transformHexagon, float smoothTime) =>
        MoveBy(FollowHexagon(transformHexagon, smoothTime));

    public void StartGather(Vector2 toPosition, float duration) => MoveBy(Gather(toPosition, duration));

    /// <param name="side">-1 to veer to the left before homing, 1 to the right.</param>
    /// <param name="target">Null to fly down the field.</param>
    public void StartFlyToPlayer(int side, Node? target)
    {
        // A following or gathering routine still running would keep writing Position and fight the
        // missile.
        movement?.Stop();
        var direction = target == null ? Vector2.Down : (target.Position - Position).Normalized;
        // The sideways push is between 0.2 and 1, so paired bees part visibly; a draw of 0.5 with
        // side -1 takes 0.5 off X before the direction is normalised again.
        direction.X += side * Rng.Range(LeastVeer, 1f);
        (homingMissle.originDirection, homingMissle.targetTransform) = (direction.Normalized, target);
        homingMissle.Shoot(bulletSpeedMultiplierThisLevel);
        StartRoutine(TriggerOutOfCamera());
    }

    private void MoveBy(IEnumerator routine)
    {
        movement?.Stop();
        movement = StartRoutine(routine);
    }

    private IEnumerator FollowHexagon(Node anchor, float smoothTime)
    {
        var velocity = Vector2.Zero;
        while (true)
        {
            yield return null;
            // A frame in which no time passes leaves position and velocity as they are.
            if (Time.Delta > 0)
                Position = Vector2.SmoothDamp(Position, anchor.Position, ref velocity, smoothTime);
        }
    }

    private IEnumerator Gather(Vector2 toPosition, float duration)
    {
        var start = Position;
        for (var progress = 0f; progress < 1; )
        {
            yield return null;
            progress += Time.Delta / duration;
            Position = Vector2.Lerp(start, toPosition, Maths.SmoothStep(0, 1, progress));
        }
    }

    private IEnumerator TriggerOutOfCamera()
    {
        // Looked at once a second, so a bee may fly on for up to a second beyond the margin.
        while (!BossScripting.HasLeftView(Position, margin: Vector2.One))
            yield return Wait.Seconds(1);
        DestroyEnemy();
    }
}
