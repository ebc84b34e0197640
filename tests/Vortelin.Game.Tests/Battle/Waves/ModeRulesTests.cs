namespace Vortelin.Tests;

public sealed class ModeRulesTests : GameTest
{
    [Theory]
    [InlineData(1, 1, 4, 50, 1.0709f)]
    [InlineData(10, 41, 38, 88, 4.0858f)]
    [InlineData(100, 120, 118, 126, 9.0893f)]
    public void Endless_waves_grow(int wave, int attack, int hp, int dodgingAttack, float budget)
    {
        var endless = new UnLimitedModeInfo();
        Assert.Equal(attack, endless.GetWaveAttackLevelInWaveManager(wave));
        Assert.Equal(hp, endless.GetWaveHpLevelInWaveManager(wave, 10000));
        Assert.Equal(budget, endless.GetWeightLimitOfWaveManager(wave, 1), 0.001);
        Assert.Equal(dodgingAttack, new SurvivalDodgingModeInfo().GetWaveAttackLevelInWaveManager(wave));
    }

    [Theory]
    [InlineData(1, 28, 15)]
    [InlineData(10, 80, 76)]
    public void Raid_waves_grow(int wave, int attack, int hp)
    {
        var raid = new BossRaidModeInfo();
        Assert.Equal(
            (attack, hp),
            (raid.GetWaveAttackLevelInWaveManager(wave), raid.GetWaveHpLevelInWaveManager(wave, 10000))
        );
    }

    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(7, true, 2)]
    [InlineData(2, false, 2)]
    [InlineData(3, false, GamePlayModeInfo.NoStage)]
    public void Stages_past_the_list_play_the_looping_one(int stage, bool lastLoops, int place)
    {
        var rules = new UnLimitedModeInfo { pathsOfEndlessStagesInfo = [new(), new(), new() { canLoop = lastLoops }] };
        Assert.Equal(place, rules.GetIndexStageFromWaveManager(stage));
    }

    [Fact]
    public void A_raid_past_its_list_plays_the_first_stage()
    {
        var raid = new BossRaidModeInfo { listStageInfo = [new(), new()] };
        Assert.Equal([0, 1, 0, 0], Enumerable.Range(0, 4).Select(raid.GetIndexStageFromWaveManager));
    }

    /// <summary>How the modes depart from the general rules when their own switches are all on.</summary>
    [Theory]
    [InlineData(typeof(UnLimitedModeInfo), "AddMissionStatitics")]
    [InlineData(typeof(TourTheSkyModeInfo), "AddMissionStatitics")]
    [InlineData(
        typeof(ElementalLandModeInfo),
        "DropEgg SummonPartner BuyConsumableItem AddEventSetting AddMissionStatitics"
    )]
    [InlineData(
        typeof(InterChangeModeInfo),
        "DropEgg SummonPartner Revive BuyConsumableItem AddEventSetting SetInterChange AddMissionStatitics"
    )]
    [InlineData(typeof(SurvivalDodgingModeInfo), "SummonBoss AddScoreBytime AddMissionStatitics")]
    [InlineData(typeof(TutorialModeInfo), "SummonBoss AddMissionStatitics")]
    [InlineData(typeof(BossRaidModeInfo), "AddMissionStatitics")]
    public void Each_mode_allows_what_it_should(Type mode, string departures)
    {
        var (rules, general) = ((GamePlayModeInfo)Activator.CreateInstance(mode)!, new GeneralRules());
        foreach (var own in mode.GetFields().Where(field => field.Name.StartsWith("_can")))
            own.SetValue(rules, true);

        var differing =
            from answer in typeof(GamePlayModeInfo).GetProperties()
            where answer.Name.StartsWith("can") && !Equals(answer.GetValue(rules), answer.GetValue(general))
            select answer.Name[3..];

        Assert.Equal(departures.Split(' ').Order(), differing.Order());
    }

    [Fact]
    public void The_general_rules_allow_everything_but_what_a_mode_adds()
    {
        var general = new GeneralRules();

        Assert.True(
            general is { canSummonBoss: true, canSummonMagicChest: true, canSummonMyPets: true, canAttack: true }
        );
        Assert.True(general is { canDropEgg: true, canSummonPartner: true, canRevive: true, canAddExpToPets: true });
        Assert.False(general.canBurningLife || general.canSetInterChange || general.canSummonMeteor);
        Assert.Equal(
            (1, 1, 10f),
            (
                general.GetWaveAttackLevelInWaveManager(7),
                general.GetWaveHpLevelInWaveManager(7, 9),
                general.GetWeightLimitOfWaveManager(7, 9)
            )
        );
        Assert.Equal(
            (1, "", 0),
            (general.GetNumWaveToFightBoss(3), general.GetPathWaveBoss(3), general.GetWaveTypesOfStage(3).Count)
        );
        Assert.Equal("", general.currentPathOfWaveLeader);
        Assert.Same(general.timeDefaultToSummonWaveMagicChest, general.GetTimeToSummonWaveMagicChest(3));
    }

    [Fact]
    public void Team_power_grows_in_whole_steps_for_pets()
    {
        var pet = new PetDetail(IPetInfo.PetType.Pet_00, "1") { level = 4, levelEvolution = 1 };
        pet.passiveSkills.ForEach(skill => skill.unLocked = false);
        Assert.Equal(600, TeamPower.Of(pet));
    }

    private sealed class GeneralRules : GamePlayModeInfo;
}
