namespace Vortelin.Game;

/// <summary>A player's picture: the default one, until the picture at the player's address has arrived.</summary>
public sealed class AvatarView : Component
{
    public required Image imgAvatar;
    public required Sprite? defaultAvatar;

    private string? lastAvatarUrl;

    public void Show(string? url)
    {
        // A late download for whoever was shown before must not land here.
        WebserviceHelper.Instance.DeleteImageOnFinishedAction(lastAvatarUrl, this);
        lastAvatarUrl = url;
        imgAvatar.Sprite = defaultAvatar;
        if (!string.IsNullOrEmpty(url))
            WebserviceHelper.Instance.GetImage(url, this, picture => imgAvatar.OrNull()?.Sprite = picture);
    }
}
