namespace Vortelin.Game;

/// <summary>The whirling portal over the list of dungeon events.</summary>
public sealed class UIDungeonEventBanner_Controller : Component
{
    private const float DegreesPerSecond = 180;

    public required Node imageVortex;

    protected override void OnUpdate() =>
        imageVortex.LocalRotation = Maths.Repeat(imageVortex.LocalRotation + DegreesPerSecond * Time.Delta, 360);
}
