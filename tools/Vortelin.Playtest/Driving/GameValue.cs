/*
 * Reads and writes values by reflection, walking a dotted path from a class in Vortelin.Game. Text
 * follows the whole path, while Set stops one step short to get the owner and then assigns its
 * last member. Each call walks the path again, so it sees the game as it is now.
 */
using System.Globalization;
using System.Reflection;

namespace Vortelin.Playtest;

/// <summary>
/// A value in the running game, named by a path of fields, properties, methods without arguments and list indexes.
/// The path starts with "save" or with a class, as in "save.playerData.gold" and "GameSetting.gamePlayMode".
/// </summary>
internal sealed class GameValue(string path)
{
    private const BindingFlags AnyMember =
        BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.Instance
        | BindingFlags.Static
        | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// The cut keeps the dot: "save.playerData.gold" becomes
    /// "DataManager.Instance.playerData.gold".
    /// </summary>
    private readonly string[] steps = (path.StartsWith("save.") ? $"DataManager.Instance{path[4..]}" : path).Split('.');

    public string Text => Convert.ToString(Follow(steps.Length), CultureInfo.InvariantCulture) ?? "";

    public void Set(string text)
    {
        object? owner = Follow(steps.Length - 1);
        switch (MemberOf(owner, steps[^1]))
        {
            case FieldInfo field:
                field.SetValue(owner, Parse(text, field.FieldType));
                break;
            case PropertyInfo property:
                property.SetValue(owner, Parse(text, property.PropertyType));
                break;
        }
    }

    /// <summary>
    /// Convert.ChangeType can't turn text into an enum, so enums are parsed by name.
    /// </summary>
    private static object Parse(string text, Type type) =>
        type.IsEnum ? Enum.Parse(type, text) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);

    private object? Follow(int stepCount)
    {
        object? value = typeof(SceneNames).Assembly.GetType($"Vortelin.Game.{steps[0]}");
        foreach (var step in steps[1..stepCount])
        {
            // Only a list takes a number as an index, and one past its end gives null. Other steps
            // on a list, such as Count, are looked up as members.
            if (value is IList list && int.TryParse(step, out int index))
                value = index < list.Count ? list[index] : null;
            else
                value = MemberOf(value, step) switch
                {
                    FieldInfo field => field.GetValue(value),
                    PropertyInfo property => property.GetValue(value),
                    var method => ((MethodInfo)method).Invoke(value, null),
                };
        }
        return value;
    }

    /// <summary>
    /// A Type stands for itself here, which is how the first step after the class finds static
    /// members. A null owner fails just like an unknown name, and of several overloads the first is
    /// taken.
    /// </summary>
    private MemberInfo MemberOf(object? owner, string name) =>
        (owner as Type ?? owner?.GetType())
            ?.GetMember(name, MemberTypes.Field | MemberTypes.Property | MemberTypes.Method, AnyMember)
            .FirstOrDefault()
        ?? throw new PlaytestFailure($"There is no \"{name}\" in {path}.");
}
