namespace Vortelin.Engine;

/// <summary>The moments in a frame at which routines are resumed.</summary>
public enum RoutinePhase
{
    /// <summary>After the components' updates.</summary>
    Frame,

    /// <summary>After each physics step.</summary>
    PhysicsStep,

    /// <summary>After the components' late updates.</summary>
    EndOfFrame,
}
