namespace Vortelin.Game;

/// <summary>Switches nodes on one frame after it starts.</summary>
public sealed class DelayEnable : Component
{
    public required Node[] GameObjects;

    protected override void OnStart() =>
        StartRoutine(Scheduler.Delay(null, () => Array.ForEach(GameObjects, node => node.SetActive(true))));
}
