/*
 * Builds the story screen with its side tiles, header and compass, and two dialogs, one about
 * missing stars and one offering a rescue. Build creates the tiles, stacks the layers, attaches
 * the main controller with references to them, and then connects the clicks. The world map, the
 * map details and both dialogs are not built here but passed on as templates, together with the
 * empty containers meant to hold them. Each dialog has its own build method and starts hidden.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The story screen: the world map under a header, the buttons at its sides, and its two small dialogs.</summary>
public sealed class StoryScreen : IContentModule
{
    /// <summary>The tiles keep to the edges, which the map leaves free for them.</summary>
    private const float TileMargin = MenuArt.CaptionOverhang + 2;
    /// <summary>
    /// Distance of the event column from the top edge. Offsets grow upwards, so it is negated where
    /// the column is placed.
    /// </summary>
    private const float EventTop = 150;

    private static readonly Template<UIStoryMode_WorldMap_StageUnlockInfo_Controller> StarsNeeded = new(
        "StarsNeeded",
        BuildStarsNeeded
    );
    private static readonly Template<UIStoryMode_WorldMap_PopupGotoMiniGame_Controller> RescueOffer = new(
        "RescueOffer",
        BuildRescueOffer
    );

    /// <summary>
    /// The screen goes in through AddStoryScreen, not through AddScreen with a key as the other
    /// screens here do.
    /// </summary>
    public void Register() => MenuContent.AddStoryScreen(new Template<UIStoryMode_Controller>("Story", Build));

    private static UIStoryMode_Controller Build(Node node)
    {
        // The tiles are handed out one by one for their clicks, while the controller also gets the
        // whole column's rect, so the group can be moved without touching each tile.
        var modes = Column(
            gap: 30,
            MenuArt.Tile(MenuArt.Sheet + "endless", "Arena/Endless").As(out var endless),
            MenuArt.Tile(MenuArt.Sheet + "tower", "WorldMap/Tower").As(out var tower),
            MenuArt.Tile("Icons/Glyphs/boss", "Arena/Raid").As(out var raid)
        );
        var packs = Column(
            gap: 30,
            MenuArt.Tile("Icons/Features/MonthlyPack", "Feature/MonthlyPack").As(out var monthly),
            MenuArt.Tile("Icons/Features/StarterPack", "Feature/StarterPack").As(out var starter)
        );
        // Unlike the other tiles this one has no fixed picture or caption. Both are created blank
        // and handed to the controller as the feature's image and name, with the countdown added
        // on top.
        var road = MenuArt.Tile(Icon().As(out var roadIcon), Caption().As(out var roadName)).Named("GiftedRoad");
        road.With(MenuArt.TileCountdown().As(out var countdown));
        var events = Column(road);
        var header = Header(Heading("WorldMap/Title"), BackButton().As(out var close))
            .With(
                Counter(UiIcon.Star, Text().As(out var stars)).MinSize(140).At(Anchor.Right, -20, 5),
                Compass().On(Anchor.Center, -160, 5)
            );

        // Later children lie over earlier ones. The map comes right after the backdrop so that
        // tiles and header stay above it, and the dialog container comes last so that a dialog
        // covers everything else. Moving it up the list would let the tiles show over an open
        // dialog.
        node.Fill()
            .Add(
                Backdrop(),
                Stack().Fill().As(out var map),
                packs.Padding(TileMargin, 0).At(Anchor.BottomLeft, 0, 36),
                events.Padding(TileMargin, 0).At(Anchor.TopRight, 0, -EventTop),
                // The column comes to rest 30 beyond the edge.
                modes.Padding(new Edges(Right: TileMargin + 30)).At(Anchor.BottomRight, 0, 36),
                header.Across(Anchor.Top),
                Stack().Fill().As(out var dialogs)
            );

        // Map details, the star notice and the rescue offer all get the same dialog container, so
        // they share one layer above the map and the header. The map has a container of its own.
        var screen = node.Attach(
            new UIStoryMode_Controller
            {
                assetMapDetails = MapScreens.Details,
                assetWorldMap = WorldMap.Template,
                assetStageUnlockInfo = StarsNeeded,
                assetPopupGotoMiniGame = RescueOffer,
                panelContainer = map,
                panelDetailContainer = dialogs,
                panelStageUnlockInfoHolder = dialogs,
                panelPopupConfirmGotoMiniGameHolder = dialogs,
                textTotalStars = stars,
                buttonClose = close,
                panelSideButtons = modes.Rect,
                btnArcade = endless,
                btnTrials = tower,
                btnBossRaid = raid,
                eventLeftPnl = packs.Rect,
                eventRightPnl = events.Rect,
                btnMonthlyPack = monthly,
                btnStarterPack = starter,
                btnEventGiftedRoad = road,
                CDTimeView = countdown,
                featureImg = roadIcon,
                featureName = roadName,
            }
        );
        // These connections have to follow the Attach above, because every handler is a method of
        // the controller it returns.
        close.Clicked += screen.OnClickButtonClose;
        endless.Clicked += screen.OnClickButtonEndlessMode;
        tower.Clicked += screen.OnClickButtonTowerMode;
        raid.Clicked += screen.OnClickButtonBossRaidMode;
        monthly.Clicked += screen.OnButtonMonthlyPackClicked;
        starter.Clicked += screen.OnButtonStarterPackClicked;
        road.Clicked += screen.OnButtonEventGiftedRoadClicked;
        return screen;
    }

    /// <summary>
    /// The needle is a picture of its own that fills the dial, so it can turn while the dial stays
    /// still. The controller sits on the dial and gets the needle with an angle of 20 and a
    /// duration of 0.9.
    /// </summary>
    private static Node Compass() =>
        Icon(WorldMapMarkers.Sheet + "compass", 72)
            .With(Icon(WorldMapMarkers.Sheet + "needle").Fill().As(out var needle))
            .Node.Attach(
                new UIStoryModeBanner_Controller
                {
                    imageBannerNeedle = needle,
                    deltaAngle = 20,
                    duration = 0.9f,
                }
            );

    /// <summary>
    /// The number of stars is a blank label until the controller fills it, while the heading and
    /// the text below it are fixed keys.
    /// </summary>
    private static UIStoryMode_WorldMap_StageUnlockInfo_Controller BuildStarsNeeded(Node node)
    {
        var box = Dialog(
            Heading("WorldMap/MoreStars"),
            CloseButton().As(out var close),
            Inset(Row(Icon(UiIcon.Star, 130).Shining(), Title().As(out var stars))),
            Body("WorldMap/MoreStarsText"),
            Button(Tone.Confirm, "UI/Ok").As(out var ok)
        );
        // The node fills its parent, so the dimmer covers the whole screen and not just the area
        // of the box. Hiding the node hides both.
        node.Fill().Hidden().Add(Dimmer().As(out var dimmer), box);
        var popup = node.Attach(
            new UIStoryMode_WorldMap_StageUnlockInfo_Controller
            {
                contentPanel = box,
                backgroundImg = dimmer,
                buttonBack = close,
                textStarRequired = stars,
            }
        );
        // The cross and the OK button do the same thing: this dialog only informs, so there is no
        // choice to pass on.
        close.Clicked += popup.OnCloseClicked;
        ok.Clicked += popup.OnCloseClicked;
        return popup;
    }

    private static UIStoryMode_WorldMap_PopupGotoMiniGame_Controller BuildRescueOffer(Node node)
    {
        // The rays are 420 across and would reach beyond the inset, so the inset is clipped to cut
        // them off at its edge. They come before the cage to lie behind it, and the pet's picture
        // is handed out for the controller to set.
        var box = Dialog(
            Heading("Feature/PetRescue"),
            CloseButton().As(out var close),
            Inset(Rays(420).On(Anchor.Center), WorldMapMarkers.Cage(out var pet, 1.3f)).Clipped(),
            Body("WorldMap/RescueText"),
            Button(Tone.Main, "WorldMap/RescueStart").As(out var start)
        );
        node.Fill().Hidden().Add(Dimmer().As(out var dimmer), box);
        var popup = node.Attach(
            new UIStoryMode_WorldMap_PopupGotoMiniGame_Controller
            {
                contentPanel = box,
                backgroundImg = dimmer,
                buttonBack = close,
                buttonStart = start,
                imgPet = pet,
            }
        );
        // Here the two buttons differ: the cross only closes the offer, while start goes to the
        // confirm handler.
        close.Clicked += popup.OnCloseClicked;
        start.Clicked += popup.OnClickConfirm;
        return popup;
    }
}
