namespace Vortelin.Playtest;

/// <summary>The damage a second of one pet or mount.</summary>
internal sealed record Strength(string Name, float OnWaves, float OnBosses);

/// <summary>Prints the strengths of a group of pets or mounts.</summary>
internal static class Strengths
{
    public static Strength Of(string name, DamageMeter meter) => new(name, meter.OnWaves(), meter.OnBosses());

    public static void Print(string group, IEnumerable<Strength> members)
    {
        var strengths = members.OrderBy(member => member.OnWaves + member.OnBosses).ToList();
        Console.WriteLine(
            $"{group}: middle {Middle(strengths.Select(it => it.OnWaves)):0} on waves, "
                + $"{Middle(strengths.Select(it => it.OnBosses)):0} on bosses"
        );
        Console.WriteLine(
            "  " + string.Join(", ", strengths.Select(it => $"{it.Name} {it.OnWaves:0}/{it.OnBosses:0}"))
        );
    }

    /// <summary>The median, without those that never fight.</summary>
    private static float Middle(IEnumerable<float> values)
    {
        var sorted = values.Where(value => value > 0).Order().ToList();
        return sorted.Count == 0 ? 0 : (sorted[(sorted.Count - 1) / 2] + sorted[sorted.Count / 2]) / 2;
    }
}
