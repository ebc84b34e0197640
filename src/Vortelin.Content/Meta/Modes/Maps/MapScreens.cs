/*
 * Builds the shared parts of the map modes: the details dialog, the list of floors with its rows,
 * and the table of pictures for map styles, trials and stages. Register adds only the picture
 * table, as a resident; the dialog and the list are public templates that other screens take and
 * build. Each build method makes the widgets, passes them to a controller on the node, and then
 * connects any clicks to that controller. Dialog and rows both get their monster slots from
 * Monsters, and their star counts from StarGoals.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>What the story and the tower share: a map's details, the list of floors, and the pictures for both.</summary>
public sealed class MapScreens : IContentModule
{
    private const string Glyphs = "Icons/Glyphs/";
    /// <summary>
    /// Every monster row has this many slots, in the dialog as well as in the floor list, whatever
    /// the number of monsters on the map.
    /// </summary>
    private const int MonsterSlots = 4;
    private const float RowHeight = 164;

    /// <summary>
    /// BuildDetails reads StarGoals and TrialRow, which are declared further down. Static fields
    /// are set in the order they are written, so this template must not be built before the type
    /// has finished initialising.
    /// </summary>
    public static readonly Template<UIMapDetails_Controller> Details = new("MapDetails", BuildDetails);

    /// <summary>What the details and the list draw their pictures from; a scene with either needs it.</summary>
    public static readonly Template<UIInformations> Pictures = new("UIInformations", BuildPictures);

    /// <summary>Fills its parent.</summary>
    public static readonly Template<UIMapList_Controller> FloorList = new("MapList", BuildFloorList);

    /// <summary>
    /// One entry stands for one star. The goals and hints in the dialog and the stars of a floor
    /// row are all made from this array, so a fourth key would add a fourth of each, and reordering
    /// the keys reorders the goals that the controller gets by index.
    /// </summary>
    private static readonly string[] StarGoals = ["Hud/GoalClear", "Hud/GoalUnhurt", "Hud/GoalAllEnemies"];
    private static readonly Template<UIMapListItem_Controller> FloorRow = new("Floor", BuildFloorRow);
    private static readonly Template<UITrialListItem_Controller> TrialRow = new("Trial", BuildTrialRow);

    public void Register() => MenuContent.AddResident(Pictures);

    /// <summary>
    /// Needs GameInformation.instance with its story stages in place, since the stage list is read
    /// while the node is built and stages added later are not picked up. A stage is keyed by its
    /// position in the list, the third one by 2, while its postcard is chosen by its setting;
    /// reordering the list therefore changes the keys but not the pictures.
    /// </summary>
    private static UIInformations BuildPictures(Node node)
    {
        var stages = GameInformation.instance.mapStoryModeInfo.listStageInfo;
        return node.Attach(
            new UIInformations
            {
                mapInfoData = new([
                    new(MapInfo.StyleMap.Normal, Sprite.Load(Glyphs + "sword")),
                    new(MapInfo.StyleMap.BurningLife, Sprite.Load(Glyphs + "flame")),
                ]),
                trialInfoData = new([
                    new(UITrialInfo.TrialType.ArmoredMonster, Sprite.Load(Glyphs + "shield")),
                    new(UITrialInfo.TrialType.ElementalIncrease, Sprite.Load(Glyphs + "elements")),
                    new(UITrialInfo.TrialType.ResistanceFreeze, Sprite.Load(Glyphs + "frost")),
                    new(UITrialInfo.TrialType.ResistancePoison, Sprite.Load(Glyphs + "flask")),
                ]),
                stageInfoData = new([
                    .. stages.Select(
                        (stage, i) => new UIStageInfo(i, Sprite.Load($"WorldMap/Postcards/{stage.setting}"))
                    ),
                ]),
            }
        );
    }

    /// <summary>
    /// Widgets come first, then a panel that only holds references to them, and then the
    /// controller, which needs that panel as its viewObject. Both sit on the same node.
    /// </summary>
    private static UIMapDetails_Controller BuildDetails(Node node)
    {
        var postcard = Picture()
            .Size(588, 250)
            .With(
                Icon(size: 72).At(Anchor.TopLeft, 22, -20).As(out var style),
                Heading(lines: 2).Align(Anchor.BottomLeft).Width(270).At(Anchor.BottomLeft, 26, 22).As(out var place)
            );
        var monsters = Section("MapDetails/Monsters", Monsters(120, 146).As(out var monsterList));
        var rewards = Section("MapDetails/Rewards", Widgets.RewardFlow(out var rewardCells, 100, gap: 10));
        // The section adds a caption around the column. The trial controller is attached to the
        // section but gets only the inner column as its container, which keeps the caption apart
        // from the rows.
        var trials = Section("MapDetails/Trials", Column(gap: 2).As(out var trialRows));
        // The array fixes the goals once. The row below and the panel's animator list must hold
        // the same objects, and a lazy query would build a new set each time it was read.
        Animator[] goals = [.. StarGoals.Select(Goal)];
        // The hint repeats the goals as plain lines with empty stars and has no animators. The
        // panel receives it and the animated challenges as two separate nodes.
        var hint = Row(
            gap: 18,
            [
                .. StarGoals.Select(key =>
                    Row(gap: 6, Icon(UiIcon.StarEmpty, 40), Note(key, lines: 2).Align(Anchor.Left))
                ),
            ]
        );
        var challenges = Inset(Row(gap: 6, [.. goals.Select(goal => goal.Node)]).Align(Anchor.Top));
        // The label and the whole price are handed out separately, so the number can change on its
        // own and the icon and number can be treated as one.
        var play = Button(
                Tone.Main,
                Row(
                    gap: 24,
                    Title("MapDetails/Play"),
                    Amount(UiIcon.Stamina, Text().As(out var cost)).As(out var price)
                )
            )
            .MinSize(380, 116)
            .Named("Play");
        var box = Dialog(
                Heading().As(out var title),
                CloseButton().As(out var close),
                postcard,
                monsters,
                Body().As(out var description),
                trials,
                rewards,
                challenges,
                hint,
                play
            )
            .Gap(14);
        // The dimmer goes in before the box, so that it darkens what lies behind the dialog and
        // not the dialog itself.
        node.Fill().Add(Dimmer().As(out var dimmer), box);

        var view = node.Attach(
            new UIMapDetails_Panel
            {
                textFloorLevel = title,
                textPlace = place,
                textDescription = description,
                textStaminaCost = cost,
                imageFloorAvatar = style,
                imagePlace = postcard,
                backgroundImg = dimmer,
                buttonBattle = play,
                buttonBack = close,
                contentPanel = box,
                panelMonsterList = monsters,
                panelRewardList = rewards,
                panelChallengeList = challenges,
                panelStarHint = hint,
                panelStaminaCost = price,
                listChallengeAnimator = goals,
            }
        );
        var details = node.Attach(
            new UIMapDetails_Controller
            {
                viewObject = view,
                monsterList = monsterList,
                trialList = trials.Attach(
                    new UITrialList_Controller { assetTrialItem = TrialRow, panelContent = trialRows }
                ),
                rewardList = rewardCells,
                spriteTower = Sprite.Load("Menu/Arena/Tower"),
            }
        );
        play.Clicked += details.OnClickButtonPlay;
        close.Clicked += details.OnClickButtonClose;
        return details;
    }

    private static Node Section(string key, Node content) =>
        Inset(Caption(key).Tint(Palette.Gold), content).Gap(8).Padding(new Edges(14, 10, 14, 16));

    /// <summary>
    /// Makes one goal with an empty star as its socket and a hidden full star on top. The clip
    /// names Success and Failed are the keys by which the animator is told what to play, so they
    /// must stay in step with the code that plays them.
    /// </summary>
    private static Animator Goal(string key)
    {
        var socket = Icon(UiIcon.StarEmpty, 84).With(Icon(UiIcon.Star).Fill().Hidden().As(out var star));
        // The star is made visible at 0 but keeps a scale of zero until 0.25, then grows to full
        // size by 0.6. The OutBack easing carries it slightly past full size before it settles.
        var won = new Clip("Success", 0.6f).Visible(star, 0).Scale(star, (0, 0), (0.25f, 0), (0.6f, 1, Ease.OutBack));
        // Failed has a length of 1 and no tracks: playing it takes time but leaves the socket
        // empty.
        return Column(gap: 4, socket, Note(key, lines: 2))
            .Align(Anchor.Top)
            .Width(180)
            .Attach(new Animator())
            .Add(new Clip("Failed", 1))
            .Add(won);
    }

    private static UIMonserList_Controller Monsters(float size, float bossSize)
    {
        // ToList builds the slots once. Without it the row and the controller would each run the
        // query and end up with different slots, so changes by the controller would not reach the
        // visible ones.
        var slots = Enumerable.Range(0, MonsterSlots).Select(_ => MonsterSlot(size, bossSize)).ToList();
        return Row(gap: 8, [.. slots.Select(slot => slot.Node)])
            .Attach(new UIMonserList_Controller { listItem = slots });
    }

    /// <summary>
    /// The slot is laid out at the normal size. The size for bosses and the four element frames are
    /// only handed to the controller, which has what it needs to restyle the slot without building
    /// a new one.
    /// </summary>
    private static UIMonserListItem_Controller MonsterSlot(float size, float bossSize)
    {
        var frame = Cell(size: size);
        // The picture is inset by a twentieth of the slot, 6 for a slot of 120, and the rim is
        // added after it to cover its edge.
        frame.Node.Add(Picture().Wide().Fill(size * 0.05f).As(out var avatar), Widgets.RimOf(frame));
        return frame.Node.Attach(
            new UIMonserListItem_Controller
            {
                imageMonsterAvatar = avatar,
                imageMonsterFrame = frame,
                sizeMonster = new Vector2(size),
                sizeBoss = new Vector2(bossSize),
                frameWater = Widgets.ElementFrame("water"),
                frameFire = Widgets.ElementFrame("fire"),
                frameWood = Widgets.ElementFrame("wood"),
                frameDefault = Widgets.ElementFrame("violet"),
            }
        );
    }

    private static UITrialListItem_Controller BuildTrialRow(Node node) =>
        node.With(Row(gap: 10, Icon(size: 40).As(out var icon), Body().As(out var text)))
            .Attach(new UITrialListItem_Controller { imageTrialIcon = icon, textTrialDetail = text });

    /// <summary>
    /// The list fills its parent and so has no size of its own; whoever builds it must put it in a
    /// parent with a definite height. Rows come from the FloorRow template that the controller is
    /// given.
    /// </summary>
    private static UIMapList_Controller BuildFloorList(Node node) =>
        node.Fill()
            .With(List().As(out var list))
            .Attach(new UIMapList_Controller { assetListItem = FloorRow, scrollRect = list });

    private static UIMapListItem_Controller BuildFloorRow(Node node)
    {
        // Both buttons and both icons are created visible and handed to the row's controller, as
        // which of them apply depends on the floor. The fixed width given to this group below
        // keeps the floor's column equally wide in each row.
        var state = Row(
            Button(Tone.Main, "MapDetails/Enter").Named("Fight").As(out var fight),
            Button(Tone.Info, "MapDetails/Replay").Named("Replay").As(out var replay),
            Icon(UiIcon.Check, 72).As(out var cleared),
            Icon(UiIcon.Lock, 72).As(out var locked)
        );
        Image[] stars = [.. StarGoals.Select(_ => Icon(UiIcon.Star, 32))];
        var starList = Row(gap: 0, [.. stars.Select(star => star.Node)])
            .Attach(new UIStarList_Controller { listItemController = stars });
        var floor = Column(
            gap: 4,
            Row(gap: 12, Text().As(out var title), starList).Align(Anchor.Left),
            Monsters(74, 84).Align(Anchor.Left).As(out var monsters)
        );
        var card = Card(Row(Icon(size: 50).As(out var style), floor.Grow(), state.Width(208)));
        // The node itself carries the fixed row height and the card only fills it. The controller
        // gets the card's rect as its content, which is separate from the node that the list lays
        // out.
        node.Height(RowHeight).Add(card.Fill());

        var row = node.Attach(
            new UIMapListItem_Controller
            {
                textFloorLevel = title,
                imageFloorAvatar = style,
                buttonBattle = replay,
                buttonBattleHighlighted = fight,
                startList = starList,
                panelContent = card.Rect,
                panelCleared = cleared,
                panelLocked = locked,
                monsterList = monsters,
            }
        );
        // Fight and replay lead to the same handler, so the handler cannot tell from the call
        // which of the two was clicked.
        fight.Clicked += row.OnClickButtonPlay;
        replay.Clicked += row.OnClickButtonPlay;
        return row;
    }
}
