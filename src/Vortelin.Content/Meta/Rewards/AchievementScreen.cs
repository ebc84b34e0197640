/*
 * Builds the achievements dialog, whose long list makes its entries from the Row template, and
 * offers RewardCell for other screens to use. Two controllers share the screen's node: one for the
 * dialog and one for the list inside it. Each row holds its picture, texts, progress bar, reward
 * cells and three goal buttons, and passes taps to its own controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The achievements screen, and the reward cell that it shares with the missions.</summary>
public sealed class AchievementScreen : IContentModule
{
    /// <summary>
    /// Each row makes this many cells up front, and its controller receives them all, whatever the
    /// achievement gives.
    /// </summary>
    private const int MostRewards = 3;

    private static readonly Template<AchievementRowController> Row = new("AchievementRow", BuildRow);
    private static readonly Template<UIAchievement_Controller> Screen = new("Achievements", BuildScreen);

    public void Register() => MenuContent.AddScreen(UIKeys.Achievement, Screen, ScreenRule.Cover);

    /// <summary>
    /// Makes a cell that can be tapped, with its controller on the button's node and not on the
    /// frame, so callers place the whole button through the controller's Node.
    /// </summary>
    public static MissonRowRewardController RewardCell(float size = 76)
    {
        var frame = Cell(CellFrame.Plain, Icon().As(out var icon), Caption().As(out var quantity), size);
        var button = Tappable(frame).Named("Reward");
        var cell = button.Node.Attach(
            new MissonRowRewardController
            {
                imgBackground = frame,
                imgReward = icon,
                txtQuantity = quantity,
            }
        );
        button.Clicked += cell.OnClick;
        return cell;
    }

    /// <summary>
    /// The tab controller is attached while the arguments are being worked out, so it is already on
    /// the node when Modal runs.
    /// </summary>
    private static UIAchievement_Controller BuildScreen(Node node)
    {
        var list = Widgets.LongList(Row).Height(880);
        var box = Dialog(Heading("Achievements/Title"), CloseButton().As(out var close), list).Width(724);
        return Widgets.Modal(
            node,
            close,
            new UIAchievement_Controller
            {
                contentPanel = box,
                achievementController = node.Attach(new AchievementTabController { scrollRect = list }),
            }
        );
    }

    private static AchievementRowController BuildRow(Node node)
    {
        // An array, because the cells are read twice: for the row's layout and for the controller.
        // A lazy sequence would build a second set that is never shown.
        MissonRowRewardController[] cells = [.. Enumerable.Range(0, MostRewards).Select(_ => RewardCell())];
        // Kit is spelled out because plain Row means this class's template field.
        var rewards = Kit.Row(gap: 10, [.. cells.Select(cell => cell.Node)]).Align(Anchor.Left);
        // All three buttons go into the card side by side, and the controller gets each of them.
        // Only go and claim have handlers, as claimed takes no action here.
        var (go, claim, claimed) = Widgets.GoalButtons();

        var words = Column(
            gap: 6,
            Text().Align(Anchor.Left).As(out var name),
            Note(lines: 2).Align(Anchor.Left).As(out var description),
            Bar(Tone.Main, Caption().As(out var count)).As(out var progress),
            rewards
        );
        node.Add(
            Card(Kit.Row(gap: 14, Icon(size: 88).As(out var picture), words.Grow(), go, claim, claimed)).Height(206)
        );

        var row = node.Attach(
            new AchievementRowController
            {
                imagePicture = picture,
                textName = name,
                textDescription = description,
                rewardContainer = rewards,
                listGroupReward = cells,
                sliderProgress = progress,
                txtProgress = count,
                buttonGo = go,
                buttonClaim = claim,
                buttonClaimed = claimed,
            }
        );
        go.Clicked += row.OnClickButtonGo;
        claim.Clicked += row.OnClickButtonClaim;
        return row;
    }
}
