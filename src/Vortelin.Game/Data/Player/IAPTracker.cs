namespace Vortelin.Game;

/// <summary>One completed purchase. Saved: the fields' names and order are the format.</summary>
public class IAPTracker
{
    public string iapId = "";

    /// <summary>By the device's clock.</summary>
    public DateTime purchasedDate;
    public string version = "";
}
