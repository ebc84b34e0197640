namespace Vortelin.Game;

/// <summary>Explains the eggs that are on sale for a limited time.</summary>
public sealed class PanelTimeLimitedDroneBoxPopupController : Component
{
    public required UIBasePanelAnimatorController _animatorController;
    public required Label _txtTittle;
    public required Label _txtDescriptions;

    public void SetDataForPanelTLDBInfo() =>
        (_txtTittle.Text, _txtDescriptions.Text) = (Loc.Get("Item/TLDB"), Loc.Get("Item/TLDBPopupDesc"));

    protected override void OnEnable() => _animatorController.OnNeedShowPanel();
}
