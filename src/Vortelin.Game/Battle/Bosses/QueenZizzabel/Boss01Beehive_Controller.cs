/*
 * Flies a hive in a straight line towards where the player stood at launch, then destroys it.
 * Damage is ignored, and the flight doesn't bend if the player moves.
 */
namespace Vortelin.Game;

/// <summary>A hive that the bee boss throws. Only a skill can break it.</summary>
public sealed class Boss01Beehive_Controller : FragileUnderling<Boss01Beehive_Controller>
{
    private const float Range = 12;

    private Tween? moveTween;

    public void SetUpMovePlayer(float speed)
    {
        if (!Node.IsActive)
            return;
        var target = transformPlayer?.Position ?? Vector2.Zero;
        var destination = Position + Vector2.FromAngle((target - Position).Normalized.Angle) * Range;
        moveTween = Node.TweenPosition(destination, Range / speed).OnComplete(DestroyEnemy);
    }

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost) { }

    public override void SetUpEffectHitToBody() { }

    public override void ResetData()
    {
        base.ResetData();
        // A flight left running would still call DestroyEnemy on completion, after the hive has
        // been reset.
        moveTween?.Kill();
        moveTween = null;
    }
}
