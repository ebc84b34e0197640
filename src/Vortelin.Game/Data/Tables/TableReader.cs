/*
 * Builds objects of a requested type from JSON nodes, following references between rows and files.
 * Read is the way in for each value: it calls ReadValue, which picks a method by the node's kind
 * and the wanted type, and these call Read again for what is nested. ReadRecord creates an object,
 * and Fill sets its members through TableMembers. The shared map built ties nodes to results, so
 * Records and SourceOf know only what has been read by then. Read turns other exceptions into a
 * TableException that names the file and the JSON path.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vortelin.Game;

/// <summary>Turns the JSON of designer tables into records, by the rules in docs/tables.md.</summary>
internal sealed class TableReader(Func<string, TableFile> open)
{
    private const string TypeKey = "$type";
    private const string BaseKey = "$base";
    private const string ReferenceMark = "@";
    private const string SpliceMark = "...";

    private static readonly string[] ShorthandMethods = ["FromTable", "Load", "Hex"];

    /// <summary>What each JSON object or list became, so that every reference to it gets the same instance.</summary>
    private readonly Dictionary<JsonNode, object> built = new(ReferenceEqualityComparer.Instance);

    /// <summary>The records read so far.</summary>
    public IEnumerable<object> Records => built.Where(pair => pair.Key is JsonObject).Select(pair => pair.Value);

    /// <summary>The row of a record, which may have been read from any of the files.</summary>
    public (TableFile File, JsonObject Row) SourceOf(object record, IEnumerable<TableFile> files)
    {
        // Compares by reference, so the record must be the very instance that was read. One made
        // by Construct is not in built, and First throws for it.
        var row = built.First(pair => pair.Value == record).Key.AsObject();
        return (files.First(file => file.Root == row.Root), row);
    }

    /// <summary>Whether neither a row nor one that it is based on gives a member.</summary>
    public bool IsLeftOut(TableFile file, JsonObject row, string member) => Inherited(file, row, member) == null;

    public object? Read(TableFile file, JsonNode? node, Type type)
    {
        try
        {
            return ReadValue(file, node, Nullable.GetUnderlyingType(type) ?? type);
        }
        catch (Exception error) when (error is not TableException)
        {
            // Reflection wraps what a constructor or shorthand method throws, so the inner
            // exception has the useful message. A TableException is not caught here, which keeps
            // the innermost file and place.
            var cause = error is TargetInvocationException { InnerException: { } inner } ? inner : error;
            throw Mistake(file, node, cause.Message, cause);
        }
    }

    /// <summary>Sets the members that the row and the rows it is based on name.</summary>
    public void Fill(TableFile file, JsonObject row, object target)
    {
        // The base goes first so that the row's own members overwrite it, and with its own file,
        // against which its "#row" references resolve. Lists and row records that it gives come
        // from built, so rows with the same base share those instances.
        if (BaseOf(file, row) is var (baseFile, baseRow))
            Fill(baseFile, baseRow, target);

        var members = TableMembers.Of(target.GetType());
        foreach (var (name, value) in row)
        {
            // A plain "id" is not skipped: it names the row and must also be a member of the type.
            if (name is TypeKey or BaseKey or "$id")
                continue;
            var member = members.Find(name) ?? throw Mistake(file, row, $"{target.GetType().Name} has no \"{name}\"");
            if (value == null && member.Type.IsValueType && Nullable.GetUnderlyingType(member.Type) == null)
                throw Mistake(file, row, $"\"{name}\" can't be null");
            member.Set(target, Read(file, value, member.Type));
        }
    }

    /// <summary>Follows "path", "path#row" or, within one file, "#row".</summary>
    public (TableFile File, JsonNode Node) Resolve(TableFile? from, string reference)
    {
        var halves = reference.Split('#', 2);
        var file = halves[0] == "" && from != null ? from : open(halves[0]);
        if (halves.Length == 1)
            return (file, file.Root);
        return (file, file.FindRow(halves[1]) ?? throw new TableException($"{file.Path} has no row \"{halves[1]}\""));
    }

    private object? ReadValue(TableFile file, JsonNode? node, Type type)
    {
        if (node == null)
            return null;
        // The type check matters when one list is wanted as an array here and as a List there: the
        // known form doesn't fit, so the list is read again and replaces the entry.
        if (built.TryGetValue(node, out var known) && type.IsInstanceOfType(known))
            return known;

        return node switch
        {
            JsonObject row when IsDictionary(type) => ReadDictionary(file, row, type),
            JsonObject row => ReadRecord(file, row, type),
            JsonArray list when ElementTypeOf(type) is { } element => ReadList(file, list, type, element),
            JsonArray arguments => Construct(file, arguments, type),
            _ when node.GetValueKind() == JsonValueKind.String => ReadText(file, node.GetValue<string>(), type),
            _ => node.Deserialize(type),
        };
    }

    private object? ReadText(TableFile file, string text, Type type)
    {
        if (type == typeof(string))
            return text;
        if (type.IsEnum)
            return Enum.Parse(type, text);
        if (type == typeof(DateTime))
            return DateTime.Parse(text, CultureInfo.InvariantCulture);
        // JSON keys are texts, so a key "4" of a Dictionary<int, float> such as MapCurve.easing
        // becomes the int 4 here.
        if (type.IsPrimitive)
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (text.StartsWith(ReferenceMark, StringComparison.Ordinal))
        {
            var (otherFile, node) = Resolve(file, text[ReferenceMark.Length..]);
            return Read(otherFile, node, type);
        }
        if (type.IsAssignableTo(typeof(ITemplate)))
            return Catalog.Load<ITemplate>(text);

        var shorthand = ShorthandOf(type) ?? throw new FormatException($"a {type.Name} can't be written as a text");
        return shorthand.Invoke(null, [text]);
    }

    private static MethodInfo? ShorthandOf(Type type) =>
        ShorthandMethods
            .Select(name =>
                type.GetMethod(
                    name,
                    BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy,
                    [typeof(string)]
                )
            )
            .FirstOrDefault(method => method != null);

    private object ReadRecord(TableFile file, JsonObject row, Type declared)
    {
        var type = Inherited(file, row, TypeKey) is { } name ? SubclassOf(declared, name.ToString()) : declared;
        // Creation by reflection doesn't enforce required members, which is why they are checked
        // below.
        var record = Activator.CreateInstance(type, nonPublic: true) ?? throw new MissingMethodException(type.Name);
        // Entered before filling, so a row that refers back to itself, directly or through others,
        // gets this unfinished instance instead of being read without end. In such a ring an inner
        // record's OnLoaded can run before the outer one is complete.
        built[row] = record;
        Fill(file, row, record);

        foreach (var required in TableMembers.Of(type).Required)
        {
            if (Inherited(file, row, required) == null)
                throw Mistake(file, row, $"a {type.Name} needs \"{required}\"");
        }
        (record as ITableRecord)?.OnLoaded();
        return record;
    }

    private static Type SubclassOf(Type declared, string name)
    {
        var type =
            declared.Assembly.GetType($"{declared.Namespace}.{name}") ?? declared.DeclaringType?.GetNestedType(name);
        return type != null && declared.IsAssignableFrom(type)
            ? type
            : throw new FormatException($"\"{name}\" is no kind of {declared.Name}");
    }

    /// <summary>
    /// A null counts as not given, so the search goes on through the chain of bases. A required
    /// member that is null or absent in all of them is reported as missing.
    /// </summary>
    private JsonNode? Inherited(TableFile file, JsonObject row, string key) =>
        row[key] ?? (BaseOf(file, row) is var (baseFile, baseRow) ? Inherited(baseFile, baseRow, key) : null);

    private (TableFile, JsonObject)? BaseOf(TableFile file, JsonObject row)
    {
        if (row[BaseKey] is not { } reference)
            return null;
        var (baseFile, node) = Resolve(file, reference.ToString().TrimStart('@'));
        return (baseFile, node.AsObject());
    }

    private object ReadList(TableFile file, JsonArray source, Type type, Type elementType)
    {
        var listType = typeof(List<>).MakeGenericType(elementType);
        // Arrays can't grow and interfaces can't be created, so both are gathered in a List; for
        // an array it is copied at the end.
        var list = New<IList>(type.IsArray || type.IsInterface ? listType : type);
        foreach (var element in source)
        {
            if (SplicedPath(element) is not { } path)
            {
                list.Add(Read(file, element, elementType));
                continue;
            }
            // An element "...@drops#late" is replaced by the elements of that list. Asking for
            // listType gives a List to walk even where the outer type is an array, and the other
            // list may contain splices too.
            var (otherFile, node) = Resolve(file, path);
            foreach (var spliced in (IList)ReadList(otherFile, node.AsArray(), listType, elementType))
                list.Add(spliced);
        }

        if (!type.IsArray)
            return built[source] = list;
        var array = Array.CreateInstance(elementType, list.Count);
        list.CopyTo(array, 0);
        return built[source] = array;
    }

    private static string? SplicedPath(JsonNode? element) =>
        element is JsonValue value
        && value.TryGetValue(out string? text)
        && text.StartsWith(SpliceMark + ReferenceMark, StringComparison.Ordinal)
            ? text[(SpliceMark.Length + ReferenceMark.Length)..]
            : null;

    private object ReadDictionary(TableFile file, JsonObject source, Type type)
    {
        var arguments = GenericArguments(type, typeof(IDictionary<,>)) ?? [typeof(string), typeof(object)];
        var dictionary = New<IDictionary>(type);
        // Each key becomes an entry, "$id" and "$base" included. Add throws when two keys convert
        // to the same value, as "1" and "01" do for int.
        foreach (var (key, value) in source)
            dictionary.Add(ReadText(file, key, arguments[0]) ?? key, Read(file, value, arguments[1]));
        return built[source] = dictionary;
    }

    /// <summary>A list where a record is expected holds the arguments of one of its constructors.</summary>
    private object Construct(TableFile file, JsonArray arguments, Type type)
    {
        // Takes the public constructor with the fewest parameters that fits. For Growth, [10, 50]
        // gives first and last, and power keeps its default of 1; [10] fits none, since last is
        // not optional.
        var constructor =
            type.GetConstructors()
                .Where(candidate => Accepts(candidate.GetParameters(), arguments.Count))
                .MinBy(candidate => candidate.GetParameters().Length)
            ?? throw new FormatException($"a {type.Name} can't be made from {arguments.Count} values");
        var values = constructor
            .GetParameters()
            .Select((it, i) => i < arguments.Count ? Read(file, arguments[i], it.ParameterType) : it.DefaultValue);
        var record = constructor.Invoke([.. values]);
        (record as ITableRecord)?.OnLoaded();
        // Not entered in built, so each reference to such a list makes a new record, and Records
        // doesn't contain it.
        return record;
    }

    private static bool Accepts(ParameterInfo[] parameters, int count) =>
        parameters.Length >= count && parameters.Skip(count).All(parameter => parameter.IsOptional);

    private static bool IsDictionary(Type type) => typeof(IDictionary).IsAssignableFrom(type);

    /// <summary>
    /// A string is also a sequence of chars and a dictionary one of pairs, so both are ruled out.
    /// Null sends a JSON list on to Construct.
    /// </summary>
    private static Type? ElementTypeOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type == typeof(string) || IsDictionary(type) ? null
        : GenericArguments(type, typeof(IEnumerable<>))?[0];

    private static Type[]? GenericArguments(Type type, Type definition) =>
        type.GetInterfaces()
            .Append(type)
            .FirstOrDefault(face => face.IsGenericType && face.GetGenericTypeDefinition() == definition)
            ?.GetGenericArguments();

    private static T New<T>(Type type) =>
        Activator.CreateInstance(type) is T made ? made : throw new FormatException($"{type.Name} can't be filled");

    /// <summary>
    /// Adds the extension, so Path is expected without it. A JSON null has no node to ask for its
    /// place, and the message then points to the root, "$".
    /// </summary>
    private static TableException Mistake(TableFile file, JsonNode? node, string problem, Exception? cause = null) =>
        new($"{file.Path}.json at {node?.GetPath() ?? "$"}: {problem}", cause);
}
