namespace Vortelin.Engine;

/// <summary>Toggles of which at most one is on. The one going off hears of a change before the one coming on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Raised with the index of a toggle that has come on.</summary>
    public event Action<int>? Selected;

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<Toggle> Toggles => Members;

    /// <summary>The index of the toggle that is on, or -1.</summary>
    public int SelectedIndex => Members.FindIndex(toggle => toggle.IsOn);

    internal bool HasListeners => Selected is not null || Members.Exists(toggle => toggle.IsWatched);

    internal List<Toggle> Members { get; } = [];

    /// <summary>Switches all off, which the player cannot.</summary>
    public void SwitchAllOff(bool notify = true) => SwitchOffAllBut(null, notify);

    internal void SwitchOffAllBut(Toggle? kept, bool notify)
    {
        for (var i = 0; i < Members.Count; i++)
        {
            if (!ReferenceEquals(Members[i], kept))
                Members[i].Apply(false, notify);
        }
    }

    internal void Announce(Toggle toggle) => Selected?.Invoke(Members.IndexOf(toggle));
}
