namespace Vortelin.Game;

/// <summary>Keeps its rectangle on top of another, in place and size.</summary>
public sealed class MatchRectransform : Component
{
    public required UiRect target;

    public void Run()
    {
        Node.Rect.Size = target.Size;
        Position = target.Node.Position;
    }

    protected override void OnUpdate() => Run();
}
