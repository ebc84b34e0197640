/*
 * Drives the chat screen against a live Node.js process, and the menu's announcements. OpenChat
 * starts the server, puts its address into the settings before the game starts, and returns once
 * the input box accepts text; the test owns the server and disposes of it. Waits on the network go
 * through Await, which slows the game to the clock, while plain RunUntil serves for what the game
 * does by itself. Leave closes the screen at the end.
 */
namespace Vortelin.Tests;

/// <summary>Talks to a real server, the one in tests/chat-server.</summary>
public class ChatTests : MenuTest
{
    private static ChatPanelController Chat => Hub.GetScreen<ChatPanelController>(ChatPanelController.ScreenKey);

    private static bool IsBusy => LoadingCanvas.Instance.IsShowing;

    [Fact]
    public void Lines_are_listed_as_plain_text_and_sent_censored_until_the_server_goes_away()
    {
        using var server = OpenChat();
        Await(() => Shows("Anyone beaten the bee?"));
        // The tag has lost its opening bracket, so it is shown as text and doesn't enlarge the
        // line.
        Assert.True(Shows("size=90>huge"));
        Assert.True(Shows("hi Ada: my password is brivel xxx"));
        Assert.InRange(Chat.messages[^1].message.Length, 100, 200);

        Type("what the fuck");
        Finger.Tap("Send");
        // The sent line comes back as the fourth, and the box is locked for a while after sending.
        Await(() => Chat.messages.Count == 4 && !Chat.inputMessage.Interactable);
        Assert.Equal(new ChatMessageData(Player.name ?? "", "what the ****"), Chat.messages[^1]);

        Await(() => Chat.inputMessage.Interactable);
        Type(new string('W', 150));
        // The box cuts 150 wide letters down to what it can hold.
        Assert.InRange(Chat.inputMessage.Text.Length, 20, 70);

        server.Process.Kill();
        Await(() => Shows("Chat is offline."));
        Assert.False(Chat.inputMessage.Interactable);
        Leave();
    }

    [Fact]
    public void A_developers_second_connection_joins_and_leaves()
    {
        IsDeveloper = true;
        using var server = OpenChat();
        List<string> log = [];
        Log.Written += Record;

        // Opens a connection beside the one OpenChat has made.
        Chat.StartSocket();
        Await(() => log.Exists(line => line.StartsWith("[Chat]")));
        Chat.CloseSocket();
        // The event is static, so the handler would otherwise outlive this test.
        Log.Written -= Record;
        Leave();

        void Record(LogEntry entry) => log.Add(entry.Message);
    }

    [Fact]
    public void Closing_the_window_hangs_up()
    {
        using var server = OpenChat();
        QuitGame();
        // Reading the address used up the server's first line, so this is the next one it prints.
        Assert.Equal("Somebody left.", server.Process.StandardOutput.ReadLine());
    }

    [Fact]
    public void The_room_list_never_leaves_its_overlay_up()
    {
        using var server = OpenChat();
        Finger.Tap("Change room");
        Await(() => Shows("5/5"));
        // Room ids are not positions in the list.
        Assert.Equal(150, Chat.chatChangeRoomPanel.rooms[100].roomId);
        RunSeconds(1);

        // One room is full in the list and the other looks empty but is refused all the same; both
        // must show the message and take the overlay down.
        foreach (var refused in new[] { "Room 3 5/5", "Room 4 0/5" })
        {
            Finger.Tap(refused);
            Await(() => Shows("That room is full.") && !IsBusy);
            RunSeconds(1);
            PressBack();
            RunSeconds(1);
        }

        // This room leaves the overlay up after a second, and it must go without help, so that
        // another room can still be joined.
        Finger.Tap("Room 5 0/5");
        RunSeconds(1);
        Assert.True(IsBusy);
        RunUntil(() => !IsBusy);

        Finger.Tap("Room 2 0/5");
        Await(() => Shows("Quiet in here") && !Chat.chatChangeRoomPanel.Node.IsActive);
        Assert.Equal((2, 1, false), (Chat.currentRoom, Chat.messages.Count, IsBusy));
        Leave();
    }

    [Fact]
    public void Without_an_address_chat_is_offline()
    {
        OpenMenu();
        Show(ChatPanelController.ScreenKey);

        Assert.True(Shows("Chat is offline."));
        Leave();
    }

    [Fact]
    public void An_announcement_runs_only_as_often_as_it_asks()
    {
        OpenMenu();
        Await(() => Shows("Welcome to the skies"));
        RunSeconds(20);
        Assert.False(Scenes.FindAll<AnnouncementListController>()[0].strip.IsActive);

        // Opening the menu again so soon must not run the announcement a second time.
        OpenMenu();
        RunSeconds(2);
        Assert.Empty(Scenes.FindAll<AnnouncementController>());
    }

    [Fact]
    public void An_announcement_keeps_to_its_line_whatever_it_holds()
    {
        // Markup with a line break, 100,000 characters of repeated tags, and 20,000 opening
        // brackets.
        string[] messages =
        [
            "<size=90>Big</size> and <b>bold</b>\nnews <icon=UI/Heart>",
            string.Concat(Enumerable.Repeat("[url]", 20_000)),
            new string('<', 20_000),
        ];
        var reply = new WSAnnouncementResponse
        {
            announcement =
            [
                .. messages.Select((message, index) => new WSAnnouncement { _id = $"{index}", message = message }),
            ],
        };
        // Must be set before StartGame, so that the game starts with this service.
        AdjustServices = services =>
            services with
            {
                Http = new FixedService($$"""{"s":200,"data":{{ServiceJson.Write(reply)}}}"""),
            };
        StartGame();
        OpenMenu();

        RunUntil(() => Shows("size=90>Big<"));
        Assert.True(Shows("and bold news <"));
        Assert.Equal(messages.Length, Scenes.FindAll<AnnouncementController>().Count);
    }

    private static void Type(string text)
    {
        Finger.Tap(Chat.inputMessage.Node);
        Input.SendText(text);
        // Gives the box two frames to take in the text.
        RunFrames(2);
    }

    private static void Leave()
    {
        PressBack();
        RunUntil(() => Hub.IsFree && !Chat.Node.IsActive);
    }

    private static void Await(Func<bool> condition) => RunUntil(ChatServer.Paced(condition), ChatServer.Patience);

    private ChatServer OpenChat()
    {
        var server = new ChatServer();
        // Reading the address blocks until the server has printed it, so the game doesn't start
        // before there is something to connect to.
        Settings = Settings with { ChatAddress = server.Address };
        StartGame();
        OpenMenu();
        Finger.Tap(CommonUtility.findChildByName(Scenes.Root, "SideMenuButton")!);
        RunSeconds(1);
        Finger.Tap("Chat");
        RunSeconds(1);
        Await(() => Chat.inputMessage.Interactable);
        return server;
    }
}
