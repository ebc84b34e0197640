/*
 * Maps member names to a type and a setter, so that TableReader can fill records by reflection. Of
 * builds the map on the first request for a type and keeps it in the static Cache. The constructor
 * climbs from the type through its base classes, and Add notes each name and whether it is
 * required.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vortelin.Game;

/// <summary>What a table may set on a type: its fields, private ones included, and its properties that have a setter.</summary>
internal sealed class TableMembers
{
    /// <summary>
    /// DeclaredOnly goes with that climb: a lookup on the derived type alone would not return the
    /// private fields of its bases.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, TableMembers> Cache = [];

    private readonly Dictionary<string, Member> byName = [];

    private TableMembers(Type type)
    {
        for (var level = type; level != null; level = level.BaseType)
        {
            foreach (var field in level.GetFields(Declared))
                Add(field, field.FieldType, field.SetValue);
            foreach (var property in level.GetProperties(Declared).Where(property => property.CanWrite))
                Add(property, property.PropertyType, property.SetValue);
        }
    }

    public sealed record Member(Type Type, Action<object, object?> Set);

    /// <summary>The members declared <c>required</c>, which every row must give.</summary>
    public List<string> Required { get; } = [];

    public static TableMembers Of(Type type) =>
        Cache.TryGetValue(type, out var members) ? members : Cache[type] = new TableMembers(type);

    public Member? Find(string name) => byName.GetValueOrDefault(name);

    private void Add(MemberInfo member, Type type, Action<object, object?> set)
    {
        // The derived type is visited first, so a member that hides one of the same name in a base
        // class wins.
        if (byName.TryAdd(member.Name, new Member(type, set)) && member.IsDefined(typeof(RequiredMemberAttribute)))
            Required.Add(member.Name);
    }
}
