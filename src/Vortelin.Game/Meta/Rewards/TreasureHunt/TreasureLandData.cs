namespace Vortelin.Game;

/// <summary>The land in one hunting slot. The fields and their order are the save format.</summary>
public class TreasureLandData
{
    public enum Status
    {
        New = 0,
        Hunting = 1,
        FinishHunting = 2,
        ClaimedReward = 3,
    }

    public bool isUnlocked = true;
    public string id = "";
    public TreasureLandType type;
    public Status status;
    public List<ItemInfo.ItemID> rewards = [];
    public int miningPower;
    public DateTime endTime;
    public IMountInfo.MountType mountType;

    public TreasureLandInfo myInfo =>
        GameInformation.instance.treasureHuntInfo.treasureLands.First(land => land.type == type);

    public ICharacterController.Element element =>
        type switch
        {
            TreasureLandType.wood => ICharacterController.Element.wood,
            TreasureLandType.ice => ICharacterController.Element.water,
            _ => ICharacterController.Element.fire,
        };

    /// <summary>Sets the end of the hunt, in seconds from now.</summary>
    public float timeLeft
    {
        set => endTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    /// <summary>Makes this a land of the given kind and draws what it pays.</summary>
    public void InitData(string id, TreasureLandType type)
    {
        this.id = id;
        this.type = type;
        rewards = myInfo
            .defaultReward.Select(reward => reward.GetItemType())
            .Where(item => item != ItemInfo.ItemID.none)
            .ToList();
    }

    public void StartHunting(IMountInfo.MountType mount, int miningPower, int timeMining)
    {
        if (status != Status.New)
        {
            Log.Error("Status must be New before Start Treasure Land");
            return;
        }

        status = Status.Hunting;
        this.miningPower = miningPower;
        mountType = mount;
        timeLeft = timeMining;
    }

    /// <summary>How much of each of the three rewards a mount of so much power can find.</summary>
    public static (float Least, float Most)[] FindsOf(float power) =>
        [(power / 600, power / 400), (power / 5, power / 2), (power / 3000, power / 1000 + 1)];

    public void CheckAndFixDateTimeBug() => endTime = endTime.AtMostAhead(myInfo.time);
}
