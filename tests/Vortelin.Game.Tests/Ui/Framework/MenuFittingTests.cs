namespace Vortelin.Game.Tests;

public sealed class MenuFittingTests : MenuTest
{
    [Fact]
    public void TheTabsStayClearOfTheBannerUntilThePlayerPays()
    {
        SetRemoteValues("""{ "enable_banner_ads": 1 }""");
        OpenMenu();
        var tabs = Hub.tabBarPanelController.bottomBar;
        var raised = tabs.ScreenArea.Center.Y;

        Data.isPayingUser = true;
        RunSeconds(1.1f);

        Assert.Equal(TipBanner.Height, Math.Abs(raised - tabs.ScreenArea.Center.Y), 0.1f);
    }

    [Fact]
    public void TheSpinnerShowsOnlyWhileAScreenIsNew()
    {
        OpenMenu();
        Hub.GetScreen<UIMailBox_Controller>(UIKeys.Mailbox);
        Assert.True(MiniLoading.Instance.Node.IsActive);

        RunSeconds(0.5f);
        Hub.GetScreen<UIMailBox_Controller>(UIKeys.Mailbox);
        Assert.False(MiniLoading.Instance.Node.IsActive);
    }
}
