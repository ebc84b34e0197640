using System.Globalization;
using System.Reflection;

namespace Vortelin.Game;

/// <summary>One line of the developer panel: a button, or a value that can be read and perhaps written.</summary>
public sealed record OptionEntry(string Name)
{
    private const int MostItems = 200;

    public string Category { get; init; } = "";
    public Action? Run { get; init; }
    public Type Type { get; init; } = typeof(object);
    public Func<object?> Get { get; init; } = () => null;
    public Action<object?>? Set { get; init; }

    /// <summary>Whether the value fits on its line; any other is opened as a page.</summary>
    public bool IsPlain => Type.IsPrimitive || Type.IsEnum || Type == typeof(string) || Type == typeof(DateTime);

    public string Text =>
        Get() switch
        {
            null => IsPlain ? "" : "none",
            var value when IsPlain => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
            ICollection items => $"{items.Count} items",
            var record => record.GetType().Name,
        };

    /// <summary>An object's members that are marked as options.</summary>
    public static IEnumerable<OptionEntry> OptionsOf(object owner) =>
        from member in owner.GetType().GetMembers(BindingFlags.Public | BindingFlags.Instance)
        let option = member.GetCustomAttribute<OptionAttribute>()
        where option != null
        orderby option.Order, member is MethodInfo, member.MetadataToken
        select Of(owner, member) with
        {
            Name = option.Label ?? member.Name,
            Category = option.Category,
        };

    /// <summary>The items of a collection, or the fields of a record. Properties are left out, since reading one may change it.</summary>
    public static IEnumerable<OptionEntry> ContentsOf(object record) =>
        record is IEnumerable items
            ? items
                .Cast<object?>()
                .Take(MostItems)
                .Select(
                    (item, index) =>
                        new OptionEntry($"[{index}]") { Type = item?.GetType() ?? typeof(object), Get = () => item }
                )
            : FieldsOf(record.GetType())
                .Where(field => !field.FieldType.IsSubclassOf(typeof(Delegate)))
                .Select(field => Of(record, field));

    /// <summary>Stores typed text. Text that is no value of this type changes nothing.</summary>
    public void Enter(string text)
    {
        try
        {
            Set?.Invoke(Convert.ChangeType(text, Type, CultureInfo.InvariantCulture));
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Warning($"{Name} can't be \"{text}\".");
        }
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type == null
            ? []
            :
            [
                .. FieldsOf(type.BaseType),
                .. type.GetFields(
                    BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.DeclaredOnly
                ),
            ];

    private static OptionEntry Of(object owner, MemberInfo member) =>
        member switch
        {
            // A property's own field is named "<Name>k__BackingField".
            FieldInfo field => new(field.Name.TrimStart('<').Split('>')[0])
            {
                Type = field.FieldType,
                Get = () => field.GetValue(owner),
                Set = field.IsInitOnly ? null : value => field.SetValue(owner, value),
            },
            PropertyInfo property => new(property.Name)
            {
                Type = property.PropertyType,
                Get = () => property.GetValue(owner),
                Set = property.SetMethod is { IsPublic: true } ? value => property.SetValue(owner, value) : null,
            },
            _ => new(member.Name) { Run = ((MethodInfo)member).CreateDelegate<Action>(owner) },
        };
}
