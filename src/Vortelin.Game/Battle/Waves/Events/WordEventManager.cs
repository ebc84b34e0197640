namespace Vortelin.Game;

/// <summary>Drops the letters of a collect-the-word event from magic chests and bosses.</summary>
public sealed class WordEventManager : Component
{
    public ITemplate<ItemWordEventController>? itemWordEventPrefab;

    // Chances from 0 to 1.
    public float itemDropRateFromMagicChest;
    public float itemDropRateFromBoss;
    public char[] arrayWordEvent = [];
    public string wordEvent = "";
    public bool isInstalled;

    /// <summary>Only the first call with a word counts.</summary>
    public void Install(string? word, float percentDropRateFromMagicChest, float percentDropRateFromBoss)
    {
        if (isInstalled || string.IsNullOrWhiteSpace(word))
            return;

        wordEvent = word.ToUpperInvariant().Replace(" ", "");
        arrayWordEvent = wordEvent.Trim().ToCharArray();
        itemDropRateFromMagicChest = percentDropRateFromMagicChest / 100;
        itemDropRateFromBoss = percentDropRateFromBoss / 100;
        isInstalled = true;
    }

    /// <summary>Rolls for a letter where an enemy died.</summary>
    public void CreateItemWordEvent(Vector2 position, bool isBoss)
    {
        var chance = isBoss ? itemDropRateFromBoss : itemDropRateFromMagicChest;
        if (!isInstalled || itemWordEventPrefab == null || chance <= 0 || Rng.Value > chance)
            return;

        var offset = new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
        var letter = Pools.Items.Spawn(itemWordEventPrefab, position, rotation: 0);
        letter.SetWordInfo(Rng.Pick(arrayWordEvent).ToString());
        letter.Install(position + offset);
    }
}
