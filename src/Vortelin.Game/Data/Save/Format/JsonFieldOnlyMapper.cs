/*
 * Converts between objects and save text: ToJson has a SaveJsonWriter walk the value, and ToObject
 * parses the text and has SaveJsonReader build the typed result. Both come back here, through
 * TryExport and TryImport, for types they have no rule of their own for. The static constructor
 * fills the two conversion tables before first use, and a later registration for the same key
 * replaces the earlier one.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;

namespace Vortelin.Game;

/// <summary>Maps saved records to JSON and back by their fields, private ones included. See docs/saves.md.</summary>
public static class JsonFieldOnlyMapper
{
    /// <summary>
    /// JsonDocument stops at 64 levels by default. The writer can nest about 100, so this limit
    /// must stay above the writer's.
    /// </summary>
    private static readonly JsonDocumentOptions DeepEnough = new() { MaxDepth = 128 };
    private static readonly ConcurrentDictionary<Type, Action<object, SaveJsonWriter>> Exporters = new();
    private static readonly ConcurrentDictionary<(Type Json, Type Field), Func<object, object>> Importers = new();

    /// <summary>The last text's writer, with its memory. The save is put into words every few seconds.</summary>
    private static SaveJsonWriter? spareWriter;

    static JsonFieldOnlyMapper()
    {
        // Widening keeps enough digits for the way back: 0.1f is written as 0.100000001490116 and
        // is read as 0.1f again.
        RegisterExporter<float>((value, writer) => writer.Write((double)value));
        RegisterExporter<char>((value, writer) => writer.Write(value.ToString()));
        // The invariant text ends at whole seconds and carries no Kind, so a date comes back
        // without its fractions and as Unspecified.
        RegisterExporter<DateTime>((value, writer) => writer.Write(value.ToString(CultureInfo.InvariantCulture)));

        RegisterImporter<int, byte>(Convert.ToByte);
        RegisterImporter<int, sbyte>(Convert.ToSByte);
        RegisterImporter<int, short>(Convert.ToInt16);
        RegisterImporter<int, ushort>(Convert.ToUInt16);
        RegisterImporter<int, uint>(Convert.ToUInt32);
        // The reader hands over the smallest integer type that fits, so a long field holding 5
        // arrives as an int and needs this entry.
        RegisterImporter<int, long>(Convert.ToInt64);
        RegisterImporter<int, ulong>(Convert.ToUInt64);
        RegisterImporter<int, float>(Convert.ToSingle);
        RegisterImporter<int, double>(Convert.ToDouble);
        RegisterImporter<long, uint>(Convert.ToUInt32);
        RegisterImporter<long, ulong>(Convert.ToUInt64);
        RegisterImporter<double, float>(Convert.ToSingle);
        RegisterImporter<double, decimal>(Convert.ToDecimal);
        RegisterImporter<string, char>(Convert.ToChar);
        RegisterImporter<string, DateTime>(text => DateTime.Parse(text, CultureInfo.InvariantCulture));
    }

    public static string ToJson(object? value)
    {
        // Taking the spare out leaves null behind, so two threads never share a writer; the second
        // makes its own.
        var writer = Interlocked.Exchange(ref spareWriter, null) ?? new SaveJsonWriter();
        writer.Clear();
        writer.WriteValue(value, depth: 0);
        var json = writer.ToString();
        // Returned only after the text is copied out. If writing throws, the writer is dropped and
        // the next call makes another.
        spareWriter = writer;
        return json;
    }

    public static T ToObject<T>(string json)
    {
        using var document = JsonDocument.Parse(json, DeepEnough);
        // The text "null" gives no T for a class and ends in the exception too.
        return SaveJsonReader.Read(document.RootElement, typeof(T)) is T value
            ? value
            : throw new FormatException($"The text holds no {typeof(T).Name}");
    }

    /// <summary>
    /// The exact runtime type is the key, so a derived class does not use its base's exporter.
    /// Types that the writer's own switch handles never get here.
    /// </summary>
    public static void RegisterExporter<T>(Action<T, SaveJsonWriter> exporter) =>
        Exporters[typeof(T)] = (value, writer) => exporter((T)value, writer);

    public static void RegisterImporter<TJson, TField>(Func<TJson, TField> importer)
        where TField : notnull => Importers[(typeof(TJson), typeof(TField))] = token => importer((TJson)token);

    internal static bool TryExport(object value, SaveJsonWriter writer)
    {
        if (!Exporters.TryGetValue(value.GetType(), out var exporter))
            return false;
        exporter(value, writer);
        return true;
    }

    /// <summary>
    /// Null means that no importer is registered for this pair, and the reader then tries its other
    /// conversions.
    /// </summary>
    internal static object? TryImport(object token, Type fieldType) =>
        Importers.GetValueOrDefault((token.GetType(), fieldType))?.Invoke(token);
}
