namespace Vortelin.Game;

/// <summary>The words and the pieces of web addresses that players may not write.</summary>
public sealed class WordFilterInfo
{
    /// <summary>Whole words and phrases, in lower case.</summary>
    public List<string> listWordBaned = [];

    /// <summary>In lower case; any word that contains one is banned.</summary>
    public List<string> listWebBaned = [];
}
