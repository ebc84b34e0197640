/*
 * Shows a room's name and its user count against the limit, and hands the room last given to
 * SetData to onClickRoom when clicked.
 */
namespace Vortelin.Game;

/// <summary>One room of the list.</summary>
public sealed class ChatChangeRoomRowController : Component
{
    public required Label txtRoomName;
    public required Label txtUserCount;

    /// <summary>Marks the player's own room.</summary>
    public required Node imgMyBackground;

    public Action<ChatRoomData>? onClickRoom;

    private ChatRoomData room = new(0, 0);

    public void SetData(ChatRoomData room, int maxUserCount, bool isCurrent)
    {
        this.room = room;
        imgMyBackground.SetActive(isCurrent);
        txtRoomName.Text = Loc.Format("UI/ChatRoomName", room.roomId);
        txtUserCount.Text = Loc.Format("UI/ChatRoomUserCount", room.userCount, maxUserCount);
        // With a limit of 50, 49 users show white and 50 red, just where a click is refused.
        txtUserCount.Color = room.userCount < maxUserCount ? Color.White : Color.Red;
    }

    public void OnClick() => onClickRoom?.Invoke(room);
}
