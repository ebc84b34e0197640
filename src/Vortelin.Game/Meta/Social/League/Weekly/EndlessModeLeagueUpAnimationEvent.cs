namespace Vortelin.Game;

/// <summary>What the clips of the league-up screen call: they report their progress, shake the badge and sound.</summary>
public sealed class EndlessModeLeagueUpAnimationEvent : Component
{
    public required Node panelIcon;
    public required float shakeDuration;
    public required float shakeStrength;
    public required int shakeVibration;
    public required string sfxShake;
    public required string sfxTransform;
    public required string sfxAppear;
    public required string sfxCongrat;
    public required string sfxZoomOut;

    public enum State
    {
        None,

        /// <summary>The moment at which the next tier should take the place of the last.</summary>
        Execute,
        Complete,
    }

    public State state { get; set; }

    public void ShakeIcon()
    {
        AudioManager.PlaySound(sfxShake);
        panelIcon.ShakePosition(shakeStrength, shakeDuration, shakeVibration);
    }

    public void PlaySFXTransform() => AudioManager.PlaySound(sfxTransform);

    public void PlaySFXAppear() => AudioManager.PlaySound(sfxAppear);

    public void PlaySFXCongrat() => AudioManager.PlaySound(sfxCongrat);

    public void PlaySFXZoomOut() => AudioManager.PlaySound(sfxZoomOut);
}
