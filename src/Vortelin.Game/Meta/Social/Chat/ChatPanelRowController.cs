namespace Vortelin.Game;

/// <summary>One line of the chat.</summary>
public sealed class ChatPanelRowController : Component
{
    public required Text_Extend txtMessage;

    /// <summary>What other players write is shown letter for letter, never as markup.</summary>
    public static string Line(string? name, string message) =>
        $"<color=yellow>{TextMarkup.Escape(name ?? "")}:</color> {TextMarkup.Escape(message)}";

    /// <summary>A line that is too long for its row is cut short, so that it can't cover the next.</summary>
    public void SetData(string name, string message)
    {
        txtMessage.OriginText = Line(name, message);
        while (txtMessage.label.Overflows && message.Length > 1)
        {
            message = message[..(message.Length * 3 / 4)];
            txtMessage.OriginText = Line(name, message + "…");
        }
    }
}
