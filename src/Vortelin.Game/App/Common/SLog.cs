/*
 * Sends developer messages to the engine's info or error log by way of Trace, which holds a
 * builder in test mode and null otherwise. Interpolated strings reach its public constructor and
 * the Append methods, plain ones the implicit conversion. WriteTo then writes nothing when the
 * builder is null.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Vortelin.Game;

/// <summary>Developer traces. Unless the game was started for developers, their texts aren't even put together.</summary>
public static class SLog
{
    public static void Log(Trace trace) => trace.WriteTo(Engine.Log.Info);

    public static void LogError(Trace trace) => trace.WriteTo(Engine.Log.Error);

    public static void LogNotify(Trace trace) => trace.WriteTo(Engine.Log.Info);

    /// <summary>What to write: a string, plain or interpolated.</summary>
    [InterpolatedStringHandler]
    public readonly struct Trace
    {
        private readonly StringBuilder? text;

        /// <summary>
        /// When isOn comes back false, the caller skips the Append calls and doesn't evaluate the
        /// interpolated expressions, so these must have no side effects.
        /// </summary>
        public Trace(int literalLength, int formattedCount, out bool isOn)
        {
            isOn = GameSetting.isTestMode;
            text = isOn ? new() : null;
        }

        private Trace(string line) => text = GameSetting.isTestMode ? new(line) : null;

        public static implicit operator Trace(string line) => new(line);

        public void AppendLiteral(string value) => text?.Append(value);

        public void AppendFormatted<T>(T value) => text?.Append(value);

        internal void WriteTo(Action<string> write)
        {
            if (text != null)
                write($"{text}");
        }
    }
}
