/*
 * Shows the event's word as a row of letter cells, one for each position, on top of the trading
 * that the base class does.
 */
namespace Vortelin.Game;

/// <summary>Trades a whole word of collected letters.</summary>
public sealed class Event105DetailController : EventExchangeController
{
    public required Node wordItemContainer;
    public required ITemplate<Event105_WordItem_Controller> letterTemplate;

    private List<Event105_WordItem_Controller> listPanelWord = [];
    private EventInGame_04_Data eventInGame04Data = new();

    public override void InitData(IEventData record, IEventInfo info)
    {
        eventInGame04Data = (EventInGame_04_Data)record;
        // The cells must exist before the base call, whose Refresh fills them.
        listPanelWord = [.. eventInGame04Data.wordEvent.Select(_ => letterTemplate.Create(wordItemContainer))];
        base.InitData(record, info);
    }

    protected override void Refresh()
    {
        base.Refresh();
        // One index ties cell, letter and quantity together, so myWordQuantity needs an entry for
        // each position of wordEvent.
        foreach (var (place, letter) in listPanelWord.Index())
            letter.SetData(eventInGame04Data.wordEvent[place], eventInGame04Data.myWordQuantity[place]);
    }
}
