namespace Vortelin.Game;

/// <summary>The frames that the player has or had, and the one worn. Its fields are saved by name.</summary>
public class FrameData
{
    public FrameId selectedFrame;
    public List<FrameItemData> frames = [];

    /// <summary>Ends the hires whose time is up, and takes off a worn frame that went with them.</summary>
    public void RefreshAllFramesState()
    {
        foreach (var frame in frames)
        {
            frame.onStateChanged = () =>
            {
                if (selectedFrame == frame.id && frame.availableState == FrameAvailableState.None)
                    selectedFrame = FrameId.None;
            };
            frame.RefreshState();
        }
    }
}
