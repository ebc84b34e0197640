namespace Vortelin.Game;

/// <summary>
/// Tells whatever trails the mount how far the view has carried that, so that it goes along and only has to catch up with
/// what the player steers.
/// </summary>
internal sealed class ViewTravel
{
    private Vector2 seen = Total;

    private static Vector2 Total => GamePlayManager.Current?.MainCamera.Travelled ?? Vector2.Zero;

    /// <summary>The way since the last call.</summary>
    public Vector2 Next()
    {
        var step = Total - seen;
        seen = Total;
        return step;
    }
}
