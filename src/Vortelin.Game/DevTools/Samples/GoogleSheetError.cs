namespace Vortelin.Game;

/// <summary>What a spreadsheet service answers when it can't give a table.</summary>
public sealed record GoogleSheetError(int code, string status, string message)
{
    public override string ToString() => $"Error {code} - {status}: {message}";
}
