using System.Collections.Concurrent;
using System.Reflection;

namespace Vortelin.Game;

/// <summary>
/// The fields that the save format sees on a type: all that the type itself declares, in declaration order, then those
/// of each base class that are not private.
/// </summary>
internal sealed class SavedFields
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, SavedFields> Cache = new();

    private readonly Dictionary<string, FieldInfo> readable = [];

    private SavedFields(Type type)
    {
        for (var level = type; level != null; level = level.BaseType)
        {
            foreach (var field in level.GetFields(Declared).OrderBy(field => field.MetadataToken))
            {
                if ((field.IsPrivate && level != type) || !CanBeStored(field.FieldType))
                    continue;
                if (readable.TryAdd(field.Name, field) && !field.IsDefined(typeof(NonSerializedAttribute)))
                    Written.Add(field);
            }
        }
    }

    /// <summary>The fields to write, in order. Reading also accepts those marked as not saved.</summary>
    public List<FieldInfo> Written { get; } = [];

    public static SavedFields Of(Type type) => Cache.GetOrAdd(type, key => new SavedFields(key));

    public FieldInfo? Find(string name) => readable.GetValueOrDefault(name);

    /// <summary>Callbacks and live engine objects mean nothing in another run.</summary>
    private static bool CanBeStored(Type type) =>
        !type.IsAssignableTo(typeof(Delegate))
        && !type.IsAssignableTo(typeof(Component))
        && type != typeof(Node)
        && type != typeof(Sprite);
}
