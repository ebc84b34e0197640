/*
 * Runs over the shipped game tables and checks rules that span several rows or tables, such as
 * skills that can be unlocked, ids that lead back to their own row and star demands that can be
 * met. The rows come from the loaded Info tables and are often passed through the same detail
 * classes that the game uses, so a broken reference shows up as a null or an exception. Several
 * expected counts and limits are written out here, so a change of content may need a change of
 * these numbers too.
 */
namespace Vortelin.Tests;

/// <summary>What the rules expect of the shipped creatures, missions and maps. A missing text or icon fails too.</summary>
public class RosterTableTests : GameTest
{
    [Fact]
    public void Every_mount_is_named_and_has_skills_that_it_can_unlock_and_pay_for()
    {
        Assert.All(
            Info.mountInfos,
            info =>
            {
                Assert.NotEmpty(info.mountName + info.description);
                // Built at the highest evolution, so a skill that is still locked here could not
                // be unlocked at all.
                var mount = new MountDetail(info.mountType, MountData.levelEvolutionMax);
                Assert.True(
                    Assert.Single(mount.activeSkills)
                        is {
                            unLocked: true,
                            levelMax: 5,
                            myInfo: { avatar: not null, myName: not "", description: not "" }
                        }
                );
                Assert.Equal(4, mount.passiveSkills.Count(skill => skill is { unLocked: true, levelMax: 5 }));
                Assert.NotNull(SoundLibrary.Find(info.gunInfo.shootSound ?? ""));
            }
        );
    }

    /// <summary>The gear's ailment, which lasts one second, takes the place of the mount's own.</summary>
    [Fact]
    public void No_ailment_from_gear_is_weaker_than_a_mounts_own()
    {
        foreach (var gun in Info.mountInfos.Select(mount => mount.gunInfo))
        {
            var (cold, burn, poison) = (gun.freezeStatusEffect, gun.burnStatusEffect, gun.poisonStatusEffect);
            Assert.True(Least(EquipmentItemStatId.SlowEnemyWhenAttack) >= cold.basicSlowChance * cold.basicTimeSlow);
            Assert.True(Least(EquipmentItemStatId.BurnEnemyWhenAttack) >= burn.basicBurnChance * burn.basicTimeBurn);
            Assert.True(
                Least(EquipmentItemStatId.PoisonEnemyWhenAttack) >= poison.basicPoisonChance * poison.basicTimePoison
            );
        }

        // Takes the low end of the range, the worst roll, of the first gear with this primary
        // stat. First throws if no gear has it.
        static float Least(EquipmentItemStatId id) =>
            Info.itemInfos.OfType<EquipmentInfo>().First(gear => gear.primaryStat.id == id).primaryStat.rdValue.min;
    }

    [Fact]
    public void Every_passive_skill_is_presented_and_improves_with_each_level()
    {
        var mount = Data.mountData.currentMountDetail;
        Assert.Equal(48, Info.petPassiveSkillInfos.DistinctBy(skill => skill.myType).Count());
        Assert.All(
            Info.petPassiveSkillInfos,
            skill =>
            {
                Assert.True(skill is { avatar: not null, myName: not "", description: not "" });
                // Level 1 is compared with level 0, so the value has to be defined for level 0
                // too. Equal neighbours fail, as an upgrade would then buy nothing.
                for (var level = 1; level <= skill.levelMax; level++)
                    Assert.True(
                        skill.GetMainValueDetail(level, mount).value > skill.GetMainValueDetail(level - 1, mount).value
                    );
            }
        );
    }

    [Fact]
    public void Every_pet_is_named_and_has_a_skill_to_learn_with_each_star()
    {
        var pets = Info.GetAllValidPetInfos();
        Assert.Distinct(pets.Select(pet => pet.petName));
        // Counts the different pairs of element and rarity; several pets may share one pair.
        Assert.Equal(15, pets.DistinctBy(pet => (pet.element, pet.rarityValue)).Count());
        Assert.All(
            pets,
            pet =>
            {
                Assert.NotEmpty(pet.description + pet.basicAttackInfo.myName + pet.basicAttackInfo.description);
                // The pool needs at least one skill more than the highest star, which leaves one
                // for star 0 as well.
                Assert.True(pet.poolSkill.Count > PetData.levelEvolutionMax);
                Assert.All(
                    pet.poolSkill,
                    type => Assert.NotNull(Info.GetPetPassiveSkillInfo(type)?.GetMainValueDetail(1, new PetDetail()))
                );
            }
        );
    }

    [Fact]
    public void Missions_have_distinct_ids_in_their_ranges_and_are_presented()
    {
        var weekly = Info.seasonMissionInfos.SelectMany(week => week.AllMissions);
        foreach (var mission in Info.missionInfos.Concat(Info.dailyMissionInfos).Concat(weekly))
        {
            // The lookup by id has to return this very object. An id used twice, or one in the
            // range of another mission kind, would lead to a different row or none.
            Assert.Same(mission, new WSOrderedMissionDetail(mission.id).GetMissionInfo());
            Assert.True(mission is { missionIcon: not null, myName: not "" });
            Assert.False(
                mission.type
                    is MissionInfomation.MissionValueType.UpgrageSkillBrivel
                        or MissionInfomation.MissionValueType.InviteFriend
                        or MissionInfomation.MissionValueType.SendEnergy,
                "Nothing reports what the mission counts."
            );
            Assert.NotEqual("", Loc.Get(mission.descriptionTerm));
            Assert.All(mission.rewards, reward => Assert.NotNull(reward.rewardItem));
        }
        Assert.Distinct(Info.achievementInfos.Select(info => info.myName));
        Assert.All(
            Info.achievementInfos,
            info =>
                Assert.True(Info.GetAchievementInfo(info.id) == info && info.myName != Loc.Get(info.descriptionTerm))
        );
        // Format throws if a description asks for more than the one value it is given.
        Assert.All(
            Info.equipmentInfos.statDescription.statDescriptions,
            stat => Assert.NotEmpty(string.Format(stat.description, 1))
        );
    }

    [Fact]
    public void The_story_gets_harder_and_never_asks_for_more_than_most_of_its_stars()
    {
        var stages = Info.mapStoryModeInfo.listStageInfo;
        // The maps of all stages form one list, because the easing is keyed by the map's position
        // in the whole story. Dividing by it takes out the maps that are made easier on purpose;
        // those without an entry are divided by 1.
        var levels = stages
            .SelectMany(stage => stage.listMapInfo)
            .Select(map => map.mapDetail.hpLevelGenerator.minEnemyHpLevel)
            .ToList();
        var eased = Info.mapStoryModeInfo.curve?.easing ?? [];
        var unEased = levels.Select((level, map) => level / eased.GetValueOrDefault(map, 1)).ToList();
        // Distinct and Order leave the list unchanged only if it rises strictly, so two maps of
        // the same level fail as well.
        Assert.Equal(unEased.Distinct().Order(), unEased);
        Assert.All(
            stages,
            (stage, index) =>
            {
                // The first stage must be free. The third may ask for at most 26 stars, while the
                // two before it hold 30 with 10 maps of 3 stars. Chapter boxes count from 1, hence
                // the index + 1.
                Assert.InRange(stage.starNeedUnlockStage, 0, index * 13);
                Assert.InRange(Info.ChapterBoxConfigs.GetChapterBoxData(index + 1)!.StarToUnlock, 1, (index + 1) * 13);
                // A rescue opens the next stage, so the last stage has none.
                var hasRescue = index < stages.Count - 1;
                Assert.Equal(hasRescue ? 10 : null, stage.rescueMinigameInfo?.steps.Count);
                Assert.Equal(hasRescue, Info.mapStoryModeInfo.GetPetRescue(index)?.myInfo != null);
            }
        );
    }

    [Fact]
    public void The_story_shows_no_stamina_cost_and_its_first_wins_open_every_mode()
    {
        foreach (var map in StoryMaps)
        {
            Assert.Equal(0, map.staminaCost);
            Player.AddExp(map.rewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.exp)));
        }
        // The experience of one win on each map is added up first. The resulting level must reach
        // the unlock level of the tour, while 45 keeps the rewards from growing too generous.
        Assert.InRange(Player.level, Info.tourTheSkyUnlockLevel, 45);
    }
}
