namespace Vortelin.Engine;

/// <summary>A component that the wheel turns while the pointer is over its node.</summary>
public interface IWheelTarget
{
    /// <summary>Returns false to leave the turn to the nodes above.</summary>
    bool OnWheel(float notches);
}
