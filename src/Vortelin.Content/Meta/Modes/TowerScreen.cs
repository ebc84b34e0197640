/*
 * Registers the tower's page and builds it from a banner on top and the list of floors below.
 * Opening the screen passes its data to the hub's PrepareMode. Build makes the banner and the list
 * first, lets ModePage frame them, and then attaches the screen's controller, which refers to
 * both. The banner has a controller of its own for its texts, but its reset button is handled by
 * the screen's controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screen of the Tower of Trials.</summary>
public sealed class TowerScreen : IContentModule
{
    private static readonly Template<UITowerOfTrials_Controller> Template = new("TowerOfTrials", Build);

    public void Register() =>
        MenuContent.AddScreen<TowerOfTrialsUIData>(
            UIKeys.TowerTrialPanel,
            Template,
            ScreenRule.Page,
            (hub, data) => hub.PrepareMode(data)
        );

    /// <summary>
    /// The node must carry a Canvas by the time the controller is made, as Require asks for it
    /// there. The same node also serves as the holder for map details.
    /// </summary>
    private static UITowerOfTrials_Controller Build(Node node)
    {
        var (info, floors) = (Banner(), MapScreens.FloorList.Build());
        // The banner has a fixed size, so the stack round the floor list is what grows into the
        // remaining height.
        var body = Column(gap: 16, info, Stack(floors).Grow());
        var page = ModePage.Build(node.Hidden(), Place.Tower, Heading("Arena/Tower"), out var back, body);
        var screen = node.Attach(
            new UITowerOfTrials_Controller
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = page,
                towerInfo = info,
                mapList = floors,
                assetMapDetails = MapScreens.Details,
                mapDetailHolder = node,
            }
        );
        back.Clicked += screen.OnButtonCloseClicked;
        // Connected here and not in Banner, because the handler belongs to the screen's
        // controller, which doesn't exist until the banner has been built.
        info.buttonReset.Clicked += screen.OnClickButtonReset;
        return screen;
    }

    private static UITowerOfTrialsInfo_Controller Banner()
    {
        var description = Caption(lines: 4).Sized(26).Align(Anchor.TopLeft).Width(400).At(Anchor.TopLeft, 32, -26);
        var refill = Row(gap: 14, Caption().As(out var resets), ModePage.Timer(out var clock, out var timeLeft))
            .At(Anchor.BottomLeft, 32, 108);
        // The word for free and the diamond price sit side by side in one button. The controller
        // gets them separately, as textResetFree and panelResetDiamond, so that each can be shown
        // or hidden alone.
        var (free, cost) = (Text("UI/Free").Tint(Palette.Gold), Amount(UiIcon.Diamond, Text().As(out var price)));
        var reset = SmallButton(Tone.Info, Row(gap: 14, Text("Tower/Reset"), free, cost))
            .At(Anchor.BottomLeft, 30, 26)
            .Named("Reset");
        // The picture goes in first, so that the texts and the button lie over it.
        return Stack(Surface("Menu/Arena/Tower").Fill(), description, refill, reset)
            .Size(ModePage.BannerSize.X, ModePage.BannerSize.Y)
            .Attach(
                new UITowerOfTrialsInfo_Controller
                {
                    textDungeonDescription = description,
                    textDungeonResetCount = resets,
                    txtTimeLeft = timeLeft,
                    clock = clock,
                    buttonReset = reset,
                    textResetFree = free,
                    panelResetDiamond = cost,
                    textResetPrice = price,
                }
            );
    }
}
