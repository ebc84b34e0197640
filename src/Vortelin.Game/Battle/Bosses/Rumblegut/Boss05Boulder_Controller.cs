/*
 * Rolls the boulder between two turning points until it dies. Ordinary death goes through
 * SetUpDie, which shakes it first, while a skill hit goes straight to Burst. Both ways end in
 * Burst, which tells the boss through callbackOnKilled and then runs the inherited death.
 */
namespace Vortelin.Game;

/// <summary>The dragon boss's shield. It rolls from side to side, and shakes before it bursts; a skill bursts it at once.</summary>
public sealed class Boss05Boulder_Controller : IBossUnderlingController
{
    private const float Reach = 3;

    /// <summary>The part that rolls and shakes.</summary>
    public required Node viewObject;
    public required float radius;
    public float shakeDuration = 0.3f;
    public float shakePower = 0.2f;
    public Action? callbackOnKilled;

    private Routine? behaviorDie;
    private Routine? behaviorMove;

    public override void Run()
    {
        base.Run();
        // A skill can cut the shaking short and leave the figure off centre, so each run starts by
        // centring it.
        viewObject.LocalPosition = Vector2.Zero;
        JumpToState(StoryBossController.ArriveState);
    }

    public void PlaySfxCreateBoulder() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.bossMetalImpact);

    public void StartMoveAround(float speed)
    {
        // A second call while it rolls is ignored, and a dying boulder doesn't start to roll.
        if (!behaviorMove.IsActive && !behaviorDie.IsActive)
            behaviorMove = StartRoutine(MoveAround(speed));
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (!IsAlive)
            return;
        if (bulletInfo?.style != IBulletInfo.BulletStyle.skill)
        {
            base.SetUpHit(bulletInfo, posOfHit);
            return;
        }
        Tally.numBulletsDestroyed++;
        // Ends a shake already under way, which would otherwise burst the boulder a second time.
        behaviorDie?.Stop();
        Burst();
    }

    public override void SetUpDie()
    {
        // Hits during the shake don't restart it.
        if (CanStartDying && !behaviorDie.IsActive)
            behaviorDie = StartRoutine(Die());
    }

    public override void SetStatusEffect(IBulletInfo bulletInfo, Vector2 posOfHit) { }

    public override void SetUpPoison(PoisonGasController toxicSmoke, float timePoison, float damagePoison) { }

    public override void PlaySoundWhenDie() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.explosionBomb);

    private IEnumerator MoveAround(float speed)
    {
        // It seldom lives to turn round, and the boss follows it: rolling the longer way keeps both in view.
        var goal = Position.SetX(Position.X > 0 ? -Reach : Reach);
        while (true)
        {
            var next = Vector2.MoveTowards(Position, goal, speed * Time.FixedDelta * this.speedScaleAfterSlowEffect);
            // Rolling without slipping: distance over radius is the angle in radians. At radius 1,
            // 3 units to the right turn it by about -172 degrees.
            viewObject.LocalRotation -= (next.X - Position.X) / radius * Maths.RadiansToDegrees;
            Position = next;
            if (next == goal)
                goal.X = -goal.X;
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator Die()
    {
        // The boulder stands still while it shakes.
        behaviorMove?.Stop();
        for (var time = 0f; time < shakeDuration; time += Time.Delta)
        {
            viewObject.LocalPosition =
                new Vector2(Rng.Cosmetic.Range(-1f, 1f), Rng.Cosmetic.Range(-1f, 1f)) * shakePower;
            yield return null;
        }
        viewObject.LocalPosition = Vector2.Zero;
        Burst();
    }

    private void Burst()
    {
        // Called before the inherited death, as the boss still reads the boulder's position to
        // place the ring.
        callbackOnKilled?.Invoke();
        // The base version, because this class's own SetUpDie would start the shake again.
        base.SetUpDie();
    }
}
