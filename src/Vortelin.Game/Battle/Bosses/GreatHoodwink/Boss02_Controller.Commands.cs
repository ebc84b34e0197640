namespace Vortelin.Game;

// The designer's numbers. Speeds are units a second, before the level's multiplier.
public sealed partial class Boss02_Controller
{
    /// <summary>The settings of the entrance and of each action.</summary>
    public sealed class Commands
    {
        public CommandAppear appear = new();
        public CommandSummonHat summonHat = new();
        public CommandSummAppleRow summonAppleRow = new();
        public CommandShootFeatherAll shootFeatherAll = new();
    }

    /// <summary>The entrance.</summary>
    public sealed class CommandAppear
    {
        public float duration = 0.5f;
        public float toPositionY = 2.5f;
    }

    /// <summary>The shell game.</summary>
    public sealed class CommandSummonHat
    {
        /// <summary>The seconds that the player has to guess.</summary>
        public float timeWait = 10;

        /// <summary>One less than the number of swaps.</summary>
        public int count = 5;

        /// <summary>The pause after a swap.</summary>
        public float delay = 0.2f;

        /// <summary>The seconds of a swap.</summary>
        public float duration = 0.15f;
        public float daggerSpeed = 5;
        public int daggerAmount = 5;

        /// <summary>The share of its full hit points that the boss loses when it is found.</summary>
        public float damageRate = 0.2f;
    }

    /// <summary>The rows of apples.</summary>
    public sealed class CommandSummAppleRow
    {
        public const int appleAmount = 6;
        public const int featherAmount = 5;

        public int times = 3;
        public float speedMoveNormal = 1.5f;

        /// <summary>The fall of an apple that a feather has hit.</summary>
        public float speedMoveHit = 6;
        public float speedFeather = 10;
    }

    /// <summary>The hops from side to side, each with a fan of feathers.</summary>
    public sealed class CommandShootFeatherAll
    {
        public int times = 5;
        public float moveDuration = 0.2f;

        /// <summary>At full health; it grows by up to a half.</summary>
        public int amount = 5;
        public float speed = 3;

        /// <summary>Degrees a second by which a feather's course bends.</summary>
        public float rotSpeed = 15;
    }
}
