namespace Vortelin.Game;

/// <summary>One laser shot: a warning line, then a beam that grows, perhaps sweeps, and runs off its far end.</summary>
public sealed class Boss07Laser_Controller : BossBullet
{
    private const float SweepSoundInterval = 0.25f;
    private const float FlickerSeconds = 0.4f;
    private const float FaintestFlicker = 0.5f;

    public required Boss07Laser_Object viewObject;
    public float warningDuration = 0.4f;
    public float delayAfterWarn = 0.2f;
    public float startDuration = 0.4f;
    public float endDuration = 0.4f;

    /// <summary>The sweeping beam's pause at its full length.</summary>
    public float delay = 1;
    public float sweepDuration = 0.8f;
    public float maxAngle = 15;
    public float laserLength = 12;

    /// <summary>Divides every duration.</summary>
    private float attackSpeedMultiplier = 1;
    private Boss07_Controller? myBoss;

    /// <summary>From the start of the warning until the laser is destroyed.</summary>
    public bool IsFiring => state == State.move;

    private static string BeamSound => DataAudioList.Instance.listAudioInGamePlay.bossChargeEnergy;

    public void Install(Boss07_Controller boss)
    {
        (myBoss, attackSpeedMultiplier) = (boss, boss.attackSpeedMulplierThisLevel);
        Arm(() => boss.listLaser.Remove(this));
        boss.listLaser.Add(this);
    }

    public void StartWarnAndShootLaser(Vector2 fromPosition, Vector2 toPosition, Action onShoot) =>
        StartRoutine(WarningAndShoot(fromPosition, (toPosition - fromPosition).Normalized, onShoot, ShootLaser));

    public void StartWarnAndShootLaserFollowPlayer(Vector2 fromPosition, Vector2 toPosition) =>
        StartRoutine(
            WarningAndShoot(fromPosition, (toPosition - fromPosition).Normalized, null, ShootLaserFollowPlayer)
        );

    /// <summary>Lets the beam flicker until it is stopped. Nothing in the game uses it at present.</summary>
    public Routine StartAnimateLaser() => StartRoutine(AnimateLaser());

    public override void ResetData(bool autoAddManager = false)
    {
        StopAllRoutines();
        (state, myBoss) = (State.none, null);
    }

    private IEnumerator WarningAndShoot(
        Vector2 from,
        Vector2 direction,
        Action? onShoot,
        Func<Vector2, Vector2, IEnumerator> beam
    )
    {
        state = State.move;

        // The hit line waits inside the boss, where it can't touch a mount that isn't hurt anyway.
        viewObject.StartRefreshLaserAndCollider(from, from);
        yield return Warn(from, from + direction * laserLength);
        yield return Wait.Seconds(delayAfterWarn / attackSpeedMultiplier);
        onShoot?.Invoke();
        yield return beam(from, direction);
        yield return Shrink();
        SelfDestruction();
    }

    private IEnumerator Warn(Vector2 from, Vector2 to)
    {
        viewObject.lineWarning.StartChangePosition(from, to);
        return Over(warningDuration, share => viewObject.lineRenderer.Alpha = 1 - share * share);
    }

    private IEnumerator ShootLaser(Vector2 from, Vector2 direction)
    {
        AudioManager.PlaySound(BeamSound);
        return Grow(from, direction);
    }

    /// <summary>It always turns by its whole angle, towards the side that the player is on.</summary>
    private IEnumerator ShootLaserFollowPlayer(Vector2 from, Vector2 direction)
    {
        yield return Grow(from, direction);
        yield return Wait.Seconds(delay / attackSpeedMultiplier);

        var aim = (myBoss?.transformPlayer?.Position ?? Vector2.Zero) - from;
        var turn = Maths.WrapAngle(aim.Angle - direction.Angle) < 180 ? maxAngle : -maxAngle;
        StartRoutine(PlayLaserSFX());
        yield return Over(sweepDuration, share => Lay(from, direction.Rotated(Maths.SmoothStep(0, turn, share))));
    }

    private IEnumerator Grow(Vector2 from, Vector2 direction) =>
        Over(startDuration, share => Lay(from, direction * share));

    private IEnumerator Shrink()
    {
        var (from, end) = (viewObject.fromPosition, viewObject.toPosition);
        return Over(endDuration, share => viewObject.StartRefreshLaserAndCollider(Vector2.Lerp(from, end, share), end));
    }

    private void Lay(Vector2 from, Vector2 reach) =>
        viewObject.StartRefreshLaserAndCollider(from, from + reach * laserLength);

    /// <summary>Shows every frame's share of a duration, from 0 to 1.</summary>
    private IEnumerator Over(float duration, Action<float> show)
    {
        for (var share = 0f; share < 1; share += Time.Delta * attackSpeedMultiplier / duration)
        {
            show(share);
            yield return null;
        }
        show(1);
    }

    private IEnumerator AnimateLaser()
    {
        while (true)
        {
            yield return Tween
                .Value(FaintestFlicker, 1, FlickerSeconds, alpha => viewObject.lineRendererLaser.Alpha = alpha)
                .For(this)
                .WaitForEnd();
            yield return Wait.Seconds(FlickerSeconds);
        }
    }

    private static IEnumerator PlayLaserSFX()
    {
        while (true)
        {
            AudioManager.PlaySound(BeamSound);
            yield return Wait.Seconds(SweepSoundInterval);
        }
    }
}
