/*
 * Builds the lucky wheel's dialog: a disc with twelve reward cells, a highlight and a hub in the
 * middle, and below it the buttons for spinning and for new prizes. The cells are given to the
 * controller in the order of the slices, so an index there is also a place on the disc. Build
 * makes the parts, has Modal set up the dialog and its controller, and only then adds the skip
 * area and connects the buttons.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The lucky wheel: a fairground disc with a reward on each of its slices.</summary>
public sealed class LuckyWheelScreen : IContentModule
{
    private const int Slices = 12;
    private const float DiscSize = 660;
    /// <summary>
    /// Distance from the disc's middle to a cell's middle. A cell's outer side lies at 226 + 44 =
    /// 270, within the disc's radius of 330, and neighbours are about 117 apart, which leaves room
    /// for cells of 88.
    /// </summary>
    private const float RingRadius = 226;
    private const float CellSize = 88;
    private const float ButtonWidth = 290;

    private static readonly Template<LuckyWheelController> Screen = new("LuckyWheel", Build);

    public void Register() => MenuContent.AddScreen(UIKeys.LuckyWheel, Screen, ScreenRule.Cover);

    private static LuckyWheelController Build(Node node)
    {
        // An array, since the same cells go both onto the disc and to the controller.
        RewardCellController[] cells = [.. Enumerable.Range(0, Slices).Select(CellOnSlice)];
        // 26 larger than a cell, so it shows as a rim of 13 on each side. It starts in the disc's
        // middle, and comes before the cells so that it lies behind them.
        var highlight = Selection()
            .Size(CellSize + 26, CellSize + 26)
            .At(Anchor.Center)
            .With(Glow(200).At(Anchor.Center));
        var hub = Column(gap: 4, Icon(UiIcon.Gift, 84), Caption().As(out var spinsLeft), Note("Wheel/Hint", lines: 2))
            .Width(220)
            .At(Anchor.Center);
        var disc = Icon("Rewards/Wheel", DiscSize).With([highlight, .. cells.Select(cell => cell.Node), hub]);

        var spin = PriceButton(
                Tone.Main,
                Icon(UiIcon.Diamond).As(out var diamond),
                Text().As(out var price),
                "Wheel/Spin"
            )
            .Width(ButtonWidth)
            .Named("Spin");
        // Both contents are put into the one button, and the controller gets them as separate
        // containers for the ready and the waiting state.
        var videoReady = Amount(UiIcon.Video, Text("Wheel/Spin"));
        var videoWait = Amount(UiIcon.Clock, Text().As(out var videoTime));
        var video = Button(Tone.Info, videoReady, videoWait).Width(ButtonWidth).Named("VideoSpin");

        // The price and the word for free likewise share the refresh button and are handed over
        // separately.
        var refreshPrice = Amount(UiIcon.Diamond, Caption().As(out var refreshCost));
        var refreshFree = Caption("UI/Free");
        var refresh = SmallButton(Tone.Quiet, Caption("Wheel/NewPrizes"), refreshPrice, refreshFree)
            .Width(ButtonWidth)
            .Named("Refresh");
        var refreshTimer = Row(gap: 10, Note().As(out var freeIn), Caption().As(out var timeLeft)).Hug();

        var box = Dialog(
                Heading("Wheel/Title"),
                CloseButton().As(out var close),
                disc,
                Row(gap: 20, video, spin),
                Column(gap: 4, refresh, refreshTimer),
                Row(gap: 12, Checkbox().As(out var quiet), Note("Wheel/DontShowAgain"))
            )
            .Gap(16)
            .Width(724);
        // Covers the whole node but starts hidden, so it takes no taps until it is shown. A tap on
        // it calls ForceStopRollFromUI.
        var skip = TapArea().Fill().Named("Skip").Hidden();

        var wheel = Widgets.Modal(
            node,
            close,
            new LuckyWheelController
            {
                contentPanel = box,
                customOverlay = skip,
                rewardCells = cells,
                selectedReward = highlight,
                btnSpinDiamond = spin,
                txtSpinDiamond = price,
                imgSpinCurrency = diamond,
                btnVideoSpin = video,
                videoSpinReadyContainer = videoReady,
                videoSpinCountDownContainer = videoWait,
                txtVideoSpinCountdown = videoTime,
                toggleDontShowAgainToday = quiet,
                refreshPriceContainer = refreshPrice,
                freeRefreshContainer = refreshFree,
                txtRefreshPrice = refreshCost,
                labelTimeLeft = freeIn,
                txtTimeLeft = timeLeft,
                txtSpinLeft = spinsLeft,
            }
        );
        // Added after Modal has run, so that it comes after the dialog among the node's children
        // and lies over it.
        node.Add(skip);
        spin.Clicked += wheel.OnButtonSpinDiamondClicked;
        video.Clicked += wheel.OnButtonSpinVideoClicked;
        refresh.Clicked += wheel.OnRefreshClicked;
        skip.Clicked += wheel.ForceStopRollFromUI;
        // The new value is dropped, because the handler takes none. The controller holds the
        // checkbox itself.
        quiet.Changed += _ => wheel.OnClickToggle();
        return wheel;
    }

    /// <summary>Clockwise from the top.</summary>
    private static RewardCellController CellOnSlice(int slice)
    {
        // Angles run anticlockwise from the right, so starting at 90 and subtracting goes
        // clockwise from the top. Slices are 30 degrees apart: slice 0 is at (0, 226) and slice 3,
        // at 0 degrees, is at (226, 0).
        var place = RingRadius * Vector2.FromAngle(90 - 360f * slice / Slices);
        return Widgets.RewardCell(CellSize).At(Anchor.Center, place.X, place.Y);
    }
}
