namespace Vortelin.Game;

/// <summary>Scrambles save files against casual editing. It is not encryption.</summary>
public static class SaveGameSimpleEncoder
{
    /// <summary>Scrambles a plain text, and unscrambles a scrambled one.</summary>
    public static string EncryptDecrypt(string value, string key)
    {
        ArgumentException.ThrowIfNullOrEmpty(key);
        var letters = value.ToCharArray();
        for (var i = 0; i < letters.Length; i++)
            letters[i] ^= key[i % key.Length];
        return new string(letters);
    }
}
