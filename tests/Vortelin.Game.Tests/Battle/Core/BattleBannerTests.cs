/*
 * Checks that a battle shows the tip banner only when remote settings ask for it and the player
 * isn't a paying one, that the mount's lower bound then rises from -4.6 to -4.25, and that the
 * banner goes with the battle.
 */
namespace Vortelin.Tests;

public class BattleBannerTests() : GameTest(startsGame: false)
{
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, false)]
    [InlineData(0, false, false)]
    public void The_mount_stays_above_a_banner_only_when_there_is_one(int isAskedFor, bool isPaying, bool hasBanner)
    {
        StartGame();
        SetRemoteValues($$"""{ "banner_in_gameplay": {{isAskedFor}}, "enable_banner_ads": 1 }""");
        Data.isPayingUser = isPaying;
        RunUntil(() => !SceneLoader.isLoading);
        new BattlePlan().Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);

        Assert.Equal(hasBanner, Scenes.Find<TipBanner>() != null);
        // With no mount the fallback of 0 is outside the tolerance of either bound, so the
        // assertion fails.
        Assert.Equal(hasBanner ? -4.25f : -4.6f, GamePlayManager.instance.Mount?.bound.yBottom ?? 0, 0.01f);

        BattlePlan.SkipMenu();
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
        RunUntil(() => GamePlayManager.Current == null);
        Assert.Null(Scenes.Find<TipBanner>());
    }
}
