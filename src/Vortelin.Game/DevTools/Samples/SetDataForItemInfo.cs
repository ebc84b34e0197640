namespace Vortelin.Game;

/// <summary>Helps to number items by letters. Nothing in the game uses it at present.</summary>
public static class SetDataForItemInfo
{
    /// <summary>The character some steps on. Either Z leads back to its A, whatever the step.</summary>
    public static char FindNextChar(char letter, int step) =>
        letter switch
        {
            'Z' => 'A',
            'z' => 'a',
            _ => (char)(letter + step),
        };
}
