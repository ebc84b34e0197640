/*
 * Checks how the menu makes room for the banner and when it shows its spinner, by changing the
 * state behind each and letting the menu run on.
 */
namespace Vortelin.Game.Tests;

public sealed class MenuFittingTests : MenuTest
{
    [Fact]
    public void The_tabs_stay_clear_of_the_banner_until_the_player_pays()
    {
        SetRemoteValues("""{ "enable_banner_ads": 1 }""");
        OpenMenu();
        var tabs = Hub.tabBarPanelController.bottomBar;
        var raised = tabs.ScreenArea.Center.Y;

        Data.isPayingUser = true;
        RunSeconds(1.1f);

        // Once the player counts as paying, the tabs move by exactly the banner's height.
        Assert.Equal(TipBanner.Height, Math.Abs(raised - tabs.ScreenArea.Center.Y), 0.1f);
    }

    [Fact]
    public void The_spinner_shows_only_while_a_screen_is_new()
    {
        OpenMenu();
        Hub.GetScreen<UIMailBox_Controller>(UIKeys.Mailbox);
        Assert.True(MiniLoading.Instance.Node.IsActive);

        RunSeconds(0.5f);
        Hub.GetScreen<UIMailBox_Controller>(UIKeys.Mailbox);
        Assert.False(MiniLoading.Instance.Node.IsActive);
    }
}
