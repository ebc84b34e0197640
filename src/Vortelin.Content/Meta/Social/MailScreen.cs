/*
 * Builds the mail box page and the rows of its list, and registers the page with the menu. The
 * page controller receives the list, the note for an empty box and the claim button, while each
 * row gets a controller of its own from the MailRow template that is passed to the list. Both
 * builders create the nodes first and connect clicks last, because the handlers belong to the
 * controllers.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The mail box.</summary>
public sealed class MailScreen : IContentModule
{
    /// <summary>
    /// Shared by the reward cell and the letter cell, so a row keeps its layout whichever of them
    /// is shown.
    /// </summary>
    private const float RewardSize = 112;

    private static readonly Template<UIMailBox_Controller> Template = new("Mailbox", Build);
    private static readonly Template<UIMailBoxItem_Controller> MailRow = new("MailRow", BuildRow);

    public void Register() => MenuContent.AddScreen<MailboxUIData>(UIKeys.Mailbox, Template, ScreenRule.Page);

    private static UIMailBox_Controller Build(Node node)
    {
        // Both fill the same stack, so the note covers the list's area and the controller has to
        // choose between them.
        var (list, empty) = (Widgets.LongList(MailRow), EmptyNote("Mail/Empty", UiIcon.Mail));
        var page = Page(
                Place.Post,
                Heading("Home/Mail"),
                BackButton().As(out var back),
                Stack(list.Fill(), empty.Fill()).Grow(),
                Button(Tone.Main, "Mail/ClaimAll").Width(360).As(out var claimAll)
            )
            .Padding(new Edges(Top: TopBarHeight));
        // The node is hidden before it becomes a modal. The back button is handed to Modal, which
        // is why just the claim button is connected by hand below.
        var box = Widgets.Modal(
            node.Hidden(),
            back,
            new UIMailBox_Controller
            {
                contentPanel = page,
                optimizedScrollRect = list,
                panelEmpty = empty,
                buttonClaimAll = claimAll,
            }
        );
        claimAll.Clicked += box.OnClickButtonClaimAll;
        return box;
    }

    private static UIMailBoxItem_Controller BuildRow(Node node)
    {
        // Both cells are built visible. The controller holds each one, as messageObject and
        // rewardCellController, to decide what a message shows.
        var (reward, letter) = (
            Widgets.RewardCell(RewardSize),
            Cell(CellFrame.Plain, Icon(UiIcon.Mail), size: RewardSize)
        );
        var words = Column(
            gap: 2,
            Row(
                gap: 8,
                Icon(size: 38).As(out var avatar),
                Text().Sized(26).Align(Anchor.Left).Grow().As(out var sender)
            ),
            Body(lines: 2).Sized(24).Align(Anchor.Left).As(out var caption),
            Amount(Icon(UiIcon.Clock, 26), Note(lines: 1).As(out var time)).Align(Anchor.Left)
        );
        var accept = SmallButton(Tone.Confirm, Text().Sized(26).As(out var action));
        var card = Card(Row(reward, letter, words.Grow(), accept)).Height(164);
        // The card starts 240 to the side and reaches 0 at 0.2 seconds, exactly the clip's length.
        // The card moves and not the row's node, so the slide leaves the node's own position
        // alone.
        var slide = new Clip("Show", 0.2f).MoveX(card, (0, 240), (0.2f, 0, Ease.OutQuad));
        node.With(card).Attach(new Animator()).Add(slide);
        var row = node.Attach(
            new UIMailBoxItem_Controller
            {
                imageAvatar = avatar,
                textureUserAvatar = Sprite.Load(MenuArt.Sheet + "rider"),
                textureSystemAvatar = Sprite.Load(MenuArt.Sheet + "crest"),
                textUserName = sender,
                textMessage = caption,
                textTime = time,
                textButton = action,
                messageObject = letter,
                rewardCellController = reward,
            }
        );
        accept.Clicked += row.OnClickButtonAccept;
        return row;
    }
}
