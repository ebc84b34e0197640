using System.Diagnostics;

namespace Vortelin.Tests;

/// <summary>The real server in tests/chat-server, for as long as a test needs it.</summary>
internal sealed class ChatServer : IDisposable
{
    /// <summary>The seconds to wait for any one answer.</summary>
    public const float Patience = 120;

    public Process Process { get; } =
        Process.Start(
            new ProcessStartInfo("node", [Path.Combine(AssetFolder.Root, "../tests/chat-server/server.js")])
            {
                RedirectStandardOutput = true,
            }
        ) ?? throw new InvalidOperationException("Node.js is not installed.");

    public string Address =>
        field ??=
            Process.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException(
                "The chat server didn't start: run 'npm install' in tests/chat-server."
            );

    /// <summary>Makes a wait run the game no faster than the clock, so that the network can keep up.</summary>
    public static Func<bool> Paced(Func<bool> condition) =>
        () =>
        {
            Thread.Sleep(16);
            return condition();
        };

    public void Dispose()
    {
        Process.Kill();
        Process.Dispose();
    }
}
