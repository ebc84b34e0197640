namespace Vortelin.Game;

/// <summary>The box beside each chapter of the world map, by the chapter's number from 1.</summary>
public sealed class ChapterBoxConfigSO
{
    public Dictionary<int, ChapterBoxData> DictData = [];

    public ChapterBoxData? GetChapterBoxData(int chapter) => DictData.GetValueOrDefault(chapter);
}

/// <summary>A chapter's box.</summary>
public sealed class ChapterBoxData
{
    /// <summary>Counts the stars of the whole story.</summary>
    public int StarToUnlock;
    public List<WSRewardData> Rewards = [];
}
