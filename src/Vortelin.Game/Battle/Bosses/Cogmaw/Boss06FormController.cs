namespace Vortelin.Game;

/// <summary>A form of the splitting machine. It takes the hits, and tells the boss of each, of its shots and of its end.</summary>
public abstract class Boss06FormController : IBossUnderlingController
{
    public const string ShootTrigger = "Shoot";

    public required List<Boss06Unit> listBoss06Unit;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 1;
    public Action<IBulletInfo?>? callbackOnTakeDamage;
    public Action<Vector2>? callbackOnShoot;
    public Action<Boss06FormController>? callbackOnDestroy;
    public Action<IBulletInfo?>? callbackOnSkill;

    public override bool isBoss => true;

    /// <summary>It can't be hurt until it has reached its post.</summary>
    public override void Run()
    {
        base.Run();
        canBeDamaged = false;

        // It was installed while it was hidden, and a gun resets itself when it is first shown.
        ResetGuns();
        InstallGuns();
    }

    public Routine StartAppear(Vector2 toPosition) => StartRoutine(Appear(toPosition));

    public Routine StartControl() => StartRoutine(Control());

    public Routine StartShow(Vector2 toPosition) => StartRoutine(Show(toPosition));

    /// <summary>The boss hears first, so that the health bar is up to date for whoever hears of the kill.</summary>
    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        var wasStanding = hp > 0;
        hp = Math.Max(0, hp - hpLost);
        callbackOnTakeDamage?.Invoke(bulletInfo);
        if (wasStanding && hp <= 0)
            bulletInfo?.callbackKillEnemy?.Invoke(this);
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        callbackOnSkill?.Invoke(bulletInfo);
    }

    /// <summary>The boss counts once for all its forms, when it dies.</summary>
    public override void AddPoisonToCollectionInfo() => Tally.boss06Poisoned = true;

    public override void DestroyEnemy()
    {
        if (!Node.IsActive)
            return;
        base.DestroyEnemy();
        callbackOnDestroy?.Invoke(this);
    }

    protected abstract IEnumerator MoveToPost(Vector2 toPosition);

    /// <summary>One shot, with what leads up to it and the pause after it.</summary>
    protected abstract IEnumerator NextAttack();

    protected IEnumerator ShootBullet(Boss06Unit unitShoot, float pause)
    {
        Trigger(ShootTrigger);
        callbackOnShoot?.Invoke(unitShoot.Position);
        yield return null;
        yield return WaitForSeconds(pause);
    }

    protected override void OnUpdate()
    {
        foreach (var unit in listBoss06Unit)
            unit.StartAnimate(this.deltaTimeScaled);
    }

    private IEnumerator Appear(Vector2 toPosition)
    {
        yield return Wait.PhysicsStep;
        yield return MoveToPost(toPosition);
        canBeDamaged = true;
    }

    private IEnumerator Show(Vector2 toPosition)
    {
        yield return Appear(toPosition);
        yield return Control();
    }

    private IEnumerator Control()
    {
        while (true)
            yield return transformPlayer == null ? null : NextAttack();
    }
}
