namespace Vortelin.Game;

/// <summary>The head of a chain. When it is killed, the whole chain dies quietly.</summary>
public sealed class Monster26Controller : PlainPathMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_26;

    public override void DestroyEnemy()
    {
        if (state == State.die)
            Monster26MinionController.Behind(this)?.DieWithoutShot();
        base.DestroyEnemy();
    }
}

/// <summary>A segment of a chain. When it is shot, every segment behind it explodes into bullets.</summary>
public sealed class Monster26MinionController : PlainPathMonster
{
    private const float SecondsAfterVolley = 0.1f;

    public required GunController finalGun;

    private bool alreadyShot;
    private bool isExploding;

    /// <summary>The segment that follows a monster, if it is in the fight.</summary>
    public static Monster26MinionController? Behind(IMonsterController monster) =>
        monster.nextMonster is Monster26MinionController { state: State.intro or State.attack or State.retreat } next
            ? next
            : null;

    public override void InstallExtras() => InstallGun(finalGun);

    public void DieWithoutShot()
    {
        Behind(this)?.DieWithoutShot();
        SetUpDie();
    }

    public void DieAndShot()
    {
        for (var segment = this; segment is not null; segment = Behind(segment))
        {
            segment.isExploding = true;
            segment.PauseMoving();
            segment.Trigger(AnimatorConstants.Explode);
        }
    }

    public void OnAnimExplodeFinised()
    {
        if (alreadyShot)
            return;
        alreadyShot = true;
        finalGun.SetUpShot();
        After(SecondsAfterVolley, SetUpDie);
    }

    public override void DestroyEnemy()
    {
        if (state == State.die && hp <= 0 && !isExploding)
            Behind(this)?.DieAndShot();
        base.DestroyEnemy();
    }

    public override void ResetData()
    {
        base.ResetData();
        isExploding = alreadyShot = false;
    }
}
