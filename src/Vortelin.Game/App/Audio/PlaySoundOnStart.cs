namespace Vortelin.Game;

/// <summary>Plays a sound once, when its node starts.</summary>
public sealed class PlaySoundOnStart : Component
{
    public required string audioID;

    protected override void OnStart() => Sound.Play(audioID);
}
