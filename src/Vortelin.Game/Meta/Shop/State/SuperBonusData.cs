namespace Vortelin.Game;

/// <summary>The week's prizes that shop tickets buy. The fields and their order are the save format.</summary>
public class SuperBonusData
{
    /// <summary>Tickets held; they carry over from week to week.</summary>
    public int ticket;
    public int numberOfRewardCollected;
    public DateTime refreshTime;
    public List<SuperBonusRewardData> rewards = [];

    /// <summary>The player is choosing a card, so that the week's prizes have to stay until then.</summary>
    [NonSerialized]
    public bool isPicking;

    public ShopSuperBonusInfo info => GameInformation.instance.shopInfo.superBonusInfo;

    public bool didReceiveAllReward => numberOfRewardCollected >= rewards.Count;

    /// <summary>The price of the next pick; the last price holds for any beyond the list.</summary>
    public int ticketRequired =>
        info.ticketRequiredForRolling[Math.Clamp(numberOfRewardCollected, 0, info.ticketRequiredForRolling.Count - 1)];

    public bool CanPick => !didReceiveAllReward && ticket >= ticketRequired;

    /// <summary>
    /// Takes the tickets, draws one of the prizes left by weight and marks it as won. It goes to the place that the
    /// player chose, and the other prizes left are shuffled among the other places.
    /// </summary>
    public SuperBonusRewardData Pick(int place)
    {
        var left = rewards.FindAll(prize => !prize.isReceived);
        var kinds = info.rewardInfos.FindAll(kind => left.Exists(prize => prize.rewardType == kind.rewardType));
        var drawn = Weightable.Randomize(kinds, RandomProvider.Stream(RandomProvider.ShopSuperBonus));
        var won = left.Find(prize => prize.rewardType == drawn?.rewardType) ?? left[0];
        left.Remove(won);

        var others = new Queue<SuperBonusRewardData>(left.Shuffled());
        rewards =
        [
            .. rewards.Select(
                (prize, index) =>
                    prize.isReceived ? prize
                    : index == place ? won
                    : others.Dequeue()
            ),
        ];
        ticket -= ticketRequired;
        won.isReceived = true;
        numberOfRewardCollected++;
        return won;
    }

    /// <summary>Rolls a new set of prizes once the week is over.</summary>
    public void CheckAndRefreshRewardForNewWeek()
    {
        var nextWeek = DataManager.Instance.calendar.NextWeek;
        if (refreshTime == nextWeek || isPicking)
            return;

        numberOfRewardCollected = 0;
        refreshTime = nextWeek;
        var stream = DataManager.Instance.randomProvider.GetOrCreateNewRandomObject(RandomProvider.ShopSuperBonus);
        var roll = new SuperBonusRoll(info, stream);
        rewards = info.rewardInfos.ConvertAll(prize => new SuperBonusRewardData
        {
            rewardType = prize.rewardType,
            rewardData = roll.CreateReward(prize.rewardType),
        });
    }
}

/// <summary>One prize of the week. The fields and their order are the save format.</summary>
public class SuperBonusRewardData
{
    public ShopSuperBonusRewardType rewardType;
    public WSRewardData? rewardData;
    public bool isReceived;
}
