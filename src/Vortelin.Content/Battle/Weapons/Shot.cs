using static Vortelin.Game.ICharacterController;

namespace Vortelin.Content;

/// <summary>How a bullet looks and hits. <see cref="Bullets"/> turns it into a template of any kind.</summary>
/// <param name="Shape">A symbol of "Bullets/Friend" or "Bullets/Foe", or any sprite's path. It points up.</param>
/// <param name="Palette">The paint of the drawing and of its hits; an element's name also gives that element.</param>
/// <param name="Size">The longer side of the drawing, glow included.</param>
public sealed record Shot(string Shape, string Palette, float Size = 0.45f)
{
    public Shot(string shape, Element element, float size = 0.45f)
        : this(shape, element.ToString(), size) { }

    /// <summary>Degrees a second by which the drawing turns.</summary>
    public float Spin { get; init; }
    public bool HasTrail { get; init; }

    /// <summary>Drawn larger than it hits and in a halo, so that a small outlined drawing shows on any ground.</summary>
    public bool Shines { get; init; }
    public bool Pierces { get; init; }

    /// <summary>Takes the place of an ordinary hit.</summary>
    public Template? Explosion { get; init; }

    /// <summary>Degrees a second by which it can turn when its gun sends it after a target.</summary>
    public float Turn { get; init; } = 360;

    /// <summary>For how long it does so.</summary>
    public float ChaseSeconds { get; init; } = BulletController.Forever;
    public bool IsFoe => Palette == Paints.Foe;

    internal string SpritePath =>
        Shape.Contains('/') ? Shape
        : IsFoe ? $"Bullets/Foe/{Shape}"
        : $"Bullets/Friend/{Shape}?palette={Palette}";

    /// <summary>An enemy's bullet. It turns slowly and gives up the chase, so that it can be dodged.</summary>
    public static Shot Foe(string shape = "orb", float size = 0.5f) =>
        new(shape, Paints.Foe, size) { Turn = 80, ChaseSeconds = 1.5f };
}
