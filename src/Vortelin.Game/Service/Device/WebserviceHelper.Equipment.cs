/*
 * Answers equipment requests with the balances that would result, leaving Player's gold and
 * diamonds untouched for the caller to set. Two things do change here: ExtendEquipmentSlot raises
 * the extension counter, and a successful UpgradeEquipment raises the level of the piece it was
 * given.
 */
namespace Vortelin.Game;

// Equipment, answered on the device. The callers check the prices and apply the replies.
public partial class WebserviceHelper
{
    private static InventoryData Inventory => Data.inventoryData;

    public void EquipEquipment(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void UnEquipEquipment(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void SellEquipment(string equipmentId, Action<bool, WSError?, WSGoldResponse>? onFinished)
    {
        if (Inventory.GetEquipmentData(equipmentId) is { } piece)
            Answer(onFinished, new() { gold = Player.gold + piece.GetSalePrice() });
    }

    /// <summary>Counts the extension itself.</summary>
    public void ExtendEquipmentSlot(Action<bool, WSError?, WSExtendEquipmentSlot>? onFinished)
    {
        // The reply comes first because ExtendSlots is handed its basicSlotEquipmentInfo. The
        // postfix increment passes the number of earlier extensions, so the third one is worked
        // out with 2.
        var reply = new WSExtendEquipmentSlot();
        (reply.gold, reply.diamond) = ExtendSlots(
            Info.extendSlotEquipmentInfo,
            Inventory.countTimeExtendSlotEquipment++,
            reply.basicSlotEquipmentInfo
        );
        Answer(onFinished, reply);
    }

    /// <summary>Tries an upgrade, which costs the same either way; a success improves the given piece itself.</summary>
    public void UpgradeEquipment(
        EquipmentItemData equipmentDetail,
        List<string> listIdEquipmentSacrifice,
        Action<bool, WSError?, WSUpgradeEquipmentResponse>? onFinished
    )
    {
        // Ids that match no piece in the inventory drop out here and add nothing to the success
        // rate.
        var sacrifices = listIdEquipmentSacrifice
            .Select(Inventory.GetEquipmentData)
            .OfType<EquipmentItemData>()
            .ToList();
        var bonus = Player.HasPerk(ItemInfo.ItemID.IncreaseUpgradeEquipmentSuccessRatePerk)
            ? Info.upgradeRateIncreasePercentage
            : 0;
        var percent = bonus + equipmentDetail.UpgradeSuccessRate(sacrifices);
        // Prices are taken before the level is raised, so they are those of the piece's present
        // level.
        var reply = new WSUpgradeEquipmentResponse
        {
            gold = Player.gold - equipmentDetail.GoldNeedToUpgrade(),
            diamond = Player.diamond - equipmentDetail.DiamondNeedToUpgrade(),
        };
        // The rate is in percent: 30 plus a bonus of 10 succeeds on a draw below 0.4. The second
        // test makes 100 or more certain even if the draw is exactly 1.
        if (Rng.Range(0f, 1f) < percent / 100 || percent >= 100)
        {
            EquipmentGrowth.RaiseLevel(equipmentDetail);
            reply.newEquipment = equipmentDetail;
        }
        Answer(onFinished, reply);
    }
}
