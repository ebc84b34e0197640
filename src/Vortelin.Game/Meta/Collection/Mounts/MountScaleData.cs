namespace Vortelin.Game;

/// <summary>How large a kind of mount is drawn on its screen, by its stars.</summary>
public sealed record MountScaleData(float Star1 = 1, float Star2 = 1, float Star3 = 1, float Star4 = 1, float Star5 = 1)
{
    public float GetScaleValue(int levelEvolution) =>
        levelEvolution switch
        {
            1 => Star1,
            2 => Star2,
            3 => Star3,
            4 => Star4,
            5 => Star5,
            _ => 1,
        };
}
