/*
 * Builds the registration screen and the controller that leads a new player through it. Two
 * helpers each build one step, a name dialog and a choice of mounts, and return that step's
 * controller, which Build hands to Register_Controller along with the opening dialogue. The
 * sequence itself is given by the scenarioInfo list. Within a step, the visible widgets sit on an
 * inner view and the step's controller on a node that encloses it.
 */
using static Vortelin.Content.Kit;
using static Vortelin.Game.Register_Controller;

namespace Vortelin.Content;

/// <summary>The short way into the game for a new player: a name, then a first mount.</summary>
public sealed class RegisterScene : IContentModule
{
    /// <summary>
    /// Choices are 244 wide and stand without gaps, so three fill 732 across; a fourth would need
    /// 976.
    /// </summary>
    private const int MostChoices = 3;

    public void Register() => Scenes.Register(SceneNames.Register, Build);

    private static void Build(Node scene)
    {
        var screen = scene.AddChild("Register");
        Canvas(screen);
        // The order here is for layering, not for the sequence of steps: the name step is added
        // last and so lies over the mounts, though both are built at once.
        screen.Add(
            TitleScenery.Sky(withIslands: false),
            TitleScenery.Clouds(),
            MountStep().As(out var mountStep),
            NameStep().As(out var nameStep)
        );
        // The steps run as listed in scenarioInfo: dialogue, name, mount, tutorial. To change the
        // sequence, reorder that list and not the children above.
        screen.Attach(
            new Register_Controller
            {
                dialogue_1 = Tables.Load<DataDialogueList>("dialogues/registration"),
                scenarioInfo =
                [
                    NameScene.Dialogue_1,
                    NameScene.InputNickName,
                    NameScene.ChooseBrivel,
                    NameScene.GotoTutorial,
                ],
                panelInputNickName = nameStep,
                panelChooseBrivel = mountStep,
            }
        );
    }

    private static InputNickName_Controller NameStep()
    {
        var view = Stack(
                Dimmer().As(out var dimmer),
                Dialog(
                        Heading("LoginIntroRegister/NameTitle"),
                        close: null,
                        Body("LoginIntroRegister/NameQuestion"),
                        TextField("LoginIntroRegister/NamePlaceholder", NewAccount.LongestName).As(out var field),
                        Button(Tone.Confirm, "UI/Ok").Width(270).As(out var submit)
                    )
                    .As(out var dialog)
            )
            .Grouped(out var group);
        // The panel sits on the inner view, the same node that carries the canvas group, so fading
        // the group affects dimmer and dialog together. The controller goes on the outer stack and
        // reaches the view through the panel.
        var panel = view.Attach(
            new InputNickName_Panel
            {
                canvasGroup = group,
                inputFieldName = field,
                imageBackground = dimmer,
                panelContent = dialog,
            }
        );
        submit.Clicked += panel.OnClickButtonSubmit;
        // Submitting from the field takes the same path as the button. The submitted text is
        // dropped here because the panel holds the field itself.
        field.Submitted += _ => panel.OnClickButtonSubmit();
        return Stack(view).Fill().Named("NameStep").Attach(new InputNickName_Controller { inputNickNamePanel = panel });
    }

    private static ChooseBrivel_Controller MountStep()
    {
        // ToList matters because the choices are used twice, in the row and in the selection
        // controller. A lazy sequence would run Choice again for the second use, and the
        // controller would hold buttons that are not on the screen.
        var choices = FirstMounts().Select(Choice).ToList();
        var view = Stack(
            Title("LoginIntroRegister/ChooseTitle").At(Anchor.Top, y: -130),
            Row(gap: 0, [.. choices]).On(Anchor.Center, y: 30).As(out var row),
            Panel(Heading().Tint(Palette.Gold).As(out var name), Body(lines: 4).As(out var description))
                .Width(660)
                .On(Anchor.Bottom, y: 380)
                .As(out var box),
            BigButton("LoginIntroRegister/ChooseSubmit").Width(460).At(Anchor.Bottom, y: 70).As(out var submit)
        );

        var step = Stack(view)
            .Fill()
            .Named("MountStep")
            .Attach(
                new ChooseBrivel_Controller
                {
                    chooseBrivelPanel = view.Attach(new ChooseBrivel_Panel { buttonSubmit = submit }),
                    chooseBrivelSelectionController = row.Attach(
                        new ChooseBrivelSelection_Controller { listItemController = choices }
                    ),
                    chooseBrivelInformationController = box.Attach(
                        new ChooseBrivelInformation_Controller { textName = name, textInformation = description }
                    ),
                }
            );
        submit.Clicked += step.OnClickButtonSubmit;
        // A refused press goes to the same handler as an accepted one, and without any argument to
        // tell them apart, so the handler has to check for itself whether a mount has been chosen.
        submit.Refused += step.OnClickButtonSubmit;
        return step;
    }

    /// <summary>
    /// Takes the first three matching mounts in the order of mountInfos, so that order decides what
    /// is offered. Fewer matches give a shorter row, and none an empty one. The pattern also skips
    /// null entries.
    /// </summary>
    private static IEnumerable<IMountInfo> FirstMounts() =>
        GameInformation
            .instance.mountInfos.Where(mount => mount is { canEnable: true, basicLevelEvolution: 1 })
            .Take(MostChoices);

    /// <summary>
    /// The type's printed name is part of the path: one that prints as Brivel_00 gives
    /// Creatures/Mounts/Brivel_00, so renaming a type means renaming its drawing.
    /// </summary>
    private static string DrawingOf(IMountInfo mount) => $"Creatures/Mounts/{mount.mountType}";

    private static ChooseBrivelSelectionItem_Controller Choice(IMountInfo mount)
    {
        // The picture hangs from a stack of size zero, so its 256 units do not count towards the
        // layout and may overhang the 244 wide button by 6 on either side. The grove is set 110
        // lower, as the ground beneath it.
        var button = Tappable(
                TitleScenery.Picture("Grove", 236).On(Anchor.Center, y: -110),
                Stack(Icon(DrawingOf(mount), 256).On(Anchor.Center).As(out var picture)).Size(0).On(Anchor.Center)
            )
            .Size(244, 420)
            .Named($"{mount.mountType}");
        button.ClickSound = null;
        // The item keeps the mount's type, which ties this button to its mount. Its panel is
        // attached to the same node first, while the initializer is evaluated.
        var choice = button.Node.Attach(
            new ChooseBrivelSelectionItem_Controller
            {
                mountType = mount.mountType,
                chooseBrivelSelectionItemPanel = button.Node.Attach(
                    new ChooseBrivelSelectionItem_Panel { imageAvatar = picture }
                ),
            }
        );
        button.Clicked += choice.OnClickSelect;
        return choice;
    }
}
