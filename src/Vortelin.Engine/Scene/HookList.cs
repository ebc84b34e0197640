using System.Runtime.CompilerServices;

namespace Vortelin.Engine;

/// <summary>A component's place in each of the three hook lists, plus one; zero while it is not listed.</summary>
[InlineArray(3)]
internal struct HookSlots
{
    private int first;
}

/// <summary>
/// The components due for one per-frame hook, in the order in which they were enabled.
/// It may change while it is being called; newcomers wait for the next pass.
/// </summary>
internal sealed class HookList(Hook hook)
{
    private readonly List<Component?> members = [];
    private readonly int slot = BitOperations.Log2((uint)hook);
    private bool hasGaps;

    public void Add(Component component)
    {
        if ((component.FrameHooks & hook) == 0)
            return;
        members.Add(component);
        component.Slots[slot] = members.Count;
    }

    public void Remove(Component component)
    {
        if (component.Slots[slot] == 0)
            return;
        members[component.Slots[slot] - 1] = null;
        component.Slots[slot] = 0;
        hasGaps = true;
    }

    public void CallAll()
    {
        if (hasGaps)
            CloseGaps();
        for (int i = 0, count = members.Count; i < count; i++)
            members[i]?.Call(hook);
    }

    private void CloseGaps()
    {
        var kept = 0;
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i] is not { } member)
                continue;
            members[kept++] = member;
            member.Slots[slot] = kept;
        }
        members.RemoveRange(kept, members.Count - kept);
        hasGaps = false;
    }
}
