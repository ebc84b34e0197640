/*
 * Names the pictures of the cash shop, its offers, the piggy bank and two shop shelves, and pairs
 * each with a delegate that brings a session to the right screen. The delegates go through
 * OpenMenu, which hands back the hub that screens are shown from, and edit the game's data through
 * its singletons. The data is set before the screen is triggered, because a delegate then only
 * waits and taps; OpenSubscription is the exception and refills a card that is already on show.
 * TapInTurn does the closing waits and taps for most of them.
 */
namespace Vortelin.Playtest;

/// <summary>The cash shop, the offers and the packs.</summary>
internal sealed class OfferGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("offers-cash", session => Open(session, UIKeys.CashShop)),
            new("offers-cash-gold", session => Open(session, UIKeys.CashShop, "@Carousel/Next", "@GoldTab")),
            new("offers-cash-diamonds", session => Open(session, UIKeys.CashShop, "@Carousel/Previous", "@DiamondTab")),
            new("offers-subscription", OpenSubscription),
            new("offers-remove-ads", OpenRemoveAds),
            new("offers-starter-offer", session => Open(session, UIKeys.SpecialOffer)),
            new("offers-none", OpenWithoutOffers),
            new("offers-weekly", session => Open(session, UIKeys.SpecialOffer, "@WeeklyOfferTab")),
            new("offers-detail", session => Open(session, UIKeys.SpecialOffer, "@DailyOfferTab", "@Details")),
            new("offers-piggy", session => OpenPiggy(session, level: 0, saved: 180)),
            new("offers-piggy-full", session => OpenPiggy(session, level: 2, saved: 2000)),
            new("offers-piggy-done", session => OpenPiggy(session, level: 3, saved: 0)),
            new("offers-monthly", session => Open(session, UIKeys.MonthlyPack)),
            new("offers-starter-pack", session => Open(session, UIKeys.StarterPack)),
            new("offers-upgrade-pack", session => OpenMenu(session).ShowGuiUpgradePack()),
            new("offers-chapter", session => Open(session, UIKeys.ChapterPack)),
            new("offers-shelf-packs", session => OpenShelf(session, "@ChapterPackShelf")),
            new("offers-shelf-gold", session => OpenShelf(session, "@GoldShelf")),
        ];

    /// <summary>
    /// The menu is opened anew for each picture, so edits to the data belong after this call and
    /// before a screen is shown.
    /// </summary>
    private static MainMenuScreenController OpenMenu(Session session) =>
        session.OpenMenu(maps: 20, level: 12, data => data.loginCount = 3);

    /// <summary>
    /// Shows one screen with some things already bought, then taps through the targets in order.
    /// The taps may be left out, and then it only waits.
    /// </summary>
    private static void Open(Session session, string key, params string[] taps)
    {
        var hub = OpenMenu(session);
        var data = DataManager.Instance;
        var card = data.playerData.MonthlyPackData.MonthlyCardData;
        // The card is marked as paid and its expiry is worked out from the present time, so it
        // counts as running whenever the pictures are taken.
        card.SetIsPaid(true);
        card.CalculateExpiredDate(DateTimeHelper.Instance.GetTimeNow());
        data.cashShopData.specialPacks[0].FinishBoughtSpecialPack();
        var weekly = data.specialOfferPackData.specialOffers.Find(offer =>
            offer.type == SpecialOfferPackType.WeeklyOffer
        );
        // Only the last weekly pack is marked as bought, which leaves any others on sale. Without
        // a weekly offer the step is skipped.
        weekly?.MarkBought(weekly.packs[^1].packageId);
        hub.TriggerShowUI(key);
        TapInTurn(session, taps);
    }

    /// <summary>
    /// Open can't serve here, since it shows the screen before the caller could empty the list.
    /// </summary>
    private static void OpenWithoutOffers(Session session)
    {
        var hub = OpenMenu(session);
        DataManager.Instance.specialOfferPackData.specialOffers.Clear();
        hub.TriggerShowUI(UIKeys.SpecialOffer);
    }

    /// <summary>No table has a subscription, so the first period pack is made into one.</summary>
    private static void OpenSubscription(Session session)
    {
        // The same id has to go into the pack table, the price table and the card's data below, or
        // the card would be looked up under an id that has no price.
        const string Subscription = "com.tallowfern.brivel.weeklysub1";
        Open(session, UIKeys.CashShop, "@Carousel/Next");
        GameInformation.instance.cashShopInfo.weeklyPacks[0].packageId = Subscription;
        GameInformation.instance.IapPriceDefault.DictIapPriceDefault[Subscription] = 1.49f;
        // Both lookups take the first match and throw if there is none, so the shop must already
        // be open with its pack cards present.
        Scenes
            .FindAll<WeeklyPackController>()[0]
            .SetData(
                Scenes.FindAll<SpecialPackController>()[0].specialPackUIInfo.packs[0],
                new() { packageId = Subscription }
            );
        session.Wait(0.5f);
    }

    /// <summary>It is sold only where there are ads.</summary>
    private static void OpenRemoveAds(Session session)
    {
        // The file is written while the game is stopped, so that the next start finds it. It
        // replaces the whole file, and the setting stays there for whatever runs later on the same
        // data folder.
        session.QuitGame();
        File.WriteAllText(
            Path.Combine(session.Host.DataFolder, "remote-config.json"),
            """{ "ad_show_frequency_v2": 3 }"""
        );
        session.StartGame();
        Open(session, UIKeys.CashShop, "Remove ads");
    }

    private static void OpenPiggy(Session session, int level, int saved)
    {
        var hub = OpenMenu(session);
        DataManager.Instance.playerData.piggyLevelIndex = level;
        // The list is replaced by one entry whose level equals piggyLevelIndex, so the savings
        // belong to the current level: the full bank is level 2 with 2000.
        DataManager.Instance.playerData.listPiggySpent = [new() { levelIdx = level, piggySpent = saved }];
        hub.TriggerShowUI(UIKeys.PiggyBank);
        TapInTurn(session);
    }

    private static void OpenShelf(Session session, string toggle)
    {
        OpenMenu(session).GoToScreen(ScreenID.ShopSoulstone);
        TapInTurn(session, toggle);
    }

    /// <summary>
    /// The first wait gives the screen time to appear, and the wait after each tap lets its effect
    /// show before the next target is sought. Two taps take at least 1.5 + 2 × 1 = 3.5 seconds.
    /// </summary>
    private static void TapInTurn(Session session, params string[] targets)
    {
        session.Wait(1.5f);
        foreach (var target in targets)
        {
            session.Tap(target);
            session.Wait(1);
        }
    }
}
