/*
 * Checks passive skills, pet skills and equipment in two ways. Simple ones are installed through
 * UtilitiesForHost, and Raised then lists which bonus fields are no longer zero. Skills that act
 * in the field run on a mount from StartEvolved, where the tests tap, silence, hit or revive it,
 * let time pass and look at hits, guns and state. Bonuses and callbacks live on the shared mount,
 * so a test resets them where leftovers would blur its result.
 */
using static Vortelin.Game.IMountInfo.MountType;
using Element = Vortelin.Game.ICharacterController.Element;
using Kind = Vortelin.Game.IPassiveSkillInfo.Type;

namespace Vortelin.Tests;

public sealed class PassiveSkillTests : BattleTest
{
    /// <summary>
    /// Kinds that the plain-passive test leaves out. Any other kind in the skill table has to raise
    /// a bonus field there, so a new skill that works differently must be added here.
    /// </summary>
    private static readonly Kind[] Objects =
    [
        Kind.Fireball,
        Kind.DiagonalIce,
        Kind.HomingLeaves,
        Kind.WanderingSouls,
        Kind.BodyDivision,
        Kind.ElementSwitch,
        Kind.ExtraGuns,
        Kind.PushTheLimit,
    ];

    [Fact]
    public void Every_plain_passive_puts_its_value_into_a_bonus_of_its_own()
    {
        StartEmptyBattle();
        // Holds the field names raised by earlier skills. Add returns false for a repeat, which is
        // how two skills sharing one field are caught.
        var taken = new HashSet<string>();
        foreach (
            var info in Tables.Load<List<IPassiveSkillInfo>>("skills/passive").ExceptBy(Objects, info => info.myType)
        )
        {
            var skill = Owned(info, level: 3);
            // Both resets are needed on each round: without them the previous skill's bonus would
            // be read again, and its level-up callback would run along with this one's.
            Mount.parameterBonus.ResetData();
            Mount.myCallbackManager.onCollectItemLevelUp = null;

            UtilitiesForHost.InstallPassiveSkillToHost(Mount, Mount.parameterBonus, skill);
            // Some skills may give their bonus on a level-up pickup instead of at once, so the
            // callback is fired before the fields are read.
            Mount.myCallbackManager.onCollectItemLevelUp?.Invoke();

            var raised = Raised(Mount.parameterBonus).ToList();
            // One raised field has to equal the level 3 value. Further fields may hold other
            // numbers, but must still belong to this skill alone.
            Assert.True(raised.Exists(bonus => bonus.Value == info.GetMainValueDetail(3).value), $"{info.myType}");
            Assert.All(raised, bonus => Assert.True(taken.Add(bonus.Name), $"{info.myType}: {bonus.Name}"));
        }
    }

    [Fact]
    public void A_pet_gives_its_team_skills_to_the_mount_and_a_partner_gives_none()
    {
        StartEmptyBattle(new() { Pets = [IPetInfo.PetType.Pet_11] });
        var pet = Battle.playerManager.dictPetControllers.Values.Single();
        var skills = Tables.Load<List<IPassiveSkillInfo>>("skills/passive").ToDictionary(info => info.myType);
        pet.parameterBonus.ResetData();

        foreach (var kind in (Kind[])[Kind.WealthyMagic, Kind.Leadership, Kind.Fireball])
            UtilitiesForHost.InstallPassiveSkillToHost(pet, pet.parameterBonus, Owned(skills[kind], 1));
        // As a partner, the mount must gain nothing from the same skill, so the 5 that came
        // through the pet has to stand unchanged. The pet's own bonus stays empty as well.
        Mount.isPartner = true;
        UtilitiesForHost.InstallPassiveSkillToHost(Mount, Mount.parameterBonus, Owned(skills[Kind.WealthyMagic], 1));

        Assert.Equal(5, Mount.parameterBonus.percentGetDoubleCoinFromMonster);
        Assert.Empty(Raised(pet.parameterBonus));
    }

    /// <summary>
    /// Each row places the dummy where that mount's skill strikes, so a change to a skill's path or
    /// range may call for new coordinates. Brivel_05 and Brivel_06 are the rows whose skills keep
    /// hurting in gas.
    /// </summary>
    [Theory]
    [InlineData(Brivel_00, 0, 1, true)]
    [InlineData(Brivel_01, 2, 2, true)]
    [InlineData(Brivel_02, 1.7f, 1.4f, true)]
    [InlineData(Brivel_05, 0.45f, 0, false)]
    [InlineData(Brivel_06, 1.1f, -3.1f, false)]
    [InlineData(Brivel_08, 0.45f, 0, true)]
    public void Skills_with_weapons_of_their_own_hurt_until_the_mount_falls_and_guns_pause_in_gas(
        IMountInfo.MountType kind,
        float x,
        float y,
        bool pausesInGas
    )
    {
        StartEvolved(kind);
        Battle.GetLevelPowerUp();
        // Silences the mount's main gun, so that hits on the dummy come from the skill.
        Mount.gunController.SetUpStopShot();
        RunSeconds(1);
        var dummy = Dummy.Place(x, y);
        Assert.True(Hurts());

        Mount.SetUpSilent();
        Assert.Equal(pausesInGas, !Hurts());
        Mount.SetUpFinishSilent();
        Assert.True(Hurts());

        // Fires just the callback, so the skill has to stop by listening to it and not because the
        // mount really fell.
        Mount.myCallbackManager.onHideAndWaitToRevive?.Invoke();
        Assert.False(Hurts());

        // The first 3 s let shots already under way land, and hits are then counted over the next
        // 3 s. Each call therefore takes 6 s of game time.
        bool Hurts()
        {
            RunSeconds(3);
            var hits = dummy.Hits;
            RunSeconds(3);
            return dummy.Hits > hits;
        }
    }

    [Fact]
    public void A_gun_that_a_level_up_wakes_in_gas_fires_once_that_is_over()
    {
        StartEvolved(Brivel_08);
        var gun = Scenes.FindAll<SkillExtraGunsController>().Single().gun;

        // The level up has to come while the mount is silent: the gun must stay blocked then, yet
        // be able to attack as soon as the gas ends.
        Mount.SetUpSilent();
        Battle.GetLevelPowerUp();
        Assert.False(CheckLogicGamePlay.CanAttack(gun));
        Mount.SetUpFinishSilent();
        Assert.True(CheckLogicGamePlay.CanAttack(gun));
    }

    [Fact]
    public void The_small_copies_hide_come_back_and_die_with_their_mount()
    {
        StartEvolved(Brivel_05);
        RunSeconds(0.5f);
        var skill = Scenes.FindAll<SkillBodyDivisionController>().Single();
        // Copied, because the skill empties its own list when the mount is destroyed, and the
        // copies are still examined after that.
        var copies = skill.miniPetControllers.ToList();
        Assert.NotEmpty(copies);

        copies[0].SetUpSilent();
        Assert.False(copies[0].gunController.canShot);
        copies[0].SetUpFinishSilent();
        Assert.True(copies[0].gunController.canShot);

        // Pausing is seen in canShot, while stopping is seen in IsShooting.
        skill.SetUpPauseShot();
        Assert.DoesNotContain(copies, copy => copy.gunController.canShot);
        skill.SetUpResumeShot();
        Assert.All(copies, copy => Assert.True(copy.gunController.canShot));
        skill.SetUpStopShot();
        Assert.DoesNotContain(copies, copy => copy.gunController.IsShooting);
        // Sets the copies shooting again; otherwise the check after hiding would pass merely
        // because they had been stopped before.
        skill.SetUpShot();

        Mount.HideAndWaitToRevive();
        Assert.DoesNotContain(copies, copy => copy.gunController.IsShooting);
        Mount.SetUpRevive();
        RunUntil(() => copies.TrueForAll(copy => copy.gunController.IsShooting), timeLimit: 5);

        Mount.myCallbackManager.onDestroy?.Invoke();
        Assert.Empty(skill.miniPetControllers);
        // A copy may be gone altogether or just be inactive, hence the null test.
        Assert.DoesNotContain(copies, copy => copy != null && copy.Node.IsActive);
    }

    [Fact]
    public void Each_tap_switches_the_element_and_fires_a_burst_and_gas_cuts_that_short()
    {
        StartEvolved(Brivel_09);
        var aside = Dummy.Place(1.6f, 0.2f);
        TapField();
        RunSeconds(1.5f);
        // Read after a first tap has played out, so the loop starts from a settled element.
        var expected = Mount.element;

        for (var tap = 0; tap < 3; tap++)
        {
            var (hits, switches) = (aside.Hits, Tally.riradudaSwitchElementCount);
            TapField();
            // The second tap falls into the switch that the first one began and must be ignored:
            // the element moves on by one step and the count by 1, not 2.
            TapField();
            RunSeconds(2);
            expected = SkillElementSwitchController.NextElement(expected);
            Assert.Equal(
                (expected, true, switches + 1),
                (Mount.element, aside.Hits > hits, Tally.riradudaSwitchElementCount)
            );
        }

        var count = Tally.riradudaSwitchElementCount;
        TapField();
        // The gas arrives right after the tap, before the switch is counted. The count must stay
        // as it was, and the gun must be free to shoot once the gas has gone.
        Mount.SetUpSilent();
        RunSeconds(0.5f);
        Mount.SetUpFinishSilent();
        RunSeconds(1);
        Assert.Equal((count, true), (Tally.riradudaSwitchElementCount, Mount.gunController.canShot));
    }

    [Fact]
    public void A_tap_widens_the_ring_of_souls()
    {
        StartEvolved(Brivel_06);
        RunSeconds(1.2f);
        var ring = Scenes.FindAll<WanderingSoulsController>().Single();

        TapField();
        RunSeconds(0.6f);

        // Compared without tolerance, so after 0.6 s the soul has to rest exactly on its outer
        // place and not be still on its way.
        Assert.Equal(
            (ring.farHolders[0], ring.rotSpeedWhenBeFarHost),
            (ring.souls[0].Node.LocalPosition, ring.rotSpeed)
        );

        Mount.myCallbackManager.onDestroy?.Invoke();
        Assert.DoesNotContain(ring.souls, soul => soul.Node.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fleece_delays_death_and_spares_the_mount_that_fells_the_last_boss(bool fellsBoss)
    {
        StartEvolved(Brivel_07);
        var ram = Mount;
        // With 1 hp left a single hit would be fatal, so still flying after it is the fleece's
        // doing.
        ram.hp = 1;
        ram.SetUpHitByEnemy();
        RunSeconds(3);
        ram.SetUpHitByEnemy();
        Assert.Equal((IMountController.State.fly, true), (ram.currentState, ram.canTouch));

        if (fellsBoss)
        {
            // Both callbacks are fired, as the boss has to be the last one. The next test fires
            // callbackBossDying alone and expects death to be merely put off.
            Battle.callbackManager.callbackFinalStage?.Invoke();
            Battle.callbackManager.callbackBossDying?.Invoke();
        }
        // Brings the time since the first hit to 4.2 s, by which the unspared mount must have
        // fallen.
        RunSeconds(1.2f);

        Assert.Equal(fellsBoss, CheckLogicGamePlay.IsFlying(ram));
    }

    [Fact]
    public void The_fleece_lets_the_mount_pick_up_the_gold_of_an_earlier_boss_before_it_dies()
    {
        StartEvolved(Brivel_07);
        var ram = Mount;
        ram.hp = 1;
        ram.SetUpHitByEnemy();
        Battle.callbackManager.callbackBossDying?.Invoke();
        // Well past the 4.2 s after which the test above expects death, so the dying boss is what
        // holds it back.
        RunSeconds(6);
        Assert.True(CheckLogicGamePlay.IsFlying(ram));

        Battle.callbackManager.callbackFinishBoss?.Invoke();
        RunSeconds(0.5f);
        Assert.True(CheckLogicGamePlay.IsFlying(ram));
        RunUntil(() => !CheckLogicGamePlay.IsFlying(ram), timeLimit: 10);
    }

    [Fact]
    public void The_fleece_delays_death_again_after_a_revive()
    {
        StartEvolved(Brivel_07);
        // Pays for the revives by diamond in both rounds.
        Player.diamond = 500;
        for (var life = 0; life < 2; life++)
        {
            (Mount.hp, Mount.immortal) = (1, false);
            // Life is cut to 1 and protection taken off just before, because a freshly revived
            // mount could otherwise shrug off the hit in the second round.
            Mount.SetUpHitByEnemy();
            RunSeconds(1);
            Assert.True(CheckLogicGamePlay.IsFlying(Mount));
            var revive = Battle.panelAskForRevive.btn_ReviveByDiamond.Node;
            // The button can be tapped only once a free point on it is found, so the test waits
            // for that instead of a fixed time.
            RunUntil(() => UiProbe.PointToTap(revive) != null, timeLimit: 10);
            Finger.Tap(revive);
            RunUntil(() => CheckLogicGamePlay.IsFlying(Mount), timeLimit: 10);
        }
    }

    [Fact]
    public void The_fleeces_time_running_out_under_protection_only_puts_death_off()
    {
        StartEvolved(Brivel_07);
        var ram = Mount;
        ram.hp = 1;
        ram.SetUpHitByEnemy();
        ram.BecomeImmortal();
        RunSeconds(6);
        Assert.True(CheckLogicGamePlay.IsFlying(ram));

        ram.immortal = false;
        // A second of paused time must not bring the overdue death. It comes within 0.2 s once
        // game time runs again.
        RunPaused(seconds: 1);
        Assert.True(CheckLogicGamePlay.IsFlying(ram));

        RunSeconds(0.2f);
        Assert.False(CheckLogicGamePlay.IsFlying(ram));
    }

    [Fact]
    public void Equipment_stats_add_up_and_status_effects_need_the_right_element()
    {
        StartEmptyBattle();
        // The last check rests on this: on a fire mount the burn chance is raised to 7 while the
        // slow chance stays 0.
        Assert.Equal(Element.fire, Mount.element);
        var bonus = Mount.parameterBonus;
        bonus.ResetData();

        // IncreaseGold comes up twice, once from the enum and once appended, so its bonus must be
        // 7 + 7 = 14. The other raised fields stay at 7.
        foreach (var id in Enum.GetValues<EquipmentItemStatId>().Append(EquipmentItemStatId.IncreaseGold))
            UtilitiesForHost.InstallEquipmentToHost(Mount, bonus, new() { id = id, value = 7 });

        Assert.Equal(14, bonus.percentGoldCollectedBonus);
        Assert.All(
            Raised(bonus).Where(stat => stat.Name != nameof(bonus.percentGoldCollectedBonus)),
            stat => Assert.Equal(7, stat.Value)
        );
        Assert.Equal(
            (7, 0, true),
            (bonus.burnStatusEffectBonus.basicBurnChance, bonus.freezeStatusEffectBonus.basicSlowChance, Mount.isImmune)
        );
    }

    private static void StartEvolved(IMountInfo.MountType kind) =>
        StartEmptyBattle(new() { Mount = kind, Evolution = 5 });

    private static void TapField() => Finger.Tap(Screen.Size / 2);

    /// <summary>A skill of any kind, in the first slot of the starter mount's table.</summary>
    private static PassiveSkillDetail Owned(IPassiveSkillInfo info, int level)
    {
        var starter = Mount.mountDetail.myInfo;
        // Overwrites the first slot in the mount's own info on each call. The assertion below
        // makes sure that the new detail resolves to the info just placed there.
        starter.passiveSkill.skillsInfo[0] = new(1, info);
        var skill = new PassiveSkillDetail(starter, info, 1, 1) { level = level, unLocked = true };
        Assert.Same(info, skill.myInfo);
        return skill;
    }

    /// <summary>
    /// Reads public fields by reflection from the bonus and three of its nested records. Fields
    /// that are not float count as 0 and drop out, so an int bonus would go unnoticed. Nested names
    /// carry their record as a prefix, which keeps equal field names in different records apart.
    /// </summary>
    private static IEnumerable<(string Name, float Value)> Raised(CharactorParameterBonus bonus) =>
        from record in (object[])
            [bonus, bonus.comboStrikeValueDetail, bonus.bloodThirstyValueDetail, bonus.berserkValueDetail]
        from member in record.GetType().GetFields()
        let value = member.GetValue(record) as float? ?? 0
        where value != 0
        select (record == bonus ? member.Name : $"{record}.{member.Name}", value);
}
