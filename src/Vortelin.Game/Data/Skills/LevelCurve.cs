using System.Globalization;

namespace Vortelin.Game;

/// <summary>A skill's level table as a straight line: every number starts at one value and grows by another.</summary>
public sealed class LevelCurve<TLevel> : ITableRecord
    where TLevel : class, new()
{
    public int levels = 5;
    public TLevel first = new();
    public TLevel perLevel = new();

    public void OnLoaded()
    {
        foreach (var number in typeof(TLevel).GetFields())
        {
            if (Convert.ToSingle(number.GetValue(first)) == 0 && Convert.ToSingle(number.GetValue(perLevel)) == 0)
                throw new FormatException($"\"{number.Name}\" is 0 at every level");
        }
    }

    /// <summary>The record of each level, from level 1.</summary>
    public List<TLevel> ToTable() => [.. Enumerable.Range(0, levels).Select(AfterSteps)];

    private TLevel AfterSteps(int steps)
    {
        var level = new TLevel();
        foreach (var number in typeof(TLevel).GetFields())
        {
            var value = Convert.ToSingle(number.GetValue(first)) + Convert.ToSingle(number.GetValue(perLevel)) * steps;
            number.SetValue(level, Convert.ChangeType(value, number.FieldType, CultureInfo.InvariantCulture));
        }
        return level;
    }
}
