/*
 * Holds the pictures, panel template and text keys for one kind of event. OnLoaded derives the
 * keys from eventType, and the text properties look them up at each read.
 */
namespace Vortelin.Game;

/// <summary>How one kind of live event is presented.</summary>
public class IEventInfo : ITableRecord
{
    public IEventData.Type eventType;
    public string nameTerm = "";
    public string descriptionTerm = "";
    public string sloganTerm = "";
    public Sprite? eventListRowBg;
    public Sprite? emblem;
    public ITemplate<EventDetailController>? eventDetailPrefab;

    public string myName => Translate(nameTerm);
    public string myDescription => Translate(descriptionTerm);
    public string mySlogan => Translate(sloganTerm);

    public void OnLoaded()
    {
        // Replaces whatever the key fields held; MetaEvent_03 gives Events/MetaEvent_03_Name.
        // Renaming an enum member therefore changes its keys.
        nameTerm = $"Events/{eventType}_Name";
        descriptionTerm = $"Events/{eventType}_Description";
        sloganTerm = $"Events/{eventType}_Slogan";
    }

    private static string Translate(string term) => string.IsNullOrEmpty(term) ? "" : Loc.Get(term);
}
