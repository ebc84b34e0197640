namespace Vortelin.Game;

/// <summary>One letter of the event's word, written on a tile.</summary>
public sealed class ItemWordEventController : ItemController
{
    public required WorldText myText;

    public string myContent { get; private set; } = "";

    public void SetWordInfo(string content) => myText.Text = myContent = content.ToUpperInvariant();

    protected override void Apply(IMountController mount) => Tally.wordEventCollected += myContent;
}
