namespace Vortelin.Game;

/// <summary>An event that changes what eggs give. It brings its own texts, which are saved with it.</summary>
public abstract class EggEventData : IEventData
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;

    protected EggEventData() { }

    protected EggEventData(WSEventData description)
        : base(description) { }

    protected void TakeTexts(string? name, string? slogan, string? description) =>
        (eventName, eventSlogan, eventDescription) = (name, slogan, description);
}
