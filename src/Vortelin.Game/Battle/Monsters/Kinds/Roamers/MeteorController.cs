/*
 * Moves itself down in OnUpdate at the level's speed until it is below the view, and then goes
 * back to the pool through DestroyEnemy. Run makes it vulnerable at once, without waiting to come
 * into view.
 */
namespace Vortelin.Game;

/// <summary>Falls straight down. Only a special skill can break it, and it counts as no enemy.</summary>
public sealed class MeteorController : IMonsterController
{
    private const float ExitMargin = 2;

    public float baseSpeed;

    public float currentSpeed => baseSpeed * moveSpeedMultiplierThisLevel;

    public override void Run()
    {
        base.Run();
        (state, canBeDamaged) = (State.attack, true);
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        // The base is not called, so any other hit leaves no trace, neither damage nor squash.
        if (canBeDamaged && bulletInfo?.style == IBulletInfo.BulletStyle.skill)
            SetUpDie();
    }

    public override void SetUpPoison(PoisonGasController toxicSmoke, float timePoison, float damagePoison) { }

    public override void DestroyEnemy()
    {
        // A second call on an inactive node must not repeat the callback or the despawn.
        if (Node.IsActive)
            base.DestroyEnemy();
    }

    public override void CountTotalEnemiesSummoned() { }

    public override void CountTotalEnemiesKilled() { }

    protected override void OnUpdate()
    {
        if (state == State.none)
            return;
        Node.Move(new(0, -currentSpeed * Time.Delta));
        // With a view 5 units high from centre to edge, it goes at a height of -7.
        if (Position.Y + ExitMargin <= -Constant.HalfSizeOfCamera().Y)
            DestroyEnemy();
    }
}
