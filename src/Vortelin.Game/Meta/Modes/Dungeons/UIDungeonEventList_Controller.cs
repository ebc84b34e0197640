/*
 * Cards are kept and reused by position, and new ones are created when there are more events than
 * cards. A card that is already visible is updated in place without a pause, so a refresh does not
 * replay the slide.
 */
namespace Vortelin.Game;

/// <summary>A card for each dungeon event. Those that are not showing yet slide in one after another.</summary>
public sealed class UIDungeonEventList_Controller : Component
{
    public required ITemplate<UIDungeonEventListItem_Controller> cardTemplate;
    public required ScrollView scrollview;
    public float delay = 0.1f;
    public Action<DungeonEventData>? callbackOnClickEnter;

    private readonly List<UIDungeonEventListItem_Controller> listItemController = [];
    private Routine? showing;

    /// <summary>
    /// Hiding the cards makes the next StartShow slide them in again.
    /// </summary>
    public void StartInit() => listItemController.ForEach(card => card.Node.SetActive(false));

    public void StartShow(List<DungeonEventData> events)
    {
        showing?.Stop();
        // The list is copied because showing it takes several frames, and a change to it meanwhile
        // would break the loop.
        showing = StartRoutine(Show([.. events]));
    }

    private IEnumerator Show(List<DungeonEventData> events)
    {
        foreach (var spare in listItemController.Skip(events.Count))
            spare.Node.SetActive(false);
        foreach (var (index, dungeon) in events.Index())
        {
            var card = listItemController.ElementAtOrDefault(index) ?? CreateItemController();
            // Read before StartShow, which switches the card on.
            var isAnimated = !card.Node.ActiveSelf;
            card.StartShow(dungeon, isAnimated);
            if (isAnimated)
                yield return Wait.Seconds(delay);
        }
    }

    private UIDungeonEventListItem_Controller CreateItemController()
    {
        var card = cardTemplate.Create(scrollview.Content);
        // Handed over once, at creation, so the list's own callback must be set before the first
        // StartShow.
        card.callbackOnClickEnter = callbackOnClickEnter;
        card.Node.SetActive(false);
        listItemController.Add(card);
        return card;
    }
}
