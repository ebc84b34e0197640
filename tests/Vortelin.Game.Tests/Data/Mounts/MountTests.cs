/*
 * Covers the life of a mount: the records a new player gets, loading, feeding, summoning, evolving
 * and upgrading skills. Each action reports through a callback, which the tests capture and
 * compare with a whole expected result. Gold, soul stones and diamonds are mostly set to the exact
 * price, so a balance of zero afterwards shows that the price was taken once and in full. Check
 * methods only preview an action, and the tests run them before the real call to show that they
 * spend nothing.
 */
using static Vortelin.Game.IMountInfo;

namespace Vortelin.Tests;

public class MountTests : GameTest
{
    /// <summary>
    /// Looked up on each use, so after RestartGame it gives the record then in the data and not one
    /// kept from before.
    /// </summary>
    private static MountDetail Starter => Mount(MountType.Brivel_00);

    [Fact]
    public void A_new_player_rides_the_starter_and_has_a_record_of_every_other_kind()
    {
        Assert.Equal(10, Data.mountData.listMountDetail.Count);
        Assert.Same(Starter, Assert.Single(Data.mountData.listMountDetail, mount => mount.hasSummoned));
        Assert.Same(Starter, Data.mountData.currentMountDetail);
        Assert.Equal(150, Starter.currentAtkPower);

        // This mount is not summoned, so the request is ignored and the starter stays current.
        Data.mountData.SetCurrentMount(Mount(MountType.Brivel_03));
        Assert.Same(Starter, Data.mountData.currentMountDetail);
    }

    [Fact]
    public void Loading_adds_new_kinds_in_order_and_replaces_the_retired_skill()
    {
        // Makes the data look like an older save: one kind is missing, and one skill is of the
        // retired type with a level worth keeping.
        Data.mountData.listMountDetail.Remove(Mount(MountType.Brivel_02));
        var skill = Mount(MountType.Brivel_08).passiveSkills[0];
        (skill.myType, skill.level) = (IPassiveSkillInfo.Type.QuickLearner, 3);

        RestartGame();

        // The missing kind must return to its own place by number, not at the end of the list.
        Assert.Equal(Enumerable.Range(1, 10), Data.mountData.listMountDetail.Select(mount => (int)mount.mountType));
        skill = Mount(MountType.Brivel_08).passiveSkills[0];
        Assert.Equal((IPassiveSkillInfo.Type.ExtraGuns, 3), (skill.myType, skill.level));
        Assert.IsType<SkillExtraGunsInfo>(skill.myInfo);
    }

    /// <summary>
    /// One gold buys one point of experience. Of 1000 points at level 1, 400 reach level 2 and 500
    /// more reach level 3, which leaves 100 points and 500 of the 1500 gold. One gold too few, or a
    /// mount already at level 50, changes nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 400, 400, FeedMountResult.Status.Successful, 2, 0, 0)]
    [InlineData(1, 1000, 1500, FeedMountResult.Status.Successful, 3, 100, 500)]
    [InlineData(1, 400, 399, FeedMountResult.Status.NotEnoughGold, 1, 0, 399)]
    [InlineData(49, 26000, 26000, FeedMountResult.Status.Successful, 50, 0, 0)]
    [InlineData(50, 400, 400, FeedMountResult.Status.MaxLevel, 50, 0, 400)]
    public void Feeding_turns_gold_into_levels(
        int level,
        int fed,
        int gold,
        FeedMountResult.Status status,
        int newLevel,
        int newExp,
        int goldLeft
    )
    {
        (Starter.level, Player.gold) = (level, gold);
        FeedMountResult? result = null;

        Starter.Feed(fed, it => result = it);

        Assert.Equal(new FeedMountResult(status, newLevel, newExp), result);
        Assert.Equal(goldLeft, Player.gold);
        Assert.Empty(Starter.stackFeed);
    }

    [Fact]
    public void Summoning_costs_every_evolution_up_to_the_first_or_else_diamonds()
    {
        // The price is 220 soul stones and 35,000 gold, so 219 is one short. The 400 diamonds pay
        // for the quick summon of the other mount.
        var (slow, quick) = (Mount(MountType.Brivel_07), Mount(MountType.Brivel_08));
        (slow.soulStone, Player.gold, Player.Diamond) = (219, 35_000, 400);
        var statuses = new List<SummonMountResult.Status>();

        slow.Summon(result => statuses.Add(result.status));
        slow.soulStone++;
        slow.Summon(result => statuses.Add(result.status));
        slow.Summon(result => statuses.Add(result.status));
        quick.QuickSummon(null);

        Assert.Equal(
            [
                SummonMountResult.Status.NotEnoughSoulStone,
                SummonMountResult.Status.Successfull,
                SummonMountResult.Status.HasSummoned,
            ],
            statuses
        );
        // The refused first call took nothing, or the second could not have been paid; the third
        // call charged nothing either, or a balance would be off.
        Assert.Equal((0, 0, 0), (slow.soulStone, Player.gold, Player.Diamond));
        Assert.True(slow.hasSummoned && quick.hasSummoned);
    }

    [Fact]
    public void Evolving_does_what_its_preview_said()
    {
        (Starter.soulStone, Player.gold) = (70, 10_000);
        EvolveMountResult? preview = null,
            outcome = null;

        // The preview comes first and must leave stones and gold alone, since they cover the
        // evolution exactly once.
        Starter.CheckEvolve(result => preview = result);
        Starter.Evolve(result => outcome = result);

        Assert.Equal(
            (EvolveMountResult.Status.Successful, 2, 160f),
            (preview?.status, preview?.newLevelEvolution, preview?.newAtkPower)
        );
        Assert.Equal([Starter.passiveSkills[1]], preview?.listPassiveSkillUnlocked);
        Assert.Equal(preview?.listPassiveSkillUnlocked, outcome?.listPassiveSkillUnlocked);
        // Skills open in list order, one for each evolution: the second one opens at evolution 2.
        Assert.Equal([true, true, false, false], Starter.passiveSkills.Select(skill => skill.unLocked));
        Assert.Equal((160f, 0, 0), (Starter.currentAtkPower, Starter.soulStone, Player.gold));
        Assert.False(Starter.CanFeedToEvolve());
    }

    [Fact]
    public void Upgrading_a_skill_is_checked_paid_once_and_saved()
    {
        (Starter.soulStone, Player.gold) = (60, 2000);
        var statuses = new List<UpgradeSkillMountResult.Status>();
        // The three skills are an unlocked one, one still locked and one that belongs to another
        // mount.
        foreach (
            var skill in new[]
            {
                Starter.passiveSkills[0],
                Starter.passiveSkills[1],
                Mount(MountType.Brivel_01).passiveSkills[0],
            }
        )
            Starter.CheckUpgradePassiveSkill(skill, result => statuses.Add(result.status));

        // The 60 stones and 2000 gold cover this upgrade and the next one together, so the checks
        // above cannot have spent anything.
        Starter.UpgradePassiveSkill(Starter.passiveSkills[0], null);
        Starter.UpgradeActiveSkill(Starter.activeSkills[0], null);
        Assert.Equal((0, 0), (Starter.soulStone, Player.gold));
        RestartGame();

        Assert.Equal(
            [
                UpgradeSkillMountResult.Status.Successful,
                UpgradeSkillMountResult.Status.IndexSkillIsNotUnlocked,
                UpgradeSkillMountResult.Status.IndexSkillIsWrong,
            ],
            statuses
        );
        // The saved levels hold the active skill first and the four passive ones after it.
        Assert.Equal([2, 2, 1, 1, 1], Starter.levelSkills);
        Assert.Equal((2, 2), (Starter.activeSkills[0].level, Starter.passiveSkills[0].level));
    }

    [Fact]
    public void A_mount_says_why_it_cant_be_raised()
    {
        // The answers are of different result types, hence a list of objects.
        var (stranger, skill, answers) = (Mount(MountType.Brivel_03), Starter.passiveSkills[0], new List<object?>());
        Player.gold = 100_000;

        stranger.Feed(400, answers.Add);
        stranger.CheckEvolve(answers.Add);
        stranger.CheckUpgradePassiveSkill(stranger.passiveSkills[0], answers.Add);
        Starter.CheckUpgradePassiveSkill(stranger.passiveSkills[0], answers.Add);
        // The order of the next steps matters, as each one spoils the starter further: first the
        // skill is at its maximum, then the list is empty, then the mount is fully evolved.
        skill.level = skill.levelMax;
        Starter.CheckUpgradePassiveSkill(skill, answers.Add);
        Starter.passiveSkills.Clear();
        Starter.CheckUpgradePassiveSkill(skill, answers.Add);
        Starter.levelEvolution = MountData.levelEvolutionMax;
        Starter.CheckEvolve(answers.Add);

        // A level of -1 means that no usable skill was found. The starter's values are read here
        // after all the changes, so the last entry expects the maximum evolution.
        Assert.Equal(
            [
                new FeedMountResult(FeedMountResult.Status.NotBeSummonedYet, stranger.level, stranger.exp),
                new EvolveMountResult(EvolveMountResult.Status.NotBeSummonedYet, 0, 0),
                new UpgradePassiveSkillMountResult(UpgradeSkillMountResult.Status.NotBeSummonedYet, -1),
                new UpgradePassiveSkillMountResult(UpgradeSkillMountResult.Status.IndexSkillIsWrong, -1),
                new UpgradePassiveSkillMountResult(UpgradeSkillMountResult.Status.IndexSkillIsMax, skill.levelMax),
                new UpgradePassiveSkillMountResult(UpgradeSkillMountResult.Status.SkillIsNull, -1),
                new EvolveMountResult(
                    EvolveMountResult.Status.Unknown,
                    Starter.levelEvolution,
                    Starter.currentAtkPower
                ),
            ],
            answers
        );
        Assert.Equal(100_000, Player.gold);
    }

    /// <summary>
    /// IsType fails on null as well as on another type, so a kind without a record stops the test
    /// here.
    /// </summary>
    private static MountDetail Mount(MountType type) => Assert.IsType<MountDetail>(Data.mountData.GetMountDetail(type));
}
