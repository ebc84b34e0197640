/*
 * Defines the templates for the title screen's dialogs and for one row of the language list. Each
 * builder lays out its widgets on the given node, captures the ones it needs through As(out ...),
 * hands them to a controller, and then wires the clicks to that controller's methods. The
 * controller has to exist before the wiring, so layout comes first and events last. The language
 * dialog receives the row template, and the gift code template yields a manager that wraps the
 * actual controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The dialogs that the title screen opens: the languages, the notice about saves and the gift code.</summary>
public static class LoginDialogs
{
    /// <summary>
    /// Shared canvas order of the three dialogs. The language row makes no canvas, as it belongs
    /// inside the language dialog's list.
    /// </summary>
    private const int Order = 500;
    /// <summary>
    /// Boxes are 174 wide, so three take 522 before any gaps; check the dialog's width before
    /// raising this.
    /// </summary>
    private const int GiftCodeBoxes = 3;
    private const float ButtonWidth = 270;

    public static readonly Template<UILanguageRowController> LanguageRow = new("LanguageRow", BuildLanguageRow);
    public static readonly Template<UILanguageController> Languages = new("Languages", BuildLanguages);
    public static readonly Template<ImportDataDialogController> Notice = new("SaveNotice", BuildNotice);
    public static readonly Template<UIGiftCodeManager> GiftCode = new("GiftCodeEntry", BuildGiftCode);

    /// <summary>
    /// The same text object is placed inside the toggle and given to the controller, so whatever
    /// the controller writes to txtName appears on the card. It has no content until then.
    /// </summary>
    private static UILanguageRowController BuildLanguageRow(Node node)
    {
        var name = Text();
        var toggle = Toggle(LitCard(), Card(), name).Height(84);
        node.Add(toggle);
        return node.Attach(new UILanguageRowController { toggle = toggle, txtName = name });
    }

    private static UILanguageController BuildLanguages(Node node)
    {
        Canvas(node, Order);
        node.Add(
            Dimmer().As(out var dimmer),
            Dialog(
                    Heading("Login/ChooseLanguage"),
                    CloseButton().As(out var close),
                    Inset().As(out var list),
                    Button(Tone.Confirm, "UI/Ok").Width(ButtonWidth).As(out var submit)
                )
                .As(out var dialog)
        );

        // No rows are built here. The list starts empty, and the controller gets the row template
        // together with a toggle group that sits on the list's node.
        var screen = node.Attach(
            new UILanguageController
            {
                contentPanel = dialog,
                backgroundImg = dimmer,
                toggleGroup = list.Attach(new ToggleGroup()),
                rowTemplate = LanguageRow,
            }
        );
        close.Clicked += screen.OnCloseClicked;
        submit.Clicked += screen.OnSubmitClicked;
        return screen;
    }

    private static ImportDataDialogController BuildNotice(Node node)
    {
        Canvas(node, Order);
        // The node is hidden from the start, so the notice can be created along with the title
        // screen and opened later through Show. It has no close button, which leaves the buttons
        // in the row as the controls wired here.
        node.Hidden()
            .Add(
                Dimmer().As(out var dimmer),
                Dialog(
                        Heading("Login/NoticeTitle"),
                        close: null,
                        Body("Login/NoticeText"),
                        Row(
                            Button(Tone.Info, "Login/MoreInfo").Width(ButtonWidth).As(out var more),
                            Button(Tone.Confirm, "UI/Ok").Width(ButtonWidth).As(out var ok)
                        )
                    )
                    .As(out var dialog)
            );
        // The button is switched off rather than left out, so the layout and the click wiring
        // below work either way. The setting is read once, when the dialog is built; a later
        // change does not reach a dialog that already exists.
        more.Node.SetActive(Services.Settings.OfflineNoticeAddress != "");

        var notice = node.Attach(new ImportDataDialogController { contentPanel = dialog, backgroundImg = dimmer });
        more.Clicked += notice.OnButtonMoreInfoClick;
        ok.Clicked += notice.OnButtonOKClick;
        return notice;
    }

    private static UIGiftCodeManager BuildGiftCode(Node node)
    {
        Canvas(node, Order);
        // Made before the dialog because it is part of the layout, but still without boxes: those
        // need the controller's submit method, and the controller in turn needs the finished
        // dialog.
        var input = Row().Attach(new UIGiftCodeControllerInput());
        var screen = Stack(
                Dimmer().As(out var dimmer),
                Dialog(
                        Heading("Setting/GiftCode"),
                        CloseButton().As(out var close),
                        Icon(UiIcon.Gift, 120),
                        Body("Setting/GiftCodePrompt"),
                        input,
                        Row(
                            Button(Tone.Quiet, "Setting/GiftCodeClear").Width(ButtonWidth).As(out var clear),
                            Button(Tone.Confirm, "Setting/GiftCodeSubmit").Width(ButtonWidth).As(out var submit)
                        )
                    )
                    .As(out var dialog)
            )
            .Fill();
        node.Add(screen);

        var controller = screen.Attach(
            new UIGiftCodeController
            {
                contentPanel = dialog,
                backgroundImg = dimmer,
                buttonBack = close,
                inputController = input,
            }
        );
        for (var i = 0; i < GiftCodeBoxes; i++)
            input.Node.Add(GiftCodeBox(controller.OnClickButtonSubmit));
        // Must come after the loop, once all the boxes are children of the input row.
        input.AssignItems();
        close.Clicked += controller.OnClickButtonBack;
        clear.Clicked += controller.OnClickButtonClear;
        submit.Clicked += controller.OnClickButtonSubmit;
        return node.Attach(new UIGiftCodeManager { controller = controller });
    }

    /// <summary>
    /// Submitting from any box calls the same handler as the submit button. The field's own text is
    /// ignored here, because one box holds only part of the code. The attached item is returned as
    /// its node, ready to be added to the row.
    /// </summary>
    private static Node GiftCodeBox(Action onSubmit)
    {
        var field = TextField().Width(174).Named("CodeBox");
        field.Label.Alignment = Anchor.Center;
        field.Submitted += _ => onSubmit();
        return field.Node.Attach(new UIGiftCodeControllerInputItem { inputCode = field });
    }
}
