/*
 * Builds the board of the pet rescue as a tree of nodes and hands its working parts to RescueScene
 * through properties. The constructor makes the lines from the bottom up, links platforms to those
 * of the next line within reach, and puts the cage on the top platform. The player and the villain
 * follow, and everything goes with the scenery into one tall content node inside a vertical scroll
 * view. The clips are only defined here, and taps go to MinigameRescueNode. Platform, player and
 * villain heights count upwards from the bottom edge of the content.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The scrolling part of the rescue: the sky, the platforms, the player's mount and the pet's jailer.</summary>
internal sealed class RescueClimb
{
    /// <summary>
    /// Ends in a slash because picture names are appended to it directly. RescueScene builds its
    /// icon paths from it too.
    /// </summary>
    public const string Sheet = "Rewards/Rescue/";
    public const string Bomb = Sheet + "bomb";

    private const float StartHeight = 250;
    private const float LineGap = 240;
    /// <summary>
    /// Distance between neighbours in a line. IsInReach measures with it as well, so widening the
    /// gap widens the jump by the same amount.
    /// </summary>
    private const float PlatformGap = 230;
    private const float Headroom = 620;

    /// <summary>
    /// Platforms in each line, bottom first. The last entry should stay 1, since the cage goes on
    /// the first platform of that line while the villain hovers over the middle. With 1 to 3
    /// platforms a line, each one has a way up; a line of 4 below a line of 1 would have its outer
    /// platforms 345 from the middle, out of reach.
    /// </summary>
    private static readonly int[] PlatformsByLine = [1, 2, 3, 2, 3, 3, 3, 2, 3, 3, 1];
    /// <summary>
    /// Static fields are initialized in the order they are written, so this must stay below
    /// PlatformsByLine. Eleven lines give 250 + 240 * 10 = 2650.
    /// </summary>
    private static readonly float TopLine = StartHeight + LineGap * (PlatformsByLine.Length - 1);

    /// <summary>Where a cage stands, from the middle of its platform.</summary>
    private static readonly Vector2 CagePlace = new(0, 116);

    public RescueClimb()
    {
        Lines = [.. PlatformsByLine.Select(Line)];
        // Zip stops at the shorter sequence, so the top line is never the first of a pair and gets
        // no NextNodes here.
        foreach (var (line, next) in Lines.Zip(Lines.Skip(1)))
        {
            foreach (var platform in line.Nodes)
                platform.NextNodes = [.. next.Nodes.Where(other => IsInReach(platform, other))];
        }

        // The cage changes the top platform in place, so it needs the finished lines.
        Emotes = AddCage(Lines[^1].Nodes[0]);
        // A property can't be an out argument, so the two pictures pass through locals before they
        // are assigned.
        Player = Figure(out var picture);
        Villain = Jailer(out var stolenPet);
        (PlayerPicture, StolenPet) = (picture, stolenPet);

        // Lower lines come later, so that what rises from a platform passes in front of those above it.
        var platforms = Lines.AsEnumerable().Reverse().SelectMany(line => line.Nodes).Select(platform => platform.Node);
        // Stays empty at first: it has to be among the children to hold its place between scenery
        // and platforms, but the banners need content.Rect, which exists only once the column is
        // made.
        var sides = new Node("Sides").Fill();
        // The order of the children is the order of drawing: the villain and the player come last,
        // in front of all platforms.
        var content = Column([
            Surface(Sheet + "sky").GoingOn().Fill(),
            .. Scenery(),
            sides,
            .. platforms,
            Villain,
            Player,
        ]);
        sides.With(
            new Node("Banners").Attach(new Beside(new TallBanners(content.Rect, Sights))),
            new Node("Frame").Attach(new Beside(new SideFrame()))
        );
        View = Scroller(rect => new ScrollView { Content = rect }, content, Axis.Vertical);
        // The top line at 2650 plus 620 of headroom makes the content 3270 high, which leaves room
        // for the cage and the villain above the last platform.
        content.Height(TopLine + Headroom);
    }

    /// <summary>
    /// Bottom line first, with the platforms of a line from left to right, so an index here matches
    /// NodePos.
    /// </summary>
    public List<MinigameRescueManager.NodeLine> Lines { get; }
    public ScrollView View { get; }
    /// <summary>
    /// Sits on the root node of the figure, while PlayerPicture is just the mount inside it.
    /// </summary>
    public Animator Player { get; }
    public Image PlayerPicture { get; }
    public Animator Villain { get; }
    public Image StolenPet { get; }
    public MinigameRescuePetEmoji Emotes { get; }

    /// <summary>
    /// Looked up anew at each call. The clips call it inside their event lambdas, so the audio list
    /// is not touched while the board is being built.
    /// </summary>
    private static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    /// <summary>
    /// Compares the sideways offsets, which works because all platforms hang from the same bottom
    /// anchor. From the left one of two (-115) the platforms at -230 and 0 are 115 away and in
    /// reach, while the one at 230 is 345 away and is not. The extra 1 absorbs float rounding when
    /// the distance is exactly one gap.
    /// </summary>
    private static bool IsInReach(Node from, Node to) =>
        Math.Abs(from.Rect.AnchoredPosition.X - to.Rect.AnchoredPosition.X) <= PlatformGap + 1;

    /// <summary>Beside the climb it also goes past meadows and clouds up into the night.</summary>
    private static TallBanners.Thing[] Sights(bool isLeft) =>
        isLeft
            ?
            [
                new("Title/Scenery/Stars", 384, 2920, 768),
                new(Sheet + "cloud", 620, 330, 420, 0.6f),
                new("Places/Sides/MeadowLeft", 330, 700, 440),
                new(Sheet + "cloud", 240, 1120, 380, 0.5f),
                new("Places/Sides/EveningRight", 520, 1430, 400),
                new(Sheet + "cloud", 640, 1900, 420, 0.4f),
                new("Places/Sides/ArenaLeft", 300, 2080, 400),
                new("Places/Sides/TowerLeft", 440, 2760, 460),
            ]
            :
            [
                new("Title/Scenery/Stars", 360, 2900, 768),
                new("Places/Sides/EveningLeft", 470, 480, 420),
                new(Sheet + "cloud", 200, 860, 420, 0.55f),
                new("Places/Sides/MissionsLeft", 300, 1250, 400),
                new(Sheet + "cloud", 600, 1580, 440, 0.45f),
                new("Places/Sides/PostLeft", 260, 1880, 360),
                new("Places/Sides/PortalRight", 480, 2420, 420),
                new("Places/Sides/TowerRight", 330, 3020, 420),
            ];

    private static IEnumerable<Node> Scenery()
    {
        yield return Picture(Sheet + "night").Size(Screen.Width, 900).At(Anchor.Top);
        yield return Icon("WorldMap/Landmarks/Citadel", 300).Tint(Color.Hex("#7868b8")).On(Anchor.Top, -230, -300);
        // The clouds alternate between left and right, rise from 380 to 2410 and fade from an
        // alpha of 0.5 to 0.22. The last Bobbing value runs through 3, 4 and 5, so that neighbours
        // don't sway in step.
        for (var i = 0; i < 8; i++)
        {
            var cloud = Picture(Sheet + "cloud").Size(420, 170).Tint(Color.White.SetAlpha(0.5f - 0.04f * i));
            yield return cloud.On(Anchor.Bottom, i % 2 == 0 ? -290 : 290, 380 + 290 * i).Bobbing(12, 3 + i % 3);
        }
        yield return Picture(WorldMapMarkers.Sheet + "clouds")
            .GoingOn()
            .Size(Screen.Width, 190)
            .At(Anchor.Bottom, 0, -60);
    }

    /// <summary>
    /// Centres the line on x = 0: three platforms stand at -230, 0 and 230, two at -115 and 115,
    /// one at 0. HiddenRewardLine goes by the index from the bottom, so a line inserted lower down
    /// shifts which lines are marked.
    /// </summary>
    private static MinigameRescueManager.NodeLine Line(int count, int y) =>
        new(
            [.. Enumerable.Range(0, count).Select(x => Platform(x, y, (x - (count - 1) / 2f) * PlatformGap))],
            HiddenRewardLine: MinigameRescueManager.RemoteRateLines.Contains(y)
        );

    private static MinigameRescueNode Platform(int x, int y, float across)
    {
        var rock = Picture().Size(210, 160).On(Anchor.Center, 0, -26);
        var reward = Stack(
                Icon().Fill().As(out var item),
                Icon().Fill().As(out var cover),
                Icon(Sheet + "chest").Fill(-8).As(out var chest),
                Icon(Bomb).Fill(-8).As(out var bomb),
                Text().On(Anchor.Bottom, 0, -4).As(out var quantity)
            )
            .Size(104)
            .On(Anchor.Center, 0, 48)
            .Grouped(out var rewardGroup);
        // Rock and reward share one group, so that a falling platform takes its reward along and
        // both fade together. Pointer, smoke and text stay outside it and keep their place and
        // alpha.
        var body = Stack(rock, reward).Fill().Grouped(out var bodyGroup);
        var pointer = Icon(UiIcon.Downgrade, 52).On(Anchor.Center, 0, 128).Bobbing(8, 0.4f);
        var smoke = Emitters.Puffs(Color.White, 12);
        var text = Text().Tint(Palette.Gold).Width(300).On(Anchor.Center).Hidden();
        // The tap area comes last and so lies over the pictures. The pop-up text is 300 wide, more
        // than the platform's 210, and hangs in a holder of size zero.
        var node = Stack(
                body,
                pointer,
                Stack(Widgets.Particles(170, smoke)).Size(0).On(Anchor.Center, 0, 50),
                Stack(text).Size(0).On(Anchor.Center, 0, 130),
                TapArea().Named("Jump").As(out var button)
            )
            .Size(210, 220)
            .On(Anchor.Bottom, across, StartHeight + y * LineGap)
            .Named($"Platform{y}-{x}");
        // Keeps the puff from going off as soon as the platform is shown; it waits until
        // smokeEffect is played.
        smoke.PlaysOnEnable = false;

        // Attached before the clips are added, because the pick_up clip calls ShowTextPopUp on it.
        // Body and reward have an animator each, so the reward can float or be collected
        // independently of the platform's own clip.
        var platform = node.Attach(
            new MinigameRescueNode
            {
                NodePos = new Vector2Int(x, y),
                image = rock,
                button = button,
                DisableSprite = Sprite.Load(Sheet + "dim"),
                MoveableSprite = Sprite.Load(Sheet + "lit"),
                NormalSprite = Sprite.Load(Sheet + "plain"),
                smokeEffect = smoke,
                helpPointer = pointer,
                platformAnimation = body.Attach(new Animator()),
                rewardAnimation = reward.Attach(new Animator()),
                rewardImage = item,
                rewardQuantity = quantity,
                rewardTextPopUp = text,
                GachaChest = chest,
                Bomb = bomb,
                rewardMaskImage = cover,
                rewardMarks = new Dictionary<ItemInfo.ItemID, Sprite?>
                {
                    [ItemInfo.ItemID.gold] = Sprite.Load("Items/Loot/purse"),
                    [ItemInfo.ItemID.diamond] = Sprite.Load("Items/Loot/gem"),
                    [ItemInfo.ItemID.shipShardChest1] = Sprite.Load("Items/Loot/chest"),
                },
            }
        );
        button.Clicked += platform.OnButtonPressed;
        // Keys are pairs of seconds and value. The platform shakes by 4 degrees until 0.24 s, then
        // drops 320 while tilting, to one side for even x and to the other for odd, and fades from
        // 0.4 s on.
        platform
            .platformAnimation.Add(new Clip("platform_idle", 1))
            .Add(
                new Clip("platform_falling", 0.8f)
                    .Rotate(body, (0, 0), (0.08f, 4), (0.16f, -4), (0.24f, 0), (0.8f, x % 2 == 0 ? 25 : -25))
                    .MoveY(body, (0, 0), (0.24f, 0), (0.8f, -320, Ease.InQuad))
                    .Track(() => bodyGroup.Alpha, alpha => bodyGroup.Alpha = alpha, (0, 1), (0.4f, 1), (0.8f, 0))
            );
        // The reward swells and fades while the text pops up halfway, at 0.3 s. That text lies
        // outside the reward's group, so it doesn't fade with it.
        platform
            .rewardAnimation.Add(
                new Clip("idle", 1.6f)
                    .MoveY(reward, (0, 0), (0.8f, 8, Ease.InOutSine), (1.6f, 0, Ease.InOutSine))
                    .Loop()
            )
            .Add(
                new Clip("pick_up", 0.6f)
                    .Scale(reward, (0, 1), (0.25f, 1.5f, Ease.OutBack))
                    .MoveY(reward, (0, 0), (0.6f, 70, Ease.OutQuad))
                    .Track(() => rewardGroup.Alpha, alpha => rewardGroup.Alpha = alpha, (0, 1), (0.4f, 1), (0.6f, 0))
                    .Event(0.05f, () => AudioManager.PlaySound(Sounds.sfxRescueCollect))
                    .Event(0.3f, platform.ShowTextPopUp)
            );
        return platform;
    }

    /// <summary>
    /// Turns an ordinary platform into the goal: adds the cage and a speech bubble for the pet, and
    /// fills the pet fields that the other platforms leave unset.
    /// </summary>
    private static MinigameRescuePetEmoji AddCage(MinigameRescueNode platform)
    {
        var bubble = Icon(size: 120).On(Anchor.Center);
        var holder = Stack(bubble).Size(0).On(Anchor.Center, -150, 230).Hidden();
        platform.petCageHolder = WorldMapMarkers.Cage(out var pet).On(Anchor.Center, CagePlace.X, CagePlace.Y);
        platform.petImage = pet;
        platform.With(platform.petCageHolder, holder);
        // With has put the cage after the tap area. Index 1 moves it to just behind the body, so
        // the pointer, the effects and the tap area are again in front of it.
        platform.petCageHolder.SiblingIndex = 1;
        // The cage stands 116 above the middle and would cover the pointer at its usual 128.
        platform.helpPointer.Rect.AnchoredPosition = new Vector2(0, 272);
        // Whoever clicks the pet means its island.
        platform.button.Fill(new Edges(Top: -130));

        // Idle holds the bubble at scale zero, so it stays out of sight even when its holder is
        // shown, until start lets it grow.
        var animator = holder
            .Attach(new Animator())
            .Add(new Clip("Idle", 1).Scale(bubble, (0, 0)))
            .Add(new Clip("start", 0.3f).Scale(bubble, (0, 0), (0.3f, 1, Ease.OutBack)))
            .Add(new Clip("end", 0.2f).Scale(bubble, (0, 1), (0.2f, 0)));
        // The same controller is stored on the platform and returned, and RescueScene connects it
        // to the manager's callbacks through Emotes.
        return platform.petEmojiController = holder.Attach(
            new MinigameRescuePetEmoji
            {
                emojiImage = bubble,
                emojiAnimator = animator,
                idleEmoji = Faces("sad", "alarm"),
                emojiOnIntro = Faces("alarm"),
                emojiOnPlayerDie = Faces("sad", "shock"),
                emojiOnPlayerDodge = Faces("happy", "starry"),
                emojiOnPlayerRevive = Faces("love", "happy"),
                emojiOnPlayerCloseToCage = Faces("love", "starry"),
            }
        );

        static List<Sprite?> Faces(params string[] names) => [.. names.Select(name => Sprite.Load(Sheet + name))];
    }

    /// <summary>
    /// The clips move the mount inside a root of size zero and never the root itself. The root is
    /// thus free to be moved across the board while a jump plays.
    /// </summary>
    private static Animator Figure(out Image picture)
    {
        var mount = Widgets.LivePicture(220, 220).On(Anchor.Center, 0, 70);
        var blast = Widgets
            .Particles(
                260,
                Emitters.Flash(Palette.Gold),
                Emitters.Puffs(Palette.Bad, 14),
                Emitters.Sparks(Palette.Gold, 16)
            )
            .Hidden();
        var sparkle = Widgets.Particles(240, Emitters.Ring(Palette.Good), Emitters.Sparks(Color.White, 14)).Hidden();
        var soot = Color.Hex("#584868");
        picture = mount;

        // user_end_move and user_revive go on to Idle, while user_start_move and user_explode name
        // no clip to follow. The explosion turns the mount by 440 degrees, one full turn and 80
        // more, and user_revive starts at 80 to set it upright from there.
        return Stack(mount, blast, sparkle)
            .Size(0)
            .On(Anchor.Bottom, 0, StartHeight)
            .Named("Player")
            .Attach(new Animator())
            .Add(new Clip("Idle", 1))
            .Add(
                new Clip("user_start_move", 0.65f)
                    .ScaleY(mount, (0, 1), (0.15f, 0.8f), (0.3f, 1.12f), (0.65f, 1))
                    .MoveY(mount, (0, 0), (0.15f, -12), (0.42f, 70, Ease.OutQuad), (0.65f, 0, Ease.InQuad))
                    .Event(0.12f, () => AudioManager.PlaySound(Sounds.sfxRescuePlayerMove))
            )
            .Add(new Clip("user_end_move", 0.25f).ScaleY(mount, (0, 1), (0.08f, 0.82f), (0.25f, 1)), then: "Idle")
            .Add(
                new Clip("user_explode", 1.1f)
                    .Visible(blast, 0)
                    .MoveY(mount, (0, 0), (0.3f, 130, Ease.OutQuad), (0.7f, -14, Ease.InQuad))
                    .Rotate(mount, (0, 0), (0.7f, 440))
                    .Track(() => mount.Color, color => mount.Color = color, (0, Color.White), (0.15f, soot))
                    .Event(0.01f, () => AudioManager.PlaySound(Sounds.sfxRescuePlayerBomb))
            )
            .Add(
                new Clip("user_revive", 0.8f)
                    .Visible(sparkle, 0)
                    .Rotate(mount, (0, 80), (0.4f, 0, Ease.OutBack))
                    .Scale(mount, (0, 1), (0.3f, 1.3f), (0.8f, 1)),
                then: "Idle"
            );
    }

    /// <summary>Hovers beside the cage, and flies off with it when the rescue fails.</summary>
    private static Animator Jailer(out Image stolenPet)
    {
        var villain = Widgets.LivePicture(250, 250).On(Anchor.Center, 220, 190);
        villain.Sprite = Sprite.Load("Creatures/Monsters/Wizard");
        // A second cage at the same offset as the one on the top platform, hidden until
        // evil_capture shows it, so that the flight can carry it away.
        var cage = WorldMapMarkers.Cage(out stolenPet).On(Anchor.Center, CagePlace.X, CagePlace.Y).Hidden();
        // Two levels of movement: the villain moves within this node, and the node takes villain
        // and cage away together.
        var both = Stack(cage, villain).Size(0).On(Anchor.Center);
        // Clip movements count from the resting place: (220, 190) plus (-220, 120) puts the
        // villain at (0, 310), straight above the cage.
        var grip = new Vector2(-220, 120);

        // In evil_capture the villain laughs and shakes from 0.5 s, glides to the cage between 1.2
        // and 1.7 s, when the second sound plays, and flies off with it from 2 s on.
        return Stack(both)
            .Size(0)
            .On(Anchor.Bottom, 0, TopLine)
            .Named("Villain")
            .Attach(new Animator())
            .Add(
                new Clip("evil_idle", 3)
                    .MoveX(villain, (0, 0), (1.5f, 24, Ease.InOutSine), (3, 0, Ease.InOutSine))
                    .Loop()
            )
            .Add(
                new Clip("evil_capture", 3.2f)
                    .Visible(cage, 0)
                    .Move(villain, (0, Vector2.Zero), (1.2f, Vector2.Zero), (1.7f, grip, Ease.InOutQuad))
                    .Rotate(villain, (0, 0), (0.5f, 0), (0.65f, 10), (0.8f, -10), (0.95f, 10), (1.1f, 0))
                    .Move(both, (0, Vector2.Zero), (2, Vector2.Zero), (3.2f, new Vector2(-360, 760), Ease.InBack))
                    .Event(0.5f, () => AudioManager.PlaySound(Sounds.sfxRescueEvilLaugh))
                    .Event(1.7f, () => AudioManager.PlaySound(Sounds.sfxRescueEvilCapture))
            );
    }
}
