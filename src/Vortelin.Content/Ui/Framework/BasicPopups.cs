/*
 * Builds the node trees of the toast, message, dialog and alert, and a manager that is handed the
 * templates of many popups, though not the alert's. A builder lays out its parts, keeps hold of
 * them through As(out ...), attaches a controller with those parts in its fields, and only then
 * wires clicks or a clip's end to the controller's methods, since these need the controller to
 * exist. PopUp gives the message and the dialog their dimmer and opening clip, and other popup
 * classes call it too. The toast and the alert arrange their own.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The toast, the message and the dialog, and the canvas that all popups open on.</summary>
public static class BasicPopups
{
    private const float ButtonWidth = 270;
    private const int MostMessageLines = 16;
    /// <summary>
    /// The length of the toast's one clip, and so the toast's lifetime, since the end of the clip
    /// closes it. It must stay above 0.65, or the time of leaving (ToastSeconds - 0.4) would fall
    /// before the key at 0.25.
    /// </summary>
    private const float ToastSeconds = 2.4f;

    public static readonly Template<ToastController> Toast = new("Toast", BuildToast);
    public static readonly Template<PopupMessageController> Message = new("PopupMessage", BuildMessage);
    public static readonly Template<PopupDialogController> Dialog = new("PopupDialog", BuildDialog);

    /// <summary>An alert on a canvas of its own. It starts hidden, and outlives its scene.</summary>
    public static readonly Template<AlertPanel> Alert = new(nameof(AlertPanel), BuildAlert);

    public static readonly Template<PopupManager> Manager = new(
        nameof(PopupManager),
        node =>
        {
            var canvas = Canvas(node, CanvasOrder.Popups);
            // The shade starts fully clear and lets the pointer through, so that the canvas does
            // not swallow taps meant for the screen below while no popup is open.
            var shade = Dimmer(0);
            shade.CatchesPointer = false;
            node.Add(shade);
            // The template fields of the other popup classes are read when this lambda runs, not
            // when the Manager field is initialised.
            return node.Attach(
                new PopupManager
                {
                    canvas = canvas,
                    shade = shade,
                    toastPrefab = Toast,
                    popupMessagePrefab = Message,
                    popupDialogPrefab = Dialog,
                    popupBossRaidTicketPrefab = RaidScreen.TicketPopup,
                    popupInfoPrefab = InfoPopups.Info,
                    popupInfoEquipmentPrefab = InfoPopups.Equipment,
                    popupRewardInfoPrefab = InfoPopups.Rewards,
                    popupLoginPrefab = InfoPopups.AccountLink,
                    popupIAPValidate = InfoPopups.Purchase,
                    rewardDetailPanel = RewardPopups.Detail,
                    popupRewardDronePanel = RewardPopups.Pet,
                    popupRewardListPanel = RewardPopups.List,
                    popupRewardShipShardPanel = RewardPopups.SoulstoneList,
                    popupRewardSelectSoul = RewardPopups.SoulstonePicker,
                }
            );
        }
    );

    /// <summary>Makes a node a popup: a dimmer over the screen, and a box that pops up at each opening.</summary>
    public static void PopUp(Node node, Node box)
    {
        node.Fill().Add(Dimmer(), box);
        // The box grows from 0.7 of its size to 1 in 0.22 seconds, and OutBack carries it a little
        // past 1 on the way. The dimmer is not scaled, so it covers the screen from the first
        // frame. Real time keeps the clip running even if game time is slowed or stopped.
        var pop = new Clip("Show", 0.22f).Scale(box, (0, 0.7f), (0.22f, 1, Ease.OutBack));
        node.Attach(new Animator { UsesRealTime = true }).Add(pop);
    }

    /// <summary>
    /// The minimum height keeps the box from collapsing around a very short message, and longer
    /// text grows it up to the line limit.
    /// </summary>
    private static Label MessageText() => Body(lines: MostMessageLines).Sized(30).MinSize(height: 110);

    private static PopupMessageController BuildMessage(Node node)
    {
        // The button is made without a caption. The controller gets its label as textSubmitButton,
        // so the words can differ from one opening to the next.
        var ok = Button(Tone.Confirm).Width(ButtonWidth).Named("Submit");
        // The Kit prefix tells the layout method from the Dialog template of this class. With
        // close: null the submit button is the one way out that is wired here.
        PopUp(node, Kit.Dialog(Heading().As(out var title), close: null, MessageText().As(out var message), ok));

        var popup = node.Attach(
            new PopupMessageController
            {
                textTitle = title,
                textMessage = message,
                textSubmitButton = ok.Label,
            }
        );
        ok.Clicked += popup.OnButtonSubmitClicked;
        return popup;
    }

    private static PopupDialogController BuildDialog(Node node)
    {
        var cancel = Button(Tone.Danger).Width(ButtonWidth).Named("Cancel");
        var submit = Button(Tone.Confirm).Width(ButtonWidth).Named("Submit");
        PopUp(
            node,
            Kit.Dialog(
                Heading().As(out var title),
                close: null,
                MessageText().As(out var message),
                Row(gap: 24, cancel, submit)
            )
        );

        // The controller gets both the buttons and their labels, so it can change the words or act
        // on a whole button.
        var popup = node.Attach(
            new PopupDialogController
            {
                textTitle = title,
                textMessage = message,
                textSubmitButton = submit.Label,
                textCancelButton = cancel.Label,
                objButtonSubmit = submit,
                objButtonCancel = cancel,
            }
        );
        submit.Clicked += popup.OnButtonYesClicked;
        cancel.Clicked += popup.OnButtonNoClicked;
        return popup;
    }

    private static AlertPanel BuildAlert(Node node)
    {
        // Side by side, the three buttons and their gaps would take 3 x 270 + 2 x 24 = 858 units.
        // The controller gets each one apart, and so can choose which to show.
        var done = Button(Tone.Confirm).Width(ButtonWidth).Named("Done");
        var cancel = Button(Tone.Danger).Width(ButtonWidth).Named("Cancel");
        var ok = Button(Tone.Confirm).Width(ButtonWidth).Named("Ok");
        var box = Kit.Dialog(
            Heading().As(out var title),
            close: null,
            MessageText().As(out var message),
            Row(gap: 24, done, cancel, ok)
        );
        // One order above the popups' canvas, so an alert covers an open popup. The tap area lies
        // between the dimmer and the box: a tap beside the box reaches onMaskClick, while a tap on
        // a button reaches the button.
        Canvas(node, CanvasOrder.Popups + 1).With(Dimmer(), TapArea().As(out var mask), box);
        var alert = node.Attach(
            new AlertPanel
            {
                _title = title,
                _message = message,
                _buttonDone = done,
                _buttonOk = ok,
                _buttonCancel = cancel,
            }
        );
        done.Clicked += alert.onButtonDoneClick;
        ok.Clicked += alert.onButtonOkClick;
        cancel.Clicked += alert.onButtonCancelClick;
        mask.Clicked += alert.onMaskClick;
        return alert;
    }

    private static ToastController BuildToast(Node node)
    {
        var slip = Panel(Text(lines: 3).As(out var text)).Width(620).At(Anchor.Center).Grouped(out var group);
        // The toast lies over the screen while it lasts, and taps must still reach what is under
        // it.
        group.BlocksPointer = false;
        node.At(Anchor.Center).Add(slip);

        var animator = node.Attach(new Animator { UsesRealTime = true });
        // The controller is attached before the clip is made, because the end of the clip calls
        // toast.Close.
        var toast = node.Attach(new ToastController { textToast = text, animator = animator });
        // With 2.4 seconds in all, leaving is 2.0: the slip rises from -480 to -410 in the first
        // 0.25 seconds, drifts to -380 until 2.0, then speeds up to -270 while its alpha falls
        // from 1 to 0.
        const float leaving = ToastSeconds - 0.4f;
        animator.Add(
            new Clip("Show", ToastSeconds)
                // Below the dialogs, whose words it would cover.
                .MoveY(
                    slip,
                    (0, -480),
                    (0.25f, -410, Ease.OutCubic),
                    (leaving, -380),
                    (ToastSeconds, -270, Ease.InQuad)
                )
                .Track(alpha => group.Alpha = alpha, (0, 0), (0.15f, 1), (leaving, 1), (ToastSeconds, 0))
                .AtEnd(toast.Close)
        );
        return toast;
    }
}
