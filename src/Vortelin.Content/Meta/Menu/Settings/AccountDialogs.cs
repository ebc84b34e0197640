/*
 * Builds three dialogs as node trees and ties each to the controller that drives it. The
 * change-name dialog is a template, built from the node it is given, while the other two come from
 * plain calls whose result the caller must place in its own tree. Each builder keeps the live
 * parts through As(out ...), hands them to the controller, and connects the buttons last, because
 * the handlers are methods of that controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The dialogs that the settings lead to: a new name, deleting the account, and the credits.</summary>
internal static class AccountDialogs
{
    /// <summary>
    /// Each role serves as two text keys: "Game" gives Credits/Game for the gold caption and
    /// Credits/GameNames for the names under it, so a new role needs both texts. The array order is
    /// the order on screen.
    /// </summary>
    private static readonly string[] CreditRoles = ["Game", "Art", "Music", "Tools", "Type", "Thanks"];

    public static readonly Template<UIChangeNameController> ChangeName = new("ChangeName", BuildChangeName);

    public static UIDeleteAccountController DeleteAccount()
    {
        var box = Dialog(
            Heading("Setting/DeleteAccountTitle"),
            CloseButton().As(out var close),
            Icon(UiIcon.Warning, 130),
            Body("Setting/DeleteAccountText"),
            TextField("Setting/DeleteHint", NewAccount.LongestName).Named("DeleteWord").As(out var word),
            Row(
                Button(Tone.Quiet, "Setting/GiftCodeClear").As(out var clear),
                Button(Tone.Danger, "Setting/DeleteForever").As(out var submit)
            )
        );
        // OverScreen has to run before the controller is created, since it yields the dimmer that
        // the controller holds beside the box.
        var dialog = Widgets
            .OverScreen(box, out var dimmer)
            .Attach(
                new UIDeleteAccountController
                {
                    contentPanel = box,
                    backgroundImg = dimmer,
                    inputCommand = word,
                }
            );
        close.Clicked += dialog.OnButtonCloseClicked;
        clear.Clicked += dialog.OnClickButtonClear;
        submit.Clicked += dialog.OnClickButtonSubmit;
        return dialog;
    }

    public static UICreditController Credits()
    {
        var entries = CreditRoles.Select(role =>
            Column(gap: 2, Caption($"Credits/{role}").Tint(Palette.Gold), Body($"Credits/{role}Names"))
        );
        var box = Dialog(
            Heading("Setting/Credits"),
            CloseButton().As(out var close),
            Mascot(3),
            Inset(List([.. entries]).Grow()).Height(570)
        );
        var dialog = Widgets
            .OverScreen(box, out var dimmer)
            .Attach(new UICreditController { contentPanel = box, backgroundImg = dimmer });
        close.Clicked += dialog.OnButtonCloseClicked;
        return dialog;
    }

    /// <summary>
    /// The stack is 220 high, less than the 340 given to the glow and the 300 given to the
    /// portrait, so the art takes up less height in the dialog than its own size.
    /// </summary>
    private static Node Mascot(int stage)
    {
        var mascot = Stack(Glow(340)).Height(220);
        Creature.Portrait(mascot, 300, 300).Show("Creatures/Mounts/Brivel_00", stage);
        return mascot;
    }

    private static UIChangeNameController BuildChangeName(Node node)
    {
        var box = Dialog(
            Heading("Setting/ChangeName"),
            CloseButton().As(out var close),
            Mascot(1),
            Body("Setting/ChangeNameText"),
            TextField("LoginIntroRegister/NamePlaceholder", NewAccount.LongestName).Named("NewName").As(out var name),
            Row(Caption("UI/First time change name bonus:"), Amount(UiIcon.Diamond, Text().As(out var bonus)))
                .As(out var hint),
            Button(
                    Tone.Confirm,
                    Caption().As(out var action),
                    Amount(Icon(UiIcon.Diamond, 42).As(out var diamond), Text().As(out var price))
                )
                .Width(320)
                .Named("SubmitName")
                .As(out var submit)
        );
        // Modal receives the close button as an argument, which is why this builder, unlike the
        // two above, joins only the submit button by hand. The hint is the whole bonus row, so the
        // controller can treat its caption and amount as one piece.
        var dialog = Widgets.Modal(
            node.Hidden(),
            close,
            new UIChangeNameController
            {
                contentPanel = box,
                hintArea = hint,
                txtBonusPrice = bonus,
                txtChangeName = action,
                txtPrice = price,
                imgCurrency = diamond,
                inputName = name,
            }
        );
        submit.Clicked += dialog.OnClickButtonSubmit;
        return dialog;
    }
}
