namespace Vortelin.Game;

/// <summary>Fires without an animation to announce it.</summary>
public abstract class SuddenShooter : SingleGunShooter
{
    protected override void BeginShot(int count) => gun.SetUpShot();
}

public sealed class Monster46Controller : SuddenShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_46;
}

public sealed class Monster47Controller : SuddenShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_47;
}
