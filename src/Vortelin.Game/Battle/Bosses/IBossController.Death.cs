/*
 * Takes a boss from its defeat to its return to the pool. SetUpDie notes what the flight did
 * without, ends the script, the parts and the running routines, and then lets the base begin the
 * death. DoActionDie plays a shower of explosions before the base's own ending, and DestroyEnemy
 * clears the boss's controls from the screen and despawns it. CountTotalEnemiesKilled turns the
 * noted values into stage records.
 */
namespace Vortelin.Game;

public abstract partial class IBossController
{
    public const float ShowerInterval = 0.05f;
    private const float ShowerSeconds = 1.4f;

    /// <summary>Above the middle of the view.</summary>
    private const float DeathHeight = 3;

    /// <summary>What the flight had done without when the boss was beaten. Its fall sets power-ups free.</summary>
    private (bool SpecialSkill, bool PowerUps, bool Wounds) without;

    protected static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    protected virtual float ShowerRadius => 2;
    protected Template? SmallExplosion => UsesNewExplosions ? prefabSmallExplosion : prefabSmallExplosionOld;

    /// <summary>Ends every enemy that isn't a boss.</summary>
    public static void FinishLesserEnemies()
    {
        // Walks a copy, because enemies leave the battle's list as they are destroyed.
        foreach (var enemy in Battle.enemyContainer.listEnemies.ToArray())
        {
            if (enemy.isBoss)
                continue;
            if (enemy.typeEnemy == TypeEnemy.Unknown)
                enemy.DestroyEnemy();
            else
                enemy.SetUpDie();
        }
    }

    public override void SetUpDie()
    {
        // Stopping the routines again would stop the death itself.
        if (state == State.die)
            return;

        // Taken now because the records are written later, when the counters may include what this
        // boss dropped. PowerUps needs all three counts at 0, so a single dual shot makes it
        // false.
        without = (
            Tally.specialSkillUsedCount == 0,
            Tally is { teamPowerUpCollectedCount: 0, dualShotCollectedCount: 0, doubleScoreCollectedCount: 0 },
            Tally.healthLost <= 0
        );
        if (IsAlive)
            ComeIntoView();
        bossBehaviorController?.StopBehavior();
        OneShot.Raise(ref callbackDestroyAll);
        // Has to come before base.SetUpDie, or it would stop the death routine too. The preloading
        // runs on the Scheduler, not as a routine of the boss, and so needs its own stop.
        StopAllRoutines();
        preloading?.Stop();
        base.SetUpDie();
        Scheduler.Run(GiveBackPreloaded(), phase: RoutinePhase.PhysicsStep);
    }

    public Routine StartExplode(Node targetTransform, float explodeDuration, float explodeDelay) =>
        StartRoutine(Explode(targetTransform, explodeDuration, explodeDelay));

    /// <summary>Poison can wear a boss down while it is away, where nobody could collect what it drops.</summary>
    public void ComeIntoView()
    {
        if (IsInView)
            return;
        // A move still under way would pull the boss off its new place, and without skipping
        // interpolation the jump would be drawn as a slide.
        Node.KillTweens();
        Position = ClearOfHealthBar(CameraController.CameraPosition + Vector2.Up * DeathHeight);
        Node.SkipInterpolation();
    }

    public override void PlaySoundWhenDie() => AudioManager.PlaySound(Sounds.bossDie);

    public override void DestroyEnemy()
    {
        Log.Guard(Battle.callbackManager.callbackDestroyEnemy, this);
        Battle.bossHealthBar.Hide(true);
        Battle.btnPause.SetUninteractable();
        Battle.btnSkill.Hide(true);
        bossBehaviorController?.RemoveUnderlings();
        base.DestroyEnemy();
        Battle.waveManager.subState = WaveManager.SubState.None;
        // Comes last, since going back to the pool calls OnDespawned, which resets the boss's
        // data.
        Pools.Bosses.Despawn(Node);
    }

    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        var stage = Battle.waveManager.indexStage + 1;
        if (without.SpecialSkill)
        {
            Tally.maxStageWithoutSpecialSkill = stage;
            // Nested on purpose of the rule: a flight that took no power-ups but used the special
            // skill sets neither record.
            if (without.PowerUps)
                Tally.maxStageWithoutAnyPowerUp = stage;
        }
        if (without.Wounds)
            Tally.maxStageWithoutLosingHealth = stage;
    }

    protected override IEnumerator DoActionDie()
    {
        Battle.waveManager.subState = WaveManager.SubState.BossIsDying;
        Battle.callbackManager.callbackBossDying?.Invoke();
        yield return Explode(Node, ShowerSeconds, ShowerInterval);
        yield return base.DoActionDie();
    }

    protected override void DropLoot()
    {
        bossBehaviorController?.DropExtraItemOnDie();
        if (GameSetting.gamePlayMode is GameSetting.GamePlayMode.StoryMode or GameSetting.GamePlayMode.TowerOfTrials)
            BreakChests();
        base.DropLoot();
    }

    /// <summary>A shower of small explosions over a node.</summary>
    protected virtual IEnumerator Explode(Node targetTransform, float explodeDuration, float explodeDelay)
    {
        var explosion = SmallExplosion;
        var progress = 0f;
        do
        {
            // For the death shower each round adds 0.05 / 1.4, about 0.036, which makes some 28
            // rounds. The first round runs whatever the duration, and explodeDelay must be above
            // zero or progress never reaches 1.
            progress += explodeDelay / explodeDuration;
            AudioManager.PlaySound(Sounds.bossSmallExplosion);
            Battle.effectManager.CreateEffect(
                explosion,
                targetTransform.Position + Rng.InsideUnitCircle * ShowerRadius
            );
            Battle.effectManager.CreateEffect(explosion, Position);
            yield return Wait.Seconds(explodeDelay);
        } while (progress < 1);
    }

    private static void BreakChests()
    {
        foreach (var enemy in Battle.enemyContainer.listEnemies.ToArray())
        {
            if (enemy.typeEnemy == TypeEnemy.Monster_MagicChest)
                enemy.SetUpDie();
        }
    }

    /// <summary>The boss goes still and takes every lesser enemy with it.</summary>
    private void StopFighting()
    {
        ClearAllStatusEffect();
        body?.Sleep();
        // Install enables the animator again when the pooled boss is next used.
        myAnimator?.Enabled = false;
        FinishLesserEnemies();
        // Also forgets the root group, so the next underling without a parent gets a new one.
        DismissUnderlingMonsters();
    }
}
