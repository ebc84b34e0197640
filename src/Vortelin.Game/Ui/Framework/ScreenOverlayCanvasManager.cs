namespace Vortelin.Game;

/// <summary>An invisible sheet that swallows touches and the back key while panels animate.</summary>
public sealed class ScreenOverlayCanvasManager : Singleton<ScreenOverlayCanvasManager>
{
    private int resets;

    /// <summary>How many animations hold the overlay.</summary>
    public int layer { get; private set; }

    /// <summary>How many routines run under <see cref="During"/>, also when a popup has cleared their layers.</summary>
    public int RoutineCount { get; private set; }

    /// <summary>Holds a layer for as long as a routine runs, also when it is cut short.</summary>
    public static IEnumerator During(IEnumerator routine)
    {
        var overlay = Current;
        overlay?.SetLayerVisible(true);
        var resetsBefore = overlay?.resets;
        if (overlay != null)
            overlay.RoutineCount++;
        try
        {
            yield return routine;
        }
        finally
        {
            if (overlay != null)
                overlay.RoutineCount--;
            // A layer that a popup has cleared is gone already; releasing it again would take another's.
            if (Current?.resets == resetsBefore)
                Current?.SetLayerVisible(false);
            // The end of a short animation must not let touches through to a longer one that still runs.
            Current?.Node.SetActive(Current.IsVisible());
        }
    }

    /// <summary>Counts a layer in or out. Touches pass after any release; the back key only after the last.</summary>
    public void SetLayerVisible(bool isShow)
    {
        layer = Math.Max(0, layer + (isShow ? 1 : -1));
        Node.SetActive(isShow);
    }

    public void SetAll(bool isShow)
    {
        resets++;
        layer = isShow ? 1 : 0;
        Node.SetActive(isShow);
    }

    public bool IsVisible() => layer > 0;

    protected override void OnRegistered() => Node.SetActive(false);
}
