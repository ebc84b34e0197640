namespace Vortelin.Game;

/// <summary>One line of the chat.</summary>
public sealed class ChatPanelRowController : Component
{
    public required Text_Extend txtMessage;

    /// <summary>What other players write is shown letter for letter, never as markup.</summary>
    public static string Line(string? name, string message) =>
        $"<color=yellow>{TextMarkup.Escape(name ?? "")}:</color> {TextMarkup.Escape(message)}";

    public void SetData(string name, string message) => txtMessage.SetOriginText(Line(name, message));
}
