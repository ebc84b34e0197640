namespace Vortelin.Game;

/// <summary>The nest in which found eggs wait and hatch. Saved: the fields' names and order are the format.</summary>
public class EggStoreData
{
    private const int _numberSlot = 8;

    private List<EggSlotData>? _slots = [];

    public List<EggSlotData> slots
    {
        get
        {
            _slots ??= [];
            while (_slots.Count < _numberSlot)
                _slots.Add(new EggSlotData());
            return _slots;
        }
    }

    public int numberOfEmptySlot => SlotsWith(EggStatus.Empty).Count();

    public int numberOfNewEgg => SlotsWith(EggStatus.NewEgg).Count();

    public int numberOfHatchingEgg => SlotsWith(EggStatus.Hatching).Count();

    public int numberOfHatchedEgg => SlotsWith(EggStatus.Hatched).Count();

    public int maxNumberOfHatchingEgg =>
        DataManager.Instance.playerData.vipData.GetCurrentLevelInfo().hatchEggSlotBonus + 1;

    public bool canAddEgg => numberOfEmptySlot > 0;

    public bool canHatchEgg => numberOfHatchingEgg < maxNumberOfHatchingEgg && numberOfNewEgg > 0;

    /// <summary>Puts the egg into the first empty slot, if there is one.</summary>
    public void AddEgg(ItemInfo.ItemID eggId, IMountInfo.MountType mountType)
    {
        if (SlotsWith(EggStatus.Empty).FirstOrDefault() is not { } slot)
            return;
        slot.egg = eggId;
        slot.status = EggStatus.NewEgg;
        slot.mountType = mountType;
    }

    /// <summary>Starts a new egg hatching.</summary>
    public void HatchEgg(int index)
    {
        var slot = slots[index];
        if (slot.status != EggStatus.NewEgg)
            return;
        slot.status = EggStatus.Hatching;
        slot.timeLeft = slot.HatchTime;
    }

    /// <summary>Marks the eggs whose time is up as hatched.</summary>
    public void ReCalculateHatchTime()
    {
        var now = DateTimeHelper.Instance.GetTimeNow();
        foreach (var slot in SlotsWith(EggStatus.Hatching).Where(slot => now > slot.endTime))
            slot.status = EggStatus.Hatched;
    }

    public void CheckAndFixDateTimeBug()
    {
        foreach (var slot in slots)
            slot.endTime = slot.endTime.AtMostAhead(slot.HatchTime);
    }

    private IEnumerable<EggSlotData> SlotsWith(EggStatus status) => slots.Where(slot => slot.status == status);
}
