/*
 * Fires bursts of bunnies through its boss, which must set boss07Controller before the clip calls
 * ShootPlayer, since the firing loop and the orbit both run only while that reference is there,
 * and reports its dying and its removal back to the boss.
 */
namespace Vortelin.Game;

/// <summary>A ball of the tutorial's boss, which fires bunnies in bursts.</summary>
public sealed class Boss07SummoningBall_Controller : IBossUnderlingController
{
    private const float PauseSeconds = 2;
    private const float ShotInterval = 0.35f;

    public Boss07Tutorial_Controller? boss07Controller;

    /// <summary>Called once by the clip with which it appears.</summary>
    public void ShootPlayer() => StartRoutine(RunRoutine());

    public IEnumerator RotateAroundBossRoutine(float rotationSpeed)
    {
        while (boss07Controller != null)
        {
            var centre = boss07Controller.Position;
            Position = centre + (Position - centre).Rotated(rotationSpeed * Time.Delta);
            yield return null;
        }
    }

    public override void SetUpDie()
    {
        if (CanStartDying)
            boss07Controller?.OnSummoningBallDie(this);
        base.SetUpDie();
    }

    public override void DestroyEnemy()
    {
        boss07Controller?.OnDestroyedSummoningBall(this);
        base.DestroyEnemy();
    }

    private IEnumerator RunRoutine()
    {
        while (boss07Controller is { } boss)
        {
            yield return Wait.Seconds(PauseSeconds);
            // The aim is taken once for each burst, so its shots follow one line even if the
            // player moves meanwhile; without a player they go straight down.
            var direction = (transformPlayer?.Position - Position)?.Normalized ?? Vector2.Down;
            for (var shot = 0; shot < boss.bunnyQuantityBallShoot; shot++)
            {
                boss.OnSummoningBallShootPlayer(this, direction);
                yield return Wait.Seconds(ShotInterval);
            }
        }
    }
}
