/*
 * Opens the shop at a chosen tab, with the data altered first where a tab needs stock, frames or
 * tickets. Open is the base of all these pictures. Some methods then go on inside the tab, by
 * scrolling, asking for help or tapping, and StartAPick carries on from where OpenSuperBonus ends.
 */
using static Vortelin.Game.ShopPanelController;

namespace Vortelin.Playtest;

/// <summary>The shop's tabs.</summary>
internal sealed class ShopGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("shop-daily", session => Open(session, ShopTabId.Daily, SellOutASlot)),
            new(
                "shop-eggs",
                session =>
                    Open(
                        session,
                        ShopTabId.Gacha,
                        data => data.playerData.AddStackableItemNum(ItemInfo.ItemID.petEgg1, 12)
                    )
            ),
            new("shop-egg-banner", ExplainTheBanner),
            new("shop-chests", ScrollToTheChests),
            new("shop-frames", session => Open(session, ShopTabId.Decoration, HoldTwoFrames)),
            new("shop-super-bonus", OpenSuperBonus),
            new("shop-super-bonus-pick", StartAPick),
        ];

    private static void Open(Session session, ShopTabId section, Action<DataManager>? prepare = null)
    {
        var hub = session.OpenMenu(maps: 20, level: 12, prepare);
        // The tab is chosen before the shop is shown, so that the shop comes up on it.
        GoToTab(section);
        hub.GoToScreen(ScreenID.ShopSoulstone);
        session.Wait(1.5f);
    }

    /// <summary>
    /// Zero packs left makes the fifth slot, index 4, sold out.
    /// </summary>
    private static void SellOutASlot(DataManager data) => data.shopData.dailyShopV2.items[4].numberOfPacks = 0;

    private static void ScrollToTheChests(Session session)
    {
        Open(session, ShopTabId.Gacha, data => data.playerData.AddStackableItemNum(ItemInfo.ItemID.equipmentEgg2, 14));
        var shop = MainMenuScreenController.instance.tabBarPanelController.GetShopPanel();
        // The panel must be on show by now, for the target is found among live nodes and First
        // throws if there is none. If there is no panel the scroll is skipped and the target isn't
        // sought.
        shop?._scrollRectComponent.EnsureScrollVisible(new Target("@RoyalEgg").Nodes().First(), JumpMargin);
    }

    private static void ExplainTheBanner(Session session)
    {
        Open(session, ShopTabId.Gacha);
        // The help is called directly on the controller. If none is found nothing opens, and the
        // picture shows the plain tab.
        Scenes.Find<ShopEggTabController>()?.OnTLDBHelp();
        session.Wait(1);
    }

    private static void HoldTwoFrames(DataManager data)
    {
        data.frameData.selectedFrame = FrameId.Gold;
        // The list is replaced, so exactly two frames are held: one owned, which is also the
        // selected one, and one hired with time left.
        data.frameData.frames =
        [
            new() { id = FrameId.Gold, availableState = FrameAvailableState.Owned },
            new()
            {
                id = FrameId.Gothic,
                availableState = FrameAvailableState.Hired,
                timeLeft = 400_000,
            },
        ];
    }

    private static void OpenSuperBonus(Session session)
    {
        Open(
            session,
            ShopTabId.Gacha,
            data =>
            {
                // The tickets are given before the pick, and both are done before the shop opens.
                data.shopData.superBonusData.ticket = 50;
                data.shopData.superBonusData.Pick(place: 2);
            }
        );
        session.Tap("Prizes");
    }

    private static void StartAPick(Session session)
    {
        OpenSuperBonus(session);
        session.Tap("Pick a card");
        // The pick is left to play for 2.5 seconds.
        session.Wait(2.5f);
    }
}
