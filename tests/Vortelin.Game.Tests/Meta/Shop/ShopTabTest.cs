/*
 * Opens the shop screen and gives derived tests the steps they share. One<T> backs Panel and fails
 * unless exactly one such component is in the scenes.
 */
namespace Vortelin.Tests;

/// <summary>The base of tests that work the shop's tab.</summary>
public abstract class ShopTabTest : MenuTest
{
    protected static ShopData Shop => Data.shopData;
    protected static ShopPanelController Panel => One<ShopPanelController>();

    /// <summary>Opens the shop with no sale or point event running.</summary>
    protected static void OpenShop()
    {
        OpenMenu();
        (Data.metaEvent_04_Data, Data.metaEvent_05_Data) = (null, null);
        Hub.GoToScreen(ScreenID.ShopSoulstone);
        RunSeconds(1.5f);
    }

    protected static void RefreshShop()
    {
        Panel.RefreshList();
        RunUntil(() => !Panel.isRefreshing);
    }

    protected static T One<T>()
        where T : Component => Scenes.FindAll<T>().Single();

    protected static void ScrollAndTap(Node button)
    {
        // The finger needs the button on screen, so the scroll gets 0.3 s to settle first.
        Panel._scrollRectComponent.EnsureScrollVisible(button, 400);
        RunSeconds(0.3f);
        Finger.Tap(button);
    }

    protected static void WatchVideo()
    {
        // Waits half a second longer than the tip card before backing out.
        RunSeconds(TipCard.Duration + 0.5f);
        PressBack();
    }
}
