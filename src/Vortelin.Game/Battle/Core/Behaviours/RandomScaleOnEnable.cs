namespace Vortelin.Game;

/// <summary>Gives its node another size at each activation.</summary>
public sealed class RandomScaleOnEnable : Component
{
    public Vector2 minScale = Vector2.One;
    public Vector2 maxScale = Vector2.One;

    protected override void OnEnable() =>
        Node.Scale = new(Rng.Cosmetic.Range(minScale.X, maxScale.X), Rng.Cosmetic.Range(minScale.Y, maxScale.Y));
}
