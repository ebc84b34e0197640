namespace Vortelin.Game;

/// <summary>One platform of the rescue map.</summary>
public partial class MinigameRescueNode : Component
{
    /// <summary>What a platform holds. The saved fields and their order are the save format.</summary>
    public class RewardBlock
    {
        /// <summary>A closed chest, whose content is decided when it is stepped on.</summary>
        public bool GachaChest;
        public bool IsBomb;

        /// <summary>The line that the reward belongs to, or -1.</summary>
        public int StepIndex = -1;

        /// <summary>
        /// The reward's place in its line's list, or -1; a resumed game finds the reward again by it.
        /// </summary>
        public int RewardIndex = -1;

        [NonSerialized]
        public WSRewardData rewardData = new();
    }

    public Vector2Int NodePos;
    public RewardBlock visibleReward = new();

    /// <summary>The platforms of the next line that can be reached from this one.</summary>
    public List<MinigameRescueNode> NextNodes = [];
}
