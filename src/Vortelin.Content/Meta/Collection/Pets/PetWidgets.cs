/*
 * Builds the interface pieces that the pet screens use and returns them as nodes, buttons or
 * controllers. The largest is the scrolling grid: PetGrid gives the list a row template,
 * BuildGridRow makes the expand button and the cells of a row, and GridCell makes one cell. The
 * builders work from the inside out: elements are created first and caught in out variables, then
 * a controller is filled with them and attached to the node. No pet data is read here, so the
 * controllers start with elements only.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The grid, cells and cards that the pet screens share.</summary>
internal static class PetWidgets
{
    /// <summary>
    /// Grids made by PetGrid share this template, so a change to BuildGridRow reaches them all.
    /// </summary>
    private static readonly Template<UIPetScrollViewRowController> GridRow = new("PetRow", BuildGridRow);

    /// <summary>
    /// Each read calls Sprite.Load three times and makes a new ElementSprites, so a caller that
    /// needs the icons often should keep the result. The arguments are positional: fire, wood,
    /// water.
    /// </summary>
    public static ElementSprites ElementIcons =>
        new(Sprite.Load(UiIcon.Fire), Sprite.Load(UiIcon.Wood), Sprite.Load(UiIcon.Water));

    /// <summary>The sheet at the foot of a screen, which code slides by its anchored position.</summary>
    public static Node Sheet(float height, params Node[] children) =>
        Column(gap: 12, [Surface("Ui/Kit/panel").Fill(new Edges(-16, 0, -16, -60)), .. children])
            .Padding(new Edges(22, 24, 22, 20))
            .Align(Anchor.Top)
            .Height(height)
            .Across(Anchor.Bottom)
            .Named("Sheet");

    /// <summary>A title with a back button, under the menu's bar of currencies.</summary>
    public static Node TitleBar(string key, out Button back, out CanvasGroup group) =>
        Stack(Title(key).Sized(50).Width(400).On(Anchor.Center), BackButton().At(Anchor.Left, 20).As(out back))
            .Grouped(out group)
            .Height(100)
            .Across(Anchor.Top, -TopBarHeight - 6);

    /// <summary>Lines cells up in the node of a list's row.</summary>
    public static Node GridRowOf(Node node, IEnumerable<Component> cells) => node.With(CellRow(cells).Height(CellSide));

    /// <summary>A square button over an empty frame.</summary>
    public static Button Socket(float size, params Node[] children) =>
        Tappable([Cell(size: size).Tint(Color.White.SetAlpha(0.55f)), .. children]).Size(size);

    public static Node EmptyGridNote(string key) => NoteOverGrid(key, MenuArt.Sheet + "paw");

    public static UIPetScrollViewController PetGrid(Node node, string emptyKey)
    {
        // The group sits on the node that holds both the list and the note, so the controller's
        // canvasGroup covers the two together.
        node.Grouped(out var group)
            .Add(Widgets.LongList(GridRow).Fill().As(out var list), EmptyGridNote(emptyKey).As(out var note));
        return node.Attach(
            new UIPetScrollViewController
            {
                scrollRect = list,
                canvasGroup = group,
                emptyNote = note,
            }
        );
    }

    /// <summary>An icon beside a name and a description.</summary>
    public static UIBasicSkillController SkillCard(float size = 104) =>
        Row(
                Cell(CellFrame.Plain, Icon().As(out var icon), size: size),
                Column(
                        gap: 2,
                        Text().Align(Anchor.Left).As(out var name),
                        Body(lines: 3).Sized(24).Align(Anchor.Left).As(out var description)
                    )
                    .Grow()
            )
            .Attach(
                new UIBasicSkillController
                {
                    imageIcon = icon,
                    textName = name,
                    textDescription = description,
                }
            );

    private static UIPetScrollViewRowController BuildGridRow(Node node)
    {
        // The expand button takes the first place in the row but stays out of listItemController,
        // so code that walks the cells meets pet cells only.
        var (cells, expand) = (RowOf(GridCell), ExpandButton(view => new UIPetExpandButtonController(view)));
        return GridRowOf(node, [expand, .. cells])
            .Attach(new UIPetScrollViewRowController { listItemController = cells, expandButtonController = expand });
    }

    private static UIPetScrollViewItemController GridCell()
    {
        // Arguments are evaluated from left to right, so the frame must stay ahead of RimOf, which
        // uses the variable that the frame's As call fills.
        var content = Stack(
                Cell(size: CellSide).As(out var frame),
                Widgets.Particles(70, Emitters.Twinkles(Palette.Gold, perSecond: 5)).As(out var twinkles),
                CellMarks.Picture(CellSide).As(out var avatar),
                Widgets.RimOf(frame, hasFoot: true),
                CellMarks.StarList(CellSide).As(out var stars),
                CellMarks.New(CellSide).As(out var isNew),
                CellMarks.Lock(CellSide).As(out var padlock),
                CellMarks.Level(CellSide).As(out var level)
            )
            .Fill()
            .Named("Pet");
        // The group belongs to the button and not to the content, so it also covers the empty
        // frame that Socket puts in with the pet.
        var button = Socket(CellSide, content).Grouped(out var group).Named("Cell");
        // Clears the sound on this button alone; other buttons made by Socket keep what Tappable
        // gives them.
        button.ClickSound = null;
        var cell = button.Node.Attach(
            new UIPetScrollViewItemController
            {
                content = content,
                textLevel = level,
                imageAvatar = avatar,
                imageFrame = frame,
                imageNew = isNew,
                imageLock = padlock,
                button = button,
                groupStar = stars,
                effect5Stars = twinkles,
                canvasGroup = group,
            }
        );
        // The handler is a method of the cell, and the cell takes the button as a field, so the
        // two can be joined only after both exist.
        button.Clicked += cell.OnClick;
        return cell;
    }
}
