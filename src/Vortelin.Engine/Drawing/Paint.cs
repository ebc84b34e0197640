namespace Vortelin.Engine;

/// <summary>How a sprite is coloured when it is drawn. A plain colour converts to one.</summary>
public record struct Paint(Color Color)
{
    /// <summary>From 0 to 1: how far the sprite's own colours give way to <see cref="FlashColor"/>.</summary>
    public float FlashAmount { get; set; }

    public Color FlashColor { get; set; } = Color.White;

    /// <summary>From 0 to 1: how far the sprite loses its colours.</summary>
    public float GreyAmount { get; set; }

    /// <summary>Adds light to what lies behind instead of covering it.</summary>
    public bool Additive { get; set; }

    /// <summary>How far a slanted highlight has swept across, left to right. At 0 and at 1 it is out of sight.</summary>
    public float Shine { get; set; }

    public static implicit operator Paint(Color color) => new(color);
}
