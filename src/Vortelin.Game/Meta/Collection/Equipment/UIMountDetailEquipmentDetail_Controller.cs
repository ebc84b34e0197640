/*
 * Shows one piece and carries out what the player does with it. Show stores the piece in data, and
 * every button handler works on that field. Equipping, unequipping and selling first ask the web
 * service; their callbacks then change the local data and end in Finish, which plays a sound,
 * tells the owner and closes the panel. Upgrading is handed to the host screen instead. While
 * enabled, the panel also closes when the shop or the settings open.
 */
using static Vortelin.Game.MountScreenPart;

namespace Vortelin.Game;

/// <summary>One piece of equipment with its stats, to be put on, taken off, upgraded or sold.</summary>
public sealed class UIMountDetailEquipmentDetail_Controller : BackKeyPanel
{
    private static readonly string[] ClosingEvents = [EventNames.CashShopOpen, EventNames.SettingOpen];

    public required EquipmentCell cell;
    public required Label txtName;
    public required Label txtPrimaryStat;
    public required Label txtSecondaryStat;
    public required IReadOnlyList<Label> txtSubstats;
    public required IReadOnlyList<Node> substatContainers;
    public required Button btnEquip;
    public required Button btnUnEquip;
    public required Button buttonUpgrade;
    public required Label txtSellPrice;

    /// <summary>Called once the piece has been put on, taken off or sold.</summary>
    public Action? callbackOnChange;

    /// <summary>
    /// An empty piece stands here until Show supplies the real one, so the field is never null.
    /// </summary>
    private EquipmentItemData data = new();

    protected override string BackKeyEntry => "UIMountDetailEquipmentDetail_Controller_OnClickedButtonBack";

    /// <summary>
    /// Looked up anew on each read, by the piece's id, so it follows every change of equipment.
    /// Null means that no mount wears the piece.
    /// </summary>
    private MountDetail? Wearer =>
        DataManager.Instance.mountData.listMountDetail.FindLast(mount => mount.IsEquipEquipment(data.id));

    public void Show(EquipmentItemData piece)
    {
        data = piece;
        // Opening the details counts as having seen the piece, which removes its mark as new in
        // the grid when that is next filled.
        piece.isNew = false;
        RefreshUI();
        Show();
    }

    public void Hide(bool animated)
    {
        if (animated)
            Hide();
        else
            Dismiss();
    }

    /// <summary>
    /// Reads everything from data again, so it can be called whenever the piece has changed while
    /// the panel is open.
    /// </summary>
    public void RefreshUI()
    {
        cell.Show(data);
        txtName.Text = data.myInfo.myName;
        txtSellPrice.Text = $"{data.GetSalePrice():N0}";
        txtPrimaryStat.Text = EquipmentListing.Describe(data.primaryStat);
        txtSecondaryStat.Node.SetActive(data.substats.Count > 0);
        substatContainers.ShowFirst(data.substats.Count);
        if (data.substats.Count > txtSubstats.Count)
            SLog.LogError("ERRORRRR!!!!!!!!!");
        // Zip stops at the shorter list: with four labels and five substats, the fifth is not
        // shown and only the log entry above tells of it.
        foreach (var (label, stat) in txtSubstats.Zip(data.substats))
            label.Text = EquipmentListing.Describe(stat);
        // Exactly one of the two buttons is visible, depending on whether a mount wears the piece.
        btnEquip.Node.SetActive(Wearer == null);
        btnUnEquip.Node.SetActive(Wearer != null);
        buttonUpgrade.Interactable = !data.IsLevelMax();
    }

    public void OnClickedButtonBack() => Hide(animated: true);

    public void OnClickButtonUpgrade() => Host.StartShowEquipmentUpgrade(data);

    public void OnClickButtonUpgradeDisabled() => PopupManager.Toast("Error/MaxLevel");

    public void OnClickButtonEquip() =>
        WebserviceHelper.Instance.EquipEquipment(ServiceReply.BehindOverlay(OnClickButtonEquipFake));

    /// <summary>Puts the piece on without asking the service. No button is bound to it at present.</summary>
    public void OnClickButtonEquipFake()
    {
        Mount.EquipEquipment(data);
        Finish(Sounds.sfxEquipEquipment);
    }

    public void OnClickButtonUnequip()
    {
        // A piece taken off goes back among the unworn ones and needs a free slot there, so a full
        // inventory is refused before the service is asked.
        if (Inventory.totalEquipmentSlotsEmpty < 1)
        {
            PopupManager.Warn(Inventory.FullEquipmentMessage);
            return;
        }

        WebserviceHelper.Instance.UnEquipEquipment(
            ServiceReply.BehindOverlay(() =>
            {
                // The wearer is looked up when the reply arrives, not when the button is pressed.
                Wearer?.UnEquipEquipment(data);
                Finish(Sounds.sfxUnequipEquipment);
            })
        );
    }

    /// <summary>
    /// Nothing is sold until the player confirms the price; declining has no callback and leaves
    /// the piece as it is.
    /// </summary>
    public void OnClickButtonSell() =>
        PopupManager.Instance.CreatePopupDialog(
            Constant.kWarning,
            Loc.Format("Error/SellEquipment", data.GetSalePrice()),
            Constant.kOk,
            Constant.kNo,
            () => WebserviceHelper.Instance.SellEquipment(data.id, ServiceReply.BehindOverlay<WSGoldResponse>(OnSold)),
            null
        );

    protected override void OnEnable()
    {
        // The same method and event names are used in OnDisable, so each listener added here is
        // removed again and a disabled panel doesn't react.
        foreach (var eventName in ClosingEvents)
            EventSystemServiceStatic.AddListener(this, eventName, OnClickedButtonBack);
    }

    protected override void OnDisable()
    {
        foreach (var eventName in ClosingEvents)
            EventSystemServiceStatic.RemoveListener(this, eventName, OnClickedButtonBack);
    }

    private void OnSold(WSGoldResponse reply)
    {
        // The piece comes off its mount before it leaves the inventory, so no mount is left
        // wearing a piece that is gone.
        Wearer?.UnEquipEquipment(data);
        Inventory.RemoveEquipment(data);
        // The reply carries the new total, which replaces the local amount; adding the sale price
        // as well would count it twice.
        Player.gold = reply.gold;
        MainMenuScreenController.Current?.UpdateCashValue();
        Finish(Sounds.shopCoin);
    }

    private void Finish(string sound)
    {
        AudioManager.PlaySound(sound);
        // The owner is told after the data has changed and before the panel starts to hide, so a
        // grid refreshed here already shows the new state.
        callbackOnChange?.Invoke();
        Hide(animated: true);
    }
}
