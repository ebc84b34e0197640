using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>The player's levels: what each needs and gives, the stamina bar, and the story book that they fill.</summary>
public sealed class LevelUpInfo : ITableRecord
{
    /// <summary>The first level that is reached by levelling up, and so the first with rewards and a story piece.</summary>
    private const int FirstEarnedLevel = 2;

    /// <summary>At level 1.</summary>
    public int maxStamina = 10;
    public int maxStaminaIncreasePerLevel = 1;

    /// <summary>In seconds.</summary>
    public int timeFor1Stamina;
    public List<StoryPage> storyPages = [];
    public string storyPieceNameTerm = "";
    public string storyPieceDescriptionTerm = "";

    /// <summary>The step from each level to the next, from level 1.</summary>
    public List<LevelInfo> levelInfos = [];
    public PlayerLevelCurve? curve;

    public string storyPieceName => Loc.Get(storyPieceNameTerm);
    public string storyPieceDescription => Loc.Get(storyPieceDescriptionTerm);

    public void OnLoaded()
    {
        if (curve != null)
            levelInfos = curve.ToTable();
    }

    /// <summary>Null at level 1, and once the book is full.</summary>
    public Sprite? getUnlockedStoryPieceForLevel(int level) =>
        level < FirstEarnedLevel
            ? null
            : getUnlockedStoryPiece((level - FirstEarnedLevel) / StoryPage.Pieces, LatestPieceIndexForLevel(level));

    public Sprite? getUnlockedStoryPiece(int page, int piece) =>
        Constant.GetSprite(storyPages.ElementAtOrDefault(page)?.pathsOfStoryPieces.ElementAtOrDefault(piece));

    public static int LevelOfPiece(int page, int piece) => FirstEarnedLevel + page * StoryPage.Pieces + piece;

    public static bool IsPieceUnlocked(int level, int page, int piece) => level >= LevelOfPiece(page, piece);

    public int LatestPageIndexForLevel(int level) =>
        Math.Min((level - FirstEarnedLevel) / StoryPage.Pieces, storyPages.Count - 1);

    public int LatestPieceIndexForLevel(int level) => (level - FirstEarnedLevel) % StoryPage.Pieces;

    /// <summary>What reaching a level gives, with the soul stones' kinds settled. Nothing is granted here.</summary>
    public List<StackableItemData> GenerateLevelUpReward(int newLevel, IMountInfo.MountType originalMountType)
    {
        var rewards = levelInfos.ElementAtOrDefault(newLevel - FirstEarnedLevel)?.rewards ?? [];
        return rewards.ConvertAll(reward => new StackableItemData(
            Settle(reward.infoId, originalMountType),
            reward.quantity
        ));
    }

    private static ItemID Settle(ItemID item, IMountInfo.MountType originalMountType) =>
        item switch
        {
            ItemID.RandomSoulStone => IMountInfo.DrawSoulStone(),
            ItemID.originalMountSoulStone => ItemInfo.ItemIdFromMountType(originalMountType),
            _ => item,
        };
}

/// <summary>The step from one player level to the next.</summary>
public sealed class LevelInfo
{
    public int expNeededToNextLevel;
    public List<StackableItemData> rewards = [];
}
