namespace Vortelin.Game;

/// <summary>The tint of a bullet for each element.</summary>
public sealed record ColorElementBullet(Color fire, Color wood, Color water)
{
    public static readonly ColorElementBullet Untinted = new(Color.White, Color.White, Color.White);
}
