/*
 * Derives the shape of the saves by reflection, walking from a few root types through the types of
 * their saved fields. The constructor does the whole walk, filling the lines by type name and the
 * list of unreadable shapes; the properties then only read these. Gone compares the result with
 * the pinned file and reads that file anew each time it is enumerated.
 */
using System.Reflection;

namespace Vortelin.Playtest;

/// <summary>
/// What players' saves depend on: the keys of every record that one can hold, in order and with their types, and the
/// numbers of every enumeration. <see cref="PinnedFile"/> holds the accepted lines.
/// </summary>
internal sealed class SaveFormat
{
    /// <summary>
    /// DeclaredOnly limits a lookup to one class, which lets VisitFields examine each base class by
    /// itself.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Type[] Roots =
    [
        typeof(DataManager),
        typeof(BossRaidStorage.BossRaidData),
        typeof(CountAdjustStorage.CountAdjusteventData),
        typeof(LoginType),
    ];

    /// <summary>
    /// Stops the walk on types that contain themselves and lists a shared type once. A fault is
    /// therefore reported under the first path that leads to its type.
    /// </summary>
    private readonly HashSet<Type> seen = [];
    /// <summary>
    /// Ordinal order keeps the lines the same under any culture and any order of visits. Within a
    /// type, the fields keep the order in which they are written.
    /// </summary>
    private readonly SortedDictionary<string, List<string>> types = new(StringComparer.Ordinal);

    public SaveFormat()
    {
        foreach (var root in Roots)
            Visit(root, root.Name);
    }

    public static string PinnedFile => Repository.PathOf("tests/save-format.txt");

    /// <summary>One line for each key and each member of an enumeration.</summary>
    public IEnumerable<string> Lines => types.SelectMany(type => type.Value.Select(line => $"{type.Key}.{line}"));

    /// <summary>Accepted lines that no longer hold. What they stood for would be lost or misread.</summary>
    public IEnumerable<string> Gone => File.ReadLines(PinnedFile).Except(Lines);

    /// <summary>Shapes that the format would silently lose or fail to read.</summary>
    public List<string> Unreadable { get; } = [];

    private void Visit(Type type, string path)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsPrimitive || type == typeof(string) || type == typeof(DateTime) || !seen.Add(type))
            return;

        // The order of these cases matters. Lists are enumerable too, so they must be caught
        // before the case that rejects other collections, such as dictionaries; strings have
        // already returned above.
        if (type.IsEnum)
            types.Add(NameOf(type), [.. MembersOf(type)]);
        else if (type.IsAssignableTo(typeof(IList)))
            Visit(type.GetElementType() ?? type.GenericTypeArguments[0], path + "[]");
        else if (type.IsAssignableTo(typeof(IEnumerable)))
            Unreadable.Add($"{path}: a {type.Name} does not come back");
        else if (type.IsAbstract || (type.IsClass && type.GetConstructor(Own, []) == null))
            Unreadable.Add($"{path}: a {type.Name} needs a parameterless constructor");
        else
            VisitFields(type, path);
    }

    private void VisitFields(Type type, string path)
    {
        var written = SavedFields.Of(type).Written;
        types.Add(NameOf(type), [.. written.Select(field => $"{field.Name}: {NameOf(field.FieldType)}")]);
        foreach (var field in written)
            Visit(field.FieldType, $"{path}.{field.Name}");

        // Climbs the base classes for private fields that each would save as a type of its own,
        // and reports them as lost to the derived type.
        for (var level = type.BaseType; level != null; level = level.BaseType)
        {
            var lost = level
                .GetFields(Own)
                .Where(field => field.IsPrivate && SavedFields.Of(level).Written.Contains(field));
            Unreadable.AddRange(lost.Select(field => $"{path}: {field.Name} is private to the base class"));
        }
    }

    /// <summary>
    /// Sorted by number, so moving a member within the source changes nothing, while renumbering it
    /// changes its line.
    /// </summary>
    private static IEnumerable<string> MembersOf(Type enumeration) =>
        enumeration
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(member => (member.Name, Number: Convert.ToInt64(member.GetRawConstantValue())))
            .OrderBy(member => member.Number)
            .Select(member => $"{member.Name} = {member.Number}");

    /// <summary>
    /// Gives the name used in the lines. Nullable types take the name of their value, and arrays
    /// and lists look alike: int?, int[] and List&lt;int&gt; give Int32, Int32[] and Int32[].
    /// Namespaces are left out, and a second type with the same name would make types.Add throw.
    /// </summary>
    private static string NameOf(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } value)
            return NameOf(value);
        if (type.IsAssignableTo(typeof(IList)))
            return NameOf(type.GetElementType() ?? type.GenericTypeArguments[0]) + "[]";
        if (type.IsGenericType)
            return $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GenericTypeArguments.Select(NameOf))}>";
        return type.DeclaringType is { } outer ? $"{NameOf(outer)}.{type.Name}" : type.Name;
    }
}
