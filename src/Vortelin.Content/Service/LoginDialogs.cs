/*
 * Builds the language list, the notice about saves and the gift code entry as templates. Each
 * dialog puts a canvas on its node, adds a dimmer and a dialog box, and attaches a controller that
 * receives both. Button clicks are connected last, because they call the controller's methods. The
 * gift code entry has more layers than the others: a manager on the outer node, a controller on
 * the screen inside it, and an input component that holds the text boxes.
 */
namespace Vortelin.Content;

/// <summary>The dialogs that the title screen opens: the languages, the notice about saves and the gift code.</summary>
public static class LoginDialogs
{
    /// <summary>
    /// One canvas order for all three dialogs, so none of them is placed above another by this
    /// value.
    /// </summary>
    private const int Order = 500;
    private const int GiftCodeBoxes = 3;
    private const float ButtonWidth = 270;

    public static readonly Template<UILanguageRowController> LanguageRow = new("LanguageRow", BuildLanguageRow);
    public static readonly Template<UILanguageController> Languages = new("Languages", BuildLanguages);
    public static readonly Template<ImportDataDialogController> Notice = new("SaveNotice", BuildNotice);
    public static readonly Template<UIGiftCodeManager> GiftCode = new("GiftCodeEntry", BuildGiftCode);

    /// <summary>
    /// The name label is part of the toggle, so the whole card reacts to a tap. The controller gets
    /// the label separately to set its text.
    /// </summary>
    private static UILanguageRowController BuildLanguageRow(Node node)
    {
        var name = Kit.Text();
        var toggle = Kit.Toggle(Kit.LitCard(), Kit.Card(), name).Height(84);
        node.Add(toggle);
        return node.Attach(new UILanguageRowController { toggle = toggle, txtName = name });
    }

    /// <summary>
    /// The list is left empty here. The controller receives the row template and the toggle group,
    /// and the rows are made from those.
    /// </summary>
    private static UILanguageController BuildLanguages(Node node)
    {
        Kit.Canvas(node, Order);
        node.Add(
            Kit.Dimmer().As(out var dimmer),
            Kit.Dialog(
                    Kit.Heading("Login/ChooseLanguage"),
                    Kit.CloseButton().As(out var close),
                    Kit.Inset().As(out var list),
                    Kit.Button(Tone.Confirm, "UI/Ok").Width(ButtonWidth).As(out var submit)
                )
                .As(out var dialog)
        );

        // The toggle group is attached to the list itself, which makes the list node the owner of
        // the choice among the rows.
        var screen = node.Attach(
            new UILanguageController
            {
                panelContents = dialog,
                imageBackground = dimmer,
                toggleGroup = list.Attach(new ToggleGroup()),
                rowTemplate = LanguageRow,
            }
        );
        close.Clicked += screen.OnCloseClicked;
        submit.Clicked += screen.OnSubmitClicked;
        return screen;
    }

    /// <summary>
    /// Starts hidden and is built without a close button, so the player answers it with one of the
    /// two buttons in the row.
    /// </summary>
    private static ImportDataDialogController BuildNotice(Node node)
    {
        Kit.Canvas(node, Order);
        node.Hidden()
            .Add(
                Kit.Dimmer().As(out var dimmer),
                Kit.Dialog(
                        Kit.Heading("Login/NoticeTitle"),
                        close: null,
                        Kit.Body("Login/NoticeText"),
                        Kit.Row(
                            Kit.Button(Tone.Info, "Login/MoreInfo").Width(ButtonWidth).As(out var more),
                            Kit.Button(Tone.Confirm, "UI/Ok").Width(ButtonWidth).As(out var ok)
                        )
                    )
                    .As(out var dialog)
            );
        // Without an address in the settings there is nothing to open, so the button is switched
        // off and OK remains alone.
        more.Node.SetActive(Services.Settings.OfflineNoticeAddress != "");

        var notice = node.Attach(new ImportDataDialogController { panelContents = dialog, imageBackground = dimmer });
        more.Clicked += notice.OnButtonMoreInfoClick;
        ok.Clicked += notice.OnButtonOKClick;
        return notice;
    }

    /// <summary>
    /// The order of steps matters here: the input, the screen around it, the controller, the boxes,
    /// and then AssignItems.
    /// </summary>
    private static UIGiftCodeManager BuildGiftCode(Node node)
    {
        Kit.Canvas(node, Order);
        // Created ahead of the dialog because it is needed twice, as a part of the layout and as a
        // field of the controller.
        var input = Kit.Row().Attach(new UIGiftCodeControllerInput());
        var screen = Kit.Stack(
                Kit.Dimmer().As(out var dimmer),
                Kit.Dialog(
                        Kit.Heading("Setting/GiftCode"),
                        Kit.CloseButton().As(out var close),
                        Kit.Icon(UiIcon.Gift, 120),
                        Kit.Body("Setting/GiftCodePrompt"),
                        input,
                        Kit.Row(
                            Kit.Button(Tone.Quiet, "Setting/GiftCodeClear").Width(ButtonWidth).As(out var clear),
                            Kit.Button(Tone.Confirm, "Setting/GiftCodeSubmit").Width(ButtonWidth).As(out var submit)
                        )
                    )
                    .As(out var dialog)
            )
            .Fill();
        node.Add(screen);

        // Attached to the inner screen and not to the node, which keeps the controller apart from
        // the manager returned at the end.
        var controller = screen.Attach(
            new UIGiftCodeController
            {
                panelContents = dialog,
                imageBackground = dimmer,
                buttonBack = close,
                inputController = input,
            }
        );
        // The boxes can be added only now, since each one needs the controller's submit method.
        // They go into the input's own row, which is already part of the dialog.
        for (var i = 0; i < GiftCodeBoxes; i++)
            input.Node.Add(GiftCodeBox(controller.OnClickButtonSubmit));
        // Must come after the loop, so that the boxes are already children of the input when it is
        // called.
        input.AssignItems();
        close.Clicked += controller.OnClickButtonBack;
        clear.Clicked += controller.OnClickButtonClear;
        submit.Clicked += controller.OnClickButtonSubmit;
        return node.Attach(new UIGiftCodeManager { controller = controller });
    }

    /// <summary>
    /// Pressing submit in any box sends the whole code, just as the confirm button does.
    /// </summary>
    private static Node GiftCodeBox(Action onSubmit)
    {
        var field = Kit.TextField().Width(174).Named("CodeBox");
        field.Label.Alignment = Anchor.Center;
        // The text passed by the event is ignored, because the handler takes no argument and the
        // code is spread over several boxes.
        field.Submitted += _ => onSubmit();
        return field.Node.Attach(new UIGiftCodeControllerInputItem { inputCode = field });
    }
}
