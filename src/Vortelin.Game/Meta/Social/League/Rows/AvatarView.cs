namespace Vortelin.Game;

/// <summary>A player's picture: a default one, until the picture at the player's address has arrived.</summary>
public sealed class AvatarView : Component
{
    public required Image imgAvatar;
    public required Sprite? defaultAvatar;

    /// <summary>The default pictures of other players, each of whom always gets the same one.</summary>
    public required IReadOnlyList<string> rivalAvatars;

    private string? lastAvatarUrl;

    public void Show(WSLeaderBoardItem line)
    {
        // A late download for whoever was shown before must not land here.
        WebserviceHelper.Instance.DeleteImageOnFinishedAction(lastAvatarUrl, this);
        lastAvatarUrl = line.isMe() ? DataManager.Instance.playerData.avatarUrl : line.avatar;
        imgAvatar.Sprite = line.isMe() ? defaultAvatar : Sprite.Load(RivalAvatarOf(line.playerId ?? ""));
        if (!string.IsNullOrEmpty(lastAvatarUrl))
            WebserviceHelper.Instance.GetImage(lastAvatarUrl, this, picture => imgAvatar.OrNull()?.Sprite = picture);
    }

    // Not by the text's hash code, which differs from run to run.
    private string RivalAvatarOf(string playerId) =>
        rivalAvatars[playerId.Aggregate(0, (sum, letter) => (sum * 11 + letter) % rivalAvatars.Count)];
}
