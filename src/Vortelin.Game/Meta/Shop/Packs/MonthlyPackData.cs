namespace Vortelin.Game;

/// <summary>
/// Both monthly cards and the benefits that they grant. The fields and their order are the save format.
/// </summary>
public class MonthlyPackData
{
    /// <summary>Extra free revives per battle.</summary>
    public int FreeReviveCount;

    /// <summary>The amount of each benefit, summed over the running purchases.</summary>
    public List<Entry<MonthlyRewardType, int>> TriggerRewardList = [];
    public MonthlyCardData MonthlyCardData = new();
    public MonthlyCardData SuperMonthlyCardData = new();

    public void AddTriggerReward(List<RewardEntry> entries) =>
        entries.ForEach(entry => AddTriggerReward(entry.Type, AmountOf(entry)));

    public void AddTriggerReward(MonthlyRewardType type, int amount)
    {
        if (FindTrigger(type) is { } trigger)
            trigger.Value += amount;
        else
            TriggerRewardList.Add(new Entry<MonthlyRewardType, int> { Key = type, Value = amount });
    }

    public void RemoveTriggerReward(List<RewardEntry> entries) =>
        entries.ForEach(entry => RemoveTriggerReward(entry.Type, AmountOf(entry)));

    public void RemoveTriggerReward(MonthlyRewardType type, int amount)
    {
        if (FindTrigger(type) is not { } trigger)
            return;

        trigger.Value -= amount;
        if (trigger.Value < 1)
            TriggerRewardList.Remove(trigger);
    }

    /// <summary>
    /// Sums the benefits again from the cards that are running. Some versions wrote them under other kinds.
    /// </summary>
    public void RestoreTriggerRewards(MonthlyPackConfigSO config)
    {
        TriggerRewardList.Clear();
        AddPurchases(MonthlyCardData, config.monthlyPackConfigData);
        AddPurchases(SuperMonthlyCardData, config.superMonthlyPackConfigData);

        void AddPurchases(MonthlyCardData card, MonthlyPackConfigData lines)
        {
            if (!card.Paid)
                return;
            foreach (var entry in lines.GetTriggerRewardEntries())
                AddTriggerReward(entry.Type, AmountOf(entry) * (card.ExtensionCount + 1));
        }
    }

    /// <summary>
    /// Brings a running card up to date. When it has run out, the benefits of all its purchases go with it.
    /// </summary>
    public bool ExpireCardIfDue(MonthlyCardData card, MonthlyPackConfigData config, DateTime now)
    {
        var purchases = card.ExtensionCount + 1;
        if (!card.Paid || !card.CalculateExpiredDate(now))
            return false;

        for (var purchase = 0; purchase < purchases; purchase++)
            RemoveTriggerReward(config.GetTriggerRewardEntries());
        return true;
    }

    private Entry<MonthlyRewardType, int>? FindTrigger(MonthlyRewardType type) =>
        TriggerRewardList.Find(trigger => trigger.Key == type);

    private static int AmountOf(RewardEntry entry) => entry.RewardData.item?.quantity ?? 0;
}
