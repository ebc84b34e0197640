/*
 * Builds the scrolling reward page of a season once, in the constructor, and exposes its parts for
 * other code to fill in. Level makes each row: it calls Side for the free and the premium reward,
 * puts the number disc between them and attaches a RewardItemContainerUI that holds the parts and
 * answers the buttons. The progress line is sized from the same pitch as the rows, so the two stay
 * aligned. Rewards and level numbers are not set here.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The season's reward track: free rewards to the left of a line of levels, premium ones to its right.</summary>
internal sealed class SeasonTrack
{
    private const int LevelCount = 30;
    /// <summary>
    /// Height of one level's row. The length and offset of the progress line are multiples of it.
    /// </summary>
    private const float Pitch = 164;
    private const float MiddleWidth = 96;
    private const float UnlockSeconds = 0.9f;

    private readonly List<Node> labels = [];

    public SeasonTrack()
    {
        // Level also appends to labels, so this fills both lists in the same order and an index
        // means the same level in each. The spread runs the query once; a lazy query would build
        // new rows at every reading.
        Levels = [.. Enumerable.Range(0, LevelCount).Select(_ => Level())];
        var fill = Patch(Palette.Gold).Fill(new Edges(Left: 4, Right: 4));
        fill.FillMethod = FillMethod.FromTop;
        // From half a level above the first label down to the last, so that a full level ends on its label.
        var line = Stack(Patch(Palette.Night).Fill(), fill).Size(24, Pitch * LevelCount).At(Anchor.Top, 0, Pitch / 2);
        // Measured from the top of the first row, the line runs from -82 to 30 * 164 - 82 = 4838,
        // the middle of row 30. A fill of n / 30 thus ends at 164n - 82, the middle of row n,
        // which is 82 for level 1.
        Progress = line.Attach(new ProgressBar { Fill = fill });
        View = List(Column(gap: 0, [line, .. Levels.Select(level => level.Node)]));
        var titles = Row(
            gap: MiddleWidth,
            Text("SeasonPass/Free").Tint(Palette.Sky).Width(300),
            Amount("Icons/Items/battlePass", Text("SeasonPass/Premium").Tint(Palette.Gold)).Width(300)
        );
        Page = Column(gap: 4, titles, View).Grow().Named("Track").Hidden();
    }

    public Node Page { get; }

    public ScrollView View { get; }

    public ProgressBar Progress { get; }

    public IReadOnlyList<RewardItemContainerUI> Levels { get; }

    public IReadOnlyList<Node> Labels => labels;

    private static RewardItemUI Side(string name, string art, out Button info)
    {
        // The cell leaves taps to the button that is wrapped round it on the next line, together
        // with the tick.
        var cell = Widgets.RewardCell(112, takesTaps: false);
        info = Tappable(cell, Icon(UiIcon.Check, 64).On(Anchor.Center).As(out var claimed)).Hug().Named("Info");
        var claim = SmallButton(Tone.Confirm, "Achievements/Claim").Named("Claim");
        var content = Row(gap: 10, info, claim);
        // Rows have no gap between them, so the 20 taken off the pitch is what separates one
        // reward from the next.
        return Stack(Surface(art).Fill().As(out var card), content, Selection().As(out var mask))
            .Size(304, Pitch - 20)
            .Named(name)
            .Attach(
                new RewardItemUI
                {
                    cell = cell,
                    imageBackground = card,
                    content = content,
                    claimedIcon = claimed,
                    collectButton = claim,
                    collectMask = mask,
                }
            );
    }

    private RewardItemContainerUI Level()
    {
        var free = Side("Free", "Ui/Kit/card", out var freeInfo);
        var premium = Side("Premium", "Ui/Kit/specialFace", out var premiumInfo);
        var padlock = Icon(UiIcon.Lock, 56).On(Anchor.TopRight, -34, -34);
        var glow = Glow(300, Palette.Gold).Hidden();
        premium.Node.Add(glow.On(Anchor.Center), padlock);

        var disc = Stack(
            Glow(170, Palette.Gold).On(Anchor.Center).As(out var current),
            Icon(MenuArt.Sheet + "levelDisc", 76).As(out var highlight),
            Text().As(out var number)
        );
        labels.Add(disc);
        var label = Tappable(disc).Size(MiddleWidth).Named("LevelNumber");
        var row = Row(gap: 0, free, label, premium).Height(Pitch).Named("Level");
        var level = row.Attach(
            new RewardItemContainerUI
            {
                freeRewardUI = free,
                premiumRewardUI = premium,
                levelText = number,
                highlightPanel = highlight,
                currentRewardImage = current,
                glowImage = glow,
                premiumLockIcon = padlock,
                unlockAnimator = row.Attach(new Animator()),
            }
        );
        // The padlock shakes for half a second while it swells, then padlock and glow shrink to
        // nothing together at 0.9 seconds. The clip is made after the container because its end
        // calls a method of it.
        var unlock = new Clip("Unlock", UnlockSeconds)
            .Rotate(padlock, (0, 0), (0.1f, -18), (0.25f, 18), (0.4f, -12), (0.5f, 0))
            .Scale(padlock, (0, 1), (0.6f, 1.6f), (UnlockSeconds, 0))
            .Scale(glow, (0, 0), (0.6f, 1.2f), (UnlockSeconds, 0))
            .AtEnd(level.FinishUnlockEffect);
        level.unlockAnimator.Add(new Clip("Idle", 1)).Add(unlock, then: "Idle");
        free.collectButton.Clicked += level.OnClaimFree;
        premium.collectButton.Clicked += level.OnClaimPremium;
        freeInfo.Clicked += level.ShowFreeReward;
        premiumInfo.Clicked += level.ShowPremiumReward;
        label.Clicked += level.OpenConvertPopup;
        return level;
    }
}
