namespace Vortelin.Game;

/// <summary>Marks the parameters that a screen is opened with.</summary>
public interface IControllerData;

/// <summary>What every screen of the menu is opened with.</summary>
public class BaseUIData : IControllerData
{
    public Action? onShowComplete;

    /// <summary>To be called with <see cref="UIKey"/> exactly once, when the screen has hidden. The menu waits for it.</summary>
    public Action<string>? onHideComplete;
    public string UIKey = "";

    /// <summary>The sorting order that the screen's canvas must take; 0 leaves it as it is.</summary>
    public int UIOrderLayer;

    public void ApplyOrderTo(Canvas canvas)
    {
        if (UIOrderLayer != 0)
            canvas.SortingOrder = UIOrderLayer;
    }

    public void ReportHidden() => onHideComplete?.Invoke(UIKey);

    internal BaseUIData Copy() => (BaseUIData)MemberwiseClone();
}
