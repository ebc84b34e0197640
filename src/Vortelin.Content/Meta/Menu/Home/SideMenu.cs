/*
 * Builds the dialog of extra tiles, hidden at first, with a HomePanelHiddenButtonController that
 * closes it. The constructor connects what needs no home screen: closing and the chat. The rest
 * waits for Bind, which HomePage calls once its own controller exists. Mail, achievements and
 * settings are exposed as properties, the other tiles through Controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The tiles that the home screen keeps behind its menu button.</summary>
internal sealed class SideMenu
{
    /// <summary>
    /// Used for the tiles and for the cells of the flow that holds them, so the two always match.
    /// </summary>
    private const float TileSize = 132;

    public SideMenu()
    {
        var story = Tile(MenuArt.Sheet + "book", "Home/Story");
        var wheel = Tile(MenuArt.Sheet + "wheel", "Home/Wheel");
        var dungeons = Tile("Icons/Items/bronzeKey", "Home/Dungeons");
        var chat = Tile(MenuArt.Sheet + "chat", "Chat/Title");
        var box = Dialog(
            Heading("Home/Menu"),
            CloseButton().As(out var close),
            Inset(Flow(new Vector2(TileSize), 40, Mail, Achievements, wheel, story, dungeons, chat, Settings))
                .Padding(new Edges(18, 30, 18, 42))
        );
        // The order matters for taps: the outside area lies over the dimmer but under the box, so
        // a tap beside the box closes the menu and one on the box does not.
        Controller = Stack(Dimmer().As(out var dimmer), TapArea().As(out var outside), box)
            .Fill()
            .Named("SideMenu")
            .Hidden()
            .Attach(
                new HomePanelHiddenButtonController
                {
                    contentPanel = box,
                    backgroundImg = dimmer,
                    buttonBack = close,
                    buttonStoryPages = story,
                    buttonLuckyWheel = wheel,
                    buttonDungeons = dungeons,
                    buttonChat = chat,
                }
            );
        // The instance is looked up at the time of the tap, so the main menu need not exist yet
        // when this is built.
        chat.Clicked += () => MainMenuScreenController.instance.TriggerShowUI(ChatPanelController.ScreenKey);
        close.Clicked += Controller.OnClickButtonBack;
        outside.Clicked += Controller.OnClickButtonBack;
    }

    public HomePanelHiddenButtonController Controller { get; }
    public Button Mail { get; } = Tile(UiIcon.Mail, "Home/Mail");
    public Button Achievements { get; } = Tile(UiIcon.Trophy, "Home/Achievements");
    public Button Settings { get; } = Tile(UiIcon.Gear, "Home/Settings");

    /// <summary>
    /// Story, wheel and dungeons are reached through the controller's fields, as the constructor
    /// keeps them only in local variables. A second call would add each handler again.
    /// </summary>
    public void Bind(HomePanelController home)
    {
        Mail.Clicked += home.OnButtonMailsClicked;
        Achievements.Clicked += home.OnButtonAchievementClicked;
        Settings.Clicked += home.OnButtonSettingsClicked;
        Controller.buttonStoryPages.Clicked += home.OnButtonStoryClicked;
        Controller.buttonLuckyWheel.Clicked += home.OnButtonLuckyWheelClicked;
        Controller.buttonDungeons.Clicked += home.OnButtonDungeonListClicked;
    }

    private static Button Tile(string icon, string key) => MenuArt.Tile(icon, key, TileSize);
}
