/*
 * Chooses between the texts an event's record carries and those of its kind. A record's own text
 * goes through Translate and is used as it stands; a kind's slogan or description is a format
 * string that Values fills.
 */
using System.Globalization;

namespace Vortelin.Game;

/// <summary>The words for a running event: its kind's, filled in or replaced from its own values.</summary>
internal sealed class EventTexts(IEventData record, IEventInfo info)
{
    /// <summary>
    /// Only null falls back to the kind's name; an empty name in the record still counts as its
    /// own.
    /// </summary>
    public string ListedName => Own?.Name is { } name ? Translate(name) : info.myName;

    public string Slogan =>
        Own?.Slogan is { } slogan
            ? Translate(slogan)
            : string.Format(CultureInfo.InvariantCulture, info.mySlogan, Values);

    /// <summary>
    /// Narrower than ListedName: MetaEvent_21_Data and MetaEvent_22_Data use their own name in the
    /// list but the kind's name here.
    /// </summary>
    public string Name => record is MetaEvent_06_Data ? ListedName : info.myName;

    public string Description =>
        record is MetaEvent_06_Data { eventDescription: { } own }
            ? Translate(own)
            : string.Format(CultureInfo.InvariantCulture, info.myDescription, Values);

    private (string? Name, string? Slogan)? Own =>
        record switch
        {
            MetaEvent_06_Data odds => (odds.eventName, odds.eventSlogan),
            MetaEvent_21_Data egg => (egg.eventName, egg.eventSlogan),
            MetaEvent_22_Data chest => (chest.eventName, chest.eventSlogan),
            _ => null,
        };

    /// <summary>
    /// The order is a contract with the translated texts: {0} takes the first value, {1} the
    /// second. A placeholder beyond the last value makes string.Format throw, while surplus values
    /// are ignored.
    /// </summary>
    private object?[] Values =>
        record switch
        {
            EventInGame_04_Data word => [word.wordEvent, word.maxExchangeReward],
            MetaEvent_04_Data points =>
            [
                points.maxExchangeReward,
                points.pointBonusWhenBuyNormalPetEgg,
                points.pointBonusWhenBuyRarePetEgg,
                points.pointBonusWhenBuyNormalEquipmentEgg,
                points.pointBonusWhenBuyRareEquipmentEgg,
            ],
            MetaEvent_05_Data sale =>
            [
                sale.percentDecreaseDailyShop,
                sale.percentDecreasePetEgg,
                sale.percentDecreaseEquipmentEgg,
                sale.percentDecreaseEventFortuneTree,
            ],
            MetaEvent_18_Data bonus => [Multiplier(bonus.percentDiamondBonus)],
            MetaEvent_19_Data bonus => [Multiplier(bonus.percentGoldBonus)],
            _ => [],
        };

    /// <summary>
    /// The year keeps its four digits, as 00 only sets a minimum: 5 March 2024 gives 05/03/2024.
    /// </summary>
    public static string Date(DateTime time) => $"{time.Day:00}/{time.Month:00}/{time.Year:00}";

    public static string Moment(DateTime time) => $"{time.Hour:00}:{time.Minute:00} {Date(time)}";

    /// <summary>
    /// Turns a bonus into a factor: 50 percent becomes 50 / 100 + 1 = 1.5.
    /// </summary>
    private static string Multiplier(float percent) => Constant.ToFixed(percent / 100 + 1, 1);

    /// <summary>A remote value may give a text key or the words themselves.</summary>
    private static string Translate(string text) => Loc.Find(text) ?? text;
}
