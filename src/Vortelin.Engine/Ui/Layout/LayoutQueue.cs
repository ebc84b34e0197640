namespace Vortelin.Engine;

/// <summary>The rectangles that await layout. They get it when one is read, and at the latest before drawing.</summary>
internal sealed class LayoutQueue : LoopSystem
{
    private readonly List<UiRect> pending = [];
    private readonly HashSet<UiRect> reshuffled = [];
    private bool isSettling;

    public static LayoutQueue Current => GameLoop.System<LayoutQueue>();

    protected internal override SystemOrder Order => SystemOrder.Layout;

    public static void Settle() => Current.RunPending();

    public void Add(UiRect rect) => pending.Add(rect);

    /// <summary>Code that adds a child often resets its position afterwards; the group must have the last word.</summary>
    public void ReclaimAtFrameEnd(UiRect group) => reshuffled.Add(group);

    protected internal override void OnLateUpdate() => FinishFrame();

    protected internal override void OnFrameEnd() => FinishFrame();

    private void FinishFrame()
    {
        RunPending();
        foreach (var group in reshuffled)
            group.ReclaimChildren();
        reshuffled.Clear();
        RunPending();
    }

    private void RunPending()
    {
        if (isSettling || pending.Count == 0)
            return;
        isSettling = true;
        // Laying out a rectangle appends the children that it resized.
        for (var i = 0; i < pending.Count; i++)
        {
            if (pending[i].Node != null)
                Log.Guard(static rect => rect.RunLayout(), pending[i]);
        }
        pending.Clear();
        isSettling = false;
    }
}
