/*
 * Ties the equipment event's record to the egg shop panel, which does the selling and reaches the
 * count, the switch and the featured pieces through these overrides.
 */
namespace Vortelin.Game;

/// <summary>Sells the event's chest of equipment.</summary>
public sealed class Event22DetailController()
    : EventEggShopController(ItemInfo.ItemID.equipmentEgg3, equipmentDiamondCost)
{
    public const int equipmentDiamondCost = 50;

    private MetaEvent_22_Data metaEvent_22_Data = new();

    protected override int BuyCount
    {
        get => metaEvent_22_Data.equipmentBuyCount;
        set => metaEvent_22_Data.equipmentBuyCount = value;
    }

    protected override bool Available
    {
        set => metaEvent_22_Data.available = value;
    }

    protected override IEnumerable<WSRewardData> Featured =>
        (metaEvent_22_Data.overridenEquipments ?? []).Select(piece => new WSRewardData(piece.equipmentType, 1));

    /// <summary>
    /// The assignment in the argument comes first, so the base method's first refresh shows this
    /// event's count and not that of the empty default.
    /// </summary>
    public override void InitData(IEventData record, IEventInfo info) =>
        base.InitData(metaEvent_22_Data = (MetaEvent_22_Data)record, info);
}
