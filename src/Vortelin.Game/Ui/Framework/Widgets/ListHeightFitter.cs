namespace Vortelin.Game;

/// <summary>Keeps a list as high as its content, which scrolls only once it outgrows a limit.</summary>
public sealed class ListHeightFitter : Component
{
    public required ScrollView list;
    public required float maxHeight;

    protected override void OnLateUpdate() => list.Node.Rect.Height = Math.Min(list.Content.Height, maxHeight);
}
