using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Vortelin.Engine;

/// <summary>
/// The base of nodes and components. A destroyed one equals null, while its fields stay readable.
/// The operators <c>?.</c>, <c>??</c> and <c>is null</c> do not see this; put <c>OrNull()</c> before them.
/// </summary>
public abstract class EngineObject
{
    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(EngineObject? left, EngineObject? right)
    {
        if (left is null)
            return right is null || right.IsDestroyed;
        return right is null ? left.IsDestroyed : ReferenceEquals(left, right);
    }

    public static bool operator !=(EngineObject? left, EngineObject? right) => !(left == right);

    // Collections compare by identity, so that a destroyed object can still be found and removed.
    public sealed override bool Equals([NotNullWhen(true)] object? obj) => ReferenceEquals(this, obj);

    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

/// <summary>Makes the null operators safe on nodes and components.</summary>
public static class EngineObjectExtensions
{
    /// <summary>The object, or a real null once it has been destroyed.</summary>
    public static T? OrNull<T>(this T? target)
        where T : EngineObject => target is { IsDestroyed: false } ? target : null;
}
