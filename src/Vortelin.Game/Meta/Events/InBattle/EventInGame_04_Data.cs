namespace Vortelin.Game;

/// <summary>The word event: chests and bosses drop letters, and a whole word is exchanged for rewards.</summary>
public class EventInGame_04_Data : TradingEventData
{
    private const int AlphabetLength = 26;

    /// <summary>In capitals; fixed by the first reading of the event.</summary>
    public string wordEvent = "";
    public float percentDropRateFromMagicChest;
    public float percentDropRateFromBoss;
    public int exchangedRewardCount;
    public int maxExchangeReward;

    /// <summary>How many of each letter the player holds, from A to Z.</summary>
    public List<int> listGlobalQuantity = [.. new int[AlphabetLength]];

    /// <summary>How many letters are shown at each place of the word.</summary>
    public List<int> myWordQuantity = [];
    public List<WSRewardData> rewards = [];

    public override List<WSRewardData> Prizes => rewards;

    public override (int Made, int Most) Trades => (exchangedRewardCount, maxExchangeReward);

    public bool HasWholeWord => myWordQuantity.Count > 0 && myWordQuantity.TrueForAll(count => count > 0);

    protected override bool CanPay => HasWholeWord;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_EventInGame_04_Value>() is not { } value)
            return;

        if (string.IsNullOrEmpty(wordEvent))
        {
            wordEvent = value.wordEvent?.ToUpperInvariant() ?? "";
            UpdateListQuantity();
        }
        percentDropRateFromMagicChest = Math.Clamp(value.percentDropRateFromMagicChest, 0, 100);
        percentDropRateFromBoss = Math.Clamp(value.percentDropRateFromBoss, 0, 100);
        maxExchangeReward = value.maxExchangeReward;
        rewards = ToItemRewards(value.rewards);
    }

    /// <summary>Makes sure that a loaded record has a count for every letter.</summary>
    public void CheckWhenLogin()
    {
        listGlobalQuantity ??= [];
        while (listGlobalQuantity.Count < AlphabetLength)
            listGlobalQuantity.Add(0);
    }

    /// <summary>Adds the letters picked up in a battle; any other character is ignored.</summary>
    public void SetWordItemCollected(string? letters) => ChangeCounts(letters ?? "", 1);

    /// <summary>Takes one word's letters away.</summary>
    public void ConsumeWordQuantity() => ChangeCounts(wordEvent, -1);

    public override void PayAndCount()
    {
        ConsumeWordQuantity();
        exchangedRewardCount++;
    }

    /// <summary>
    /// Deals each held letter out over its places: the first place, then the others from the last backwards.
    /// </summary>
    public void UpdateListQuantity()
    {
        myWordQuantity = [.. new int[wordEvent.Length]];
        foreach (var letter in wordEvent.Where(char.IsAsciiLetterUpper).Distinct())
        {
            var places = Enumerable.Range(0, wordEvent.Length).Where(place => wordEvent[place] == letter).ToList();
            places.Reverse(1, places.Count - 1);
            for (var dealt = 0; dealt < HeldOf(letter); dealt++)
                myWordQuantity[places[dealt % places.Count]]++;
        }
    }

    private int HeldOf(char letter) => listGlobalQuantity.ElementAtOrDefault(letter - 'A');

    private void ChangeCounts(string letters, int change)
    {
        CheckWhenLogin();
        foreach (var letter in letters.ToUpperInvariant().Where(char.IsAsciiLetterUpper))
            listGlobalQuantity[letter - 'A'] = Math.Max(0, listGlobalQuantity[letter - 'A'] + change);
        UpdateListQuantity();
    }
}
