namespace Vortelin.Game;

/// <summary>A monster that sets off along its path as soon as it is run.</summary>
public class PlainPathMonster : MonsterWithCustomPathController
{
    public override void Run()
    {
        base.Run();
        StartMove();
    }
}

/// <summary>Flitter, the bat that flies in flocks.</summary>
public sealed class Monster01Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_01;
}

/// <summary>Plodshell, the turtle that takes a few more hits.</summary>
public sealed class Monster08Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_08;
}

/// <summary>Impling, which never comes alone.</summary>
public sealed class Monster31Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_31;
}

/// <summary>Jellop, the drifting jellyfish.</summary>
public sealed class Monster32Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_32;
}

/// <summary>Whirlnut, the twirling acorn.</summary>
public sealed class Monster33Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_33;
}

/// <summary>Ironback, the armoured beetle.</summary>
public sealed class Monster52Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_52;
}

/// <summary>Skimray, the gliding manta.</summary>
public sealed class Monster53Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_53;
}
