using System.Globalization;

namespace Vortelin.Game;

/// <summary>Weighted choice, shuffling and forgiving text helpers.</summary>
public static class FBUtils
{
    /// <summary>An index drawn in proportion to its weight, or -1 when no weight is positive.</summary>
    public static int GetRandomWeightedIndex(IReadOnlyList<int>? weights) =>
        weights == null || weights.Count == 0 ? -1 : GetWeightedIndex(weights, Rng.Range(0f, 1f));

    /// <summary>The index whose share of the weights covers <paramref name="draw"/>, a number from 0 to 1.</summary>
    internal static int GetWeightedIndex(IReadOnlyList<int> weights, float draw)
    {
        float sum = weights.Where(weight => weight > 0).Sum();
        var total = 0f;
        var lastPositive = -1;
        for (var i = 0; i < weights.Count; i++)
        {
            if (weights[i] <= 0)
                continue;
            total += weights[i] / sum;
            if (draw <= total)
                return i;
            lastPositive = i;
        }
        // Rounding can leave the total just short of the draw.
        return lastPositive;
    }

    /// <summary>Shuffles the list in place.</summary>
    public static void Shuffle<T>(this IList<T> list) => Rng.Shuffle(list);

    /// <summary>The elements in random order, leaving the source as it is.</summary>
    /// <remarks>Use this and not LINQ's <c>Shuffle</c>, which ignores the game's seed.</remarks>
    public static List<T> Shuffled<T>(this IEnumerable<T> source)
    {
        var copy = source.ToList();
        Shuffle(copy);
        return copy;
    }

    public static T PickRandom<T>(this IEnumerable<T> source) => source.PickRandom(1).Single();

    /// <summary>Up to <paramref name="count"/> elements, none of them twice.</summary>
    public static IEnumerable<T> PickRandom<T>(this IEnumerable<T> source, int count) => source.Shuffled().Take(count);

    /// <summary>Formats the text, or logs why it cannot and returns it unchanged.</summary>
    public static string SafeStringFormat(string input, params object?[] args)
    {
        try
        {
            return string.Format(input, args);
        }
        catch (FormatException exception)
        {
            Log.Error($"Cannot format \"{input}\": {exception.Message}");
            return input;
        }
    }

    public static float ParseFloat(string _value) => float.Parse(_value, CultureInfo.InvariantCulture);

    /// <summary>Stops the view and scrolls it so that the child sits at its top, below the padding.</summary>
    public static void EnsureScrollVisible(this ScrollView scrollRect, Node child, float padding = 0)
    {
        scrollRect.StopMovement();
        var distance = scrollRect.Content.Area.Top - child.Rect.AreaIn(scrollRect.Content).Top;
        scrollRect.Offset = new Vector2(0, Maths.Clamp(distance - padding, 0, scrollRect.Range.Y));
    }
}
