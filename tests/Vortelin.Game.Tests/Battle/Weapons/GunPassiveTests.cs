/*
 * Tests how the bonuses in a CharactorParameterBonus change a gun's critical chance, damage and
 * attack speed while a fight goes on. A test sets some bonus values, arms a gun, and then drives
 * events: real shots through Shoot, dummies put in the way, or callbacks raised by hand on the gun
 * or on the battle's hub. Afterwards it reads the gun's current values or the running totals in
 * the bonus object. Guns of one test share that object, so its values go in before the first gun
 * is armed. FaultyGun lets a passive fail on demand.
 */
namespace Vortelin.Tests;

public sealed class GunPassiveTests : WeaponTest
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no totals carry over from one
    /// test to the next.
    /// </summary>
    private readonly CharactorParameterBonus bonus = new();

    /// <summary>
    /// Read from the battle at each use, so it follows along when a test starts another battle
    /// midway.
    /// </summary>
    private static CallbackInGamePlay Hub => Battle.callbackManager;

    /// <summary>
    /// The chance climbs by 30 with each miss and stops at 100, where the fourth miss would have
    /// made 120. One hit takes it back to 0.
    /// </summary>
    [Fact]
    public void Misses_build_up_critical_chance_until_a_hit()
    {
        bonus.criticalChanceBonusWhenShootMiss = 30;
        var gun = Armed();
        foreach (var expected in new[] { 30, 60, 90, 100 })
        {
            Shoot(gun);
            Assert.Equal(expected, gun.currentCriticalChance);
        }
        Dummy.Place(0, 0);
        Shoot(gun);
        Assert.Equal(0, gun.currentCriticalChance);
    }

    /// <summary>
    /// The first shot misses and adds 5, the second hits the dummy. A total of 10 would mean that
    /// the hit had been counted as another miss.
    /// </summary>
    [Fact]
    public void A_shot_that_hits_is_no_miss_even_when_nobody_listens_for_hits()
    {
        bonus.percentStatusEffectAppearBonusWhenMissBefore = 5;
        var gun = Armed();
        Shoot(gun);
        Dummy.Place(0, 0);
        Shoot(gun);

        Assert.Equal(5, bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore);
    }

    /// <summary>
    /// Two hits without an ailment add 5 each and make 10. With the burn chance at 100 the third
    /// hit must set the monster alight, and that clears the total.
    /// </summary>
    [Fact]
    public void Every_hit_that_brings_no_ailment_makes_the_next_one_likelier()
    {
        bonus.percentStatusEffectAppearBonusWhenMissBefore = 5;
        var gun = Armed();
        var monster = (IMonsterController)Pools.Monsters.Spawn(Monsters.Of("Monster17"), Vector2.Zero);
        monster.Install(9999, 1, 0);
        monster.Run();
        // A shot that arrives before the monster can be damaged would not do as a hit.
        RunUntil(() => monster.canBeDamaged);

        gun.basicTimeBurn = 1;
        gun.SetInfoAgain();
        Shoot(gun);
        Shoot(gun);
        Assert.Equal(10, bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore);

        gun.basicBurnChance = 100;
        gun.SetInfoAgain();
        Shoot(gun);
        Assert.Equal(0, bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore);
    }

    /// <summary>
    /// Twenty enemies raise the event once, not once for each enemy past the mark. After the end of
    /// the game the second wave leaves the count at 1.
    /// </summary>
    [Fact]
    public void Crowds_are_told_until_the_battle_ends()
    {
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen = 16;
        Armed();
        var crowds = 0;
        Hub.callbackWhenHaveManyEnemiesInScreen += () => crowds++;

        for (var wave = 1; wave <= 2; wave++)
        {
            // ToList places the dummies here; the query alone would place none before the count is
            // checked.
            var dummies = Enumerable.Range(0, 20).Select(_ => Dummy.Place(0, 3)).ToList();
            Assert.Equal(1, crowds);
            dummies.ForEach(dummy => dummy.DestroyEnemy());
            Hub.callbackEndGame?.Invoke();
        }
    }

    /// <summary>
    /// The second gun joins while the crowd stands, and the total stays 16 instead of 32 because
    /// both guns share it. They are hidden before the enemies die, so the crowd's end has to be
    /// noticed without an active gun.
    /// </summary>
    [Fact]
    public void A_crowds_bonus_ends_with_it_for_guns_that_joined_meanwhile_or_are_hidden()
    {
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen = 16;
        Armed();
        var dummies = Enumerable.Range(0, 6).Select(_ => Dummy.Place(0, 3)).ToList();
        Armed();
        Assert.Equal(16, bonus.totalPercentDamageBonus);
        bonus.armedGuns.ForEach(gun => gun.Node.SetActive(false));

        dummies.ForEach(dummy => dummy.DestroyEnemy());

        Assert.Equal(0, bonus.totalPercentDamageBonus);
    }

    /// <summary>
    /// The gun is switched off and hidden for a second. Back again, it must pick up both watches:
    /// standing still gives 25 critical chance, and one enemy two units away gives 4 %, so 100
    /// damage becomes 104.
    /// </summary>
    [Fact]
    public void A_gun_that_was_hidden_goes_on_watching_the_fight()
    {
        (bonus.criticalBonusWhenMountStandStill, bonus.percentDamageBonusWhenBeSurrounded) = (25, 4);
        var gun = Armed();
        gun.canAddParameterBonus = false;
        gun.Node.SetActive(false);
        RunSeconds(1);
        gun.Node.SetActive(true);
        gun.canAddParameterBonus = true;

        Dummy.Place(Mount.Position.X, Mount.Position.Y + 2);
        RunSeconds(0.8f);

        Assert.Equal((25, 104), (gun.currentCriticalChance, gun.currentDamageOfBullet));
    }

    /// <summary>
    /// The combo starts with the second hit, 4 % a hit up to 10 %, and shots three and six get 50 %
    /// on top. From a base of 100 that makes 100, 100, 100 + 50 + 4, 100 + 8, 100 + 10 (12 is over
    /// the limit) and 100 + 50 + 10. The percentages are summed, not multiplied with each other.
    /// </summary>
    [Fact]
    public void Every_third_shot_and_repeated_hits_deal_more()
    {
        bonus.percentDamageBonusAfterThreeTimesShot = 50;
        (bonus.comboStrikeValueDetail.percentDamageBonus, bonus.comboStrikeValueDetail.limitPercentDamageBonus) = (
            4,
            10
        );
        Dummy.Place(0, 0);
        Stand(new GunNormalController { numberOfShot = 6 }, Logged, bonus: bonus).SetUpShot();
        RunSeconds(3);

        Assert.Equal([100, 100, 154, 108, 110, 160], Launches.Select(launch => launch.Damage));
    }

    /// <summary>
    /// Thirty kills start the rage. At 29 the speed is still 2, while blood thirst, 1 % a kill, has
    /// stopped at its limit of 20. The thirtieth kill raises the speed by half, to 3, for 3 s.
    /// </summary>
    [Fact]
    public void Kills_bring_berserk_and_blood_thirst_for_a_time()
    {
        (bonus.berserkValueDetail.percentAtkSpeedBonus, bonus.berserkValueDetail.timeDuration) = (50, 3);
        (bonus.bloodThirstyValueDetail.percentDamageBonus, bonus.bloodThirstyValueDetail.limitPercentDamageBonus) = (
            1,
            20
        );
        var gun = Armed();
        for (var kill = 0; kill < 29; kill++)
            Hub.callbackEnemyDie?.Invoke();
        Assert.Equal((2, 120), (gun.currentAttackSpeed, gun.currentDamageOfBullet));

        Hub.callbackEnemyDie?.Invoke();
        // 1.1 s without a kill is enough to lose the blood thirst, while the rage still has 1.9 s
        // to go.
        RunSeconds(1.1f);
        Assert.Equal((3, 100), (gun.currentAttackSpeed, gun.currentDamageOfBullet));
        RunSeconds(2);
        Assert.Equal(2, gun.currentAttackSpeed);
    }

    [Fact]
    public void A_host_with_several_guns_counts_each_event_once()
    {
        (bonus.berserkValueDetail.percentAtkSpeedBonus, bonus.berserkValueDetail.timeDuration) = (50, 3);
        (bonus.bloodThirstyValueDetail.percentDamageBonus, bonus.bloodThirstyValueDetail.limitPercentDamageBonus) = (
            1,
            20
        );
        bonus.percentDamageBonusAfterUsingSpecialSkill = 7;
        bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill = 10;
        bonus.percentAtkSpeedBonusWhenBeBleeding = 25;
        var first = Armed();
        Hub.callbackMountIsBleeding?.Invoke();
        // These two join after the first bleeding. The second event adds another 25 % once, not
        // once per gun, so old and new guns alike have 2 * 1.5 = 3.
        var (second, third) = (Armed(), Armed());
        Hub.callbackMountIsBleeding?.Invoke();
        Assert.Equal((3, 3), (first.currentAttackSpeed, third.currentAttackSpeed));
        // Bonus and running total both go to 0, so that the speeds checked at the end tell of the
        // rage alone.
        bonus.percentAtkSpeedBonusWhenBeBleeding = bonus._tmpTotalPercentAtkSpeedBonusWhenBeBleeding = 0;

        Hub.callbackActiveSkillFinished?.Invoke();
        // If each of the three guns counted for itself, ten kills would be thirty and start the
        // rage.
        for (var kill = 0; kill < 10; kill++)
            Hub.callbackEnemyDie?.Invoke();
        Assert.False(bonus.berserkValueDetail.isBerserk);
        Assert.Equal((10, 117), (second.currentCriticalChance, second.currentDamageOfBullet));

        // The first gun leaves with ten kills counted. Twenty more must complete the thirty, so
        // the shared count may neither stop nor start over when it goes.
        first.ResetData();
        for (var kill = 0; kill < 20; kill++)
            Hub.callbackEnemyDie?.Invoke();
        Assert.Equal((3, 3), (second.currentAttackSpeed, third.currentAttackSpeed));
    }

    /// <summary>
    /// Both events are raised twice, 5.1 s apart, and each raising runs on its own clock. Two
    /// skills give 20 critical chance, and two bleedings of 50 % double the speed from 2 to 4.
    /// </summary>
    [Fact]
    public void Timed_bonuses_stack_and_run_out_one_by_one()
    {
        (bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill, bonus.percentAtkSpeedBonusWhenBeBleeding) = (
            10,
            50
        );
        var gun = Armed();
        for (var i = 0; i < 2; i++)
        {
            Hub.callbackActiveSkillFinished?.Invoke();
            Hub.callbackMountIsBleeding?.Invoke();
            RunSeconds(5.1f);
        }
        // The seconds are waits, so the checks fall 10.2, 15.2, 30.2 and 36.2 s after the first
        // events. At 15.2 s one critical bonus has run out and the other, 10.1 s old, still
        // counts; at 30.2 s the same holds for the bleedings, the younger being 25.1 s old.
        foreach (var (seconds, critical, speed) in new[] { (0, 20, 4), (5, 10, 4), (15, 0, 3), (6, 0, 2) })
        {
            RunSeconds(seconds);
            Assert.Equal((critical, speed), (gun.currentCriticalChance, gun.currentAttackSpeed));
        }
    }

    [Fact]
    public void Steady_aim_comes_after_a_moment_and_goes_with_a_move()
    {
        bonus.criticalBonusWhenMountStandStill = 25;
        var gun = Armed();
        RunSeconds(0.6f);
        Assert.Equal(0, gun.currentCriticalChance);
        RunSeconds(0.2f);
        Assert.Equal(25, gun.currentCriticalChance);

        // The mount is not really moved; the event alone has to end the steady aim.
        Hub.callbackMountMoved?.Invoke(Vector2.One);
        RunSeconds(0.15f);
        Assert.Equal(0, gun.currentCriticalChance);
    }

    /// <summary>
    /// The four values are different powers of two, so a total tells which bonuses are in it. At
    /// first it is 1 + 2 + 8 + 16 = 27, afterwards 2 + 16 = 18: boss and surrounding enemies drop
    /// out, skill and crowd remain.
    /// </summary>
    [Fact]
    public void Switching_bonuses_off_keeps_the_lasting_ones_and_a_reset_leaves_the_battle()
    {
        bonus.percentDamageBonusWhenFightBoss = 1;
        bonus.percentDamageBonusAfterUsingSpecialSkill = 2;
        bonus.percentDamageBonusWhenBeSurrounded = 4;
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen = 16;
        var gun = Armed();
        // Two of the three are near enough to count, 4 % each, which gives the 8. The one 5 units
        // away is too far.
        foreach (var height in new[] { 2, 3, 5 })
            Dummy.Place(Mount.Position.X, Mount.Position.Y + height);
        Hub.callbackFightBoss?.Invoke();
        Hub.callbackActiveSkillFinished?.Invoke();
        Hub.callbackWhenHaveManyEnemiesInScreen?.Invoke();
        RunFrames(2);
        Assert.Equal(27, bonus.totalPercentDamageBonus);

        gun.canAddParameterBonus = false;
        Assert.Equal(18, bonus.totalPercentDamageBonus);
        // After the reset the gun no longer listens, so another boss event adds nothing.
        gun.ResetData();
        Hub.callbackFightBoss?.Invoke();
        Assert.Equal(18, bonus.totalPercentDamageBonus);
    }

    /// <summary>
    /// No boss event is raised here. The gun has to learn of the fight from the wave manager's
    /// state, once when it is armed and again when its bonuses are switched back on.
    /// </summary>
    [Fact]
    public void A_gun_that_joins_or_comes_back_to_a_boss_fight_has_the_bonus_for_it()
    {
        bonus.percentDamageBonusWhenFightBoss = 50;
        Battle.waveManager.currentState = WaveManager.State.CreateWaveBoss;
        var gun = Armed();
        Assert.Equal(150, gun.currentDamageOfBullet);

        gun.canAddParameterBonus = false;
        Assert.Equal(100, gun.currentDamageOfBullet);
        gun.canAddParameterBonus = true;
        Assert.Equal(150, gun.currentDamageOfBullet);
    }

    /// <summary>
    /// Two hits on one dummy build a combo of 4, which the miss raised after them leaves standing,
    /// and the crowd adds 16, hence 20. The miss also adds 5 to the status effect chance.
    /// </summary>
    [Fact]
    public void What_builds_up_is_gone_with_its_cause()
    {
        bonus.percentStatusEffectAppearBonusWhenMissBefore = 5;
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen = 16;
        (bonus.comboStrikeValueDetail.percentDamageBonus, bonus.comboStrikeValueDetail.limitPercentDamageBonus) = (
            4,
            10
        );
        var (gun, dummy) = (Armed(), Dummy.Place(0, 0));
        Shoot(gun);
        Shoot(gun);
        gun.callbackShotMiss?.Invoke();
        Hub.callbackWhenHaveManyEnemiesInScreen?.Invoke();
        Assert.Equal((20, 5), Built());

        Hub.callbackDestroyEnemy?.Invoke(dummy);
        gun.callbackShotHitEffectConditionBefore?.Invoke();
        Hub.callbackWhenHaveNotMuchEnemiesInScreen?.Invoke();
        Assert.Equal((0, 0), Built());

        (float, float) Built() =>
            (bonus.totalPercentDamageBonus, bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore);
    }

    /// <summary>
    /// The thresholds in the first check need several bonuses at once. A critical chance above 2
    /// takes miss, skill and standing still together; a speed above 2.03 takes both rage and
    /// bleeding, which make 2.04, while one alone gives 2.02.
    /// </summary>
    [Fact]
    public void Switching_bonuses_off_ends_whatever_had_built_up()
    {
        bonus.criticalChanceBonusWhenShootMiss = 1;
        bonus.percentStatusEffectAppearBonusWhenMissBefore = 1;
        bonus.criticalBonusWhenMountStandStill = 1;
        bonus.percentAtkSpeedBonusWhenBeBleeding = 1;
        bonus.percentDamageBonusAfterThreeTimesShot = 1;
        bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill = 1;
        (bonus.berserkValueDetail.percentAtkSpeedBonus, bonus.berserkValueDetail.timeDuration) = (1, 90);
        (bonus.comboStrikeValueDetail.percentDamageBonus, bonus.comboStrikeValueDetail.limitPercentDamageBonus) = (
            1,
            9
        );
        (bonus.bloodThirstyValueDetail.percentDamageBonus, bonus.bloodThirstyValueDetail.limitPercentDamageBonus) = (
            1,
            9
        );
        var gun = Armed();
        var dummy = Dummy.Place(0, 0);
        for (var shot = 0; shot < 3; shot++)
            Shoot(gun);
        for (var kill = 0; kill < 45; kill++)
            Hub.callbackEnemyDie?.Invoke();
        Hub.callbackActiveSkillFinished?.Invoke();
        Hub.callbackMountIsBleeding?.Invoke();
        // Out of the line of fire, so that the last shot misses. It has to come last, as a hit
        // would clear the critical chance gained by missing.
        dummy.Position = new(2.5f, 4);
        Shoot(gun);
        Assert.True(gun is { currentCriticalChance: > 2, currentDamageOfBullet: > 100, currentAttackSpeed: > 2.03f });

        gun.canAddParameterBonus = false;

        Assert.Equal((0, 100, 2), (gun.currentCriticalChance, gun.currentDamageOfBullet, gun.currentAttackSpeed));
    }

    /// <summary>
    /// The fault comes out of SetInfoAgain while a passive is at work. That passive must go
    /// together with its bonus, and the others on the same event must still be served.
    /// </summary>
    [Fact]
    public void A_passive_that_fails_is_taken_off_and_the_others_go_on()
    {
        (bonus.criticalChanceBonusWhenShootMiss, bonus.percentStatusEffectAppearBonusWhenMissBefore) = (30, 5);
        bonus.percentDamageBonusAfterUsingSpecialSkill = 7;
        var gun = Stand(new FaultyGun(), Logged, bonus: bonus);
        gun.SetCheckCallBackForGun();
        gun.callbackShotMiss?.Invoke();
        Assert.Equal((30, 5), Built());

        gun.FailsOnce = true;
        gun.callbackShotMiss?.Invoke();
        gun.callbackShotMiss?.Invoke();
        gun.FailsOnce = true;
        Hub.callbackActiveSkillFinished?.Invoke();
        Hub.callbackActiveSkillFinished?.Invoke();

        // The failed passive lost its 30 and did not answer the second miss. The other one heard
        // both misses and went from 5 to 15.
        Assert.Equal((0, 15), Built());
        Assert.Equal(0, bonus.totalPercentDamageBonus);
        Assert.Equal(
            ["DoActionCheckShotMiss had trouble!", "DoActionDecreaseWhenSpecialSkillIsNotReady had trouble!"],
            TakeDefects().Select(defect => defect.Message)
        );

        (float, float) Built() =>
            (gun.currentCriticalChance, bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore);
    }

    /// <summary>
    /// The fault strikes on the second event, when the 16 is already in the total, so taking the
    /// passive off must also take back what it gave earlier.
    /// </summary>
    [Fact]
    public void A_crowds_bonus_goes_with_the_passive_that_failed()
    {
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen = 16;
        var gun = Stand(new FaultyGun(), Logged, bonus: bonus);
        gun.SetCheckCallBackForGun();
        Hub.callbackWhenHaveManyEnemiesInScreen?.Invoke();
        Assert.Equal(16, bonus.totalPercentDamageBonus);

        gun.FailsOnce = true;
        Hub.callbackWhenHaveManyEnemiesInScreen?.Invoke();

        Assert.Equal(0, bonus.totalPercentDamageBonus);
        Assert.Single(TakeDefects());
    }

    /// <summary>Whoever takes the passive off also starts its count over.</summary>
    [Fact]
    public void Kills_counted_for_a_rage_go_with_its_passive()
    {
        (bonus.berserkValueDetail.percentAtkSpeedBonus, bonus.berserkValueDetail.timeDuration) = (50, 5);
        var gun = Armed();
        var passive = new BerserkPassive();
        // The armed gun has a rage passive of its own and both count into the same value, so 14
        // kills make 28, just short of the thirty for a rage.
        passive.Arm(gun, bonus, Hub);
        for (var kill = 0; kill < 14; kill++)
            Hub.callbackEnemyDie?.Invoke();
        Assert.Equal(28, bonus.berserkValueDetail.totalEnemyKilled);

        passive.Clear();

        Assert.Equal((0, false), (bonus.berserkValueDetail.totalEnemyKilled, bonus.berserkValueDetail.isBerserk));
    }

    [Fact]
    public void A_developer_reads_how_the_bonuses_come_and_go()
    {
        List<string> traces = [];
        Log.Written += Record;
        GoThroughAll();
        Assert.Empty(traces);

        IsDeveloper = true;
        StartGame();
        BattlePlan.SkipMenu();
        StartEmptyBattle();
        // Drops whatever the start of the game and the battle logged, so that the list holds the
        // second run alone.
        traces.Clear();
        GoThroughAll();
        Log.Written -= Record;

        // Two lines share a text: the 1 comes as the gun is armed near the target, before a
        // callback is raised, and the 16 is the crowd's bonus.
        Assert.Equal(
            [
                "Bị bao vây: 1",
                $"{Mount.Node.Name} shot miss! --- 30",
                $"{Mount.Node.Name} hit Target",
                "Bị bao vây: 16",
                "Phá vòng vây: 0",
                "Bạo Kích Xuất Chiêu: 10",
                "Tốc Kích Xuất Chiêu: 0",
                "Increase Critical After Using Special Skill: 0",
                "Increase ATK Speed After Using Special Skill: 0",
                "Increase Damage After Using Special Skill: 7",
                "Mount is Bleeding : 50",
                "Reset Shot three times: 0 -- 0",
                "Reset Shot three times: 0 -- 0",
                "Shot three times: 60 -- 0",
                ">>>>>>> Reset Steady Aim 0", // The mount has just flown in.
                ">>>>>>> Steady Aim 25",
                ">>>>>>> Reset Steady Aim 0",
            ],
            traces
        );

        // Runs twice on the same bonus object, so it resets that first; totals left from the first
        // run would otherwise show in the messages of the second.
        void GoThroughAll()
        {
            bonus.ResetData();
            bonus.criticalChanceBonusWhenShootMiss = 30;
            bonus.criticalBonusWhenMountStandStill = 25;
            bonus.percentDamageBonusWhenHaveManyEnemiesInScreen = 16;
            bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill = 10;
            bonus.percentDamageBonusAfterUsingSpecialSkill = 7;
            bonus.percentDamageBonusWhenBeSurrounded = 4;
            bonus.percentAtkSpeedBonusWhenBeBleeding = 50;
            bonus.percentDamageBonusAfterThreeTimesShot = 60;
            var near = Dummy.Place(Low.X, Low.Y + 2);
            near.Node.Name = "Target";
            var gun = Armed();
            gun.callbackShotMiss?.Invoke();
            gun.callbackHitEnemy?.Invoke(near.Node, new());
            Hub.callbackWhenHaveManyEnemiesInScreen?.Invoke();
            Hub.callbackWhenHaveNotMuchEnemiesInScreen?.Invoke();
            Hub.callbackActiveSkillFinished?.Invoke();
            Hub.callbackMountIsBleeding?.Invoke();
            for (var shot = 0; shot < 3; shot++)
                gun.callbackStartWaveShot?.Invoke();
            RunSeconds(0.8f);
            Hub.callbackMountMoved?.Invoke(Vector2.One);
            RunSeconds(0.1f);
        }

        void Record(LogEntry entry) => traces.Add(entry.Message);
    }

    /// <summary>
    /// Each hit adds 50 % of the basic 10, so the damage goes to 15 and then 20; growth on the last
    /// value would give 22.5. A limit of 100 % covers an enemy at full health, so the first damage
    /// worked out is already a sudden death.
    /// </summary>
    [Fact]
    public void A_developer_reads_how_a_shot_grows_and_what_it_kills_outright()
    {
        IsDeveloper = true;
        StartGame();
        BattlePlan.SkipMenu();
        StartEmptyBattle();
        (bonus.percentDamageBonusToNextTarget, bonus.criticalChanceBonusToNextTarget) = (50, 5);
        bonus.killIfPercentHpOfEnemyRemain = 100;
        var dummy = Dummy.Place(0, 0);
        var shot = new IBulletInfo { parameterBonusFromHost = bonus };
        shot.valueDetail.damageBasic = 10;
        shot.InitAllCallback();
        List<string> traces = [];
        Log.Written += Record;

        shot.GetTotalDamage(dummy, Vector2.Zero);
        shot.callbackHitEnemy?.Invoke(dummy.Node);
        shot.callbackHitEnemy?.Invoke(dummy.Node);
        Log.Written -= Record;

        Assert.Equal(
            [
                ">>>> Sudden Death <<<<",
                ">>>> DamageBonusToNextTarget :  --- 10 --- 50 --- 15",
                ">>>> CriticalBonusToNextTarget :  --- 0 --- 5 --- 5",
                ">>>> DamageBonusToNextTarget :  --- 10 --- 50 --- 20",
                ">>>> CriticalBonusToNextTarget :  --- 0 --- 5 --- 10",
            ],
            traces
        );

        void Record(LogEntry entry) => traces.Add(entry.Message);
    }

    /// <summary>
    /// Waits until the bullet has hit or missed, because tests read the outcome right after. Timed
    /// bonuses go on running meanwhile; blood thirst, for one, does not last 1.3 s.
    /// </summary>
    private static void Shoot(GunController gun)
    {
        gun.SetUpShotOne();
        RunSeconds(1.3f);
    }

    /// <summary>
    /// Gives a new gun the shared bonus and sets up its callbacks without a shot, so that a test
    /// can raise events at once. Without bonuses such a gun has 100 damage, a speed of 2 and no
    /// critical chance.
    /// </summary>
    private GunNormalController Armed()
    {
        var gun = Stand(new GunNormalController(), Logged, bonus: bonus);
        gun.SetCheckCallBackForGun();
        return gun;
    }

    /// <summary>
    /// The flag is cleared before the throw, so one call fails and the next goes through. The base
    /// method is not called, so damage bonuses are checked through the shared total and not on the
    /// gun.
    /// </summary>
    private sealed class FaultyGun : GunNormalController
    {
        public bool FailsOnce { get; set; }

        public override void SetInfoAgain()
        {
            if (!FailsOnce)
                return;
            FailsOnce = false;
            throw new InvalidOperationException("A fault on purpose.");
        }
    }
}
