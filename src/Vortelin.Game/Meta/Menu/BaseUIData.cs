namespace Vortelin.Game;

/// <summary>Marks the parameters that a screen is opened with.</summary>
public interface IControllerData;

/// <summary>What the menu hands to every screen that it opens.</summary>
public class BaseUIData : IControllerData
{
    public Action? onShowComplete;

    /// <summary>Called with <see cref="UIKey"/> once the screen has hidden.</summary>
    public Action<string>? onHideComplete;
    public string UIKey = "";

    /// <summary>The sorting order for the screen's canvas; 0 leaves it as it is.</summary>
    public int UIOrderLayer;
}
