using System.Diagnostics;

namespace Vortelin.Tests;

/// <summary>A program that a test has started. It does not outlive the test.</summary>
internal sealed class ChildProcess : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly Process process;
    private readonly Task<string> errors;

    public ChildProcess(Dictionary<string, string?> environment, string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        process = Process.Start(start) ?? throw new InvalidOperationException($"{program} did not start.");
        errors = process.StandardError.ReadToEndAsync();
    }

    /// <summary>All that it wrote to the error stream, once it has ended.</summary>
    public string Errors => errors.WaitAsync(Patience).Result;

    public bool HasExited => process.HasExited;

    public string ReadLine() =>
        process.StandardOutput.ReadLineAsync().WaitAsync(Patience).Result
        ?? throw new InvalidOperationException($"It ended early: {Errors}");

    public void Expect(params string[] lines) => Assert.All(lines, line => Assert.Equal(line, ReadLine()));

    public int WaitForExit(TimeSpan? patience = null)
    {
        Assert.True(process.WaitForExit(patience ?? Patience), "It did not end.");
        return process.ExitCode;
    }

    /// <summary>Sends it a signal, or several at once, with spaces between their names.</summary>
    public void Signal(string names)
    {
        using var kill = new ChildProcess([], "sh", "-c", $"for name in {names}; do kill -$name {process.Id}; done");
        kill.WaitForExit();
    }

    public void Dispose()
    {
        process.Kill();
        process.Dispose();
    }
}
