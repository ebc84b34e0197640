namespace Vortelin.Game;

/// <summary>The weights of grade 1, 2, 3 and so on.</summary>
public class GradeRateInfo
{
    public List<float> levelValue = [];

    /// <summary>A grade from 1 up; 1 when none has a weight.</summary>
    public int GetGrade(SeededRandom? randomizer = null) =>
        Math.Max(WeightedPick.Index(levelValue, weight => weight, randomizer), 0) + 1;
}
