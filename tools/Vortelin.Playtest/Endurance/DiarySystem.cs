namespace Vortelin.Playtest;

/// <summary>Writes the diary before the game saves what the frame has changed, lest a kill in between leave the save ahead.</summary>
internal sealed class DiarySystem : LoopSystem
{
    public Diary? Diary { get; set; }

    protected override SystemOrder Order => SystemOrder.Layout;

    protected override void OnUpdate() => Diary?.Note();

    /// <summary>For what a late update has changed, which the game may be writing by now.</summary>
    protected override void OnFrameEnd() => Diary?.Note();
}
