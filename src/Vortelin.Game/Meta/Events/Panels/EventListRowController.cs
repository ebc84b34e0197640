/*
 * Shows one event's pictures, name, slogan and end date, and reports clicks. SetData must run
 * first: it stores the pair that the click handler reads back from the row.
 */
namespace Vortelin.Game;

/// <summary>One running event in the list.</summary>
public sealed class EventListRowController : Component
{
    public required Image imgBackground;
    public required Image imgEmblem;
    public required Label txtName;
    public required Label txtTime;
    public required Label txtDescription;
    public Action<EventListRowController>? onClicked;

    /// <summary>
    /// Starts as a blank record, not null, so reading it before SetData doesn't throw.
    /// </summary>
    public IEventData eventData { get; private set; } = new();

    public IEventInfo eventInfo { get; private set; } = new();

    public void SetData(IEventData record, IEventInfo info)
    {
        (eventData, eventInfo) = (record, info);
        var texts = new EventTexts(record, info);
        imgBackground.Sprite = info.eventListRowBg;
        imgEmblem.Sprite = info.emblem;
        txtName.Text = texts.ListedName;
        txtDescription.Text = texts.Slogan;
        // Only the day is shown, though the event can end at any hour of it.
        txtTime.Text = $"{Loc.Get("UI/EventEndOn")} {EventTexts.Date(record.timeToInActive)}";
    }

    public void OnClick() => onClicked?.Invoke(this);
}
