namespace Vortelin.Game;

/// <summary>The tooltip of a piece of equipment: what its main stat can roll, and how many more stats it gets.</summary>
public sealed class PopupInfoEquipmentController : IPopupController
{
    public required Image imgIcon;
    public required Label txtName;
    public required IReadOnlyList<Node> stars;
    public required Label txtPrimaryStat;
    public required Node substatsContainer;
    public required IReadOnlyList<Node> substatContainers;

    public void Init(EquipmentItemData data, Action? _onClose = null)
    {
        imgIcon.Sprite = data.myInfo.icon;
        txtName.Text = data.myInfo.myName;
        stars.ShowFirst(RewardLook.StarsOf(data));
        txtPrimaryStat.Text = data.myInfo is EquipmentInfo info ? DescribeRange(info.primaryStat) : "";
        substatsContainer.SetActive(data.rarity > 0);
        substatContainers.ShowFirst((int)data.rarity);
        onClose = _onClose;
        RegisterBackKey("PopupInfoEquipmentController_Close", Close);
    }

    public override void Close() => CloseOnPress();

    /// <summary>A main stat's sentence, with the range that its figure is drawn from.</summary>
    private static string DescribeRange(EquipmentItemStatInfo stat) =>
        GameInformation.instance.equipmentInfos.statDescription.Describe(
            stat.id,
            $"<color=#FFED12>[{stat.rdValue.min:0.##} - {stat.rdValue.max:0.##}]</color>"
        );
}
