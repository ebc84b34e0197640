/*
 * Builds the chat screen, the list of rooms it can open and a strip of announcements. Register
 * gives the menu the chat template and forwards the opening data to the controller's Show.
 * BuildChat lays out a talk page and a community page under two tabs, creates the controller with
 * references to the pieces, and at the end binds the events to it. The lists and the strip receive
 * templates for their rows. Ticker stands apart from the screen and returns a new strip at each
 * call.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The chat panel with its list of rooms, and the strip of announcements.</summary>
public sealed class ChatScreens : IContentModule
{
    private const int Order = 4000;
    /// <summary>
    /// Shared by the message rows and the unseen ruler in BuildChat; both have to wrap at the same
    /// width for a measurement on the ruler to hold for a row.
    /// </summary>
    private const float LineWidth = 660;

    private static readonly Template<ChatPanelRowController> LineRow = new(
        "ChatLine",
        node =>
        {
            var text = LineText(lines: 2);
            node.Add(Column(gap: 0, Stack(text).Grow(), Divider()).Size(LineWidth, 84));
            return node.Attach(
                new ChatPanelRowController { txtMessage = node.Attach(new Text_Extend { label = text }) }
            );
        }
    );

    private static readonly Template<ChatChangeRoomRowController> RoomRow = new(
        "ChatRoom",
        node =>
        {
            var button = Tappable(
                    Card(
                            Row(
                                    Text().Align(Anchor.Left).Grow().As(out var name),
                                    Icon(UiIcon.Check, 44).As(out var mine),
                                    Text().As(out var count)
                                )
                                .Padding(14, 0)
                        )
                        .Fill()
                )
                .Size(580, 96);
            node.Add(button);
            // The field imgMyBackground gets the check mark, not a background.
            var row = node.Attach(
                new ChatChangeRoomRowController
                {
                    txtRoomName = name,
                    txtUserCount = count,
                    imgMyBackground = mine,
                }
            );
            button.Clicked += row.OnClick;
            return row;
        }
    );

    public static readonly Template<ChatChangeRoomController> Rooms = new(
        "ChatRooms",
        node =>
        {
            var list = Widgets.RankingList(RoomRow);
            var box = Dialog(Heading("Chat/Rooms"), CloseButton().As(out var close), list.Node.Height(800));
            var popup = Widgets.Modal(
                node,
                close,
                new ChatChangeRoomController { contentPanel = box, scrollViewOptimizer = list },
                CanvasOrder.ScreenDialog
            );
            list.onChange += popup.OnScrollRectItemChange;
            return popup;
        }
    );

    private static readonly Template<AnnouncementController> Announcement = new(
        "Announcement",
        node =>
        {
            node.Add(Caption().As(out var text));
            return node.Attach(
                new AnnouncementController
                {
                    textMessage = node.Attach(new Text_Extend { label = text, linkObject = true }),
                }
            );
        }
    );

    private static readonly Template<ChatPanelController> Chat = new("Chat", BuildChat);

    /// <param name="foot">How far its ground reaches below the line of news.</param>
    public static AnnouncementListController Ticker(float foot)
    {
        var rows = Row(gap: 120).At(Anchor.Right).Hug();
        // With its pivot on the left edge and its anchor on the right end of the strip, the row
        // begins just outside the visible area and grows away from it as announcements are added.
        // A pivot in the middle would leave half of the text in view at the start.
        rows.Rect.Pivot = new Vector2(0, 0.5f);
        // Negative insets push the ground past the strip, by 40 units on each side and by foot
        // below. It stays out of the clipped stack, which would cut off that overhang.
        var ground = Patch(Color.Hex("#352b74")).Fill(new Edges(-40, 0, -40, -foot));
        var strip = Stack(ground, Stack(rows).Fill().Clipped()).Fill();
        return Stack(strip)
            .Height(40)
            .Named("Ticker")
            .Attach(
                new AnnouncementListController
                {
                    rowTemplate = Announcement,
                    layoutGroup = rows,
                    strip = strip,
                    speed = 130,
                }
            );
    }

    public void Register() =>
        MenuContent.AddScreen(
            ChatPanelController.ScreenKey,
            Chat,
            (ChatPanelController chat, BaseUIData data) => chat.Show(data)
        );

    /// <summary>
    /// One style for the visible lines and for the ruler, so a change of size or alignment here
    /// reaches both.
    /// </summary>
    private static Label LineText(int lines) => Body(lines: lines).Sized(25).Align(Anchor.Left);

    private static Button Link(string name) => Button(Tone.Info, $"Chat/{name}").Width(480);

    private static ChatPanelController BuildChat(Node node)
    {
        var list = Widgets.RankingList(LineRow);
        var input = TextField("UI/Entertext", limit: 200);
        // Has the style and width of a message row but room for 8 lines against 2, so that a
        // message can be laid out on it through textGen without being seen. Alpha 0 keeps it in
        // the stack while it draws nothing.
        var ruler = LineText(lines: 8).Width(LineWidth).At(Anchor.Center);
        ruler.Alpha = 0;
        var loading = EmptyNote("Chat/Connecting", "Portraits/Veza").Fill();
        var offline = Stack(Patch(Palette.Night.SetAlpha(0.8f)).Fill(), EmptyNote("Chat/Offline", "Portraits/Veza"))
            .Fill();
        // In the middle stack later children cover earlier ones: the connecting note lies over the
        // list, and the offline note with its dark ground lies over both.
        var talk = Column(
            Row(
                Heading().Align(Anchor.Left).Grow().As(out var room),
                SmallButton(Tone.Info, "Chat/ChangeRoom").As(out var change)
            ),
            Stack(Patch(Palette.Night.SetAlpha(0.5f)).Fill(), list, loading.Breathing(), offline, ruler).Grow(),
            Row(input.Node.Grow(), SmallButton(Tone.Confirm, "Chat/Send").As(out var send))
        );
        var community = Column(
            Link("Wiki").As(out var wiki),
            Link("Forum").As(out var forum),
            Link("FanPage").As(out var fanPage),
            Link("FanGroup").As(out var fanGroup),
            Link("VoiceChat").As(out var voiceChat),
            Link("Email").As(out var email),
            Link("WebPayment").As(out var payment),
            Button(Tone.Info, Text("Chat/Phone"), Text().As(out var number)).Width(480).As(out var phone),
            EmptyNote("Chat/NoLinks", "Portraits/Veza").As(out var noLinks)
        );
        var tabs = Tabs("Chat/Title", "Chat/Community");
        Canvas(node.Hidden(), Order)
            .With(
                Blocker(),
                Page(
                    Place.Post,
                    Heading("Chat/Title"),
                    BackButton().As(out var back),
                    tabs,
                    talk.Grow(),
                    community.Grow().Hidden()
                )
            );

        // The order of contents has to match the order of the tabs: talk for Chat/Title, community
        // for Chat/Community. Talk starts visible and community hidden, in line with the first
        // tab.
        var panel = node.Attach(
            new ChatPanelController
            {
                tabs = tabs.Toggles,
                contents = [talk, community],
                roomListTemplate = Rooms,
                scrollViewOptimizer = list,
                loadingPanel = loading,
                offlineNote = offline,
                txtCurrentRoomName = room,
                btnChangeRoom = change,
                btnSend = send,
                inputMessage = input,
                txtInputPlaceHolder = input.Hint,
                textGen = ruler,
                btnWiki = wiki,
                btnReddit = forum,
                btnFanpage = fanPage,
                btnFBGroup = fanGroup,
                btnDiscord = voiceChat,
                btnEmail = email,
                btnWebPayment = payment,
                supportNumberContainer = phone,
                txtSupportNumber = number,
                noLinksNote = noLinks,
            }
        );
        foreach (var tab in tabs.Toggles)
            tab.Changed += panel.OnToggleValueChanged;
        list.onChange += panel.OnScrollRectItemChange;
        input.Changed += panel.OnInputMessageValueChanged;
        input.Submitted += panel.OnInputMessageDidEndEditting;
        // Reads the text at the time of the click and uses the same handler as Submitted, so both
        // ways of sending share one path.
        send.Clicked += () => panel.OnInputMessageDidEndEditting(input.Text);
        change.Clicked += panel.OnButtonChangeRoomClick;
        back.Clicked += panel.OnButtonCloseClicked;
        // Checked once while the screen is built, so a later change of the flag neither adds nor
        // removes the link. It needs the panel for its handler and lands at the foot of the
        // column.
        if (GameSetting.isTestMode)
            community.Add(Link("ConnectionTest").OnClick(panel.StartSocket));
        return panel;
    }
}
