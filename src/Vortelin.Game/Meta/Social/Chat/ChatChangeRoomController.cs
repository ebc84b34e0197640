/*
 * Lists the chat rooms and asks the server to move the player to another, over a socket that the
 * chat panel passes to Show and that is never closed here. Each question goes through Ask, which
 * puts up the loading canvas and starts a timer. OnEvent ends that wait on a room list, an error
 * or a lost connection. Show subscribes to the socket's events and Hide unsubscribes.
 */
using System.Text.Json;

namespace Vortelin.Game;

/// <summary>The list of chat rooms, which speaks over the chat panel's connection.</summary>
public sealed class ChatChangeRoomController : BackKeyPanel
{
    private const int StandingRooms = 100;
    private const int MostRooms = 1000;
    private const float SecondsToAnswer = 10;

    public required ScrollViewOptimizer scrollViewOptimizer;

    public List<ChatRoomData> rooms = [];

    private ChatSocket? socket;
    private int currentRoom;
    private int maxUserPerRoom;
    private Routine? waiting;

    public void Show(int currentRoom, ChatSocket? socket)
    {
        this.currentRoom = currentRoom;
        // Subscribed before the list is asked for, so that the answer can't be missed.
        Listen(socket);
        Show();
        // With no socket, the empty payload still lists the 100 standing rooms, each with 0 users.
        if (socket == null)
            OnReceivedListRoom(default);
        else
            listRoom();
    }

    public override void Hide(Action? callback = null)
    {
        Listen(null);
        StopWaiting();
        base.Hide(callback);
    }

    public void listRoom() => Ask(ChatProtocol.ListRoom);

    public void changeRoom(int room) => Ask(ChatProtocol.ChangeRoom, room);

    public void OnScrollRectItemChange(Node row, int index)
    {
        var view = row.Require<ChatChangeRoomRowController>();
        view.SetData(rooms[index], maxUserPerRoom, isCurrent: rooms[index].roomId == currentRoom);
        view.onClickRoom = OnRoomClicked;
    }

    private static void ShowError(int? code) =>
        PopupManager.ShowError(Loc.Find($"Error/{code}") ?? Loc.Get("Error/Unknown"));

    private void Listen(ChatSocket? next)
    {
        // The old subscription goes first; showing the panel twice with the same socket would
        // otherwise handle each event twice.
        socket?.Received -= OnEvent;
        socket = next;
        socket?.Received += OnEvent;
    }

    private void Ask(string question, object? payload = null)
    {
        // Stops the timer of an earlier question, which would otherwise cut the new wait short.
        StopWaiting();
        LoadingCanvas.Instance.Show();
        waiting = StartRoutine(GiveUpLater());
        socket?.Emit(question, payload);
    }

    private IEnumerator GiveUpLater()
    {
        yield return Wait.RealSeconds(SecondsToAnswer);
        PopupManager.Toast("Chat/NoAnswer");
        // Comes last, since it stops the very routine it is called from.
        StopWaiting();
    }

    private void StopWaiting()
    {
        // With no question pending the loading canvas is left alone, so this may be called at any
        // time.
        if (waiting == null)
            return;
        LoadingCanvas.Instance.Hide();
        waiting.Stop();
        waiting = null;
    }

    private void OnEvent(string name, JsonElement payload)
    {
        switch (name)
        {
            case ChatProtocol.ListRoom:
                StopWaiting();
                OnReceivedListRoom(payload);
                break;
            case ChatProtocol.JoinRoom:
                OnButtonCloseClicked();
                break;
            case ChatProtocol.ChangeRoomError:
                StopWaiting();
                ShowError(payload.Number("code"));
                break;
            case ChatSocket.Failed or ChatSocket.Closed:
                StopWaiting();
                break;
        }
    }

    /// <summary>The server names only the rooms that are in use.</summary>
    private void OnReceivedListRoom(JsonElement payload)
    {
        rooms = [.. Enumerable.Range(1, StandingRooms).Select(id => new ChatRoomData(id, 0))];
        maxUserPerRoom = payload.Number("max") ?? 0;
        // A room in use replaces its standing entry or is added at the end: room 7 with 12 users
        // takes the seventh place, room 150 comes after the first hundred.
        foreach (var entry in payload.Items("data").Take(MostRooms))
        {
            var room = new ChatRoomData(entry.Number("room") ?? 0, entry.Number("quantity") ?? 0);
            if (rooms.FindIndex(known => known.roomId == room.roomId) is >= 0 and var index)
                rooms[index] = room;
            else
                rooms.Add(room);
        }
        scrollViewOptimizer.BeginUpdate(rooms.Count);
    }

    private void OnRoomClicked(ChatRoomData room)
    {
        const int RoomIsFull = 3000;
        // Tested before the user count, so that the player's own room isn't reported as full.
        if (room.roomId == currentRoom)
            PopupManager.Toast("UI/ChatAtTheSameRoom", room.roomId);
        else if (room.userCount < maxUserPerRoom)
            changeRoom(room.roomId);
        else
            ShowError(RoomIsFull);
    }
}
