namespace Vortelin.Game;

/// <summary>A mini-boss that gets about by vanishing, and can't be hurt until it is back.</summary>
public abstract class FadingMiniBoss : MiniBossController
{
    /// <summary>For how long the effect shows where it will appear, at the animator's normal speed.</summary>
    private const float WarningSeconds = 0.7f;
    private const float StillWarningSeconds = 0.5f;

    /// <summary>Where it waits meanwhile.</summary>
    private static readonly Vector2 defaultPos = new(0, 100);

    public Template? appearEffectPrefab;
    public string? sfxAppear;
    public float delayAfterFadeOut = 1;

    /// <summary>One that dies while it is away comes back for that, and must be seen. What it warned of won't come.</summary>
    public override void SetUpDie()
    {
        if (IsAlive)
            JumpToState();
        base.SetUpDie();
    }

    protected IEnumerator FadeOutRoutine()
    {
        if (sfxAppear != null)
            AudioManager.PlaySound(sfxAppear);
        Battle.effectManager.CreateEffectPoolOfEnemy(appearEffectPrefab, Position);
        canBeDamaged = false;
        Trigger("FadeOut");
        yield return animationEvent.WaitUntilComplete();
        JumpTo(defaultPos);
    }

    protected IEnumerator FadeInRoutine(Vector2 newPosition)
    {
        newPosition = InSight(newPosition);
        Battle.effectManager.CreateEffectPoolOfEnemy(appearEffectPrefab, newPosition);
        yield return Wait.Seconds(animatorSpeed > 0 ? WarningSeconds / animatorSpeed : StillWarningSeconds);
        JumpTo(newPosition);
        canBeDamaged = true;
        Trigger("FadeIn");
        yield return animationEvent.WaitUntilComplete();
    }

    /// <summary>Fires one shot of a gun, and lets both the shot and the gesture end.</summary>
    protected IEnumerator ShootOnce(GunController gun)
    {
        yield return WindUp("Attack");
        yield return FireOut(gun);
        yield return animationEvent.WaitUntilComplete();
    }

    /// <summary>Plays a clip to its end.</summary>
    protected Wait Perform(string trigger)
    {
        animationEvent.ResetState();
        Trigger(trigger);
        return animationEvent.WaitUntilComplete();
    }

    private void JumpTo(Vector2 place)
    {
        Position = place;
        Node.SkipInterpolation();
    }
}
