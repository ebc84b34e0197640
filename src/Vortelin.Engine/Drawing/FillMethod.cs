namespace Vortelin.Engine;

/// <summary>The way in which a progress fill grows.</summary>
public enum FillMethod
{
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>Round the middle, from twelve o'clock.</summary>
    Clockwise,

    /// <summary>Round the middle, from twelve o'clock.</summary>
    CounterClockwise,
}
