namespace Vortelin.Game;

/// <summary>Plays a clip when its node's button is clicked.</summary>
public sealed class AudioManagerPlayerOnTouchDown : Component
{
    public required string clip;

    protected override void OnStart() => Node.Get<Button>()?.Clicked += () => AudioManager.PlaySound(clip);
}

/// <summary>Plays a clip when the pointer goes down on its node.</summary>
public sealed class AudioManagerPlayerOnTouchDown2 : Component, IPressTarget
{
    public required string clip;

    public void OnPointerDown(PointerEvent pointer) => AudioManager.PlaySound(clip);
}
