/*
 * Runs the publish script for four systems and inspects what it puts out. Publish checks the
 * processor, the native library, the licences and the total size, and returns the program's path.
 * The Linux x64 program is then also started on a virtual display, to show that it opens a window
 * and ends cleanly without an installed runtime.
 */
using System.Buffers.Binary;

namespace Vortelin.Tests;

public sealed class PublishTests : IDisposable
{
    private const long MostBytes = 150_000_000;

    /// <summary>Build servers would outlive the test, and the test run would wait for them.</summary>
    private static readonly Dictionary<string, string?> NoServers = new()
    {
        ["MSBUILDDISABLENODEREUSE"] = "1",
        ["UseSharedCompilation"] = "false",
    };

    private readonly string folder = Directory.CreateTempSubdirectory("vortelin-test-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [LinuxFact]
    public void Every_system_gets_a_program_of_its_own_that_needs_no_runtime()
    {
        // What stands for the processor in each system's program files.
        Publish("win-x64", "Vortelin.exe", "SDL3.dll", bytes => ReadInt(bytes, ReadInt(bytes, 0x3C) + 4), 0x8664);
        Publish("osx-arm64", "Vortelin", "libSDL3.dylib", bytes => ReadInt(bytes, 4), 0x0C);
        Publish("linux-arm64", "Vortelin", "libSDL3.so", bytes => ReadInt(bytes, 18), 0xB7);
        var program = Publish("linux-x64", "Vortelin", "libSDL3.so", bytes => ReadInt(bytes, 18), 0x3E);

        using var display = new VirtualDisplay();
        // With PATH and DOTNET_ROOT empty, neither can lead the program to an installed runtime.
        using var game = display.Start("env", "PATH=", "DOTNET_ROOT=", program, "--data-dir", folder);
        display.WaitForWindow();
        game.Signal("TERM");
        Assert.Equal((0, ""), (game.WaitForExit(), game.Errors));
    }

    /// <summary>
    /// Reads two bytes, the low one first: 64 86 gives 0x8664. The Windows check calls it twice,
    /// since the place of the header is itself stored at 0x3C, and the processor follows four bytes
    /// after the header's start.
    /// </summary>
    private static int ReadInt(byte[] bytes, int place) => BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(place));

    private string Publish(string system, string name, string library, Func<byte[], int> processorOf, int processor)
    {
        var script = Path.Combine(AssetFolder.Root, "..", "scripts", "publish");
        var output = Directory.CreateDirectory(Path.Combine(folder, system));
        // Publishing gets ten minutes instead of the usual one, and has to end before its output
        // is read.
        using (var publish = new ChildProcess(NoServers, script, system, output.FullName))
            Assert.True(publish.WaitForExit(TimeSpan.FromMinutes(10)) == 0, publish.Errors);

        var program = Path.Combine(output.FullName, name);
        Assert.Equal(processor, processorOf(File.ReadAllBytes(program)));
        Assert.True(File.Exists(Path.Combine(output.FullName, library)));
        var licences = File.ReadAllText(Path.Combine(output.FullName, "Licences.txt"));
        Assert.All(["Roboto", "libpng", ".NET Runtime uses"], work => Assert.Contains(work, licences));
        // Adds up the files in subfolders too. The lower bound of 1 refuses an empty output.
        Assert.InRange(output.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length), 1, MostBytes);
        return program;
    }
}
