using System.Runtime.CompilerServices;

namespace Vortelin.Game;

/// <summary>One value of the remote configuration; <see cref="RemoteKeys"/> lists them all.</summary>
public sealed class RemoteKey
{
    internal RemoteKey(string fallback = "", [CallerMemberName] string name = "")
    {
        Name = name;
        Default = fallback;
    }

    public string Name { get; }

    public string Default { get; }

    public override string ToString() => Name;
}
