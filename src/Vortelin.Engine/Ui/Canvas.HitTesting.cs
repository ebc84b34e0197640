namespace Vortelin.Engine;

public sealed partial class Canvas
{
    /// <summary>The topmost node drawn by this canvas that catches the pointer at a point of the world.</summary>
    internal Node? HitTest(Vector2 point) => CanvasGroup.Combined(Node).BlocksPointer ? HitBranch(Node, point) : null;

    private static Node? HitBranch(Node node, Vector2 point)
    {
        if (node.ExistingRect is not { } rect || LetsThrough(node))
            return null;
        if (node.Get<Mask>() is { Enabled: true } && !rect.ContainsWorldPoint(point))
            return null;

        for (var i = node.ChildCount - 1; i >= 0; i--)
        {
            if (node.Children[i] is { IsActive: true } child && !IsApart(child) && HitBranch(child, point) is { } hit)
                return hit;
        }
        return Catches(node) && rect.ContainsWorldPoint(point) ? node : null;
    }

    private static bool LetsThrough(Node node) =>
        node.Get<CanvasGroup>() is { Enabled: true, BlocksPointer: false }
        || node.Get<Canvas>() is { TakesInput: false };

    private static bool Catches(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            if (component.Enabled && component is Graphic { CatchesPointer: true } or IPressTarget or IDragTarget)
                return true;
        }
        return false;
    }
}
