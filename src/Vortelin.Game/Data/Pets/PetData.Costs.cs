/*
 * Answers what levelling, evolving and skill upgrades cost a pet, from fixed tables indexed by the
 * current level. Index 0 is a filler, since levels count from 1. The table lengths also set the
 * limits: 60 levels and 6 evolution levels.
 */
namespace Vortelin.Game;

// Every lookup takes the level that the pet or skill has now, and answers -1 outside its table.
public sealed partial class PetData
{
    private const int _petsSacrificeNeedToUpgradePassiveSkill = 1;
    private const int RerollPrice = 100_000;

    // csharpier-ignore
    private static readonly int[] _expNeedToUpLevel =
    [
        0, 20, 40, 60, 80, 100, 120, 140, 160, 180,
        200, 220, 240, 260, 280, 300, 320, 340, 360, 380,
        500, 525, 550, 575, 600, 625, 650, 675, 700, 725,
        750, 775, 800, 825, 850, 875, 900, 925, 950, 975,
        1000, 1050, 1100, 1150, 1200, 1250, 1300, 1350, 1400, 1450,
        1500, 1550, 1600, 1650, 1700, 1750, 1800, 1850, 1900, 2000,
    ];
    /// <summary>
    /// Evolution 1 needs level 10 and evolution 5 needs level 50. The length sets
    /// levelEvolutionMax, so the other two evolution tables must grow along with this one.
    /// </summary>
    private static readonly int[] _nextLvToEvolve = [0, 10, 20, 30, 40, 50];
    private static readonly int[] _goldNeedToEvolve = [0, 1000, 3000, 9000, 12000, 25000];
    private static readonly int[] _goldNeedToUpgradePassiveSkill = [0, 1000, 3000, 9000, 27000];
    private static readonly int[] _petsSacrificeNeedToEvolve = [0, 1, 2, 3, 4, 5];

    public static int levelMax => _expNeedToUpLevel.Length;
    public static int levelEvolutionMax => _nextLvToEvolve.Length;

    public static bool IsMaxLevel(int level) => level >= levelMax;

    public static int ExpNeedToUpLevel(int level) => _expNeedToUpLevel.At(level);

    /// <summary>The level that a pet must reach before it can evolve.</summary>
    public static int NextLvToEvolve(int evolution) => _nextLvToEvolve.At(evolution);

    /// <summary>The highest level of a pet at an evolution level.</summary>
    public static int LevelCap(int evolution) => evolution >= levelEvolutionMax ? levelMax : NextLvToEvolve(evolution);

    /// <summary>
    /// The level must match exactly, which works because LevelCap stops at the same number. At
    /// evolution 6 the lookup gives -1, which no real level equals.
    /// </summary>
    public static bool CanEvolve(int evolution, int level) => level == NextLvToEvolve(evolution);

    public static int GoldNeedToEvolve(int evolution) => _goldNeedToEvolve.At(evolution);

    public static int PetsSacrificeNeedToEvolve(int evolution) => _petsSacrificeNeedToEvolve.At(evolution);

    /// <summary>
    /// Adds up the levels already passed. Level 3 with 5 experience gives 5 + 0 + 20 + 40 = 65.
    /// </summary>
    public static int TotalExpEarned(int level, int exp) => exp + _expNeedToUpLevel.Take(level).Sum();

    public static int GoldNeedToUpgradePassiveSkill(int skillLevel) => _goldNeedToUpgradePassiveSkill.At(skillLevel);

    public static int PetsSacrificeNeedToUpgradePassiveSkill() => _petsSacrificeNeedToUpgradePassiveSkill;

    public static int GoldNeedToRerollPassiveSkill() => RerollPrice;
}
