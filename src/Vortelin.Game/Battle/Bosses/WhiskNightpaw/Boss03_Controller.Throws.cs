/*
 * Holds the attacks that spend the shadows gathered in listShadowController. Three of them release
 * shadows through Throw, and the fourth replaces each shadow with two homing halves. NextShadow is
 * read afresh after waits, because a shadow can leave the list while a coroutine is paused.
 * Shadows left over when an attack ends early stay in the list for a later one.
 */
namespace Vortelin.Game;

// The four ways of using up the waiting shadows.
public sealed partial class Boss03_Controller
{
    /// <summary>Radians a second.</summary>
    private const float AimingSpeed = 10;

    private Boss03Shadow_Controller? NextShadow => listShadowController.FirstOrDefault();

    /// <summary>How far each shadow of a dive leans sideways: a wide pair, a narrow pair, or one alone.</summary>
    private static float[] ChooseDive(int waiting) =>
        waiting < 2 ? [0]
        : Rng.Value <= 0.4f ? [-0.3f, 0.3f]
        : Rng.Value <= 0.5f ? [-0.1f, 0.1f]
        : [0];

    private void Throw(Boss03Shadow_Controller shadow, Vector2 direction)
    {
        var pace = bulletSpeedMultiplierThisLevel;
        // Pace counts twice because distance grows with the square of time: covering the same path
        // 1.5 times as fast takes 2.25 times the acceleration, here 18 instead of 8.
        shadow.StartShoot(direction, pace * shadowAttackMoveAcceleration * pace);
        shadow.StartAutoDestroy();
        // It leaves the waiting list alone and stays in listShadowSpawned, so DestroyAll still
        // finds it in flight.
        listShadowController.Remove(shadow);
    }

    private IEnumerator Signal()
    {
        Trigger(ShootTrigger);
        yield return WaitForSeconds(0.1f);
        AudioManager.PlaySound(Sounds.bossAtk);
    }

    /// <summary>Gathers the shadows above the player and drops them by ones and twos.</summary>
    private IEnumerator MoveAndShootAllShadowDown()
    {
        while (transformPlayer is { } target)
        {
            var destination = target.Position.SetY(PostY);
            yield return DoActionMoveWithDuration(destination, 0.1f);
            if (NextShadow == null)
                yield break;
            // All glides start together and are then waited for in turn, so the gathering takes as
            // long as one glide. The separate list of routines also lets shadows leave the waiting
            // list meanwhile.
            var glides = listShadowController.ConvertAll(shadow =>
                shadow.StartMove(destination, 0.1f / bulletSpeedMultiplierThisLevel)
            );
            foreach (var glide in glides)
                yield return glide;

            yield return Signal();
            foreach (var lean in ChooseDive(listShadowController.Count))
            {
                if (NextShadow is not { } shadow)
                    yield break;
                var direction = new Vector2(lean, -1).Normalized;
                shadow.Node.Rotation = Heading.Towards(Vector2.Zero, direction);
                shadow.Stab();
                Throw(shadow, direction);
            }
            yield return WaitForSeconds(1);
        }
    }

    private IEnumerator ShootAllShadowToPlayer()
    {
        while (NextShadow is { } shadow)
        {
            shadow.Stab();
            yield return Signal();
            if (transformPlayer is not { } target || !shadow.Node.IsActive)
                yield break;
            var turning = shadow.StartRotateTowardTransform(target, AimingSpeed * bulletSpeedMultiplierThisLevel);
            yield return Wait.Seconds(0.5f / bulletSpeedMultiplierThisLevel);
            if (!shadow.Node.IsActive)
                yield break;
            // Stopped before the throw, or the shadow would go on turning while it flies along the
            // heading it had at release.
            turning.Stop();
            // Not waited for, so the boss is still dashing while the next shadow is being readied.
            StartRoutine(DoActionMoveWithDuration(GetNextPosition(), 0.2f));
            Throw(shadow, shadow.Node.Up);
        }
    }

    /// <summary>The shadows turn head down where they stand, and fall one after another.</summary>
    private IEnumerator RoutineShootAllShadowDown()
    {
        yield return Signal();
        yield return WaitForSeconds(0.4f);
        foreach (var shadow in listShadowController)
        {
            shadow.Stab();
            shadow.StartRotateToDirection(Vector2.Down, 0.4f / bulletSpeedMultiplierThisLevel);
        }
        // At a pace of 1 the turn takes 0.4 of these 0.8 seconds, so the shadows hang head down
        // before the first one falls.
        yield return WaitForSeconds(0.8f);
        while (NextShadow is { } shadow)
        {
            Throw(shadow, Vector2.Down);
            yield return WaitForSeconds(0.2f);
        }
    }

    private IEnumerator SplitAllShadows()
    {
        yield return Chant();
        while (NextShadow is { } shadow)
        {
            ReleaseMiniShadow(shadow.Position);
            ReleaseMiniShadow(shadow.Position);
            // The loop moves on because the callback armed in the shadow's Install takes it off
            // the waiting list. The halves are released first, while its position can still be
            // read.
            shadow.SelfDestruction();
            yield return WaitForSeconds(0.1f);
        }
    }

    private void ReleaseMiniShadow(Vector2 position)
    {
        var mini = Pools.Bosses.Spawn(prefabMiniShadow, position);
        // Install comes before StartFollow, which shoots with the speed multiplier stored there.
        mini.Install(this, animatorSpeed);
        mini.StartAutoDestroy();
        mini.StartFollow(transformPlayer);
    }
}
