namespace Vortelin.Game;

/// <summary>A boss that makes its entrance and then runs one attack after another. A skill that hits it silences its guns.</summary>
public abstract class StoryBossController : IBossController
{
    /// <summary>The clip with which a boss that starts at the edge of the view fades in.</summary>
    public const string ArriveState = "Arrive";

    private readonly List<ParticleBossGun> particleGuns = [];

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        OnHitBySkill(bulletInfo);
    }

    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        Tally.KillsOfBoss(typeEnemy - TypeEnemy.Boss01 + 1)++;
    }

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        callbackDestroyAll += RemoveGuns;
        callbackDestroyAll += DestroyAll;
    }

    protected abstract IEnumerator Appear();

    /// <summary>One round of the fight. It starts only while there is a target.</summary>
    protected abstract IEnumerator NextAttack();

    /// <summary>Removes whatever the boss has put into the field, other than its guns.</summary>
    protected virtual void DestroyAll() { }

    protected override Routine SetUpIntro() => StartRoutine(Appear());

    protected override Routine SetUpAttack() => StartRoutine(Control());

    /// <summary>A distance from the middle, to the left or the right.</summary>
    protected static float EitherSide(float min, float max) => Rng.Sign * Rng.Range(min, max);

    /// <summary>The unit vector from a point to the target; null without one.</summary>
    protected Vector2? AimFrom(Vector2 point) =>
        transformPlayer is { } target ? (target.Position - point).Normalized : null;

    /// <summary>A gun at the boss's bullet speed, which lasts until its death.</summary>
    protected T CreateGunController<T>(ITemplate<T> prefab)
        where T : ParticleBossGun
    {
        var gun = SpawnGun(prefab);
        gun.Install(bulletSpeedMultiplierThisLevel);
        particleGuns.Add(gun);
        return gun;
    }

    /// <summary>Shows the view at the top edge and brings it down to its post.</summary>
    protected IEnumerator DropIn(Node view)
    {
        yield return Wait.PhysicsStep;
        Position = new(0, 5);
        Node.SkipInterpolation();
        view.SetActive(true);
        JumpToState(ArriveState);
        yield return DoActionMoveWithSpeed(new(0, 3.5f), speed: 4);
    }

    protected void OnHitBySkill(IBulletInfo? bulletInfo)
    {
        if (bulletInfo?.style != IBulletInfo.BulletStyle.skill)
            return;
        foreach (var gun in particleGuns)
            gun.YieldTo(bulletInfo.mainCollider?.Node.Parent);
    }

    private IEnumerator Control()
    {
        yield return Wait.PhysicsStep;
        Ready();
        while (true)
        {
            while (transformPlayer == null)
                yield return null;
            yield return NextAttack();
        }
    }

    private void RemoveGuns()
    {
        particleGuns.ForEach(gun => gun.SelfDestruction());
        particleGuns.Clear();
    }
}
