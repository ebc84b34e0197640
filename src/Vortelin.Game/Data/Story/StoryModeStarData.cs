namespace Vortelin.Game;

/// <summary>Which of a map's three stars are won. The name of its field is the save format.</summary>
public sealed class StoryModeStarData
{
    /// <summary>Won; won unhurt; every enemy defeated.</summary>
    public bool[] stars = new bool[3];

    public StoryModeStarData() { }

    /// <summary>For a map of which only the number of stars is known.</summary>
    public StoryModeStarData(int starCount)
    {
        for (var star = 0; star < stars.Length; star++)
            stars[star] = star < starCount;
    }

    public int CountTotalStar() => stars.Count(isWon => isWon);
}
