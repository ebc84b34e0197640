namespace Vortelin.Engine;

/// <summary>A distance from each side of a rectangle. A plain number stands for all four.</summary>
public readonly record struct Edges(float Left = 0, float Top = 0, float Right = 0, float Bottom = 0)
{
    public float Horizontal => Left + Right;
    public float Vertical => Top + Bottom;

    public static implicit operator Edges(float all) => new(all, all, all, all);

    public Rect Shrink(Rect area) =>
        new(area.X + Left, area.Y + Bottom, area.Width - Horizontal, area.Height - Vertical);
}
