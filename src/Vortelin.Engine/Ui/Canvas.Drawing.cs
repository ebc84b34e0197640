/*
 * Walks the nodes below the canvas depth first, adding a node's components before its children so
 * that children land on top. Opacity travels down in list.Opacity, which each level multiplies and
 * then restores, while grey is passed as an argument. At a node without a rectangle the walk hands
 * the whole branch to DrawGuests, which sorts its renderers by key.
 */
using System.Runtime.InteropServices;

namespace Vortelin.Engine;

public sealed partial class Canvas
{
    private readonly List<Renderer> guests = [];

    public override void Draw(DrawList list)
    {
        LayoutQueue.Settle();
        var opacity = list.Opacity;
        // Starts from the parent's groups because DrawBranch applies the group on this node
        // itself; including it here would count its alpha twice.
        list.Opacity *= Alpha * CanvasGroup.Combined(Node.Parent).Alpha;
        DrawBranch(list, Node, grey: 0);
        list.Opacity = opacity;
    }

    private void DrawBranch(DrawList list, Node node, float grey)
    {
        if (node.ExistingRect is not { } rect)
        {
            DrawGuests(list, node);
            return;
        }

        var opacity = list.Opacity;
        if (node.Get<CanvasGroup>() is { Enabled: true } group)
        {
            list.Opacity *= group.Alpha;
            // Grey takes the strongest group instead of multiplying: two nested groups at 0.5 give
            // an alpha of 0.25 but a grey of 0.5.
            grey = Math.Max(grey, group.GreyAmount);
        }
        if (list.Opacity > 0)
        {
            DrawComponents(list, node, rect.Area, grey);
            DrawChildren(list, node, rect.Area, grey);
        }
        list.Opacity = opacity;
    }

    private static void DrawComponents(DrawList list, Node node, Rect area, float grey)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is Graphic { IsActiveAndEnabled: true } graphic)
                graphic.DrawInCanvas(list, area, grey);
            else if (AsGuest(node.Components[i]) is { } guest)
                list.Add(guest);
        }
    }

    private void DrawChildren(DrawList list, Node node, Rect area, float grey)
    {
        var mask = node.Get<Mask>() is { Enabled: true } enabled ? enabled : null;
        // Only a masked node can be skipped by its own area, since unmasked children may reach
        // outside it.
        if (mask != null && !list.IsVisible(area, node.DrawnMatrix))
            return;

        if (mask != null)
            list.PushClip(area, node.DrawnMatrix);
        for (var i = 0; i < node.ChildCount; i++)
        {
            if (node.Children[i] is { IsActive: true } child && !IsApart(child))
                DrawBranch(list, child, grey);
        }
        if (mask is null)
            return;
        // Both fades come after the children and before the clip is popped. Y points up, so a
        // FadeAbove of 20 on an area from 0 to 100 covers 80 to 100.
        if (mask.FadeAbove > 0)
            list.FadeOut(area with { Y = area.Top - mask.FadeAbove, Height = mask.FadeAbove }, node.DrawnMatrix, 1);
        if (mask.FadeBelow > 0)
            list.FadeOut(area with { Height = mask.FadeBelow }, node.DrawnMatrix, -1);
        list.PopClip();
    }

    /// <summary>Draws a branch of world objects, such as a creature or an effect, sorted among themselves.</summary>
    private void DrawGuests(DrawList list, Node node)
    {
        guests.Clear();
        CollectGuests(node);
        CollectionsMarshal.AsSpan(guests).Sort(static (a, b) => a.Slot.Key.CompareTo(b.Slot.Key));
        foreach (var guest in guests)
            list.Add(guest);
    }

    private void CollectGuests(Node node)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (AsGuest(node.Components[i]) is { } guest)
                guests.Add(guest);
        }
        for (var i = 0; i < node.ChildCount; i++)
        {
            if (node.Children[i].IsActive)
                CollectGuests(node.Children[i]);
        }
    }

    /// <summary>
    /// Nested canvases are left out because the walk visits their nodes itself.
    /// </summary>
    private static Renderer? AsGuest(Component component) =>
        component is Renderer { IsActiveAndEnabled: true, Group: Canvas } renderer and not Canvas ? renderer : null;
}
