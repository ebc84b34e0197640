namespace Vortelin.Game;

/// <summary>A purchase that waits for approval outside the game. The fields are the save format.</summary>
public sealed class DeferredPurchase
{
    public string productId = "";

    /// <summary>When it was begun, in UTC.</summary>
    public DateTime time;
}
