namespace Vortelin.Game;

/// <summary>Drags a trail, which is an object of its own so that it can outlast the monster.</summary>
public abstract class TrailingMonster : PlainPathMonster
{
    public required ITemplate<Monster09TrailController> trailPrefab;
    public required Node trailPlaceHolder;

    private Monster09TrailController? _trailController;

    public Monster09TrailController trailController => _trailController ??= CreateTrail();

    public override void Run()
    {
        base.Run();
        ShowTrail();
    }

    protected void ShowTrail()
    {
        trailController.Position = Position;
        trailController.Node.SetActive(true);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _trailController.OrNull()?.Node.Destroy();
    }

    private Monster09TrailController CreateTrail()
    {
        var trail = trailPrefab.Create(position: Position);
        trail.followedTarget = trailPlaceHolder;
        return trail;
    }
}

/// <summary>A special skill blows its trail away, until the monster has gone a while without being hit.</summary>
public sealed class Monster09Controller : TrailingMonster
{
    private const float ComebackSeconds = 1;

    private float timeCheckAction;
    private Routine? actionCheckCollisionWithSkill;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_09;

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        timeCheckAction = ComebackSeconds;
        if (bulletInfo?.style == IBulletInfo.BulletStyle.skill && trailController.Node.IsActive)
        {
            trailController.destroy();
            if (!actionCheckCollisionWithSkill.IsActive)
                actionCheckCollisionWithSkill = StartRoutine(BringTrailBack());
        }
        base.SetUpHit(bulletInfo, posOfHit);
    }

    private IEnumerator BringTrailBack()
    {
        for (; timeCheckAction > 0; timeCheckAction -= Time.FixedDelta)
            yield return Wait.PhysicsStep;
        if (IsAlive)
            ShowTrail();
    }
}

/// <summary>Drags a fog that nothing blows away.</summary>
public sealed class Monster29Controller : TrailingMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_29;
}
