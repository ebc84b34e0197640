/*
 * Fits the egg shop panel to the pet event: the base class does the selling, while this class
 * gives it the egg, the cost and the featured pets, and passes the purchase count and the weights'
 * switch through to the event's record.
 */
namespace Vortelin.Game;

/// <summary>Sells the event's pet egg.</summary>
public sealed class Event21DetailController() : EventEggShopController(ItemInfo.ItemID.petEgg3, petDiamondCost)
{
    public const int petDiamondCost = 60;

    private MetaEvent_21_Data metaEvent_21_Data = new();

    protected override int BuyCount
    {
        get => metaEvent_21_Data.petBuyCount;
        set => metaEvent_21_Data.petBuyCount = value;
    }

    protected override bool Available
    {
        set => metaEvent_21_Data.available = value;
    }

    /// <summary>
    /// The list is null until a remote value has been read, and then no pets are shown.
    /// </summary>
    protected override IEnumerable<WSRewardData> Featured =>
        (metaEvent_21_Data.overridenPets ?? []).Select(pet =>
            WSRewardData.OfPet(new() { petType = pet.petType, levelEvolution = StarsOf(pet.petType) })
        );

    /// <summary>The egg's pets hatch with the stars of their kind.</summary>
    private static int StarsOf(IPetInfo.PetType type) => GameInformation.instance.GetPetInfo(type)?.rarityValue ?? 1;

    /// <summary>
    /// The record is assigned while the argument is evaluated, before the base method runs and
    /// reads Featured and BuyCount.
    /// </summary>
    public override void InitData(IEventData record, IEventInfo info) =>
        base.InitData(metaEvent_21_Data = (MetaEvent_21_Data)record, info);
}
