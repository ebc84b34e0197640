namespace Vortelin.Game;

/// <summary>Offers the road's next pack in a dialog, which closes after a purchase.</summary>
public sealed class PopupEventGiftedRoadPack : BackKeyPanel
{
    public required PopupEventDungeonPack view;
    public required TokenTimeLimit timeLimit;

    protected override string BackKeyEntry => "PopupEventDungeonPack_OnCloseClicked";

    protected override void OnCreate() => view.HandlePurchaseSuccess = OnCloseClicked;

    protected override void OnOpening() => timeLimit.Refresh();
}
