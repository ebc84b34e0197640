namespace Vortelin.Game;

/// <summary>Where the player stands in an event's ranking.</summary>
public readonly record struct EventStanding(int absoluteRank, float percentageRank, int score)
{
    /// <summary>The last place's share where tiers give percentages.</summary>
    public const float Percent = 100;

    /// <summary>The same where they give fractions.</summary>
    public const float Fraction = 1;

    public static readonly EventStanding Absent = new(999999, 999, 0);

    /// <summary>Whether it is within a prize tier's limits. A limit of 0 is none.</summary>
    public bool Reaches(int worstRank, float worstShare, int minimumScore) =>
        (worstRank <= 0 || absoluteRank <= worstRank)
        && (worstShare <= 0 || percentageRank <= worstShare)
        && score >= minimumScore;
}
