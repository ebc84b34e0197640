namespace Vortelin.Game;

/// <summary>The features that are presented when they unlock. Saves list the presented ones by these keys.</summary>
public static class FeatureKeys
{
    public const string Arena = nameof(Arena);
    public const string ChapterPack = nameof(ChapterPack);
    public const string FortuneTree = nameof(FortuneTree);
    public const string Mission = nameof(Mission);
    public const string MonthlyPack = nameof(MonthlyPack);
    public const string PetRescue = nameof(PetRescue);
    public const string StarterPack = nameof(StarterPack);
    public const string TreasureHunt = nameof(TreasureHunt);
}
