namespace Vortelin.Game;

/// <summary>Scrambles save files against casual editing. It is not encryption.</summary>
public static class SaveGameSimpleEncoder
{
    /// <summary>Scrambles a plain text, and unscrambles a scrambled one.</summary>
    public static string EncryptDecrypt(string value, string key)
    {
        ArgumentException.ThrowIfNullOrEmpty(key);
        return string.Create(
            value.Length,
            (value, key),
            static (letters, from) =>
            {
                for (var i = 0; i < letters.Length; i++)
                    letters[i] = (char)(from.value[i] ^ from.key[i % from.key.Length]);
            }
        );
    }
}
