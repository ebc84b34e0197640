namespace Vortelin.Engine;

/// <summary>Questions to a field that may not hold a routine yet.</summary>
public static class RoutineExtensions
{
    extension(Routine? routine)
    {
        /// <summary>There is one, and it has neither ended nor been stopped.</summary>
        public bool IsActive => routine is { IsRunning: true };
    }
}
