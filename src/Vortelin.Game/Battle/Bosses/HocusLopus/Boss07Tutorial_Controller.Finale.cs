/*
 * Stages the last phase: the boss clears the old summoning balls, gathers power, puts a new set of
 * balls in orbit and then makes them die together. Each dying ball calls back into
 * OnSummoningBallDie, which turns it into a ring of homing bunnies. That callback acts only while
 * currentPhase is the final one, so the phase has to be set before the balls die. At the end
 * control passes to the tutorial's next scene.
 */
namespace Vortelin.Game;

// The third phase: a show of force that nobody could dodge, which leads to the special skill.
public sealed partial class Boss07Tutorial_Controller
{
    private const int FinalPhase = 3;
    private const int FinaleBalls = 10;
    private const float FinaleBallSpacing = 60;
    private const float FinaleOrbitSpeed = -10;

    public required ITemplate prefabBossShieldEffect;
    public required ITemplate prefabChargeEffect;
    public required ITemplate prefabSphereEffect;
    public required ITemplate prefabEnchantEffect;
    public required ITemplate prefabNovaEffect;
    public int bunnyQuantityAfterBallExplosion = 10;

    public void OnSummoningBallDie(Boss07SummoningBall_Controller ball)
    {
        if (currentPhase != FinalPhase)
            return;
        var count = bunnyQuantityAfterBallExplosion;
        // With 10 bunnies the first directions are 36 degrees apart: 0, 36, 72 and so on up to
        // 324. Each then homes in on the player.
        for (var i = 0; i < count; i++)
            CreateMiniBunnyController(ball.Position).FlyToPlayer(360f / count * i, transformPlayer);
    }

    private IEnumerator Tutorial_Phase3Routine()
    {
        (currentPhase, isUseSkill, canBeDamaged) = (FinalPhase, true, false);
        Battle.backgroundManager.DimBG();
        // DestroyEnemy takes each ball out of the list through OnDestroyedSummoningBall, so the
        // loop walks a copy. Unlike SetUpDie below, this override doesn't set off the ring of
        // bunnies.
        foreach (var ball in listSummoningBallController.ToArray())
            ball.DestroyEnemy();
        yield return DoActionMoveWithDuration(Stage, MoveSeconds);

        List<EffectController?> spells = [];
        yield return GatherPower(spells);
        yield return PlayUntilShoot(TriggerShootLaserCast);
        spells.ForEach(spell => spell?.SelfDestruction());
        ShowEffect(prefabNovaEffect);
        yield return Wait.Seconds(0.4f);

        // The mount must be immortal before the balls die, because every ball that starts dying
        // releases its bunnies at once.
        Battle.Mount?.BecomeImmortal();
        foreach (var ball in listSummoningBallController.ToArray())
            ball.SetUpDie();
        yield return animationEvent.WaitUntilComplete();
        Trigger(TriggerShootLaserEnd);
        yield return Wait.Seconds(1);
        GameplayTutorialManager.instance?.tutorialController.PlayNextScene(0);
    }

    /// <param name="spells">Takes the effects that last until the power is let go.</param>
    private IEnumerator GatherPower(List<EffectController?> spells)
    {
        spells.Add(ShowEffect(prefabBossShieldEffect));
        yield return Wait.Seconds(2);
        spells.Add(ShowEffect(prefabChargeEffect));
        yield return PlayUntilComplete(TriggerShootLaserBegin);
        yield return Wait.Seconds(1.5f);

        Battle.shakeController.SetUpShakeWorldPoint(6, 0.4f);
        yield return Wait.Seconds(0.5f);
        SummonOrbit();
        yield return Wait.Seconds(2);

        spells.Add(ShowEffect(prefabSphereEffect));
        Battle.shakeController.SetUpShakeWorldPoint(10, 0.5f);
        yield return Wait.Seconds(2);
        ShowEffect(prefabEnchantEffect);
        yield return Wait.Seconds(1);
    }

    private void SummonOrbit()
    {
        for (var i = 0; i < FinaleBalls; i++)
        {
            var ball = CreateSummoningBallController(
                Position + 2 * Vector2.Down.Rotated((i + 0.5f) * FinaleBallSpacing)
            );
            // The orbit only turns the ball's offset from the boss, so the distance of 2 set at
            // the spawn is what keeps the circle's size.
            ball.StartRoutine(ball.RotateAroundBossRoutine(FinaleOrbitSpeed));
            ball.canBeDamaged = false;
        }
    }
}
