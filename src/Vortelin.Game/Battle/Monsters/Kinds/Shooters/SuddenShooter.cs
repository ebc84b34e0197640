namespace Vortelin.Game;

/// <summary>Fires without an animation to announce it.</summary>
public class SuddenShooter : SingleGunShooter
{
    protected override void BeginShot(int count) => gun.SetUpShot();
}

/// <summary>Glint, which drops icicles.</summary>
public sealed class Monster46Controller : SuddenShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_46;
}

/// <summary>Scorcher, which spins out a spiral of sparks.</summary>
public sealed class Monster47Controller : SuddenShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_47;
}
