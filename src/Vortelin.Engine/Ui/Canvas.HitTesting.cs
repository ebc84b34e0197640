/*
 * Finds the topmost catching node by walking the tree in reverse drawing order. HitTest first
 * checks the groups on and above the canvas, then HitBranch asks the children, last to first,
 * before the node itself.
 */
namespace Vortelin.Engine;

public sealed partial class Canvas
{
    /// <summary>The topmost node drawn by this canvas that catches the pointer all over an area of the world.</summary>
    internal Node? HitTest(Rect area) => CanvasGroup.Combined(Node).BlocksPointer ? HitBranch(Node, area) : null;

    private static Node? HitBranch(Node node, Rect area)
    {
        // Letting through drops the whole branch, so a child group cannot block the pointer again.
        if (node.ExistingRect is not { } rect || LetsThrough(node))
            return null;
        // Without a mask, children are still tested outside this rectangle.
        if (node.Get<Mask>() is { Enabled: true } && !Contains(rect, area))
            return null;

        for (var i = node.ChildCount - 1; i >= 0; i--)
        {
            if (node.Children[i] is { IsActive: true } child && !IsApart(child) && HitBranch(child, area) is { } hit)
                return hit;
        }
        return Catches(node) && Contains(rect, area) ? node : null;
    }

    /// <summary>
    /// Two opposite corners stand for the area; for a single point they coincide.
    /// </summary>
    private static bool Contains(UiRect rect, Rect area) =>
        rect.ContainsWorldPoint(area.Min) && rect.ContainsWorldPoint(area.Max);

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
