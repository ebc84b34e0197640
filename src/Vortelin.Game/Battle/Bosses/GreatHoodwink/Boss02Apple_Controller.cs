namespace Vortelin.Game;

/// <summary>A falling apple. Only a skill can break it.</summary>
public sealed class Boss02Apple_Controller : FragileUnderling<Boss02Apple_Controller>
{
    private Tween? moveDown;

    /// <summary>Starts the fall, or starts it again from where the apple is.</summary>
    public void MoveDown(float speed)
    {
        moveDown?.Kill();
        var destination = Position.SetY(-Constant.HalfSizeOfCamera().Y - 1);
        moveDown = Node.TweenPosition(destination, Vector2.Distance(Position, destination) / speed)
            .OnComplete(DestroyEnemy);
    }

    public void KnockDown(float speed)
    {
        Trigger("Hit");
        MoveDown(speed);
    }

    public override void Run()
    {
        base.Run();
        JumpToState(StoryBossController.ArriveState);
    }

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost) { }

    public override void SetUpEffectHitToBody() { }

    public override void ResetData()
    {
        base.ResetData();
        moveDown?.Kill();
        moveDown = null;
    }
}
