/*
 * Read picks a path by the kind of JSON value and calls itself for nested ones: arrays go to
 * ReadList, objects to ReadObject, and the rest through ReadToken and ConvertTo. ReadObject
 * matches keys to fields with SavedFields and stores each value through Assign, which keeps out
 * nulls that the field's declaration forbids. A value that doesn't fit its type throws, and
 * nothing here catches that, so one such value ends the whole read.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>
/// Builds records from save JSON. The declared type decides the class; unknown keys are skipped, and fields that the text
/// leaves out keep what the parameterless constructor gave them.
/// </summary>
internal static class SaveJsonReader
{
    public static object? Read(JsonElement json, Type declared)
    {
        // An int? is read as an int, while the check below still lets it be null. A plain int with
        // a null throws.
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        return json.ValueKind switch
        {
            JsonValueKind.Null when declared.IsValueType && type == declared => throw new FormatException(
                $"Can't assign null to an instance of type {type}"
            ),
            JsonValueKind.Null => null,
            JsonValueKind.Array => ReadList(json, type == typeof(object) ? typeof(object[]) : type),
            JsonValueKind.Object => ReadObject(
                json,
                type == typeof(object) ? typeof(Dictionary<string, object>) : type
            ),
            _ => ConvertTo(type, ReadToken(json)),
        };
    }

    private static object ReadToken(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.String)
        {
            // GetString refuses half a surrogate pair, which a name cut to length can end in.
            return Regex.Unescape(json.GetRawText()[1..^1]);
        }
        // Null, arrays and objects were handled in Read, so only true and false are left.
        if (json.ValueKind != JsonValueKind.Number)
            return json.GetBoolean();
        // The token's type is half of the importer's key: 7 gives an int, 3000000000 a long and
        // 7.0 a double.
        if (json.TryGetInt32(out var small))
            return small;
        if (json.TryGetInt64(out var large))
            return large;
        return json.GetDouble();
    }

    private static object ConvertTo(Type type, object token)
    {
        if (type.IsInstanceOfType(token))
            return token;
        if (JsonFieldOnlyMapper.TryImport(token, type) is { } imported)
            return imported;
        // Enum.ToObject doesn't check that a member with this number exists, so an unknown number
        // is kept as it is.
        if (type.IsEnum && token is int or long)
            return Enum.ToObject(type, token);
        // Last resort is the target's own implicit operator. A decimal saved as 5 arrives as an
        // int, has no importer for that, and is converted here.
        return type.GetMethod("op_Implicit", [token.GetType()])?.Invoke(null, [token])
            ?? throw new FormatException($"Can't assign value '{token}' (type {token.GetType()}) to type {type}");
    }

    private static IList ReadList(JsonElement json, Type type)
    {
        if (type.GetElementType() is { } arrayElement)
        {
            // An array can't grow through Add, so it is made at full length first.
            var array = Array.CreateInstance(arrayElement, json.GetArrayLength());
            var index = 0;
            foreach (var element in json.EnumerateArray())
                array.SetValue(Read(element, arrayElement), index++);
            return array;
        }

        if (!type.IsAssignableTo(typeof(IList)))
            throw new FormatException($"Type {type} can't act as an array");
        var list = (IList)Create(type);
        // The element type is taken from the indexer, not from type arguments, so a class derived
        // from List<T> works as well.
        var listElement = type.GetProperty("Item", [typeof(int)])?.PropertyType ?? typeof(object);
        foreach (var element in json.EnumerateArray())
            list.Add(Read(element, listElement));
        return list;
    }

    private static object ReadObject(JsonElement json, Type type)
    {
        // Without this check Activator would make a 0 for an int and the mismatch would pass
        // unnoticed.
        if (type.IsPrimitive || type.IsEnum)
            throw new FormatException($"Type {type} can't act as an object");
        var record = Create(type);
        if (record is IDictionary)
            return ReadEntries(json, record);

        var fields = SavedFields.Of(type);
        // A key that occurs twice is assigned twice, so the later value wins; in ReadEntries the
        // first one stays.
        foreach (var pair in json.EnumerateObject())
        {
            // The value under an unknown key isn't read at all, so it can't fail the load.
            if (fields.Find(pair.Name) is { } field)
                Assign(record, field, Read(pair.Value, field.FieldType));
        }
        return record;
    }

    /// <summary>A null where the code allows none comes from damage, and counts as left out.</summary>
    private static void Assign(object record, FieldInfo field, object? value)
    {
        if (value is IList list && HoldsNull(list))
            DropForbiddenNulls(list, NullabilityOf(field));
        // Skipping the assignment keeps the constructor's value: a null for unseenLeagueRewards
        // leaves "[]". Nullability is looked up only once a null has turned up, and a type without
        // annotations accepts it.
        if (value is not null || NullabilityOf(field).ReadState != NullabilityState.NotNull)
            field.SetValue(record, value);
    }

    private static bool HoldsNull(IList list) => list.Contains(null) || list.OfType<IList>().Any(HoldsNull);

    private static void DropForbiddenNulls(IList list, NullabilityInfo declared)
    {
        // An array has no type argument here and keeps its nulls; its length couldn't shrink
        // anyway.
        if (declared.GenericTypeArguments is not [var element])
            return;
        // Remove takes out one null at a time, and later elements move up: a, null, b becomes a,
        // b.
        while (element.ReadState == NullabilityState.NotNull && list.Contains(null))
            list.Remove(null);
        foreach (var inner in list.OfType<IList>())
            DropForbiddenNulls(inner, element);
    }

    /// <summary>
    /// NullabilityInfoContext is not thread-safe, so each call has its own.
    /// </summary>
    private static NullabilityInfo NullabilityOf(FieldInfo field) => new NullabilityInfoContext().Create(field);

    /// <summary>Only a dictionary from text to object gets its entries back; any other comes back empty.</summary>
    private static object ReadEntries(JsonElement json, object dictionary)
    {
        // Values come back as plain tokens, object arrays or nested dictionaries; a date, for one,
        // stays a string.
        if (dictionary is IDictionary<string, object?> entries)
        {
            foreach (var pair in json.EnumerateObject())
                entries.TryAdd(pair.Name, Read(pair.Value, typeof(object)));
        }
        return dictionary;
    }

    /// <summary>
    /// Private parameterless constructors are accepted. A type with none makes Activator throw
    /// MissingMethodException, not FormatException.
    /// </summary>
    private static object Create(Type type) =>
        Activator.CreateInstance(type, nonPublic: true) ?? throw new FormatException($"Can't create a {type}");
}
