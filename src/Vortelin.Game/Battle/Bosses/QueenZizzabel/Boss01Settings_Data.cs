namespace Vortelin.Game;

/// <summary>The tuning of the bee boss's four actions. "Early" holds at full hit points and "Late" at none.</summary>
public sealed class Boss01Settings_Data
{
    public CommandMoveAndShoot moveAndShoot = new();
    public CommandShootBeeContinuous shootBeeContinuous = new();
    public CommandShootMiniBeeHexagon shootMiniBeeHexagon = new();
    public CommandThrowBeehive throwBeehive = new();

    /// <summary>It darts about while the bees sting.</summary>
    public sealed class CommandMoveAndShoot
    {
        public Vector2 positionMin = new(-2, 2);
        public Vector2 positionMax = new(2, 3.5f);
        public int moveCountMin = 2;

        /// <summary>Excluded.</summary>
        public int moveCountMax = 5;

        /// <summary>Degrees a frame.</summary>
        public float hexagonRotationEarly = 0.1f;
        public float hexagonRotationLate = 0.2f;
        public float moveDuration = 0.5f;

        /// <summary>Between a dart and the stings.</summary>
        public float delay = 1;
        public float speedMiniSting = 5;
    }

    /// <summary>It gathers the bees and fires them in pairs.</summary>
    public sealed class CommandShootBeeContinuous
    {
        public float duration = 0.1f;
        public float positionY = 3.5f;
        public int repeatCountEarly = 2;
        public int repeatCountLate = 6;
        public float gatherDuration = 0.4f;
    }

    /// <summary>It hurls the whole formation.</summary>
    public sealed class CommandShootMiniBeeHexagon
    {
        public float duration = 0.1f;
        public float positionY = 3.5f;
        public float hexagonRotationEarly = 0.1f;
        public float hexagonRotationLate = 0.2f;
    }

    /// <summary>It throws hives.</summary>
    public sealed class CommandThrowBeehive
    {
        public float positionY = 1.5f;
        public int repeatCountEarly = 1;
        public int repeatCountLate = 3;
        public int speed = 10;
    }
}
