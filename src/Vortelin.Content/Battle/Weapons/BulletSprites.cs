namespace Vortelin.Content;

/// <summary>Maps the numbered looks that a mount's gun asks for on to the stages of its drawing.</summary>
public sealed class BulletSprites : IContentModule
{
    public void Register() =>
        Sprite.AliasFamily("Sprites/Bullets/Mounts/", look => $"Bullets/Mounts/{look.Replace("/", "?stage=")}");
}
