/*
 * Checks how popups, the back key, overlays and the way home work together. Most tests open popups
 * whose callbacks add letters to one shared string, press back or tap, and compare the string,
 * which shows both who answered and in which order. PopupManager keeps the open popups, while
 * PressBackKeyController keeps the callbacks that a press or NavigateToHomeScreen works through
 * from the top. Where a popup animates, the tests let time pass before they go on.
 */
namespace Vortelin.Tests;

public class PopupTests : GameTest
{
    private string answers = "";

    private static PopupManager Popups => PopupManager.Instance;

    private static PressBackKeyController BackKey => PressBackKeyController.instance;

    [Fact]
    public void The_back_key_answers_the_topmost_of_several_popups()
    {
        Ask("a");
        Popups.CreatePopupMessage("Title", "Text", "", () => answers += "m");
        Ask("b");
        // There are three popups and four presses: the fourth finds nothing and must add nothing.
        for (var press = 0; press < 4; press++)
            PressBack();

        Assert.Equal("-bm-a", answers);
        Assert.Null(TopPopup);
        Assert.False(Popups.canvas.TakesInput);
    }

    [Fact]
    public void A_screen_that_opens_beneath_a_popup_leaves_the_back_key_to_it()
    {
        Ask("a");
        // Registered after the popup, yet still answered after it: popups come before screens
        // whatever the order of opening.
        BackKey.RegisterCallback("screen", () => answers += "s");
        PressBack();
        PressBack();
        Assert.Equal("-as", answers);
    }

    [Fact]
    public void A_dialog_that_opens_beneath_a_popup_leaves_the_title_to_it()
    {
        Popups.CreatePopupMessage("Title", "Text", "", null);
        var beneath = Kit.Heading();
        Kit.Canvas(Node.Create("Screen"), CanvasOrder.ScreenDialog).With(Kit.Dialog(beneath, close: null));
        RunSeconds(0.5f);
        // Only the topmost title is visible. The dialog was opened later but lies beneath, so its
        // title stays at 0 until the popup has closed.
        Assert.Equal(
            (1, 0),
            (OpacityOf(Assert.IsType<PopupMessageController>(TopPopup).textTitle), OpacityOf(beneath))
        );

        PressBack();
        Assert.Equal(1, OpacityOf(beneath));

        // Reads the nearest CanvasGroup above the title. A title without one gives null, which
        // matches neither expected value.
        static float? OpacityOf(Label title) => title.Node.GetInParents<CanvasGroup>()?.Alpha;
    }

    [Fact]
    public void A_wait_covers_the_popup_that_asked_for_it_and_not_the_one_that_ends_it()
    {
        Popups.CreatePopupMessage("Title", "Text", "Sign in", () => { });
        RunSeconds(0.5f);
        // The wait lies over the popups that are open now, so their buttons cannot be tapped. One
        // that is created later lies above the wait and can be answered.
        LoadingCanvas.Instance.Show();
        Assert.DoesNotContain(UiProbe.Tappables(), tappable => tappable.Text == "Sign in");

        Popups.CreatePopupMessage("Title", "That failed", "Well", () => answers += "w");
        RunSeconds(0.5f);
        Finger.Tap("Well");
        Assert.Equal("w", answers);
    }

    [Fact]
    public void A_dialog_can_leave_out_its_submit_button()
    {
        Popups.CreatePopupDialog("Title", "Text", "Yes!", "No!", null, () => answers += "-", hasSubmitBtn: false);
        RunSeconds(0.5f);
        Assert.Equal((false, true), (Shows("Yes!"), Shows("No!")));

        Finger.Tap("No!");
        Assert.Equal("-", answers);
    }

    /// <summary>
    /// An alert that closes takes one click on the mask and answers 0. One that stays open answers
    /// 0 to each of three such clicks; with a cancel button the mask then answers nothing, cancel
    /// gives 1 and OK gives 0, which makes 00010.
    /// </summary>
    [Theory]
    [InlineData(false, "0")]
    [InlineData(true, "00010")]
    public void An_alert_stays_open_only_when_told_to(bool staysOpen, string expected)
    {
        var alert = BasicPopups.Alert.Create();
        void Show(string? cancel) =>
            alert.show("Title", "Text", "OK", cancel ?? "", (_, button) => answers += button, staysOpen);

        alert.show("Title", "Text", "Done", (_, button) => answers += button, staysOpen);
        // Stops as soon as the alert has closed, so the first case clicks once and the second
        // three times.
        for (var tap = 0; tap < 3 && AlertPanel.isShowing(); tap++)
            alert.onMaskClick();
        if (staysOpen)
        {
            Show("Cancel");
            alert.onMaskClick();
            alert.onButtonCancelClick();
            alert.onButtonOkClick();
        }

        Assert.Equal((expected, staysOpen), (answers, AlertPanel.isShowing()));
    }

    [Fact]
    public void The_information_box_takes_a_size_for_one_showing()
    {
        var box = Popups.CreatePopupInfo("Name", "", "Text", size: new Vector2(500, 600));
        Assert.Equal(new Vector2(500, 600), box.panel.Size);
        box.Close();

        box = Popups.CreatePopupInfo("Name", "", "Text");
        RunFrames();
        // The size given to the first box must not carry over; without one, the box fits its short
        // text once a frame has laid it out.
        Assert.True(box.panel.Height < 400 && box.panel.Width != 500);
    }

    [Fact]
    public void Lists_of_rewards_tell_when_they_are_closed()
    {
        List<WSRewardData> rewards = [new(ItemInfo.ItemID.gold, 5)];
        Popups.CreatePopupRewardInfo(rewards, () => answers += "i");
        RunSeconds(0.5f);
        PressBack();
        RunSeconds(0.5f);

        Popups.CreatePopupRewardList(rewards, runScaleAnim: false, onClose: () => answers += "l");
        RunSeconds(2);
        PressBack();

        Popups.CreatePopupRewardShipShard(rewards, onClose: () => answers += "s");
        RunSeconds(2);
        PressBack();

        Assert.Equal("ils", answers);
    }

    [Fact]
    public void A_purchase_without_an_answer_can_be_quoted_and_asked_for_again()
    {
        Popups.CreatePopupValidateIAP();
        var popup = Assert.IsType<PopupIAPValidate>(TopPopup);
        // The buttons to copy and to try again are used only after the popup has waited longer
        // than timeLoading. Copying puts the player's id on the clipboard.
        RunSeconds(popup.timeLoading + 1);
        Finger.Tap("Copy");
        Assert.Equal(Player.userId, Clipboard.Text);

        Finger.Tap("Try again");
        RunSeconds(1);
        Assert.DoesNotContain(popup, Popups.popupsActive);
    }

    [Fact]
    public void Clearing_the_popups_leaves_no_callback_for_the_back_key()
    {
        Ask("a");
        Popups.UnActiveAllPopups();
        PressBack();
        // Clearing is not an answer, so neither callback runs, and the callbacks for the back key
        // must go along with the popups.
        Assert.Equal(("", ""), (answers, BackKey.GetCurrentKeyBackStack()));
    }

    [Fact]
    public void A_dialog_whose_answer_clears_the_popups_and_asks_again_stays_open()
    {
        // This answer runs while the first dialog is still handling its click. Whatever that
        // dialog does afterwards to close must not touch the new one, which the second click then
        // answers.
        void AskAgain()
        {
            Popups.UnActiveAllPopups();
            Ask("b");
        }
        Popups.CreatePopupDialog("Title", "Text", "", "", AskAgain, null);
        Assert.IsType<PopupDialogController>(TopPopup).OnButtonYesClicked();
        Assert.IsType<PopupDialogController>(TopPopup).OnButtonYesClicked();
        Assert.Equal("+b", answers);
    }

    [Fact]
    public void Toasts_hurry_their_elders_and_close_themselves_even_while_time_stands_still()
    {
        Time.Scale = 0;
        for (var i = 0; i < 3; i++)
            Popups.CreateToast("Toast");
        // The oldest comes first: two newer toasts have raised its speed to 3, one has raised the
        // second to 2, and the newest plays at 1. With Time.Scale at 0, they can close only on
        // unscaled time.
        Assert.Equal([3, 2, 1], Popups.popupsActive.Cast<ToastController>().Select(toast => toast.animator.Speed));
        RunUntil(() => TopPopup == null, timeLimit: 4);
    }

    [Fact]
    public void The_back_key_waits_for_every_overlay_layer_and_a_popup_drops_them_all()
    {
        BackKey.RegisterCallback("screen", () => answers += "s");
        var overlay = ScreenOverlayCanvasManager.Instance;
        overlay.SetLayerVisible(true);
        overlay.SetLayerVisible(true);
        // Layers are counted: two shown and one hidden leave one, which still holds back the key.
        // The toast below drops the remaining layer, and the next press reaches the screen.
        overlay.SetLayerVisible(false);
        PressBack();
        Assert.Equal("", answers);

        Popups.CreateToast("Toast");
        PressBack();
        Assert.Equal("s", answers);
    }

    [Fact]
    public void Going_home_closes_each_screen_and_drops_one_that_throws()
    {
        // The home entry marks where closing stops, so its callback must not run.
        BackKey.RegisterCallback(PressBackKeyController.HomeEntry, () => answers += "quit");
        BackKey.RegisterCallback("broken", () => throw new InvalidOperationException());
        Ask("a");
        BackKey.NavigateToHomeScreen(() => answers += " home");
        RunSeconds(1);

        Assert.Equal("-a home", answers);
        // The callback that throws is dropped and recorded as one defect, and the way home still
        // reaches its end.
        Assert.Single(TakeDefects());
    }

    [Fact]
    public void Going_home_closes_a_screen_that_returns_from_under_another()
    {
        BackKey.RegisterCallback(PressBackKeyController.HomeEntry, () => answers += "quit");
        // The list returns only when this hiding has finished. Going home has to wait for that and
        // then close the list too, instead of arriving beforehand.
        Scheduler.Run(CommonTweenFunction.Hide(null, null, onFinished: () => Ask("list")));
        BackKey.NavigateToHomeScreen(() => answers += " home");
        RunSeconds(1.5f);

        Assert.Equal("-list home", answers);
    }

    [Fact]
    public void Going_home_leaves_no_screen_while_one_above_it_still_closes()
    {
        BackKey.RegisterCallback(PressBackKeyController.HomeEntry, () => answers += "quit");
        Ask("below");
        // While this hiding runs, the popup below must not be answered yet, hence above comes
        // before -below.
        Scheduler.Run(CommonTweenFunction.Hide(null, null, onFinished: () => answers += "above "));
        BackKey.NavigateToHomeScreen(() => answers += " home");
        RunSeconds(1.5f);

        Assert.Equal("above -below home", answers);
    }

    [Fact]
    public void Going_home_ends_when_the_player_leaves_for_a_battle()
    {
        Scenes.Register("Battle", _ => BackKey.RegisterCallback("pause", () => answers += "paused"));
        // The screen takes itself off when it is closed, and then the battle loads and registers
        // its pause. Going home must neither press that pause nor report its arrival.
        BackKey.RegisterCallback("screen", () => BackKey.RemoveCallback("screen"));
        BackKey.NavigateToHomeScreen(() => answers += "home");
        SceneLoader.Instance.LoadLevel("Battle");
        RunSeconds(3);

        Assert.Equal("", answers);
    }

    /// <summary>
    /// Records a plus with the name for yes, and a minus for no or the back key.
    /// </summary>
    private void Ask(string name) =>
        Popups.CreatePopupDialog("Title", "Text", "", "", () => answers += "+" + name, () => answers += "-" + name);
}
