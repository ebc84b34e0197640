/*
 * Holds the price and growth tables of mounts and computes attack power from them. The tables are
 * indexed directly by the current level, so entry 0 belongs to level 0 and a mount at level 1
 * reads the second entry. The length of the experience table also sets the highest level. Callers
 * must rule out the last level before comparing prices, because the -1 they would get there looks
 * like a price that anyone can pay.
 */
namespace Vortelin.Game;

// Every lookup takes the level that the mount or skill has now, and answers -1 outside its table.
public sealed partial class MountData
{
    public const int levelEvolutionMax = 5;

    /// <summary>The price of a quick summon, by the kind's first evolution level from 1.</summary>
    public static readonly IReadOnlyList<int> _diamondNeedToSummon = [100, 200, 400, 800, 1600];

    // csharpier-ignore
    private static readonly int[] _expNeedToUpLevel =
    [
        0, 400, 500, 600, 700, 800, 900, 1000, 1200, 1400,
        1600, 1800, 2000, 2200, 2400, 2600, 2800, 3000, 3200, 3400,
        3600, 3800, 4000, 4500, 5000, 5500, 6000, 6500, 7000, 7500,
        8000, 8500, 9000, 9500, 10000, 11000, 12000, 13000, 14000, 15000,
        16000, 17000, 18000, 19000, 20000, 21000, 22000, 23000, 24000, 25000,
    ];
    /// <summary>
    /// The same array as the experience table, so a change there changes the gold price too. Static
    /// fields are initialized in textual order, so this line must stay below the table or it would
    /// hold null.
    /// </summary>
    private static readonly int[] _goldNeedToUpLevel = _expNeedToUpLevel;
    private static readonly int[] _growthValue = [0, 50, 60, 70, 80, 90];
    /// <summary>
    /// A mount at evolution 1 pays 70 stones to reach 2, and one at 4 pays 700 to reach 5. At 5 the
    /// lookup gives -1.
    /// </summary>
    private static readonly int[] _numSoulStonesNeedToEvolve = [30, 70, 120, 270, 700];
    private static readonly int[] _goldNeedToEvolve = [5000, 10000, 20000, 50000, 100000];
    private static readonly int[] _goldNeedToUpgradePassiveSkill = [0, 1000, 3000, 9000, 27000];
    private static readonly int[] _soulStoneNeedToUpgradePassiveSkill = [0, 30, 90, 270, 810];
    private static readonly int[] _goldNeedToUpgradeActiveSkill = _goldNeedToUpgradePassiveSkill;
    private static readonly int[] _soulStoneNeedToUpgradeActiveSkill = _soulStoneNeedToUpgradePassiveSkill;

    /// <summary>
    /// With 50 entries the highest level is 50: level 49 still reads a price, 25000, and level 50
    /// falls outside the table. Adding an entry raises the cap.
    /// </summary>
    public static int levelMax => _expNeedToUpLevel.Length;

    public static bool IsMaxLevel(int level) => level >= levelMax;

    public static int ExpNeedToUpLevel(int level) => _expNeedToUpLevel.At(level);

    public static int GoldNeedToUpLevel(int level) => _goldNeedToUpLevel.At(level);

    /// <summary>Percent of the gun's basic damage that each level adds.</summary>
    public static float GrowthValue(int evolution) => _growthValue.At(evolution);

    public static int NumSoulStonesNeedToEvolve(int evolution) => _numSoulStonesNeedToEvolve.At(evolution);

    public static int GoldNeedToEvolve(int evolution) => _goldNeedToEvolve.At(evolution);

    public static int GoldNeedToUpgradePassiveSkill(int skillLevel) => _goldNeedToUpgradePassiveSkill.At(skillLevel);

    public static int SoulStoneNeedToUpgradePassiveSkill(int skillLevel) =>
        _soulStoneNeedToUpgradePassiveSkill.At(skillLevel);

    public static int GoldNeedToUpgradeActiveSkill(int skillLevel) => _goldNeedToUpgradeActiveSkill.At(skillLevel);

    public static int SoulStoneNeedToUpgradeActiveSkill(int skillLevel) =>
        _soulStoneNeedToUpgradeActiveSkill.At(skillLevel);

    /// <summary>
    /// Growth is a percentage of the basic damage for each level, on top of that damage: basic
    /// damage 20 at level 10 and evolution 2 gives 20 * 10 * 60 / 100 + 20 = 140. Without a mount
    /// the result is 0.
    /// </summary>
    public static float GetAtkPowerOfMountAtLevel(MountDetail? mountDetail, int level, int levelEvolution)
    {
        var basicDamage = mountDetail?.myInfo.gunInfo.basicDamage ?? 0;
        return basicDamage * level * GrowthValue(levelEvolution) / 100 + basicDamage;
    }
}
