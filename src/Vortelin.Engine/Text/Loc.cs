using System.Globalization;
using System.Text.Json;

namespace Vortelin.Engine;

/// <summary>
/// The texts of the game by key. A language is a folder of JSON tables under <c>assets/text</c>, named by its code;
/// what it lacks is taken from English.
/// </summary>
public static class Loc
{
    public const string DefaultLanguage = "en-US";

    private const string DirectionKey = "Language/Direction";

    private static readonly Dictionary<string, Dictionary<string, string>> Tables = [];
    private static readonly JsonSerializerOptions TableFormat = new()
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    private static string language = DefaultLanguage;

    static Loc() => GameLoop.ResetOnShutdown(() => (language, LanguageChanged) = (DefaultLanguage, null));

    public static event Action? LanguageChanged;

    /// <summary>The codes of the languages that have a table.</summary>
    public static IReadOnlyList<string> Languages { get; } =
    [.. new DirectoryInfo(AssetFolder.PathOf("text")).GetDirectories().Select(folder => folder.Name).Order()];

    /// <summary>The current language's code. A code without a table is ignored.</summary>
    public static string Language
    {
        get => language;
        set
        {
            if (value == language || !Languages.Contains(value))
                return;
            language = value;
            LanguageChanged?.Invoke();
        }
    }

    public static bool IsRightToLeft => Find(DirectionKey) == "right-to-left";

    /// <summary>Every key and text of the default language.</summary>
    public static IReadOnlyDictionary<string, string> DefaultTexts => TableOf(DefaultLanguage);

    /// <summary>What the folder of one of the <see cref="Languages"/> holds.</summary>
    public static IReadOnlyDictionary<string, string> TextsOf(string code) => TableOf(code);

    /// <summary>Reads the texts, which otherwise waits for the first to be shown. Damaged ones throw.</summary>
    public static void Load() => Find("");

    public static bool Has(string key) => Find(key) is not null;

    /// <summary>The text of a key, or null: for callers to whom its absence is no fault.</summary>
    public static string? Find(string key) =>
        TableOf(language).GetValueOrDefault(key) ?? TableOf(DefaultLanguage).GetValueOrDefault(key);

    /// <summary>The text of a key. An unknown key gives empty text and is reported as missing.</summary>
    public static string Get(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return "";
        string? text = Find(key);
        if (text is null)
            Log.Missing("text", key);
        return text ?? "";
    }

    /// <summary>
    /// The text of a key with its placeholders {0}, {1} and so on filled in. As <c>{0:day|days}</c>, one gives the word
    /// that fits the number.
    /// </summary>
    public static string Format(string key, params ReadOnlySpan<object?> values) =>
        string.Format(CountedWords.Instance, Get(key), values);

    private static Dictionary<string, string> TableOf(string code)
    {
        if (!Tables.TryGetValue(code, out var table))
            Tables[code] = table = ReadTable(code);
        return table;
    }

    private static Dictionary<string, string> ReadTable(string code)
    {
        var table = new Dictionary<string, string>();
        foreach (var file in Directory.GetFiles(AssetFolder.PathOf($"text/{code}"), "*.json").Order())
        {
            foreach (var (key, text) in ReadFile(file))
            {
                if (!table.TryAdd(key, text))
                    Log.Exception(
                        new InvalidDataException($"The text \"{key}\" is given again in {Path.GetFileName(file)}."),
                        nameof(Loc)
                    );
            }
        }
        return table;
    }

    private static Dictionary<string, string> ReadFile(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file), TableFormat) ?? [];
        }
        catch (JsonException exception)
        {
            throw new InvalidDataException($"{file}: {exception.Message}", exception);
        }
    }

    /// <summary>Chooses between the words for one thing and for several, and formats everything else as usual.</summary>
    private sealed class CountedWords : IFormatProvider, ICustomFormatter
    {
        public static readonly CountedWords Instance = new();

        public object? GetFormat(Type? formatType) =>
            formatType == typeof(ICustomFormatter) ? this : CultureInfo.InvariantCulture.GetFormat(formatType);

        public string Format(string? format, object? arg, IFormatProvider? formatProvider) =>
            format?.Split('|') is [var one, var several] ? (arg is 1 ? one : several)
            : arg is IFormattable value ? value.ToString(format, CultureInfo.InvariantCulture)
            : $"{arg}";
    }
}
