/*
 * Opens a boss raid and checks that its background path is the one listed for the current stage
 * index.
 */
namespace Vortelin.Tests;

public class RaidSceneryTests : BattleTest
{
    [Fact]
    public void A_raid_is_fought_over_the_place_of_the_days_boss()
    {
        OpenBattle(new BattlePlan { Mode = GameSetting.GamePlayMode.BossRaid });

        var day = BossRaidStorage.Instance.Data.CurrentStageIndex;
        Assert.Equal(Info.bossRaidInfo.ModeInfo.listStageInfo[day].BGPath, Battle.backgroundManager.currentPathBg);
    }
}
