namespace Vortelin.Game;

/// <summary>What a scripted boss drops as each segment of its health ends, in order, and when it dies.</summary>
public sealed class BossSegmentDropData
{
    public DropSegment[] segmentDropList = [];

    /// <summary>Only its items count.</summary>
    public DropSegment? OnDieExtraDrop;

    public sealed class DropSegment
    {
        /// <summary>A share of the boss's score.</summary>
        public float bonusScoreRatio;

        /// <summary>A share of the boss's ordinary drops.</summary>
        public float bonusBaseRewardDropRatio;

        /// <summary>All of them drop.</summary>
        public DropItem[] possibleDrops = [];
    }

    public sealed class DropItem
    {
        public Template? itemPrefab;
        public int minQuantity = 1;

        /// <summary>Excluded, unless it equals the minimum.</summary>
        public int maxQuantity = 1;

        /// <summary>Whether live events and the mount's bonuses raise the quantity.</summary>
        public bool scaleToBonusParam;
        public RandomValue? randomPosX;
        public RandomValue? randomPosY;
    }
}
