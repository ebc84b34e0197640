namespace Vortelin.Game;

/// <summary>An event's name, description and times. It is made for one showing.</summary>
public class EventDetailController : BackKeyPanel
{
    public required EventHeading heading;

    private IEventData eventData = new();

    protected bool IsOver => !eventData.isStillActive;

    protected override string BackKeyEntry => "EventDetailController_OnCloseClick";

    protected static DataManager Data => DataManager.Instance;

    public virtual void InitData(IEventData record, IEventInfo info)
    {
        eventData = record;
        var texts = new EventTexts(record, info);
        heading.imgBackground.Sprite = info.eventListRowBg;
        heading.imgEmblem.Sprite = info.emblem;
        heading.txtEventName.Text = texts.Name;
        heading.txtDescription.Text = texts.Description;
        heading.txtStartOn.Text = $"{Loc.Get("UI/Open")}: {EventTexts.Moment(record.timeToActive)}";
        heading.txtEndOn.Text = $"{Loc.Get("UI/Close")}: {EventTexts.Moment(record.timeToInActive)}";
    }

    protected override void OnOpening() => StartRoutine(AwaitEnd());

    protected override void OnClosed()
    {
        base.OnClosed();
        Node.Destroy();
    }

    /// <summary>Called when the event ends under the open panel, which can then sell nothing more.</summary>
    protected virtual void OnEventOver() { }

    private IEnumerator AwaitEnd()
    {
        yield return Wait.Until(() => IsOver);
        heading.txtEndOn.Text = Loc.Get("Error/EventExpired");
        OnEventOver();
    }
}

/// <summary>What the panels of all kinds of event begin with.</summary>
public sealed record EventHeading(
    Image imgBackground,
    Image imgEmblem,
    Label txtEventName,
    Label txtDescription,
    Label txtStartOn,
    Label txtEndOn
);
