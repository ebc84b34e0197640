namespace Vortelin.Game;

/// <summary>A hat of the shell game. Nothing can break it until the shuffling is over.</summary>
public sealed class Boss02Hat_Controller : FragileUnderling<Boss02Hat_Controller>
{
    public bool isContainBoss;

    /// <summary>Set during the guess; it hears of the hat's end.</summary>
    public Action<Boss02Hat_Controller>? callbackCheckContainBoss;

    protected override bool YieldsToSkills => canBeDamaged;

    public override void Run()
    {
        base.Run();
        canBeDamaged = false;
        JumpToState(StoryBossController.ArriveState);
    }

    /// <summary>Along half an ellipse, above the line for a sign of 1 and below it for -1.</summary>
    public Routine Move(float destX, int sign, float duration) => StartRoutine(DoActionMove(destX, sign, duration));

    public override void DestroyEnemy()
    {
        OneShot.Raise(ref callbackCheckContainBoss, this);
        base.DestroyEnemy();
    }

    private IEnumerator DoActionMove(float destX, int sign, float duration)
    {
        var start = Position;
        return BossScripting.Steps(
            duration,
            share =>
            {
                var arc = MathF.Sqrt(1 - MathF.Pow(2 * share - 1, 2));
                Position = new(Maths.SmoothStep(start.X, destX, share), start.Y + arc * sign);
            }
        );
    }
}
