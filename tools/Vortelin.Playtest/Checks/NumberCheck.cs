using System.Reflection;

namespace Vortelin.Playtest;

/// <summary>
/// No table leaves out a number that almost all rows of its kind give, or that only one row could give, as it would pass
/// for a 0.
/// </summary>
internal sealed class NumberCheck : ContentCheck
{
    private const BindingFlags Members =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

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
            foreach (var number in alike.Key.GetFields(Members).Where(IsNumber))
                Compare([.. alike], number);
        }
        foreach (var number in typeof(GameInformation).GetFields(Members).Where(IsNumber))
        {
            if (IsZero(number.GetValue(GameInformation.instance)))
                Report($"No table in data/game sets \"{number.Name}\".");
        }
        return $"{rows.Count} rows of tables";
    }

    private static void Compare(List<object> rows, FieldInfo number)
    {
        var without = rows.Where(row => IsZero(number.GetValue(row)) && Tables.IsLeftOut(row, number.Name)).ToList();
        if (without.Count > Math.Max(1, rows.Count / 5))
            return;
        foreach (var row in without)
            Report($"{Tables.PlaceOf(row)} has no \"{number.Name}\". If that is meant, write 0.");
    }

    private static IEnumerable<Type> TypesOf(Type type)
    {
        for (var level = type; level?.Namespace is "Vortelin.Game" or "Vortelin.Content"; level = level.BaseType)
            yield return level;
    }

    private static bool IsCurve(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(LevelCurve<>);

    private static bool IsNumber(FieldInfo field) =>
        Type.GetTypeCode(field.FieldType) is TypeCode.Int32 or TypeCode.Int64 or TypeCode.Single or TypeCode.Double
        && !field.FieldType.IsEnum
        && !field.Name.StartsWith('<');

    private static bool IsZero(object? number) => number is 0 or 0L or 0f or 0d;
}
