/*
 * Puts together the minigame scene and connects it. Build makes the climb, the bar and the panels
 * first, stacks them on a canvas, and then attaches a MinigameRescueManager that receives all of
 * these parts in one initializer. Button clicks go to the manager, and its callbacks go back to
 * the pet's emotes in the climb. The small builder methods return a panel and pass out the parts
 * inside it that the manager fills or listens to.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The scene of the pet rescue: the climb, the bar over it, and its panels.</summary>
public sealed class RescueScene : IContentModule
{
    /// <summary>
    /// Length of the Show clip. Its last key is at 0.7 s, so the finished picture stands for the
    /// remaining 2.3 s.
    /// </summary>
    private const float VictorySeconds = 3;

    /// <summary>Keeps the mount low on the screen, so that the lines ahead are in view.</summary>
    private const float PlayerBelowMiddle = -380;

    public void Register() => Scenes.Register(SceneNames.Minigame, Build);

    /// <summary>
    /// Runs from parts to wiring: the handlers need the manager, and the manager needs every part.
    /// The screen joins the scene last, when its fields are filled and its events connected.
    /// </summary>
    private static void Build(Node scene)
    {
        var climb = new RescueClimb();
        var bar = Header(Heading("Feature/PetRescue"), BackButton().As(out var leave))
            .With(IconButton(UiIcon.Help, Tone.Info).Named("Rules").At(Anchor.Right, -20, 5).As(out var help));
        var rules = Rules(out var closeRules);
        var offer = Offer(out var price, out var revivesLeft, out var revive, out var giveUp);
        // Dimmer and dialog share a group that leaves out the look button. Fading the group
        // therefore uncovers the board and keeps the button in view.
        var offerContent = Stack(Dimmer(), offer).Fill().Grouped(out var offerGroup);
        var look = LookButton(out var lookAnimator);
        var victory = Victory(out var freedPet, out var petName, out var petStars);
        var shadow = Dimmer().Named("Shadow");
        // The shadow is the last child and covers the whole canvas, so it would swallow the taps
        // meant for everything below it.
        shadow.CatchesPointer = false;

        var screen = new Node("Rescue");
        // Later children lie over earlier ones: panels over the bar, victory over the panels, the
        // shadow over all. The bar and the panels start hidden.
        Canvas(screen)
            .With(
                climb.View.Fill(),
                bar.Across(Anchor.Top).Hidden(),
                Stack(Dimmer(), rules).Fill().Hidden().As(out var rulesPanel),
                Stack(offerContent, look.At(Anchor.Bottom, 0, 90)).Fill().Hidden().As(out var offerPanel),
                victory,
                shadow
            );
        // The climb's player serves both as player and as playerAnim, and the victory node
        // likewise as panel and as animator, because an Animator stands for its node as well.
        var manager = screen.Attach(
            new MinigameRescueManager
            {
                NodeLines = climb.Lines,
                player = climb.Player,
                playerImage = climb.PlayerPicture,
                playerAnim = climb.Player,
                mapScrollRect = climb.View,
                autoScrollYOffset = PlayerBelowMiddle,
                evilAnim = climb.Villain,
                evilCapturedPetImage = climb.StolenPet,
                topBar = bar.Rect,
                mainShadow = shadow,
                infoPanel = rulesPanel,
                infoPanelContent = rules,
                confirmPanel = offerPanel,
                confirmPanelReviveCostText = price,
                confirmPanelRevivesLeftText = revivesLeft,
                confirmPanelContent = offerGroup,
                confirmPanelContentHolder = offer,
                confirmPanelViewBtnAnimator = lookAnimator,
                victoryPanel = victory,
                victoryPanelPetImage = freedPet,
                victoryPanelPetName = petName,
                victoryPanelPetStars = petStars,
                victoryPanelAnimator = victory,
                dialogueBeforeIntro = Tables.Load<DataDialogueList>("story/rescue/talk-before"),
                dialogueAfterIntro = Tables.Load<DataDialogueList>("story/rescue/talk-after"),
            }
        );
        leave.Clicked += manager.OnBackPressed;
        help.Clicked += manager.ShowInfoPanel;
        closeRules.Clicked += manager.HideInfoPanel;
        revive.Clicked += manager.OnRevivePressed;
        giveUp.Clicked += manager.OnGiveUpPressed;
        // The helper is attached to the button's own node and gets the manager, since looking at
        // the board has a handler of its own.
        look.Clicked += look.Node.Attach(new RescueLookButton { manager = manager }).OnClick;
        // The emotes follow the game through these callbacks alone, so the manager is not given
        // the speech bubble.
        manager.CallbackOnDie += climb.Emotes.HandlePlayerDie;
        manager.CallbackOnDodgeBomb += climb.Emotes.HandlePlayerDodge;
        manager.CallbackOnRevive += climb.Emotes.HandlePlayerRevive;
        manager.CallbackOnMove += climb.Emotes.HandlePlayerOnMove;
        scene.Add(screen);
    }

    private static Node Rules(out Button close)
    {
        return Dialog(
            Heading("Rescue/Rules"),
            CloseButton().As(out close),
            Rule(RescueClimb.Sheet + "lit", "Rescue/RuleJump"),
            Rule(RescueClimb.Sheet + "chest", "Rescue/RuleChest"),
            Rule(RescueClimb.Bomb, "Rescue/RuleBomb"),
            Rule("Icons/Features/PetRescue", "Rescue/RuleCage")
        );

        // The picture keeps its 100 units and the text grows into the rest of the row, so the
        // texts of all rules begin at the same place.
        static Node Rule(string icon, string key) =>
            Inset(Row(gap: 22, Icon(icon, 100), Body(key).Align(Anchor.Left).Grow()));
    }

    /// <summary>
    /// Has no close button, so within the dialog the choice is to give up or to revive. Price and
    /// revives left start without text and are passed out for the manager.
    /// </summary>
    private static Node Offer(out Label price, out Label revivesLeft, out Button revive, out Button giveUp) =>
        Dialog(
            Heading("Rescue/Boom"),
            close: null,
            Inset(Rays(380, Palette.Bad).On(Anchor.Center), Icon(RescueClimb.Bomb, 220)).Clipped(),
            Body("Rescue/OfferText"),
            Text().As(out revivesLeft),
            Row(
                gap: 24,
                Button(Tone.Quiet, "Rescue/GiveUp").As(out giveUp),
                PriceButton(Tone.Main, Icon(UiIcon.Heart), Text().As(out price), "Rescue/Revive").As(out revive)
            )
        );

    private static Button LookButton(out Animator animator)
    {
        var (look, back) = (Text("Rescue/Look"), Text("Rescue/LookBack").Hidden());
        var button = Button(Tone.Info, Row(Icon("Icons/Features/PetRescue", 56), look, back)).Named("Look");
        // The bool named Holded, spelled just so, switches between the clips. Held shows the
        // way-back text from 0 s and the look text from float.MaxValue, a time the one-second clip
        // never reaches, so that text stays hidden.
        animator = button
            .Node.Attach(new Animator())
            .Add(new Clip("Released", 1))
            .Add(new Clip("Held", 1).Visible(back, 0).Visible(look, float.MaxValue))
            .OnBool("Holded", true, "Held")
            .OnBool("Holded", false, "Released");
        return button;
    }

    private static Animator Victory(out Image pet, out Label name, out IReadOnlyList<Node> stars)
    {
        var stage = Stack(
            Rays(760, Palette.Gold).On(Anchor.Center),
            Widgets.LivePicture(380, 380).On(Anchor.Center).As(out pet)
        );
        var ribbon = Ribbon(Title("Rescue/Rescued"));
        // The pet grows in by 0.5 s. The ribbon is held at zero until 0.3 s and then springs up by
        // 0.7 s, so the two arrive one after the other.
        var show = new Clip("Show", VictorySeconds)
            .Scale(stage, (0, 0), (0.5f, 1, Ease.OutBack))
            .Scale(ribbon, (0, 0), (0.3f, 0), (0.7f, 1.2f, Ease.OutBack));
        return Stack(
                Dimmer(),
                stage.Size(400).On(Anchor.Center),
                RewardPopups.Celebration(),
                ribbon.On(Anchor.Center, 0, 330),
                Column(Widgets.StarRow(out stars, 64), Title().As(out name), Body("Rescue/RescuedText"))
                    .On(Anchor.Center, 0, -330)
            )
            .Fill()
            .Hidden()
            .Named("Victory")
            .Attach(new Animator())
            .Add(show);
    }
}
