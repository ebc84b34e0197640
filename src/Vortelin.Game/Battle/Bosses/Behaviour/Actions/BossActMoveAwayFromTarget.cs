/*
 * Picks two candidate directions from moveMode, shortens each step to what the view allows, and
 * moves the boss along the first unless the edge cramps it.
 */
namespace Vortelin.Game;

/// <summary>Dodges the player, and always stays in view.</summary>
public sealed class BossActMoveAwayFromTarget : BossMoveAction
{
    /// <summary>The first way is given up when the view's edge leaves it this share of the other's length, or less.</summary>
    private const float CrampedShare = 0.8f;

    public float dodgeDistance = 5;

    public BossActMoveAwayFromTarget() => (speed, lockInCamera) = (8, true);

    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        if (boss.transformPlayer is not { } player)
        {
            SLog.Log("Boss target is null in BossActMoveAwayFromTarget.");
            yield break;
        }

        var (first, second) = Ways((boss.Position - player.Position).Normalized);
        var (preferred, other) = (StepAlong(first, boss), StepAlong(second, boss));
        // With steps of 3 and 5, 3 is not above 0.8 × 5 = 4, so the other way wins; with 4.5 and 5
        // the first is kept.
        var step = preferred.Length() > CrampedShare * other.Length() ? preferred : other;
        yield return Move(action, behaviorController, boss.Position + step, SecondsFor(step.Length(), boss));
    }

    private Vector2 StepAlong(Vector2 way, IBossController boss) =>
        BossActionUtilities.KeepInView(boss, boss.Position + way * dodgeDistance) - boss.Position;

    private (Vector2 First, Vector2 Second) Ways(Vector2 away)
    {
        // A boss exactly on the player has no direction away, and a zero vector would give no step
        // at all.
        if (away == Vector2.Zero)
            away = Vector2.Right;
        if (moveMode == MoveMode.LockDirection)
            return (away, away.Perpendicular);
        var axis = moveMode switch
        {
            MoveMode.LockX => Vector2.Right,
            MoveMode.LockY => Vector2.Up,
            _ => away.Perpendicular,
        };
        // Either side of the axis serves equally, so chance picks which is tried first.
        return Rng.Value < 0.5f ? (axis, -axis) : (-axis, axis);
    }
}
