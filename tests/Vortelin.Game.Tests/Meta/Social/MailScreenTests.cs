/*
 * Drives the mailbox through its screen: mails are put straight into the data, OpenMail shows the
 * box over the menu, and Tap presses buttons by their text while game time runs on. The asserts
 * then look at the saved data or at the texts on screen. Some tests call StartGame again while a
 * popup is still open, to show that a claim doesn't depend on the player closing it.
 */
using static Vortelin.Game.ItemInfo.ItemID;
using static Vortelin.Game.MailDetail;

namespace Vortelin.Tests;

public sealed class MailScreenTests : MenuTest
{
    private const int Day = 24 * 3600;

    private static MailBoxData Box => Data.mailBoxData;

    [Fact]
    public void A_message_is_kept_by_Close_and_removed_by_Delete()
    {
        Box.CreateAndAddNewMail("Veza", MailType.Message, null, Day);
        OpenMail();

        Tap("Read", "Close");
        Assert.Single(Box.listMails);
        Tap("Read", "Delete");
        Assert.Empty(Box.listMails);
        Assert.Null(TopPopup);
    }

    [Fact]
    public void A_pack_is_saved_whole_before_its_first_popup_closes()
    {
        // Picks a pack with gold somewhere after its first reward, so the total can only be right
        // if the rewards behind the first popup were paid too.
        var pack = Enum.GetValues<ItemInfo.ItemID>()
            .First(id =>
                id >= IAP_PACKAGE_DAILY_OFFER_1 && Contents(id).Skip(1).Any(reward => reward.QuantityOf(gold) > 0)
            );
        var expected = Player.gold + Contents(pack).Sum(reward => reward.QuantityOf(gold));
        Box.CreateAndAddNewMail("System", MailType.SpecialPack, new(pack, 1), Day);
        OpenMail();

        Tap("Claim");
        // The game starts anew with the reward popup still open, so gold that was granted only on
        // closing it would be missing below.
        StartGame();

        Assert.Equal(expected, Player.gold);
        Assert.DoesNotContain(Box.listMails, mail => mail.Pack != null);
    }

    [Fact]
    public void Soulstones_of_choice_are_paid_once_though_the_game_ends_in_their_picker()
    {
        Box.CreateAndAddNewMail("System", MailType.League, new(RandomSoulStone, 9), Day);
        OpenMail();

        Tap("Claim");
        // The picker is left without a choice; all 9 stones must still land on the first mount,
        // and the mail must be gone so that they can't be claimed twice.
        StartGame();

        Assert.Equal(9, Data.mountData.listMountDetail[0].soulStone);
        Assert.Empty(Box.listMails);
    }

    [Fact]
    public void Claiming_all_leaves_eggs_and_an_expired_mail_goes()
    {
        // Lives for one second and so runs out during RunSeconds below; the diamonds must stay as
        // they were, while the gold rises by 20 × 10 = 200.
        Box.CreateAndAddNewMail("System", MailType.League, new(diamond, 7), 1);
        for (var i = 0; i < 20; i++)
            Box.CreateAndAddNewMail("System", MailType.League, new(gold, 10), Day);
        Box.CreateAndAddNewMail("System", MailType.Person, new(goldEgg, 1), Day);
        var before = (Player.gold, Player.diamond);
        OpenMail();
        RunSeconds(1);

        Tap("Claim all");

        Assert.Equal((before.gold + 200, before.diamond), (Player.gold, Player.diamond));
        Assert.Equal(goldEgg, Assert.Single(Box.listMails).reward?.item?.infoId);
    }

    [Fact]
    public void Whoever_clicks_on_at_one_spot_claims_one_mail_after_another()
    {
        for (var i = 0; i < 9; i++)
            Box.CreateAndAddNewMail("System", MailType.League, new(gold, 10), Day);
        OpenMail();
        RunSeconds(1);

        // Only this first tap looks for the button by its text; the ones in the loop hit the same
        // spot again, whatever is there by then.
        Finger.Tap("Claim");
        for (var clicks = 0; clicks < 20; clicks++)
        {
            RunSeconds(0.3f);
            Finger.Tap(Input.PointerPosition);
        }

        // Of 9 mails at most 5 may be left, so the 21 taps must have claimed at least 4.
        Assert.InRange(Box.listMails.Count, 0, 5);
    }

    [Fact]
    public void Gifts_of_a_purchase_show_up_in_the_open_box()
    {
        OpenMail();

        IAPManager.instance.OnPurchaseCompleted(new(Products.DiamondPack(4), "a large pack", Clock.UtcNow));
        RunSeconds(1);
        // Presses back until nothing, or just a toast, is on top, and gives each popup a second to
        // go before looking again.
        for (; TopPopup is not (null or ToastController); RunSeconds(1))
            PressBack();

        Assert.NotEmpty(Box.listMails);
        Assert.True(Shows(Loc.Get("UI/MailVip")));
    }

    [Fact]
    public void What_midnight_brings_shows_up_in_the_open_box()
    {
        OpenMail();
        // Seven days to live, so that moving the clock on by one day doesn't make the mail expire.
        Box.CreateAndAddNewMail("System", MailType.League, new(gold, 10), 7 * Day);

        TestClock.Set(TestClock.UtcNow.AddDays(1));
        RunSeconds(2);

        Assert.True(Shows(Loc.Get("UI/MailLeague")));
    }

    private static List<WSRewardData> Contents(ItemInfo.ItemID pack)
    {
        ItemInfo.GetListRewardIAPPackage(pack, out var contents);
        return contents;
    }

    private static void OpenMail()
    {
        OpenMenu();
        Show(UIKeys.Mailbox);
    }

    private static void Tap(params string[] texts)
    {
        foreach (var text in texts)
        {
            Finger.Tap(text);
            // Lets the screen settle, since the next text may belong to a popup that the last tap
            // has opened.
            RunSeconds(0.6f);
        }
    }
}
