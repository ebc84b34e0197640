namespace Vortelin.Game;

/// <summary>One line of a conversation.</summary>
public class Dialogue
{
    public enum AvatarPosition
    {
        Left = 0,
        Right = 1,
    }

    public enum DialogPosition
    {
        Top = 0,
        Bottom = 1,
    }

    public Sprite? spriteAvatar;

    /// <summary>The text key of the speaker's name.</summary>
    public string name = "";

    /// <summary>The text key of the line.</summary>
    public string message = "";
    public AvatarPosition avatarPosition;
    public DialogPosition dialogPosition;

    /// <summary>The previous line's box goes before this one shows.</summary>
    public bool isDestroyLastDialogue;

    public string GetName() => Loc.Get(name);

    public string GetMessage() => Loc.Get(message);
}
