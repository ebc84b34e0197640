/*
 * Three monsters that hold no slot in the formation. The first rolls a size at install and derives
 * its hit points and speed from it, and the second adds a gun to a plain path. The third flies in
 * legs that chain themselves: StartMoveToPlayer picks a spot, and the end of that tween calls it
 * again.
 */
namespace Vortelin.Game;

/// <summary>Comes in a random size: the bigger, the tougher and slower.</summary>
public sealed class MonsterCS04Controller : PlainPathMonster
{
    /// <summary>X is the least size and Y the greatest.</summary>
    public Vector2 randomSizeRange = Vector2.One;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_04;
    protected override bool CountsForItsKind => false;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        var size = Rng.Range(randomSizeRange.X, randomSizeRange.Y);
        Node.Scale = new(size);
        // Works on the values that the base install has left, so it must follow it: 100 hit points
        // at size 1.2 become 120, both current and greatest.
        hp = maxHp *= size;
        healthBarController?.HealthMax = maxHp;
        // The speed factor moves half as far as the size and the other way: size 1.4 gives 0.8,
        // and size 0.6 gives 1.2.
        currentSpeed = Faster(currentSpeed, 1 + (1 - size) / 2);
    }
}

/// <summary>Fires as it flies its path.</summary>
public sealed class MonsterCS05Controller : PlainPathMonster
{
    public required DelayedGun weapon;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_05;
    protected override bool CountsForItsKind => false;

    public override void InstallExtras() => InstallGuns([weapon.gun], weapon.listRandomSfxShot);

    public override void Run()
    {
        base.Run();
        weapon.StartShot(this);
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        KeepPaceOfGuns();
    }
}

/// <summary>After its intro it fires, and keeps flying to wherever the player has just been.</summary>
public sealed class MonsterCS06Controller : MonsterWithIntroPathController
{
    public required DelayedGun weapon;
    public required FindTargetController findTarget;

    private Tween? moveTween;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_06;
    protected override bool CountsForItsKind => false;

    public override void InstallExtras() => InstallGuns([weapon.gun], weapon.listRandomSfxShot);

    public void StartMoveToPlayer()
    {
        if (findTarget.FindTarget() is not { } target)
            return;
        // The spot is fixed when the leg starts, up to 1 unit off the target on either axis, so a
        // player who moves on is chased only by the next leg.
        var spot = target.Position + new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
        moveTween = Node.TweenPosition(spot, currentSpeed).SpeedBased().Linear().OnComplete(StartMoveToPlayer);
        // A new tween knows nothing of a slow already in force, and OnPaceChanged only adjusts the
        // leg under way when the pace changes.
        moveTween.TimeScale = Pace;
    }

    protected override void OnIntroPathFinished()
    {
        StartMoveToPlayer();
        weapon.StartShot(this);
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        moveTween?.TimeScale = Pace;
        KeepPaceOfGuns();
    }
}
