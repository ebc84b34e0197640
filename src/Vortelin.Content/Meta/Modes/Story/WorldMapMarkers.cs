/*
 * Builds the four kinds of marker that WorldMap hands to its controller as templates, and the cage
 * picture that the locker uses. Each Build method first makes the visible parts, then attaches a
 * controller that holds references to them, and last connects the taps, since the handlers are
 * methods of that attached controller. What depends on progress, such as stars, prices and pets,
 * is left for the controllers to fill in through those references. The nodes centre themselves on
 * the holder they are put in.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>What stands on the world map: map buttons, cages, boxes and the chapter packs' button.</summary>
internal static class WorldMapMarkers
{
    /// <summary>
    /// Ends in a slash, because names are joined straight onto it, here and in WorldMap.
    /// </summary>
    public const string Sheet = "WorldMap/Markers/";

    private const int StarsOfAMap = 3;
    /// <summary>
    /// Size of one star's socket. The lit star fills its socket and so follows this value.
    /// </summary>
    private const float StarSize = 52;

    public static readonly Template<UIStoryMode_WorldMap_MapItem_Controller> MapItem = new("MapItem", BuildMapItem);
    public static readonly Template<UIStoryMode_WorldMap_StageLocker_Controller> Locker = new("Locker", BuildLocker);
    public static readonly Template<GuiChapterBoxItem> ChapterBox = new("ChapterBox", BuildChapterBox);
    public static readonly Template<GuiChapterPackItem> ChapterPack = new("ChapterPack", BuildChapterPack);

    /// <summary>A cage, and in it whichever pet the picture is given.</summary>
    public static Node Cage(out Image pet, float zoom = 1) =>
        Stack(
                Icon(Sheet + "cageBack").Fill(),
                Widgets.LivePicture(160 * zoom, 160 * zoom).On(Anchor.Center, 0, -20 * zoom).As(out pet),
                Icon(Sheet + "cage").Fill()
            )
            .Size(220 * zoom, 250 * zoom)
            .Hug();

    /// <summary>
    /// The parts are made before the node is filled, because the order in Add matters apart from
    /// the order of making: the focus effect goes in first, behind the button, and the stars and
    /// present come after it.
    /// </summary>
    private static UIStoryMode_WorldMap_MapItem_Controller BuildMapItem(Node node)
    {
        // Starts with the locked picture. The controller is given this image and the three sprites
        // for its states, so it can swap them.
        var face = Icon(Sheet + "locked").Fill();
        var button = Tappable(face, Heading().Sized(42).On(Anchor.Center, 0, 6).As(out var label)).Named("Open");
        var stars = Stars(StarsOfAMap, 0, StarSize);
        // Must be a real list. A lazy sequence would make new icons each time it was read, and the
        // controller would then hold other stars than those put in the sockets.
        List<Node> litStars = [.. stars.Children.Select(_ => Icon(UiIcon.Star).Fill().Node)];
        // Pairs by position, so star i of the controller's list lies in socket i.
        foreach (var (socket, star) in stars.Children.Zip(litStars))
            socket.Add(star);
        var present = Tappable(Icon(UiIcon.Gift).Fill().As(out var presentIcon)).Named("Present");
        Widgets.Wiggle(presentIcon);
        var focus = Stack(
            Rays(270, Palette.Gold).On(Anchor.Center),
            Widgets.Particles(150, Emitters.Twinkles(Color.White))
        );

        // The node has a size of its own here, which the button and focus effect fill. The
        // indicator point is a mark without size near the top edge.
        node.Size(140, 136)
            .On(Anchor.Center)
            .Add(
                focus.Fill(),
                button.Fill(),
                stars.On(Anchor.Bottom, 0, -6),
                present.Size(86).On(Anchor.TopRight, 8, -8),
                new Node("IndicatorPoint").Size(0).On(Anchor.Top, 0, -4).As(out var point)
            );
        var item = node.Attach(
            new UIStoryMode_WorldMap_MapItem_Controller
            {
                panelStarList = stars,
                button = button,
                texlLevel = label,
                imageButton = face,
                uiShiny = face.Shining().Node.Require<ShineSweep>(),
                spriteSpriteUnlocked = Sprite.Load(Sheet + "current"),
                spriteNormal = Sprite.Load(Sheet + "passed"),
                spriteLocked = Sprite.Load(Sheet + "locked"),
                listStarImage = litStars,
                btnSpecialBox = present,
                uiEffectSpecialBox = presentIcon,
                indicatorPoint = point,
                focusEffect = focus,
            }
        );
        // The map and its present are separate buttons with separate handlers on the same
        // controller.
        button.Clicked += item.OnClick;
        present.Clicked += item.OnClickSpecialBox;
        return item;
    }

    /// <summary>
    /// Everything hangs on a node without size, so the offsets below are measured from the holder's
    /// point: the cage sits 60 above it and the rescue button 90 below.
    /// </summary>
    private static UIStoryMode_WorldMap_StageLocker_Controller BuildLocker(Node node)
    {
        var padlock = Icon(UiIcon.Lock, 72).On(Anchor.BottomRight, -24, 44);
        // At a zoom of 0.9 the cage is 220 * 0.9 = 198 wide and 250 * 0.9 = 225 high. The same
        // numbers are written out where it is added below, so change them together with the zoom.
        var cage = Tappable(Cage(out var pet, 0.9f), padlock).Named("Cage");
        var unlock = Button(Tone.Main, "WorldMap/Rescue").Named("Rescue");
        var arrow = Icon(UiIcon.Upgrade, 80).On(Anchor.Center);
        // Three layers keep the movements apart: the outer stack is placed, the middle one bobs,
        // and the arrow inside is left to the controller as its indicator.
        var arrowPlace = Stack(Stack(arrow).Size(0).On(Anchor.Center).Bobbing(10, 0.5f));

        node.Size(0)
            .On(Anchor.Center)
            .Add(
                Rays(440, Palette.Gold).On(Anchor.Center, 0, 50).As(out var light),
                cage.On(Anchor.Center, 0, 60).Size(198, 225),
                Counter(UiIcon.Star, Text().As(out var count)).On(Anchor.Center, -205, 10).As(out var stars),
                unlock.On(Anchor.Center, 0, -90),
                arrowPlace.Size(0).On(Anchor.Center, 160, 20),
                new Node("RescuePoint").Size(200, 310).On(Anchor.Center, 0, 15).As(out var point)
            );
        var locker = node.Attach(
            new UIStoryMode_WorldMap_StageLocker_Controller
            {
                buttonUnlock = unlock,
                textStar = count,
                imageIndicator = arrow,
                lightCanvasGroup = light,
                uiShiny = Widgets.ShineOf(unlock),
                panelStar = stars,
                petRescueObj = cage,
                petRescuePoint = point,
                imgPet = pet,
                panelLocked = padlock,
            }
        );
        // Tapping the cage does the same as pressing the rescue button.
        cage.Clicked += locker.OnClick;
        unlock.Clicked += locker.OnClick;
        return locker;
    }

    /// <summary>
    /// Like the locker, it hangs on a node without size, with the chest a little above the holder's
    /// point and the star count below it.
    /// </summary>
    private static GuiChapterBoxItem BuildChapterBox(Node node)
    {
        // Both chests fill the same button, one over the other, and neither is hidden here. The
        // controller gets them as iconEffect and iconOpenEffect to choose between.
        var button = Tappable(
            Icon(Sheet + "chest").Fill().As(out var closed),
            Icon(Sheet + "chestOpen").Fill().As(out var open)
        );
        node.Size(0)
            .On(Anchor.Center)
            .Add(
                Rays(280, Palette.Gold).On(Anchor.Center, 0, 20).As(out var light),
                button.Size(130).On(Anchor.Center, 0, 16),
                Amount(UiIcon.Star, Text().As(out var count)).On(Anchor.Center, 0, -62).As(out var stars)
            );
        // The button itself is not passed on, so the controller learns of taps only through the
        // handler connected below.
        var box = node.Attach(
            new GuiChapterBoxItem
            {
                txtStar = count,
                starPanel = stars,
                effectAvailable = light,
                iconEffect = closed,
                iconOpenEffect = open,
            }
        );
        button.Clicked += box.OnClick;
        return box;
    }

    private static GuiChapterPackItem BuildChapterPack(Node node)
    {
        // Kept apart from the button because the controller needs the image itself, while the
        // button only shows it breathing.
        var icon = Icon("Icons/Features/ChapterPack").Fill();
        var button = Tappable(
            Glow(190, Palette.Gold).On(Anchor.Center),
            icon.Breathing(1.1f),
            Heading().On(Anchor.TopRight, -12, -12).As(out var chapter),
            Caption("Feature/ChapterPack").On(Anchor.Bottom, 0, -8)
        );
        // The node has no size, so the button's 110 alone sets the area that can be tapped.
        node.Size(0).On(Anchor.Center).Add(button.Size(110).On(Anchor.Center));
        var pack = node.Attach(new GuiChapterPackItem { txtChapter = chapter, imgIcon = icon });
        button.Clicked += pack.OnClick;
        return pack;
    }
}
