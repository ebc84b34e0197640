namespace Vortelin.Game;

/// <summary>A monster that sets off along its path as soon as it is run.</summary>
public abstract class PlainPathMonster : MonsterWithCustomPathController
{
    public override void Run()
    {
        base.Run();
        StartMove();
    }
}

// These kinds differ only in their looks and their numbers.

public sealed class Monster01Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_01;
}

public sealed class Monster08Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_08;
}

public sealed class Monster31Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_31;
}

public sealed class Monster32Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_32;
}

public sealed class Monster33Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_33;
}

public sealed class Monster52Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_52;
}

public sealed class Monster53Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_53;
}
