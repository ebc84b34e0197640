namespace Vortelin.Game;

/// <summary>Turns the keys that tables use for store products into product ids.</summary>
public class IAPMapper
{
    public List<IAPMapElement> IAPMapList = [];
}

/// <summary>One key and its store product.</summary>
public class IAPMapElement
{
    /// <summary>The key, written with its angle brackets.</summary>
    public string Id = "";
    public string PackId = "";
    public string OverwriteAndroid = "";

    public string IAPPackGetter => string.IsNullOrEmpty(OverwriteAndroid) ? PackId : OverwriteAndroid;
}
