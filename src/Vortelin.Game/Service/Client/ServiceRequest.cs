namespace Vortelin.Game;

/// <summary>The handle of a request under way.</summary>
public sealed class ServiceRequest
{
    public bool IsAborted { get; private set; }

    /// <summary>Gives the request up; its completion is not called.</summary>
    public void Abort() => IsAborted = true;
}
