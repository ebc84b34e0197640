/*
 * Flattens the events in force into one set of battle values. The constructor hands each such
 * event to TakeFrom, which copies the fields of the kinds it knows, and the two properties tell
 * whether there is a word to collect or a monster to summon. What no event sets keeps its default,
 * null or zero.
 */
namespace Vortelin.Game;

/// <summary>
/// What the running events change in a battle, gathered at its start. The fields and their order are the save format.
/// </summary>
public class EventInGameData
{
    public List<TypeSpecialEnemyAppearDetail>? listTypeSpecialEnemyAppear;
    public List<IEnemyController.TypeEnemy>? listTypeEnemyCheckToAddEventCurrency;
    public float percentTimePartnerActiveBonus;
    public float percentPetExpBonus;
    public string? wordEvent;
    public float percentDropRateWordEventFromMagicChest;
    public float percentDropRateWordEventFromBoss;
    public WeightDropPowerUpData? weightDropPowerUpInfoOfMagicChest;
    public float percentNumGoldItemDropBonusFromBoss;

    public EventInGameData() { }

    public EventInGameData(List<IEventData> events)
    {
        // Values of the same kind replace each other rather than add up: pet bonuses of 20 and
        // then 30 leave 30, so the order of the list matters.
        foreach (var record in events.Where(record => record.IsInForce))
            TakeFrom(record);
    }

    public bool haveEventCollectWord => !string.IsNullOrEmpty(wordEvent);

    /// <summary>
    /// An empty list counts as no event, just like null.
    /// </summary>
    public bool haveEventSummonSpecialMonster => listTypeSpecialEnemyAppear is { Count: > 0 };

    private void TakeFrom(IEventData record)
    {
        // An event of a kind not named here changes nothing. Lists and weights are taken by
        // reference, so they stay shared with the event's record.
        switch (record)
        {
            case EventInGame_00_Data monsters:
                listTypeSpecialEnemyAppear = monsters.listTypeSpecialEnemyAppear;
                break;
            case EventInGame_01_Data currency:
                listTypeEnemyCheckToAddEventCurrency = currency.listTypeEnemyCheckToAddEventCurrency;
                break;
            case EventInGame_02_Data partner:
                percentTimePartnerActiveBonus = partner.percentTimePartnerActiveBonus;
                break;
            case EventInGame_03_Data petExp:
                percentPetExpBonus = petExp.percentPetExpBonus;
                break;
            case EventInGame_04_Data word:
                wordEvent = word.wordEvent;
                percentDropRateWordEventFromMagicChest = word.percentDropRateFromMagicChest;
                percentDropRateWordEventFromBoss = word.percentDropRateFromBoss;
                break;
            case EventInGame_06_Data bossGold:
                percentNumGoldItemDropBonusFromBoss = bossGold.percentNumGoldItemDropBonusFromBoss;
                break;
            case EventInGame_07_Data powerUps:
                weightDropPowerUpInfoOfMagicChest = powerUps.weightDropPowerUpInfoOfMagicChest;
                break;
        }
    }
}
