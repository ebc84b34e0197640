using System.Diagnostics;

namespace Vortelin.Game;

/// <summary>Developer traces. The calls are compiled only into builds that define <c>DEVELOPER_LOG</c>.</summary>
public static class SLog
{
    private const string Symbol = "DEVELOPER_LOG";

    [Conditional(Symbol)]
    public static void Log(object? obj) => Engine.Log.Info($"{obj}");

    [Conditional(Symbol)]
    public static void LogError(object? obj) => Engine.Log.Error($"{obj}");

    [Conditional(Symbol)]
    public static void LogNotify(object? obj) => Engine.Log.Info($"{obj}");
}
