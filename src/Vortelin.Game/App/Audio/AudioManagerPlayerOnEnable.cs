namespace Vortelin.Game;

/// <summary>Plays a clip whenever its node is shown.</summary>
public sealed class AudioManagerPlayerOnEnable : Component
{
    public required string clip;

    /// <summary>Off for pooled objects, whose first activation only fills the pool.</summary>
    public bool playOn1stTime;

    private bool firstLoaded = true;

    protected override void OnEnable()
    {
        if (playOn1stTime || !firstLoaded)
            AudioManager.PlaySound(clip);
        firstLoaded = false;
    }
}
