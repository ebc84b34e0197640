namespace Vortelin.Game;

/// <summary>
/// Shakes its node for a time and then lets the shake die down. A weaker request never cuts a stronger shake short.
/// The node rests at its place within its parent, so it can ride on a moving camera rig.
/// </summary>
public sealed class ShakeController : Component
{
    public enum State
    {
        none = 0,
        shake = 1,
    }

    /// <summary>As the time of a shake: go on until it is stopped.</summary>
    public const float UntilStopped = -1;

    /// <summary>A world shake counts its time this much faster than a local one.</summary>
    private const float WorldPace = 10;

    /// <summary>The greatest tilt for each unit of intensity.</summary>
    private const float DegreesPerIntensity = 11.5f;

    public float m_shakeIntensity = 0.1f;
    public float m_shakeDecay = 0.03f;
    public bool isChangePosition = true;
    public bool isChangeRotation;
    public bool canShake = true;

    private float save_shakeIntensity;
    private Vector2 save_localOriginPosition;
    private float save_localOriginRotation;
    private bool isCanShake;
    private bool canDecay;
    private float timeShake;
    private float countTimeShake;
    private Routine? actionShake;

    public State state { get; private set; }

    /// <summary>Shakes unless the player's settings from the service forbid it.</summary>
    /// <param name="time">Seconds of the shake's own clock, or <see cref="UntilStopped"/>.</param>
    /// <param name="intensity">0 or less means the node's own.</param>
    public void SetUpShakeWorldPoint(float time, float intensity = 0)
    {
        if (isCanShake)
            Request(time, intensity, WorldPace);
    }

    /// <summary>
    /// Shakes by a slower clock, and whatever the settings say.
    /// Nothing in the game uses it at present.
    /// </summary>
    /// <inheritdoc cref="SetUpShakeWorldPoint"/>
    public void SetUpShakeLocalPoint(float time, float intensity = 0) => Request(time, intensity, pace: 1);

    /// <summary>Lets a running shake die down from now on. Nothing in the game uses it at present.</summary>
    public void SetUpStopShake() => canDecay = state == State.shake;

    public void Reset()
    {
        actionShake?.Stop();
        (state, timeShake, canDecay) = (State.none, 0, false);
        (Node.LocalPosition, Node.LocalRotation) = (save_localOriginPosition, save_localOriginRotation);
    }

    protected override void OnCreate()
    {
        (save_localOriginPosition, save_localOriginRotation) = (Node.LocalPosition, Node.LocalRotation);
        save_shakeIntensity = m_shakeIntensity;
        isCanShake = FirebaseInit.GetValueRemoteConfig(RemoteKeys.enable_shake_camera) == "1";
    }

    private void Request(float time, float intensity, float pace)
    {
        if (state == State.shake && intensity < m_shakeIntensity)
            return;
        (timeShake, canDecay, countTimeShake) = (time, false, 0);
        m_shakeIntensity = intensity > 0 ? intensity : save_shakeIntensity;
        if (state == State.shake || !canShake)
            return;
        state = State.shake;
        actionShake = StartRoutine(Shake(pace));
    }

    private IEnumerator Shake(float pace)
    {
        while (true)
        {
            Displace();
            countTimeShake += Time.FixedDelta * pace;
            canDecay |= timeShake != UntilStopped && countTimeShake >= timeShake;
            if (canDecay && (m_shakeIntensity -= m_shakeDecay) <= 0)
                break;
            yield return Wait.RealSeconds(Time.FixedDelta);
        }
        Reset();
    }

    private void Displace()
    {
        if (isChangePosition)
            Node.LocalPosition = save_localOriginPosition + Rng.Cosmetic.InsideUnitCircle * m_shakeIntensity;
        if (isChangeRotation)
            Node.LocalRotation =
                save_localOriginRotation + Rng.Cosmetic.Range(-1f, 1f) * m_shakeIntensity * DegreesPerIntensity;
    }
}
