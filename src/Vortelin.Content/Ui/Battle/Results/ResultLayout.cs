/*
 * Builds the parts shared by the result screens: score, team, loot and buttons, stacked in
 * Results, with scenery behind and a tap area on top. The constructor adds all of this to the
 * given node, and a screen then puts its own extras into Results and passes the properties to its
 * controller. The static methods Stars, GoldOffer and TokenOffer make optional panels that the
 * caller has to place itself. The private Build methods each return a controller already attached
 * to its laid-out node.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The panels that every result screen has, laid out from the top down and added to its node.</summary>
internal sealed class ResultLayout
{
    /// <summary>
    /// Shared with the screens' emblems, so that the stars of Stars take exactly the emblem's
    /// place.
    /// </summary>
    public const float EmblemY = -212;

    /// <param name="modeKey">The words over the score, unless the screen writes a stage there.</param>
    /// <param name="scenery">What lies behind the panels and shows before them.</param>
    public ResultLayout(Node node, string modeKey, params Node[] scenery)
    {
        Canvas = Kit.Canvas(node);
        // A property can't be passed as an out argument, hence the local variable.
        Team = BuildTeam(out var island);
        Island = island;
        Score = BuildScore(modeKey);
        Results = Stack(Team, Score, Loot.On(Anchor.Bottom, 0, 408), Buttons).Fill().Named("Results");
        Buttons.hurryArea.With(Caption("Result/TapToHurry").Across(Anchor.Bottom, 70)).Named("Hurry");
        // The order is the drawing order: scenery at the back, panels over it, and the tap area
        // last. It is added to the node and not to Results, so it stays independent of what
        // happens to the panels.
        node.Add([.. scenery, Results, Buttons.hurryArea]);
    }

    public Canvas Canvas { get; }
    public Node Results { get; }
    public PanelResultInfo_EndlessMode Score { get; }
    public PanelCharacterController Team { get; }

    /// <summary>On which the team stands.</summary>
    public Image Island { get; }
    public PanelItemCollectedController Loot { get; } = LootPanels.Collected();
    public PanelButtonGameOverController Buttons { get; } = BuildButtons();

    /// <summary>Says for how long a best score counts, where it doesn't count for good.</summary>
    public void NameBest(string best, string newBest) => (Score.bestTextKey, Score.textNew.Key) = (best, newBest);

    /// <param name="emblem">What stands in their place in a mode without stars.</param>
    public static PanelStarInfo_StoryMode_Controller Stars(Node emblem)
    {
        // This must be an array: the stars are used twice, as children of the sockets and in
        // listStars. A lazy query would make new stars on each pass, and the controller would hold
        // some that aren't on the screen.
        Node[] lit = [.. Enumerable.Range(0, 3).Select(_ => Icon(UiIcon.Star).Fill().Shining().Node)];
        // The three form an arc. For i = 0, 1, 2 the sizes are 104, 132, 104, the x positions
        // -122, 0, 122, the heights -6, 4, -6 and the rotations 14, 0, -14. The query is lazy, so
        // run it only once, as the stack below does.
        var sockets = lit.Select(
            (star, i) =>
                Icon(UiIcon.StarEmpty, i == 1 ? 132 : 104)
                    .With(star)
                    .On(Anchor.Center, (i - 1) * 122, i == 1 ? 4 : -6)
                    .Rotated((1 - i) * 14)
                    .Node
        );
        CanvasGroup[] goals = [Goal("Result/GoalClear"), Goal("Result/GoalUnhurt"), Goal("Result/GoalAllEnemies")];
        var goalRow = Row(gap: 6, [.. goals.Select(goal => goal.Node)]).Size(750, 44).On(Anchor.Center, 0, -274);
        var earlier = Caption("Result/SoFar", lines: 2).Sized(22).Size(130, 60).On(Anchor.Center, 258, -6).Hidden();
        var row = Stack([.. sockets, goalRow, earlier])
            .Size(380, 130)
            .On(Anchor.Top, 0, EmblemY)
            .Grouped(out var group);
        // Alpha 0 hides the row without deactivating it, unlike Hidden.
        group.Alpha = 0;
        return row.Attach(
            new PanelStarInfo_StoryMode_Controller
            {
                starCanvasGroup = group,
                listStars = lit,
                goals = goals,
                earlierMark = earlier,
                emblem = emblem,
            }
        );
    }

    /// <summary>
    /// The button and the count of videos left share one holder inside the panel. The controller
    /// can thus hide the offer as a whole while its own node stays.
    /// </summary>
    public static CoinDropPanel GoldOffer()
    {
        var watch = SmallButton(
                Tone.Info,
                Row(
                    gap: 12,
                    Icon(UiIcon.Video, 48),
                    Text().ForVideo("Result/WatchForGold").Sized(26),
                    Text().Sized(26).Tint(Palette.Gold).As(out var multiplier),
                    Amount(UiIcon.Gold, Text().As(out var bonus))
                )
            )
            .Named("MultiplyGold");
        var videosLeft = Column(gap: 0, Caption("Result/VideosLeft").Sized(22), Caption().Sized(22).As(out var limit));
        var offer = Row(gap: 12, watch, videosLeft).Hug().Popping();
        var panel = Stack(offer)
            .Height(80)
            .Across(Anchor.Bottom, 158)
            .Attach(
                new CoinDropPanel
                {
                    txtBonusGold = bonus,
                    txtGoldMultiplier = multiplier,
                    txtLimit = limit,
                    watchAdsHolder = offer,
                }
            );
        watch.Clicked += panel.OnButtonWatchAds;
        return panel;
    }

    /// <summary>The same offer for event tokens, under the cell that counts them. No battle pays tokens that way yet.</summary>
    public static EventTokenDropPanel TokenOffer()
    {
        var watch = SmallButton(
                Tone.Info,
                Row(
                    gap: 12,
                    Icon(UiIcon.Video, 48),
                    Text().Sized(26).Tint(Palette.Gold).As(out var multiplier),
                    Text().Sized(26).As(out var bonus)
                )
            )
            .Named("MultiplyTokens");
        var offer = Row(gap: 12, watch, Caption().Sized(22).As(out var limit)).Hug();
        var cell = Cell(CellFrame.Plain, Icon().As(out var token), Caption(lines: 2).As(out var count), size: 124);
        var rewards = Stack(cell, Text().Tint(Palette.Gold).On(Anchor.Top, 0, 12).As(out var gained)).Size(124);
        var burst = RewardPopups.Celebration().On(Anchor.Center).Hidden();
        var panel = Column(gap: 12, Stack(burst, rewards).Size(124), offer)
            .Hug()
            .Attach(
                new EventTokenDropPanel
                {
                    goldCollected = cell.Node.Attach(new GoldCollectedController { txtQuantity = count }),
                    imageToken = token,
                    txtBonusGold = bonus,
                    txtBonusPostGold = gained,
                    txtGoldMultiplier = multiplier,
                    txtLimit = limit,
                    watchAdsHolder = offer,
                    rewardsHolder = rewards,
                    psFirework = burst,
                }
            );
        watch.Clicked += panel.OnButtonWatchAds;
        return panel;
    }

    /// <summary>
    /// The best-score line and the "new best" tag lie at almost the same spot at the bottom, 16 and
    /// 14 up. The tag starts hidden; showing both at once would make them overlap.
    /// </summary>
    private static PanelResultInfo_EndlessMode BuildScore(string modeKey) =>
        Stack(
                Text(modeKey).Width(600).At(Anchor.Top).As(out var stage),
                Title().Sized(80).Size(700, 96).On(Anchor.Center, 0, -18).As(out var score),
                Text().Sized(28).Tint(Palette.Soft).Width(600).On(Anchor.Bottom, 0, 16).As(out var best),
                Tag(Tone.Danger, Caption("Result/NewBest").As(out var news))
                    .On(Anchor.Bottom, 0, 14)
                    .Hidden()
                    .Popping()
                    .As(out var record)
            )
            .Size(720, 166)
            .At(Anchor.Top, 0, -284)
            .Attach(
                new PanelResultInfo_EndlessMode
                {
                    textScoreNormal = score,
                    textHighScoreNormal = best,
                    textStageLevel = stage,
                    imgTextNew = record,
                    textNew = news,
                    newBestColor = Palette.Gold,
                    rise = 18,
                }
            );

    /// <summary>
    /// The island is 460 tall and pinned to the top of a clipped box of 360, so its lowest 100 is
    /// cut off. The hero's mount and the pets follow it in the stack and therefore stand in front.
    /// The picture is handed out so that a screen can recolour it.
    /// </summary>
    private static PanelCharacterController BuildTeam(out Image island) =>
        Stack(
                // The island's tip would show below a short list of loot.
                Stack(Picture(MenuArt.Sheet + "island").Size(760, 460).At(Anchor.Top).As(out island))
                    .Size(760, 360)
                    .Clipped()
                    .On(Anchor.Center, 0, -180),
                Widgets.LivePicture(350, 350).On(Anchor.Center, 0, 0).As(out var mount),
                Pet().On(Anchor.Center, -250, -50).As(out var left),
                Pet().On(Anchor.Center, 250, -50).As(out var right)
            )
            .Size(Screen.Width, 380)
            .At(Anchor.Top, 0, -446)
            .Attach(
                new PanelCharacterController
                {
                    mount = mount,
                    petOnLeft = left,
                    petOnRight = right,
                }
            );

    /// <summary>
    /// One view for either side: a live picture, an experience bar with the level written on it,
    /// and a "level up" tag that stays hidden at first.
    /// </summary>
    private static PetExperienceView Pet() =>
        Stack(
                Widgets.LivePicture(170, 170).On(Anchor.Center, 0, 16).As(out var picture),
                Bar(Tone.Info, Caption().Sized(22).As(out var level))
                    .Width(170)
                    .On(Anchor.Bottom, 0, 10)
                    .As(out var bar),
                Tag(Tone.Confirm, Caption("Result/LevelUp")).On(Anchor.Top, 0, 10).Hidden().Popping().As(out var mark)
            )
            .Size(180, 200)
            .Attach(
                new PetExperienceView
                {
                    picture = picture,
                    expBar = bar,
                    txtLevel = level,
                    panelLevelUp = mark,
                }
            );

    /// <summary>
    /// The tap area is created here for the controller but isn't part of the row. The constructor
    /// has to add it to the screen, or it would never receive a tap. Note that btn_Upgrade is the
    /// button labelled "Back" and btn_Map the one labelled "Next".
    /// </summary>
    private static PanelButtonGameOverController BuildButtons() =>
        Row(
                gap: 24,
                Button(Tone.Info, "Result/Back", UiIcon.Back).Height(116).As(out var upgrade),
                BigButton("Result/Next").As(out var next)
            )
            .Size(720, 130)
            .At(Anchor.Bottom, 0, 24)
            .Attach(
                new PanelButtonGameOverController
                {
                    btn_Upgrade = upgrade,
                    btn_Map = next,
                    hurryArea = TapArea(),
                }
            );

    /// <summary>
    /// Returns the group instead of the row, since the controller works on the groups; the row is
    /// still reachable as the group's Node, which Stars uses to lay them out. The dark patch comes
    /// first to lie behind the words.
    /// </summary>
    private static CanvasGroup Goal(string key)
    {
        Row(gap: 6, Patch(Palette.Night.SetAlpha(0.55f)).Fill(), Icon(UiIcon.Star, 30), Caption(key).Sized(22).Hug())
            .Padding(14, 0)
            .Hug()
            .Height(44)
            .Grouped(out var goal);
        return goal;
    }
}
