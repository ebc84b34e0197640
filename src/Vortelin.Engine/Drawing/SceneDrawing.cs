using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>Knows every enabled renderer, and turns them into a draw list when the host asks for one.</summary>
public static class SceneDrawing
{
    private static readonly List<Renderer> Renderers = [];
    private static readonly List<RenderQueue> GroupQueues = [];
    private static RenderQueue topLevel = new();
    private static long lastSerial;

    static SceneDrawing() => GameLoop.ResetOnShutdown(() => topLevel = new RenderQueue());

    /// <summary>
    /// Fills the list with what the main camera sees, for a picture of so many pixels. A wide one has it in the middle, with
    /// the <see cref="SideScenery"/> beside it.
    /// </summary>
    public static void Build(DrawList list, int width, int height)
    {
        Sort();
        var window = new Letterbox(width, height);
        list.Begin(width, height, Camera.Main.DrawnWorldToViewport, window.HasSides ? window.Area : null);
        if (SideScenery.Current is { } scenery)
            list.AddSides(scenery);
        topLevel.Draw(list);
        list.End();
    }

    /// <summary>Fills the list with one object alone, as a camera sees it.</summary>
    internal static void BuildOnly(DrawList list, int width, int height, Camera camera, Node subject)
    {
        Sort();
        list.Begin(width, height, camera.DrawnWorldToViewport);
        topLevel.DrawOnly(list, subject);
        list.End();
    }

    internal static void Add(Renderer renderer)
    {
        renderer.Slot.Index = Renderers.Count;
        renderer.Slot.Key = renderer.Slot.Key with { Serial = ++lastSerial };
        Renderers.Add(renderer);
    }

    internal static void Remove(Renderer renderer)
    {
        var last = Renderers[^1];
        last.Slot.Index = renderer.Slot.Index;
        Renderers[last.Slot.Index] = last;
        Renderers.RemoveAt(Renderers.Count - 1);
        renderer.Slot.Queue = null;
        renderer.Slot.Ticket++;
    }

    private static void Sort()
    {
        foreach (var renderer in CollectionsMarshal.AsSpan(Renderers))
        {
            Place(renderer);
            if (renderer is SortingGroup group)
                GroupQueues.Add(group.Members);
        }

        topLevel.Settle();
        foreach (var queue in GroupQueues)
            queue.Settle();
        GroupQueues.Clear();
    }

    private static void Place(Renderer renderer)
    {
        ref var slot = ref renderer.Slot;
        var queue = renderer.Group is { } group ? group.Members : topLevel;
        var key = new SortKey(renderer.SortingLayer, renderer.SortingOrder, renderer.Node.WorldDepth, slot.Key.Serial);
        if (queue == slot.Queue && key == slot.Key)
            return;

        (slot.Queue, slot.Key) = (queue, key);
        slot.Ticket++;
        queue?.Add(renderer);
    }
}
