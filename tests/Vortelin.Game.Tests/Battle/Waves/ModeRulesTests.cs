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
    public void Team_power_grows_in_whole_steps_for_pets()
    {
        var pet = new PetDetail(IPetInfo.PetType.Pet_00, "1") { level = 4, levelEvolution = 1 };
        pet.passiveSkills.ForEach(skill => skill.unLocked = false);
        Assert.Equal(600, TeamPower.Of(pet));
    }
}
