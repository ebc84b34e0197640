namespace Vortelin.Engine;

/// <summary>The edges of a nine-slice sprite that keep their size when it is stretched, in art pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsEmpty => this == default;
}
