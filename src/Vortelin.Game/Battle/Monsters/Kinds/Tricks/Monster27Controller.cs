/*
 * Counts hits while calm, and at the limit pauses the path and starts two coroutines side by side.
 * DoActionShot fires the burst, while DoActionToCalmDown times the anger, cuts off whatever is
 * left of the burst, resumes the path and clears the count.
 */
namespace Vortelin.Game;

/// <summary>Peaceful until it has been hit often enough; then it stops, fires a burst and calms down again.</summary>
public sealed class Monster27Controller : PlainPathMonster
{
    public enum Monster27State
    {
        None = 0,
        Angry = 1,
    }

    private const int CalmingSteps = 5;

    public required GunController angryGun;
    public string? sfxShot;

    /// <summary>The hits that it puts up with.</summary>
    public float limitToAngry;

    /// <summary>The shots of a burst, if there is time for them before it calms down.</summary>
    public int limitBulletPerShot;
    public float baseTimeDelayToShot;
    public float timeDelayToCalmDown = 0.2f;

    private float currentHit;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_27;
    public Monster27State monster27State { get; private set; }
    /// <summary>
    /// A slowFactor of 0.5 doubles the delay, and an attack speed of 2 halves it.
    /// </summary>
    public float timeDelayToShot => baseTimeDelayToShot / attackSpeedMulplierThisLevel / slowFactor;
    public bool canShot => IsAlive && !isFreeze;

    public override void InstallExtras() => InstallGun(angryGun, sfxShot);

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        SetUpAngry();
    }

    public void SetUpAngry()
    {
        // The increment comes last, so hits during a rage or while it can't be damaged don't
        // count. With a limit of 3, the third hit sets it off.
        if (!IsAlive || !canBeDamaged || monster27State == Monster27State.Angry || ++currentHit < limitToAngry)
            return;
        monster27State = Monster27State.Angry;
        Trigger(AnimatorConstants.Angry);
        splineMove.Pause();
        StartRoutine(DoActionToCalmDown(StartRoutine(DoActionShot())));
    }

    public override void SetUpDie()
    {
        JumpToState("IdleNormal");
        base.SetUpDie();
    }

    public override void ResetData()
    {
        base.ResetData();
        (monster27State, currentHit) = (Monster27State.None, 0);
    }

    private IEnumerator DoActionShot()
    {
        for (var count = 0; count < limitBulletPerShot; count++)
        {
            while (!canShot)
                yield return null;
            angryGun.SetUpShot();
            // Time spent frozen isn't added, and the delay is worked out again each frame, so a
            // slow also stretches a wait already begun.
            for (var waited = 0f; waited < timeDelayToShot; waited += canShot ? Time.Delta : 0)
                yield return null;
        }
    }

    private IEnumerator DoActionToCalmDown(Routine burst)
    {
        // The delay is cut into steps so that a freeze can hold it up: 0.2 seconds make five steps
        // of 0.04, and a step that ends frozen isn't counted.
        for (var steps = 0; steps < CalmingSteps; steps += isFreeze ? 0 : 1)
            yield return Wait.Seconds(timeDelayToCalmDown / CalmingSteps);
        burst.Stop();
        Trigger(AnimatorConstants.Normal);
        splineMove.Resume();
        (monster27State, currentHit) = (Monster27State.None, 0);
    }
}
