namespace Vortelin.Game;

/// <summary>How one kind of live event is presented.</summary>
public class IEventInfo
{
    public IEventData.Type eventType;
    public string nameTerm = "";
    public string descriptionTerm = "";
    public string sloganTerm = "";
    public Sprite? eventListRowBg;

    // TODO(EventDetailController): eventDetailPrefab, the template of the event's detail screen.

    public string myName => Translate(nameTerm);
    public string myDescription => Translate(descriptionTerm);
    public string mySlogan => Translate(sloganTerm);

    private static string Translate(string term) => string.IsNullOrEmpty(term) ? "" : Loc.Get(term);
}
