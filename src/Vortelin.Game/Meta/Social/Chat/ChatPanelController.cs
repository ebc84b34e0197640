/*
 * Runs the chat panel and its connection: OnCreate binds the server's events to handlers,
 * PanelWillAppear connects the socket and PanelWillDisappear closes it. JoinRoom replaces the
 * message list and NewMessage adds to it, and both end in AddRow, which redraws the list and may
 * scroll it down. CanChat sets canChatTime, on which the input's lock depends. Typed text is
 * trimmed to two lines as it changes, then censored and sent to currentRoom when editing ends.
 */
using System.Text.Json;

namespace Vortelin.Game;

/// <summary>The chat rooms, which are connected for as long as the panel shows, and the links to the community.</summary>
public sealed partial class ChatPanelController : PanelController
{
    public const string ScreenKey = "Chat";

    private const string BackKeyEntry = $"{nameof(ChatPanelController)}_{nameof(OnButtonCloseClicked)}";
    private const int MostLines = 2;
    private const float NearBottom = 0.05f;
    private const int LinesKept = 200;

    /// <summary>
    /// Lies so far ahead that canChat stays false until the server has given a real time.
    /// </summary>
    private static readonly DateTime Never = new(3000, 1, 1);

    public required IReadOnlyList<Toggle> tabs;
    public required Node[] contents;
    public required ITemplate<ChatChangeRoomController> roomListTemplate;
    public required ScrollViewOptimizer scrollViewOptimizer;
    public required Node loadingPanel;
    public required Node offlineNote;
    public required Label txtCurrentRoomName;
    public required Button btnChangeRoom;
    public required Button btnSend;
    public required TextInput inputMessage;
    public required Label txtInputPlaceHolder;

    /// <summary>An unseen label as wide as a row, on which the line being typed is laid out.</summary>
    public required Label textGen;

    public List<ChatMessageData> messages = [];
    public int currentRoom;

    private readonly ChatSocket socket = Services.CreateChatSocket(Services.Settings.ChatAddress);
    private readonly WordCensor wordCensor = new(GameInformation.instance.wordFilterForChatInfo);
    private ChatChangeRoomController? _chatChangeRoomPanel;
    private DateTime canChatTime = Never;
    private bool panelDidAppeared;
    /// <summary>
    /// Set when a room's lines arrive, so that the next AddRow goes to the bottom wherever the
    /// reader was.
    /// </summary>
    private bool didReceiveAllMessages;
    private Routine? countdown;

    public bool canChat => DateTimeHelper.Instance.GetTimeNow() >= canChatTime;

    /// <summary>
    /// Made on first use and then kept, so later openings show the same panel again.
    /// </summary>
    public ChatChangeRoomController chatChangeRoomPanel => _chatChangeRoomPanel ??= roomListTemplate.Create();

    private ScrollView List => scrollViewOptimizer.scrollRect;

    /// <summary>
    /// Position 0 is the bottom. A list no taller than its viewport can't be scrolled, so it counts
    /// as being there whatever its position says.
    /// </summary>
    private bool IsAtBottom => List.VerticalPosition < NearBottom || List.Content.Height <= List.Viewport.Height;

    public void Show(BaseUIData data)
    {
        if (panelDidAppeared)
            return;
        onPanelDidDissappear = data.ReportHidden;
        fadeTime = 0.2f;
        canvasGroup.Alpha = 0;
        ShowOnPanel(MainMenuScreenController.instance.Node, animated: true);
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnButtonCloseClicked);
        tabs[0].IsOn = true;
        txtCurrentRoomName.Text = Loc.Format("UI/ChatRoomTitle", "..");
        // Locked before connecting, so that a time left over from the last connection can't open
        // the input.
        Lock();
        txtCurrentRoomName.Enabled = true;
        offlineNote.SetActive(false);
        ShowLoading();
        socket.Connect();
    }

    public override void PanelDidAppear()
    {
        base.PanelDidAppear();
        panelDidAppeared = true;
    }

    public override void PanelWillDisappear()
    {
        base.PanelWillDisappear();
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        panelDidAppeared = false;
        socket.Close();
    }

    public void OnButtonCloseClicked()
    {
        // Ignored while the panel is still appearing, since the flag is set only in
        // PanelDidAppear.
        if (panelDidAppeared)
            Hide(animated: true);
    }

    public void OnButtonChangeRoomClick() => chatChangeRoomPanel.Show(currentRoom, socket);

    public void OnToggleValueChanged(bool status)
    {
        if (status)
            RefreshTabContent();
    }

    public void OnScrollRectItemChange(Node row, int index) =>
        row.Require<ChatPanelRowController>().SetData(messages[index].userName, messages[index].message);

    /// <summary>Takes off whatever would not fit into a row.</summary>
    public void OnInputMessageValueChanged(string text)
    {
        var fitting = text;
        // LinesOf lays the text out with the player's name in front, so a long name leaves less
        // room within the two lines.
        while (fitting.Length > 0 && LinesOf(fitting) > MostLines)
            fitting = fitting[..^(char.IsLowSurrogate(fitting[^1]) ? 2 : 1)];
        if (fitting != text)
            inputMessage.Text = fitting;
    }

    /// <summary>Sends a line. It is listed when the server sends it back.</summary>
    public void OnInputMessageDidEndEditting(string text)
    {
        wordCensor.CensorText(text, (_, masked) => sendMessage(DataManager.Instance.playerData.name, masked));
        inputMessage.Text = "";
    }

    protected override void OnCreate()
    {
        socket.On(ChatSocket.Opened, _ => OnOpen());
        socket.On(ChatSocket.Failed, _ => OnError());
        socket.On(ChatSocket.Closed, _ => OnError());
        socket.On(ChatProtocol.JoinRoom, OnReceiveAllMessages);
        socket.On(ChatProtocol.NewMessage, OnReceiveNewMessage);
        socket.On(ChatProtocol.CanChat, OnReceiveCanChat);
        if (GameSetting.isTestMode)
            socket.Received += LogEvent;
        SetUpLinks();
    }

    protected override void OnQuit() => socket.Close();

    protected override void OnDestroy()
    {
        socket.Close();
        // Closes the developers' second connection, which is separate from the socket closed
        // above.
        CloseSocket();
    }

    private static void LogEvent(string name, JsonElement payload) => SLog.Log($"[Chat] {name} {payload}");

    private int LinesOf(string text)
    {
        textGen.Text = ChatPanelRowController.Line(DataManager.Instance.playerData.name, text);
        return textGen.LineCount;
    }

    private void sendMessage(string? userName, string msg) =>
        socket.Emit(
            ChatProtocol.Message,
            new
            {
                user = userName,
                msg,
                WebserviceHelper.Instance.accessToken,
                room = currentRoom,
            }
        );

    private void ShowLoading() => loadingPanel.SetActive(true);

    private void HideLoading() => loadingPanel.SetActive(false);

    private void OnOpen()
    {
        HideLoading();
        txtCurrentRoomName.Enabled = true;
        offlineNote.SetActive(false);
        // Only the room button is freed here; the message input waits for the server's CanChat.
        btnChangeRoom.Interactable = true;
    }

    private void OnError()
    {
        HideLoading();
        txtCurrentRoomName.Enabled = false;
        offlineNote.SetActive(true);
        Lock();
    }

    /// <summary>Nothing can be said or asked until the server has spoken.</summary>
    private void Lock()
    {
        canChatTime = Never;
        countdown?.Stop();
        inputMessage.Interactable = btnSend.Interactable = btnChangeRoom.Interactable = false;
        txtInputPlaceHolder.Key = "UI/Entertext";
    }

    private void OnReceiveAllMessages(JsonElement payload)
    {
        // Of 250 entries the first 50 are skipped. Those that say nothing become null and are
        // dropped after the cut, so fewer than 200 may remain.
        messages =
        [
            .. payload.Items("msg").TakeLast(LinesKept).Select(line => line.AsMessage()).OfType<ChatMessageData>(),
        ];
        // A payload without a room number leaves the current room as it was.
        currentRoom = payload.Number("room") ?? currentRoom;
        didReceiveAllMessages = true;

        // At once, so that no row asks for a line of the last room.
        scrollViewOptimizer.BeginUpdate(0);
        StartRoutine(ReloadAllTable());
    }

    private void OnReceiveNewMessage(JsonElement payload)
    {
        if (payload.AsMessage() is not { } message)
            return;
        // Drops the oldest line before adding, so the list never grows past 200.
        if (messages.Count >= LinesKept)
            messages.RemoveAt(0);
        messages.Add(message);
        StartRoutine(AddRow());
    }

    private void OnReceiveCanChat(JsonElement payload)
    {
        // The payload holds a wait in milliseconds from now: 5000 locks the input for five
        // seconds, while 0 or no number opens it at once.
        canChatTime = DateTimeHelper.Instance.GetTimeNow().AddMilliseconds(payload.Number("nextTimeCanChat") ?? 0);
        // An older countdown is stopped, or two would run and each ask the server again.
        countdown?.Stop();
        if (!canChat)
            countdown = StartRoutine(CountdownCanChat());
        RefreshChatStatus();
    }

    /// <summary>When the wait is over the server is asked again; only its answer unlocks the input.</summary>
    private IEnumerator CountdownCanChat()
    {
        // Looks once a second, so the question may go out up to about a second after the wait
        // ends.
        while (!canChat)
            yield return Wait.Seconds(1);
        socket.Emit(ChatProtocol.CanChat, new { WebserviceHelper.Instance.accessToken });
    }

    private void RefreshChatStatus()
    {
        inputMessage.Interactable = btnSend.Interactable = canChat;
        txtInputPlaceHolder.Key = canChat ? "UI/Entertext" : "UI/ChatBanned";
        if (!canChat)
            inputMessage.Text = "";
    }

    private void RefreshTabContent()
    {
        // Tabs and contents are paired by index, so each content needs a tab at the same place.
        foreach (var (index, content) in contents.Index())
            content.SetActive(tabs[index].IsOn);
        // AddRow does nothing while the list is inactive, so lines that came in meanwhile are
        // listed when the tab returns.
        if (contents[0].IsActive && messages.Count > 0)
            StartRoutine(ReloadAllTable());
    }

    private IEnumerator ReloadAllTable()
    {
        // The lines can arrive while the panel is still appearing; the title and the rows wait,
        // frame by frame, until it has appeared.
        while (!panelDidAppeared)
            yield return null;
        txtCurrentRoomName.Text = Loc.Format("UI/ChatRoomTitle", currentRoom);
        yield return AddRow();
    }

    /// <summary>Lists the lines, and follows them down unless the reader has scrolled back.</summary>
    private IEnumerator AddRow()
    {
        if (!scrollViewOptimizer.Node.IsActive)
            yield break;

        // Read before the update, since added rows change the content's height and with it whether
        // the reader is at the bottom.
        var follows = IsAtBottom || didReceiveAllMessages;
        scrollViewOptimizer.BeginUpdate(messages.Count);
        if (!follows)
            yield break;

        yield return Wait.Seconds(0.1f);
        // Each frame leaves four fifths of the distance: 1, 0.8, 0.64 and so on. From the very top
        // that takes 14 frames to fall below 0.05, and the rest is then set to 0 in one step.
        for (var position = List.VerticalPosition; position > NearBottom; position *= 0.8f)
        {
            List.VerticalPosition = position;
            yield return null;
        }
        List.VerticalPosition = 0;
        // Cleared only once the bottom is reached, so that a line arriving during the scroll is
        // followed too.
        didReceiveAllMessages = false;
    }
}
