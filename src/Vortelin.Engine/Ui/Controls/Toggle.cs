namespace Vortelin.Engine;

/// <summary>A button that is on or off, alone or as one choice of a <see cref="ToggleGroup"/>.</summary>
public class Toggle : Button
{
    private bool isOn;

    /// <summary>Raised on every real change, by a click or by code.</summary>
    public event Action<bool>? Changed;

    public override bool HasListeners => base.HasListeners || IsWatched || Group is { HasListeners: true };

    internal bool IsWatched => Changed is not null;

    public bool IsOn
    {
        get => isOn;
        set => Set(value, notify: true);
    }

    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            field?.Members.Add(this);
        }
    }

    /// <summary>A node that is active only while this is on.</summary>
    public Node? ShownWhenOn
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>A node that is active only while this is off.</summary>
    public Node? ShownWhenOff
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>Changes the state, and that of the others in its group, without raising an event.</summary>
    public void SetSilently(bool value) => Set(value, notify: false);

    public override void Click()
    {
        IsOn = !IsOn;
        base.Click();
    }

    internal void Apply(bool value, bool notify)
    {
        if (isOn == value)
            return;
        isOn = value;
        ShowState();
        if (value)
            Group?.SwitchOffAllBut(this, notify);
        if (notify)
            Changed?.Invoke(value);
        if (notify && value)
            Group?.Announce(this);
    }

    protected override void OnDestroy() => Group = null;

    private void Set(bool value, bool notify)
    {
        if (value || Group is null)
            Apply(value, notify);
    }

    private void ShowState()
    {
        ShownWhenOn?.SetActive(isOn);
        ShownWhenOff?.SetActive(!isOn);
    }
}
