/*
 * Builds one made-up leaderboard line from a name, an index and a score. The index alone sets the
 * level and the evolution, while the random source picks the mount, the pets and their levels. The
 * draws run in the order written, so reordering them changes the rivals that a given seed yields.
 */
namespace Vortelin.Game;

/// <summary>Makes up the rivals that fill a leaderboard.</summary>
public static class GeneratedRival
{
    private const int RivalsPerLevel = 10;
    private const int RivalsPerEvolution = 20;

    /// <summary>A team card whose strength grows with the rival's index.</summary>
    public static WSLeaderBoardItem Create(string name, int index, int score, RandomSource random)
    {
        // Index 45 gives 45 / 20 + 1 = 3, and the mounts are then limited to those that evolution
        // 3 allows.
        var evolution = index / RivalsPerEvolution + 1;
        var pets = GameInformation.instance.GetAllValidPetInfos();
        var mounts = GameInformation.instance.mountInfos.FindAll(mount =>
            mount.canEnable && mount.basicLevelEvolution <= evolution
        );
        return new WSLeaderBoardItem
        {
            name = name,
            playerId = name,
            score = score,
            level = index / RivalsPerLevel + 1,
            brivelLevelEvolution = evolution,
            brivelType = (int)random.Pick(mounts).mountType,
            brivelLevel = DrawLevel(),
            leftPetType = (int)random.Pick(pets).petType,
            leftPetLevelEvolution = evolution,
            leftPetLevel = DrawLevel(),
            rightPetType = (int)random.Pick(pets).petType,
            rightPetLevelEvolution = evolution,
            rightPetLevel = DrawLevel(),
        };

        // Index 0 starts from 1, so a negative draw would fall below level 1 without the lower
        // bound.
        int DrawLevel() => Math.Max(1, index / 2 + 1 + random.Range(-2, 3));
    }
}
