namespace Vortelin.Engine;

/// <summary>The way in which a progress fill grows.</summary>
public enum FillMethod
{
    FromLeft,
    FromTop,

    /// <summary>Round the middle, from twelve o'clock.</summary>
    Clockwise,
}
