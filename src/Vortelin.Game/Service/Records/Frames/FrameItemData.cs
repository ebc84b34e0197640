namespace Vortelin.Game;

/// <summary>How the player holds a frame.</summary>
public enum FrameAvailableState
{
    None = 0,
    Hired = 1,
    Owned = 2,
}

/// <summary>One frame of the player's. Its fields are saved by name.</summary>
public class FrameItemData
{
    /// <summary>Called when the hire ends.</summary>
    [NonSerialized]
    public Action? onStateChanged;

    public FrameId id;
    public FrameAvailableState availableState;
    public DateTime expiredDate;

    /// <summary>Sets <see cref="expiredDate"/> in seconds from now.</summary>
    public int timeLeft
    {
        set => expiredDate = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    /// <summary>Ends a hire whose time is up.</summary>
    public void RefreshState()
    {
        if (availableState != FrameAvailableState.Hired || expiredDate >= DateTimeHelper.Instance.GetTimeNow())
            return;
        availableState = FrameAvailableState.None;
        onStateChanged?.Invoke();
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool isEquipped() => id == DataManager.Instance.frameData.selectedFrame;
}
