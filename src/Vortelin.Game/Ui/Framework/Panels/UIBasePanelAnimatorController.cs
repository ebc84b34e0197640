/*
 * Opens under a back-key name that the caller may choose and destroys its node once closed, so a
 * further opening needs a new instance.
 */
namespace Vortelin.Game;

/// <summary>A panel for a single use: closing destroys it.</summary>
public class UIBasePanelAnimatorController : BackKeyPanel
{
    /// <summary>The panel's back-key identifier.</summary>
    public string _panelName = "";

    protected override string BackKeyEntry => _panelName;

    public void OnNeedShowPanel(string? name = null)
    {
        // Set before Show, so that BackKeyEntry already gives the new name; null keeps the earlier
        // one.
        _panelName = name ?? _panelName;
        Show();
    }

    public void ButtonCloseOnClick() => Hide();

    protected override IEnumerator Unfold() =>
        CommonTweenFunction.ShowNoChangeYValue(contentPanel, backgroundImg, buttonBack, OnShown);

    protected override void OnClosed()
    {
        base.OnClosed();
        Node.Destroy();
    }
}
