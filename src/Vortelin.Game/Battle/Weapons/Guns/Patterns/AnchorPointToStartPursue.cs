namespace Vortelin.Game;

/// <summary>Where a bullet gathers before it sets off, relative to its gun.</summary>
public sealed class AnchorPointToStartPursue
{
    public Vector2 point;
    public RandomValue localPosRandomX = new();
    public RandomValue localPosRandomY = new();

    public Vector2 PickOffset() => point + new Vector2(localPosRandomX.Random(), localPosRandomY.Random());
}
