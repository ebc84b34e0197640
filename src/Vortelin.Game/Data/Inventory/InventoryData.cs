using System.Globalization;

namespace Vortelin.Game;

/// <summary>
/// The player's equipment and egg nest, and the rules for paying and granting. The names and order of the fields in this
/// file are the save format. Nothing here saves: the caller does.
/// </summary>
public partial class InventoryData
{
    public bool didCheckFlatAttack;
    public bool didCheckFlatAttackInfinity;
    public bool didCheckZeroBaseValue;
    public bool didGenerateUnlockedEquipments;

    /// <summary>The id that the next piece gets.</summary>
    public int currentEquipmentId;
    private List<EquipmentItemData>? _equipments;

    /// <summary>Every kind of equipment that the player has ever owned.</summary>
    public List<ItemInfo.ItemID> unlockedEquipments = [];
    public BasicSlotInfo basicSlotEquipmentInfo = new();
    public int countTimeExtendSlotEquipment;
    private EggStoreData? _eggStoreData;

    /// <summary>See <see cref="KnownKinds"/>.</summary>
    public List<EquipmentItemData> equipmentsOfUnknownKinds = [];

    public List<EquipmentItemData> equipments
    {
        get => _equipments ??= [];
        set => _equipments = value ?? [];
    }

    public EggStoreData eggStoreData
    {
        get => _eggStoreData ??= new();
        set => _eggStoreData = value;
    }

    public int limitEquipmentSlot =>
        basicSlotEquipmentInfo.currentSlot + Player.vipData.GetCurrentLevelInfo().inventoryLimitBonus;

    /// <summary>The pieces that no mount wears. Only these take up slots.</summary>
    public int totalEquipmentsNotUsed => equipments.Count(piece => !DataManager.Instance.isEquipmentUsed(piece));

    /// <summary>Negative when rewards have overfilled the bag.</summary>
    public int totalEquipmentSlotsEmpty => limitEquipmentSlot - totalEquipmentsNotUsed;

    public bool equipmentSlotHasExtendedMax => basicSlotEquipmentInfo.IsLastStep;

    /// <summary>What to do about a full list. It speaks of more room only while there is some to buy.</summary>
    public string FullEquipmentMessage =>
        Loc.Format(
            equipmentSlotHasExtendedMax ? "Error/FullEquipmentSlot_Largest" : "Error/FullEquipmentSlot",
            1 - totalEquipmentSlotsEmpty
        );

    private static PlayerData Player => DataManager.Instance.playerData;

    public void InitData()
    {
        currentEquipmentId = 0;
        eggStoreData = new EggStoreData();
        equipments = [];
        countTimeExtendSlotEquipment = 0;
        basicSlotEquipmentInfo = new BasicSlotInfo();
        basicSlotEquipmentInfo.Init(GameInformation.instance.extendSlotEquipmentInfo[0]);
    }

    public EquipmentItemData? GetEquipmentData(string? id) => equipments.Find(piece => piece.id == id);

    /// <summary>Takes a piece in and gives it its id.</summary>
    public void AddEquipment(EquipmentItemData data)
    {
        // A faulty remote value can name an unknown kind.
        if (data.FindInfo() == null)
        {
            Log.Error($"There is no equipment of kind {data.infoId}.");
            return;
        }
        data.id = currentEquipmentId.ToString(CultureInfo.InvariantCulture);
        currentEquipmentId++;
        equipments.Add(data);
        MarkUnlocked(data);
    }

    public void RemoveEquipment(EquipmentItemData data) => equipments.Remove(data);

    /// <summary>Buys the next step of equipment slots.</summary>
    public void ExtendEquipmentSlot(Action<ExtendEquipmentSlotResult>? result)
    {
        if (basicSlotEquipmentInfo.WhyNotExtend() is { } refusal)
        {
            result?.Invoke(new(refusal));
            return;
        }

        WebserviceHelper.Instance.ExtendEquipmentSlot(
            ServiceReply.BehindOverlay<WSExtendEquipmentSlot>(
                reply =>
                {
                    basicSlotEquipmentInfo = reply.basicSlotEquipmentInfo;
                    Player.gold = reply.gold;
                    Player.Diamond = reply.diamond;
                    result?.Invoke(new(ExtendEquipmentSlotResult.Status.Successful));
                },
                error => result?.Invoke(new(ExtendEquipmentSlotResult.Status.ErrorFromServer, error))
            )
        );
    }

    private void MarkUnlocked(EquipmentItemData piece)
    {
        if (!unlockedEquipments.Contains(piece.infoId))
            unlockedEquipments.Add(piece.infoId);
    }
}
