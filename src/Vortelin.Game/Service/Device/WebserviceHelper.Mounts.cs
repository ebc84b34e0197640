/*
 * Prices each mount request from the mount's own detail and replies with what would be left after
 * paying. Soul stones come out of the mount's own stock, gold and diamonds out of the player's
 * balances. Summoning and evolving only compute their replies and leave mount and player
 * untouched, while UpgradeMountSkill raises the stored skill level before it answers.
 */
namespace Vortelin.Game;

// Mounts, answered on the device. The callers check the prices and apply the replies; an unknown mount gets no answer.
public partial class WebserviceHelper
{
    private const int ActiveSkillIndex = 0;

    public void SellectMount(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void FeedMount(Action<bool, WSError?, WSFeedMountResponse>? onFinished) => Answer(onFinished, new());

    public void SummonMount(IMountInfo.MountType mountType, Action<bool, WSError?, WSSummonMountResponse>? onFinished)
    {
        if (Data.mountData.GetMountDetail(mountType) is { } mount)
            Answer(
                onFinished,
                new()
                {
                    soulStone = mount.soulStone - mount.numSoulStonesNeedToSummon,
                    gold = Player.gold - mount.goldNeedToSummon,
                }
            );
    }

    public void QuickSummonMount(
        IMountInfo.MountType mountType,
        Action<bool, WSError?, WSQuickSummonMountResponse>? onFinished
    )
    {
        // Diamonds replace both the soul stones and the gold of a normal summon. The price table
        // starts at index 0 and evolution levels at 1, so a mount whose basic level is 3 pays the
        // third entry.
        if (Data.mountData.GetMountDetail(mountType) is { } mount)
            Answer(
                onFinished,
                new()
                {
                    diamond = Player.diamond - MountData._diamondNeedToSummon[mount.myInfo.basicLevelEvolution - 1],
                }
            );
    }

    public void EvolveMount(IMountInfo.MountType mountType, Action<bool, WSError?, WSEvolveMountResponse>? onFinished)
    {
        if (Data.mountData.GetMountDetail(mountType) is not { } mount)
            return;
        Answer(
            onFinished,
            new()
            {
                levelEvolution = mount.levelEvolution + 1,
                gold = Player.gold - mount.goldNeedToEvolve,
                soulStone = mount.soulStone - mount.numSoulStoneNeedToEvolve,
            }
        );
    }

    /// <summary>Raises the level in the mount's own list.</summary>
    /// <param name="indexSkill">0 for the active skill, else the passive skill's index.</param>
    public void UpgradeMountSkill(
        IMountInfo.MountType mountType,
        int indexSkill,
        Action<bool, WSError?, WSUpgradeMountSkillResponse>? onFinished
    )
    {
        if (Data.mountData.GetMountDetail(mountType) is not { } mount)
            return;
        // The level is read before it is raised, because the price depends on the level being
        // left: a skill at 2 is stored as 3 but priced for 2. Raising it first would charge for
        // the following step.
        var level = mount.levelSkills[indexSkill]++;
        var (soulStones, gold) =
            indexSkill == ActiveSkillIndex
                ? (MountData.SoulStoneNeedToUpgradeActiveSkill(level), MountData.GoldNeedToUpgradeActiveSkill(level))
                : (MountData.SoulStoneNeedToUpgradePassiveSkill(level), MountData.GoldNeedToUpgradePassiveSkill(level));
        // The list in the reply already holds the raised level, so a caller must not add one
        // again.
        Answer(
            onFinished,
            new()
            {
                soulStone = mount.soulStone - soulStones,
                gold = Player.gold - gold,
                levelSkills = mount.levelSkills,
            }
        );
    }
}
