namespace Vortelin.Game;

/// <summary>Builds what a tab holds only when the tab is first opened.</summary>
public sealed class TabContentLoader : Component
{
    public required ITemplate<Component> template;

    private Node? spawned;

    protected override void OnEnable()
    {
        if (spawned == null)
            spawned = template.Create(Node).Node;
    }
}
