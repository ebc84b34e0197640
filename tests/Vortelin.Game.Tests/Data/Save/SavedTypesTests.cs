/*
 * Visit follows field types down from each root and sorts them into plain values, lists and
 * records, and VisitFields continues with a record's written fields. Findings gather in one list
 * with their paths, so a single run reports them together.
 */
using System.Reflection;

namespace Vortelin.Tests;

/// <summary>Walks every type that a save can hold, for shapes that the format would silently lose or fail to read.</summary>
public class SavedTypesTests
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly HashSet<Type> seen = [];
    private readonly List<string> problems = [];

    [Theory]
    [InlineData(typeof(DataManager))]
    [InlineData(typeof(BossRaidStorage.BossRaidData))]
    public void Everything_that_is_written_can_be_read_back(Type root)
    {
        Visit(root, root.Name);

        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    private void Visit(Type type, string path)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // The check of seen comes last, so plain values are not recorded, and a type that contains
        // itself ends the recursion here.
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime) || !seen.Add(type))
            return;

        // Must come before the IEnumerable test, because lists are enumerable too; dictionaries
        // and sets fall through to it.
        if (type.IsAssignableTo(typeof(IList)))
            Visit(type.GetElementType() ?? type.GenericTypeArguments[0], path + "[]");
        else if (type.IsAssignableTo(typeof(IEnumerable)))
            problems.Add($"{path}: a {type.Name} does not come back");
        else if (type.IsAbstract || (type.IsClass && type.GetConstructor(Own, []) == null))
            problems.Add($"{path}: a {type.Name} needs a parameterless constructor");
        else
            VisitFields(type, path);
    }

    private void VisitFields(Type type, string path)
    {
        foreach (var field in SavedFields.Of(type).Written)
            Visit(field.FieldType, $"{path}.{field.Name}");

        // Reflection on a derived type does not return its bases' private fields, so each level is
        // asked for its own.
        for (var level = type.BaseType; level != null; level = level.BaseType)
        {
            var lost = level
                .GetFields(Own)
                .Where(field => field.IsPrivate && SavedFields.Of(level).Written.Contains(field));
            problems.AddRange(lost.Select(field => $"{path}: {field.Name} is private to the base class"));
        }
    }
}
