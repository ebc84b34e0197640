namespace Vortelin.Game;

/// <summary>The tips that stand in for ads.</summary>
public static class GameTips
{
    private const string TermPrefix = "Tips/";

    public static IReadOnlyList<string> Keys =>
        [.. Loc.DefaultTexts.Keys.Where(key => key.StartsWith(TermPrefix)).Order()];

    public static string Pick() => Loc.Get(Rng.Cosmetic.Pick(Keys));
}
