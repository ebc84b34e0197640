using static Vortelin.Content.Kit;

namespace Vortelin.Content;

public static partial class Widgets
{
    /// <summary>The stars of a creature at its last evolution.</summary>
    public const int MostStars = 6;

    private const float CircleSize = 44;

    public static readonly Template<RewardCellController> RewardCellTemplate = RewardCells(CellSize);

    /// <summary>A reward cell with a glow for four and five stars, and a burst to play as it appears.</summary>
    public static readonly Template<RewardCellV2Controller> ShiningRewardCell = new("RewardCellV2", BuildShiningCell);

    /// <summary>For the battlefield: it is its own canvas, of world size.</summary>
    public static readonly Template<CountdownCircleController> CountdownCircle = new("CountdownCircle", BuildCircle);

    /// <summary>The square that shows one reward and opens its tooltip.</summary>
    /// <param name="takesTaps">False leaves taps to the button or the row that the cell is in.</param>
    public static RewardCellController RewardCell(float size = CellSize, bool takesTaps = true) =>
        BuildRewardCell(new Node("RewardCell"), size, takesTaps);

    /// <summary>The template of reward cells of a size.</summary>
    public static Template<RewardCellController> RewardCells(float size) =>
        new("RewardCell", node => BuildRewardCell(node, size, takesTaps: true));

    /// <summary>Centred rows of reward cells; <paramref name="cells"/> fills them.</summary>
    public static Node RewardFlow(out RewardCellList cells, float size = CellSize, float gap = DefaultGap)
    {
        var flow = Flow(new Vector2(size), gap);
        cells = new RewardCellList(RewardCells(size), flow);
        return flow;
    }

    /// <summary>A gift box that lists its rewards in a bubble when it is tapped.</summary>
    public static NestedRewardItemView NestedRewards(float size = CellSize)
    {
        var box = Tappable(Cell(CellFrame.Legendary, Icon(UiIcon.Gift), size: size)).Size(size);
        var away = TapArea().Size(Screen.Height * 3).On(Anchor.Center);
        var bubble = Panel(away, RewardFlow(out var cells, 104, 12))
            .Width(520)
            .At(Anchor.Bottom, 0, size + 12)
            .Hidden();
        bubble.Attach(new Canvas { SortingOrder = CanvasOrder.RewardBubble });

        bubble.Attach(new PassDrag());
        var view = Stack(box, bubble)
            .Hug()
            .Named("NestedRewards")
            .Attach(new NestedRewardItemView { rectInfo = bubble, _listRewards = cells });
        box.Clicked += view.OnClick;
        away.Clicked += view.HideInfo;
        return view;
    }

    /// <summary>The frame of a creature of this element.</summary>
    public static Sprite? ElementFrame(string element) => Sprite.Load($"Ui/PetCells/pet?palette={element}");

    /// <summary>The rim and the icon of the element whose frame a cell is given. It goes over the picture.</summary>
    public static ElementRim RimOf(Image frame, bool hasFoot = false) =>
        new Node("ElementRim").Attach(new ElementRim(frame, hasFoot)).Fill();

    /// <summary>A kind of pet with its stars, in its element's frame.</summary>
    public static DroneIconCell PetCell(float size = CellSize)
    {
        var (frame, picture) = (Cell(size: size), CellMarks.Picture(size, hasFoot: false));
        var button = Tappable(frame, picture, RimOf(frame), CellMarks.Stars(size, out var stars))
            .Size(size)
            .Named("PetCell");
        var cell = button.Node.Attach(
            new DroneIconCell
            {
                _shipIcon = picture,
                _elementBorder = frame,
                _listStars = stars,
            }
        );
        button.Clicked += cell.DoActionOnClick;
        return cell;
    }

    /// <summary>A row of stars for a controller that shows the first few, with <c>ShowFirst</c>.</summary>
    public static Node StarRow(out IReadOnlyList<Node> stars, float size = 44, int count = MostStars)
    {
        var row = Stars(count, count, size);
        stars = [.. row.Children];
        return row;
    }

    /// <summary>A row that holds as many stars as it is told to show.</summary>
    public static UIStarList StarList(float size = 44)
    {
        var star = new Template<UIStarItem>(
            "Star",
            node => node.With(Icon(UiIcon.Star, size).As(out var image)).Attach(new UIStarItem { imageStar = image })
        );
        return Row(gap: 0).Hug().Named("StarList").Attach(new UIStarList { prefabStarPanel = star });
    }

    /// <summary>A figure and one star.</summary>
    public static UIStarList2 StarCount(float size = 44)
    {
        var figure = Text().Sized(size * 0.8f);
        return Row(gap: 4, figure, Icon(UiIcon.Star, size))
            .Hug()
            .Named("StarCount")
            .Attach(new UIStarList2 { txtStar = figure });
    }

    /// <summary>A row of sockets whose stars can pop in, blink and drop out.</summary>
    public static StarsHelper AnimatedStars(float size = 64, bool showsSockets = true)
    {
        var star = new Template<Star>(
            "Star",
            node =>
                node.With(Icon(UiIcon.StarEmpty, size), Icon(UiIcon.Star, size).On(Anchor.Center).As(out var lit))
                    .Attach(new Star { activeStar = lit })
        );
        return Row(gap: 2)
            .Hug()
            .Named("AnimatedStars")
            .Attach(new StarsHelper { starPrefab = star, hideStarWhenDeactive = !showsSockets });
    }

    private static RewardCellController BuildRewardCell(Node node, float size, bool takesTaps)
    {
        var parts = new CellParts(node, size, takesTaps);
        return node.Attach(
            new RewardCellController
            {
                background = parts.Light,
                imgBorder = parts.Frame,
                icon = parts.SmallIcon,
                iconFull = parts.FullIcon,
                footHeight = parts.FootHeight,
                txtQuantity = parts.Quantity,
                imgADS = parts.VideoMark,
                imgVIP = parts.VipMark,
                stars = parts.StarNodes,
            }
        );
    }

    private static RewardCellV2Controller BuildShiningCell(Node node)
    {
        const float size = 180;
        var burst = Emitters.Sparks(Palette.Gold, 14);
        burst.PlaysOnEnable = false;
        // In a list's outer columns a wider light would be cut off.
        var rare = Stack(Glow(size * 1.85f, RarePurple), Rays(size * 1.75f, RarePurple)).Fill().Hidden();
        var legendary = Stack(Glow(size * 1.85f), Rays(size * 1.85f)).Fill().Hidden();
        var face = Stack(rare, legendary, Particles(size * 1.2f, burst)).Named("Face");
        var parts = new CellParts(face, size, takesTaps: true);
        node.Add(face.At(Anchor.Top), Text(lines: 2).Sized(28).Height(60).Across(Anchor.Bottom).As(out var name));
        return node.Attach(
            new RewardCellV2Controller
            {
                background = parts.Light,
                imgBorder = parts.Frame,
                icon = parts.SmallIcon,
                iconFull = parts.FullIcon,
                footHeight = parts.FootHeight,
                txtQuantity = parts.Quantity,
                imgADS = parts.VideoMark,
                imgVIP = parts.VipMark,
                stars = parts.StarNodes,
                effectStarDict = new() { [4] = rare, [5] = legendary },
                txtName = name,
            }
        );
    }

    private static CountdownCircleController BuildCircle(Node node)
    {
        var pie = Disc(CircleSize - 10).Tint(Palette.Sky).On(Anchor.Center);
        var face = Stack(Disc(CircleSize).Tint(Palette.Ink), pie).Grouped(out var group).Size(CircleSize);
        face.Scale = new Vector2(1 / Sprite.PixelsPerUnit);
        node.Add(face);
        face.Attach(new Canvas { FollowsCamera = false, TakesInput = false });
        return node.Attach(new CountdownCircleController { canvasGroup = group, imgCircle = pie });
    }

    /// <summary>The light of a four-star reward.</summary>
    public static Color RarePurple => Color.Hex("#d9a2ff");

    /// <summary>The pictures of a reward cell, added to its node.</summary>
    private sealed class CellParts
    {
        public CellParts(Node node, float size, bool takesTaps)
        {
            Light = Glow(size * 0.95f, Color.White.SetAlpha(0.3f));
            SmallIcon = Picture().Wide().Fill(size * 0.14f);
            FullIcon = Picture().Wide().Fill().Hidden();
            FootHeight = size * (CellMarks.FootShare - CellMarks.Margin);
            Quantity = Caption()
                .Sized(Math.Max(22, size * 0.21f))
                .Align(Anchor.Right)
                .Across(Anchor.Bottom, size * 0.07f, size < 90 ? 0 : size * 0.11f);
            VideoMark = Icon(UiIcon.Video, size * 0.38f).On(Anchor.TopLeft, size * 0.1f, -size * 0.1f).Hidden();
            VipMark = Icon("Icons/Items/vipPoint", size * 0.38f)
                .On(Anchor.TopRight, -size * 0.1f, -size * 0.3f)
                .Hidden();
            node.Size(size)
                .Add(
                    Frame,
                    Light,
                    SmallIcon,
                    Stack(FullIcon).Fill(size * CellMarks.Margin),
                    RimOf(Frame, hasFoot: true),
                    Quantity,
                    CellMarks.Stars(size, out var stars),
                    VideoMark,
                    VipMark
                );
            StarNodes = stars;
            if (takesTaps)
                node.Add(Blocker());
        }

        public Image Frame { get; } = Cell().Fill();
        public Image Light { get; }
        public Image SmallIcon { get; }
        public Image FullIcon { get; }
        public float FootHeight { get; }
        public Label Quantity { get; }
        public Image VideoMark { get; }
        public Image VipMark { get; }
        public IReadOnlyList<Node> StarNodes { get; }
    }
}
