/*
 * Tests the team around the player's mount: partners who step in after a fall, substitutes who fly
 * in turn, and pets that are owned or lent. PlayerManager holds the pets by slot and decides who
 * flies, so Mount can refer to a different mount after a takeover. Partner tests go through
 * StartWithPartner, which picks a helper before play begins, and then usually CallPartner, which
 * fells the own mount and waits for the helper to fly. Loans are checked by comparing the line-up
 * or its bonuses before and after the time of a loan has run out.
 */
using static Vortelin.Game.GameSetting;
using static Vortelin.Game.IMountController;
using static Vortelin.Game.IPetInfo;

namespace Vortelin.Tests;

public sealed class TeamTests : BattleTest
{
    private static PlayerManager Team => Battle.playerManager;

    [Fact]
    public void Partners_are_listed_strongest_first_without_the_player_or_unreadable_rows()
    {
        // Evolution outranks level, and a friend who cannot help goes last however strong:
        // "resting" has the best figures but ends behind "weak". The player's own row, the one
        // with broken JSON and the one without any detail must be dropped.
        WSLeaderBoardItem[] rows =
        [
            Friend("resting", evolution: 5, level: 50, canHelp: false),
            Friend("weak", evolution: 3, level: 10),
            Friend("strong", evolution: 4, level: 12),
            Friend(Player.userId, evolution: 5, level: 50),
            new() { playerId = "broken", brivelDetail = "{" },
            new() { playerId = "empty" },
        ];

        ListPartnerInfo.Init(new() { leaderboard = [.. rows] }, tempoInit: false);
        ListPartnerInfo.InitMasterVeza(true);
        // The second call must not list her twice, and the empty temporary list that follows must
        // not wipe out the partners already there.
        ListPartnerInfo.InitMasterVeza(true);
        ListPartnerInfo.Init(new(), tempoInit: true);
        ListPartnerInfo.SortListPartnerAgain();

        Assert.Equal(
            ["strong", "veza", "weak", "resting"],
            ListPartnerInfo.partnersInfo.Select(partner => partner.playerID)
        );
    }

    [Fact]
    public void A_partner_takes_over_for_its_time_and_then_the_revive_is_offered()
    {
        StartWithPartner();
        // The own mount is remembered here because Mount refers to the partner once it has taken
        // over.
        var own = Mount;

        CallPartner();
        Team.TakeNewPet(new(PetType.Pet_05, ""));
        // The pets are copied out of the dictionary so that the same ones can still be checked
        // after the partner has gone.
        var helpers = Team.dictPetControllers.Values.ToList();
        Assert.Equal([true, true], helpers.Select(pet => pet.isPartner && pet.gunController.IsShooting));
        // Four paused seconds are twice the partner's time of 2, so the partner is still flying
        // only if a pause does not use up its time.
        RunPaused(seconds: 4);
        Assert.True(Mount.isPartner && CheckLogicGamePlay.IsFlying(Mount));

        RunUntil(() => Battle.panelAskForRevive.Node.IsActive);
        Assert.Same(own, Mount);
        Assert.All(helpers, pet => Assert.False(pet.Node.IsActive));
    }

    [Fact]
    public void Pets_learn_by_the_bonus_of_the_mount_that_flies_at_the_end()
    {
        StartWithPartner(PetType.Pet_00);
        Tally.exp = Tally.basicExp = 100;

        CallPartner();
        // The bonus goes to the partner, since it is the one flying now: 100 plus 50 percent gives
        // the expected 150.
        Mount.parameterBonus.percentExpBonusToPet = 50;
        Battle.callbackManager.callbackBonusExpToPet?.Invoke();

        Assert.Equal(150, Tally.exp);
    }

    [Fact]
    public void Whoever_presses_while_a_partner_is_announced_steers_it_when_it_has_come()
    {
        StartWithPartner();
        Kill();
        // Time is stopped during the announcement. The press falls into that pause, before the
        // partner can be steered, and must still count as its first touch.
        RunUntil(() => Time.Scale == 0);
        Finger.Press(Screen.Size / 2);
        RunUntil(() => Mount is { isPartner: true, currentState: State.fly });

        var before = Mount.Position.X;
        Finger.Move(new(100, 0));
        // The finger has not been lifted since the announcement, so any movement here comes from
        // that earlier press.
        Assert.InRange(Mount.Position.X - before, 0.5f, 1.2f);
        Finger.Release();
    }

    [Fact]
    public void A_partners_loans_neither_hold_up_the_own_teams_nor_leave_a_countdown_behind()
    {
        StartWithPartner(PetType.Pet_00, PetType.Pet_04);
        Player.Diamond = 1000;
        // One loan is already running for the own team before the partner comes; the partner then
        // gets two more. All of them must be over when the own pets return.
        Team.TakeNewPet(new(PetType.Pet_05, ""));

        CallPartner();
        for (var slot = 0; slot < 2; slot++)
            Team.TakeNewPet(new(PetType.Pet_06, ""));
        RunUntil(() => Battle.panelAskForRevive.Node.IsActive);
        RunSeconds(1);
        Battle.panelAskForRevive.OnButtonReviveByDiamondClicked();
        // Loans last 20 seconds, so 20.1 goes just past their end.
        RunSeconds(20.1f);

        Assert.Equal([PetType.Pet_00, PetType.Pet_04], Lineup().Select(pet => pet.Item1));
        // ActiveSelf reads the ring's own switch, so a countdown hidden only by an inactive parent
        // would still be caught.
        Assert.DoesNotContain(
            Scenes.Root.GetAllInChildren<CountdownCircleController>(includeInactive: true),
            ring => ring.Node.ActiveSelf
        );
    }

    /// <summary>
    /// 30 seconds with 50 percent more are 45. A time of -1 means no limit and has to stay -1,
    /// since scaling it would give -1.5.
    /// </summary>
    [Theory]
    [InlineData(30, 45)]
    [InlineData(-1, -1)]
    public void An_event_lengthens_a_partners_time_only_if_it_has_a_limit(float time, float expected) =>
        Assert.Equal(expected, PlayerManager.PartnerTimeWithBonus(time, percent: 50));

    [Fact]
    public void Master_Veza_revives_a_beginner()
    {
        StartEmptyBattle(new() { IsFirstVisit = true });
        Assert.True(Battle.letsMrVezaHelpToRevive);
        // Without lines to speak, the dialogue does not hold up the revival that the test waits
        // for.
        GameInformation.instance.dialogueMrVezaHelpToRevive.listDialogue.Clear();

        Kill();
        Assert.Equal(State.waitToRevive, Mount.currentState);

        RunUntil(() => Mount.currentState == State.fly);
        Assert.Equal(1, Mount.hp);
    }

    [Fact]
    public void Time_stands_still_while_Master_Veza_speaks_also_after_a_hitch()
    {
        StartEmptyBattle(new() { IsFirstVisit = true });
        Kill();
        RunSeconds(0.3f);
        // A single long step of 0.3 seconds plays the hitch; time must be at a standstill
        // afterwards even so.
        GameLoop.Step(0.3f);
        RunSeconds(1);
        Assert.Equal((true, 0), (Dialogue_Manager.instance.IsPlaying, Time.Scale));
    }

    [Fact]
    public void Substitutes_fly_in_turn_with_the_same_pets_until_none_is_left()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.InterChange, Pets = [PetType.Pet_00, PetType.Pet_04] });
        var pet = Team.dictPetControllers[PlayerManager.RightSlot];
        // The pet is raised before the first change, so its level and the one collected power-up
        // must survive each substitute without being reset or counted again.
        pet.GetItemLevelUp();
        var level = pet.CurrentLevel;

        foreach (var substitute in Team.listMountInterChange)
        {
            Kill();
            RunUntil(() => substitute.currentState == State.fly);
            Assert.Same(substitute.slotPetOnRight, pet.objFollow);
            Assert.Equal((level, 1, true), (pet.CurrentLevel, pet.PowerUpCollected, pet.gunController.IsShooting));
        }

        Kill();
        // With no substitute left, the last fall leads either to the end of the battle or to the
        // offer of a revive, and both are accepted.
        RunUntil(() => Battle.HasEnded || Battle.panelAskForRevive.Node.IsActive);
    }

    [Fact]
    public void A_mount_that_takes_over_gets_weapons_of_its_own()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.InterChange });
        var (weapons, substitute) = (Team.additionalGunLauncher, Team.listMountInterChange[0]);
        var sabre = new EquipmentItemStatData { id = EquipmentItemStatId.ShootDancingSabre, value = 10 };
        // Both mounts carry the sabre stat, so the substitute is entitled to that weapon, but the
        // one launched for the fallen mount must not stay behind in its place.
        foreach (var mount in new[] { Mount, substitute })
            UtilitiesForHost.InstallEquipmentToHost(mount, mount.parameterBonus, sabre);
        Team.GetItemWeapon(IWeaponXController.Type.SpreadShot);

        Kill();
        RunUntil(() => substitute.currentState == State.fly);
        // The spread shot is collected a second time for the new mount. Checking the parent node
        // shows that the weapons hang on the substitute and not on the mount that fell.
        Team.GetItemWeapon(IWeaponXController.Type.SpreadShot);

        Assert.All(
            [weapons.weaponX00.controller, weapons.weaponSpreadShot.controller],
            weapon => Assert.True(weapon is { isInstalled: true } && weapon.Node.Parent == substitute.Node)
        );
    }

    [Fact]
    public void Lent_pets_take_the_slots_in_turn_and_hand_their_levels_back_without_touching_the_save()
    {
        StartEmptyBattle(new() { Pets = [PetType.Pet_00, PetType.Pet_04], Level = 3 });

        Team.TakeNewPet(new(PetType.Pet_05, ""));
        Team.TakeNewPet(new(PetType.Pet_06, ""));
        // The power-up arrives while both own pets are away. The lent ones rise from 3 to 4, and
        // the own pets return at 4, while the saved record stays at 3.
        Battle.GetLevelPowerUp();
        Assert.Equal([(PetType.Pet_05, 4), (PetType.Pet_06, 4)], Lineup());

        RunSeconds(20.1f);
        Assert.Equal([(PetType.Pet_00, 4), (PetType.Pet_04, 4)], Lineup());
        Assert.Equal(3, Data.petData.currentPetOnLeftDetail?.level);
        // Exactly two shooting pets means that no lent one goes on firing after its loan.
        Assert.Equal(2, Mount.myPets.Count(pet => pet.gunController.IsShooting));
    }

    [Fact]
    public void Pets_that_grow_with_power_ups_come_back_from_a_loan_as_grown_as_before()
    {
        StartEmptyBattle(new() { Pets = [PetType.Pet_73, PetType.Pet_55], Level = 3 });
        Battle.GetLevelPowerUp();
        Battle.GetLevelPowerUp();
        // Strength is measured after two power-ups, at level 3 + 2 = 5, and must be the same after
        // the loan: neither lost nor added twice.
        var grown = Strength();

        Team.TakeNewPet(new(PetType.Pet_70, ""));
        Team.TakeNewPet(new(PetType.Pet_05, ""));
        RunSeconds(20.1f);

        Assert.Equal([(PetType.Pet_73, 5), (PetType.Pet_55, 5)], Lineup());
        Assert.Equal(grown, Strength());

        // The cast needs Pet_73 in slot 0, so this may be called only before the loans or after
        // they have ended.
        static (int Segments, float Slash) Strength() =>
            (
                ((Pet73Controller)Team.dictPetControllers[0]).listMinion.Count,
                Team.dictPetControllers[1].gunController.basicDamage
            );
    }

    [Fact]
    public void A_pet_takes_its_bonuses_for_the_mount_along_and_brings_them_back_once()
    {
        var record = Data.petData.AddNewPet(PetType.Pet_04);
        foreach (var type in new[] { IPassiveSkillInfo.Type.WealthyMagic, IPassiveSkillInfo.Type.QuickCooldown })
            record.passiveSkills.Add(new(record.id, new WSPassiveSkillDetail { type = type, level = 1 }, 0));
        Data.petData.currentPetOnLeftDetail = record;
        // KeepsTeam makes the battle use the pet record prepared above instead of setting up a
        // team of its own.
        StartEmptyBattle(new() { KeepsTeam = true });
        var own = Bonuses();
        // Both bonuses must be above zero at first, or their vanishing during the loan would show
        // nothing.
        Assert.True(own is { Coins: > 0, Haste: > 0 });

        Team.TakeNewPet(new(PetType.Pet_05, ""));
        Team.TakeNewPet(new(PetType.Pet_06, ""));
        Assert.Equal((0, 0), Bonuses());
        RunSeconds(20.1f);
        // Equality also catches bonuses that are added twice when the pet comes back.
        Assert.Equal(own, Bonuses());

        static (float Coins, float Haste) Bonuses() =>
            (
                Mount.parameterBonus.percentGetDoubleCoinFromMonster,
                Mount.parameterBonus.percentDecreaseSpecialSkillCountdown
            );
    }

    [Fact]
    public void The_tutorials_pets_are_lent_well_trained()
    {
        StartEmptyBattle(new() { Pets = [PetType.Pet_00] });
        var (info, template) = (
            GameInformation.instance.GetPetInfo(PetType.Pet_11),
            Assert.IsAssignableFrom<ITemplate>(Catalog.All[$"Prefabs/Gameplay/Characters/Pets/{PetType.Pet_11}"])
        );
        Assert.NotNull(info);

        Team.AddPetInTutorial(template, template, info, info);

        Assert.Equal([(PetType.Pet_11, 30), (PetType.Pet_11, 30)], Lineup());
        // The same template and info serve both slots, yet the pets differ in evolution, 1 in one
        // slot and 5 in the other.
        Assert.Equal([1, 5], Team.dictPetControllers.Values.Select(pet => pet.petDetail?.levelEvolution));
        Team.SetAtkSpeed(2);
        Assert.Equal(2, Mount.gunController.attackSpeedMultiplier);
    }

    [Fact]
    public void The_teams_bonuses_to_gold_and_score_add_up()
    {
        OpenBattle(new() { Pets = [PetType.Pet_00] });
        var alchemy = new WSPassiveSkillDetail { type = IPassiveSkillInfo.Type.Alchemy, level = 1 };
        var medalist = new WSPassiveSkillDetail { type = IPassiveSkillInfo.Type.Medalist, level = 1 };
        // One record is put into both slots, so the team has each of its skills twice, which is
        // why the percentages are doubled below.
        var pet =
            Data.petData.currentPetOnLeftDetail =
            Data.petData.currentPetOnRightDetail =
                Data.petData.AddNewPet(PetType.Pet_04);
        pet.passiveSkills = [new(pet.id, alchemy, 0), new(pet.id, medalist, 1)];
        var first = Battle;
        SceneLoader.Instance.LoadLevel(SceneNames.GamePlay);
        // The skills take effect only when the team is built anew, hence the reload. The old
        // battle compares equal to null once it is destroyed, so this waits for its successor.
        RunUntil(() => first == null && BattlePlan.IsReadyForTouch);
        var bonus = Team.dictPetControllers[0].parameterBonus;
        var (goldPercent, scorePercent) = (2 * bonus.percentGoldCollectedBonus, 2 * bonus.percentScoreCollectedBonus);
        // With a base of 1000, one percent is worth 10: two pets at 5 percent each would make
        // 1100.
        Tally.gold = Tally.basicGold = Tally.score = Tally.basicScore = 1000;

        Battle.callbackManager.callbackBonusGold?.Invoke();
        Battle.callbackManager.callbackBonusScore?.Invoke();

        Assert.True(goldPercent > 0 && scorePercent > 0);
        Assert.Equal(1000 + 10 * goldPercent, Tally.gold, tolerance: 0.01);
        Assert.Equal(1000 + 10 * scorePercent, Tally.score, tolerance: 0.01);
    }

    /// <summary>
    /// The order matters: the partner has to be listed before the battle opens so that the panel
    /// has an entry to toggle, and the choice is made before the first touch starts play. The
    /// partner's time is then cut to 2 seconds to keep the tests short.
    /// </summary>
    private static void StartWithPartner(params PetType[] pets)
    {
        ListPartnerInfo.InitMasterVeza(true);
        OpenBattle(
            new()
            {
                Mode = GamePlayMode.Endless,
                Map = 7,
                Pets = pets,
            }
        );
        var choice = Battle.panelListPartnerController;
        choice.Toggle(choice.Node.GetAllInChildren<PanelPartnerInfoController>(includeInactive: true)[0]);
        Mount.movermentController.onFingerDown(default);
        RunUntil(() => Battle.IsPlaying);
        Team.timePartnerActive = 2;
    }

    /// <summary>
    /// Returns only when the partner flies, so from then on Mount is the partner and no longer the
    /// own mount.
    /// </summary>
    private static void CallPartner()
    {
        Kill();
        RunUntil(() => Mount is { isPartner: true, currentState: State.fly });
    }

    /// <summary>
    /// One point of life and no shield make a single ordinary hit fatal, whatever state the mount
    /// was in before.
    /// </summary>
    private static void Kill()
    {
        (Mount.hp, Mount.immortal) = (1, false);
        Mount.SetUpHitByEnemy();
    }

    /// <summary>
    /// Sorting by slot gives a fixed order to compare with. The level is the one reached in battle,
    /// not the one in the saved record.
    /// </summary>
    private static IEnumerable<(PetType, int)> Lineup() =>
        Team
            .dictPetControllers.OrderBy(slot => slot.Key)
            .Select(slot => (slot.Value.petDetail?.petType ?? default, slot.Value.CurrentLevel));

    /// <summary>
    /// The mount's details travel as JSON inside the row, which is why a row can be present and
    /// still be unreadable.
    /// </summary>
    private static WSLeaderBoardItem Friend(string id, int evolution, int level, bool canHelp = true) =>
        new()
        {
            playerId = id,
            canRequestHelp = canHelp,
            brivelDetail = ServiceJson.Write(
                new WSMountDetail
                {
                    mountType = IMountInfo.MountType.Brivel_00,
                    levelEvolution = evolution,
                    level = level,
                }
            ),
        };
}
