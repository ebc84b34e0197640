using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vortelin.Game;

/// <summary>
/// The JSON of replies, team texts and remote values: public fields and stored properties by name, enumerations as
/// numbers, dates as invariant text. Unknown keys are skipped.
/// </summary>
public static class ServiceJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Converters = { new InvariantDateConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepStoredMembers } },
    };

    /// <exception cref="JsonException">The text isn't JSON, is null, or has a value of the wrong type.</exception>
    public static T Read<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, Options)
        ?? throw new JsonException($"Expected a {typeof(T).Name}, not null.");

    public static string Write(object value) => JsonSerializer.Serialize(value, value.GetType(), Options);

    private static void KeepStoredMembers(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var member = type.Properties[i];
            if (member.Set == null || member.PropertyType.IsAssignableTo(typeof(Delegate)))
                type.Properties.RemoveAt(i);
            else
                IgnoreNulls(member, member.Set);
        }
    }

    // A null where the record promises a list or a text leaves the default in place, and one in a list is dropped.
    private static void IgnoreNulls(JsonPropertyInfo member, Action<object, object?> set) =>
        member.Set = (record, value) =>
        {
            if (value != null || member.IsSetNullable)
                set(record, value is IList list && list.Contains(null) ? WithoutNulls(list) : value);
        };

    private static IList WithoutNulls(IList list)
    {
        if (list.GetType().GetElementType() is { } element)
            return new ArrayList(list.OfType<object>().ToArray()).ToArray(element);
        while (list.Contains(null))
            list.Remove(null);
        return list;
    }

    private sealed class InvariantDateConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            DateTime.TryParse(
                reader.GetString(),
                CultureInfo.InvariantCulture,
                DateTimeStyles.AdjustToUniversal,
                out var date
            )
                ? date
                : throw new JsonException("Expected a date.");

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString(CultureInfo.InvariantCulture));
    }
}
