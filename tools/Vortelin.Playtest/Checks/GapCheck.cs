using System.Reflection;

namespace Vortelin.Playtest;

/// <summary>
/// No row leaves out what almost all rows of its kind give, or what only one row could give: a number, a price, a text,
/// a picture or a list, which would pass for 0 or for empty. None but an offset is below zero, and none is far above all
/// others, as a time in milliseconds would be.
/// </summary>
internal sealed class GapCheck : ContentCheck
{
    private const BindingFlags Members =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>How many times the second largest number the largest may be.</summary>
    private const float LargestLead = 10;
    private const int FewestToCompare = 10;

    private static readonly NullabilityInfoContext Nullability = new();

    public override string Run()
    {
        // Nothing else has asked for it yet, as long as no event is looked up.
        LiveRota.Load();
        var rows = Tables.Records.ToList();
        // What a skill gains with each level is compared with its first level when the two are read.
        var levels = rows.Select(row => row.GetType())
            .Where(IsCurve)
            .Select(type => type.GenericTypeArguments[0])
            .ToHashSet();
        var kinds = rows.SelectMany(row => TypesOf(row.GetType()).Except(levels).Select(type => (type, row)));
        foreach (var alike in kinds.GroupBy(kind => kind.type, kind => kind.row))
        {
            foreach (var member in alike.Key.GetFields(Members).Where(CanBeForgotten))
                Compare([.. alike], member);
            foreach (var member in alike.Key.GetFields(Members))
                FindOddNumber([.. alike], member);
        }
        foreach (var member in typeof(GameInformation).GetFields().Where(CanBeForgotten))
        {
            if (IsEmpty(member.GetValue(GameInformation.instance)))
                Report($"No table in data/game sets \"{member.Name}\".");
        }
        return $"{rows.Count} rows of tables";
    }

    private static void Compare(List<object> rows, FieldInfo member)
    {
        var isOffset = member.Name.EndsWith("Offset", StringComparison.Ordinal);
        foreach (var row in rows.Where(row => !isOffset && member.GetValue(row) is < 0 or < 0f))
        {
            if (!Tables.IsLeftOut(row, member.Name))
                Report($"{Tables.PlaceOf(row)} has a \"{member.Name}\" of {member.GetValue(row)}.");
        }

        var without = rows.Where(row => IsEmpty(member.GetValue(row)) && Tables.IsLeftOut(row, member.Name)).ToList();
        if (without.Count > Math.Max(1, rows.Count / 5))
            return;
        foreach (var row in without)
            Report($"{Tables.PlaceOf(row)} has no \"{member.Name}\". If that is meant, write 0, \"\" or [].");
    }

    private static void FindOddNumber(List<object> rows, FieldInfo member)
    {
        if (rows.Count < FewestToCompare)
            return;
        var bySize = rows.OrderByDescending(row => SizeOf(member.GetValue(row))).Take(2).ToList();
        var (largest, next) = (member.GetValue(bySize[0]), member.GetValue(bySize[1]));
        if (SizeOf(next) > 0 && SizeOf(largest) > LargestLead * SizeOf(next))
            Report($"{Tables.PlaceOf(bySize[0])} has a \"{member.Name}\" of {largest}, and no other more than {next}.");
    }

    /// <summary>Of a time, a speed or a length. Prices and rewards are whole numbers, and may well leap.</summary>
    private static float SizeOf(object? value) =>
        value switch
        {
            float number => number,
            Vector2 vector => vector.Length(),
            _ => 0,
        };

    private static IEnumerable<Type> TypesOf(Type type)
    {
        for (var level = type; level?.Namespace is "Vortelin.Game" or "Vortelin.Content"; level = level.BaseType)
            yield return level;
    }

    private static bool IsCurve(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(LevelCurve<>);

    private static bool CanBeForgotten(FieldInfo field)
    {
        var type = field.FieldType;
        return !field.Name.StartsWith('<')
            && Nullability.Create(field).WriteState != NullabilityState.Nullable
            && (
                type.IsPrimitive && type != typeof(bool)
                || type == typeof(string)
                || type == typeof(Sprite)
                || type == typeof(PriceInfo)
                || type.IsAssignableTo(typeof(ICollection))
            );
    }

    private static bool IsEmpty(object? value) =>
        value is null or "" or ICollection { Count: 0 } or PriceInfo { price: 0 }
        || value is ValueType && value.Equals(Activator.CreateInstance(value.GetType()));
}
