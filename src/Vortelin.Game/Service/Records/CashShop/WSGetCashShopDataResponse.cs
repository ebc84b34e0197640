namespace Vortelin.Game;

/// <summary>The player's weekly packs. Its fields are saved by name.</summary>
public class WSGetCashShopDataResponse : WSBaseDataResponse
{
    public List<WSSpecialPack> specialPacks = [];

    /// <summary>Keeps exactly one entry for each weekly pack on sale.</summary>
    public void InitSpecialPackIfNeeded()
    {
        foreach (var offered in GameInformation.instance.cashShopInfo.weeklyPacks)
        {
            if (!specialPacks.Exists(pack => pack.packageId == offered.packageId))
                specialPacks.Add(new WSSpecialPack { packageId = offered.packageId });
        }
        specialPacks.RemoveAll(pack => pack.info == null);
    }

    /// <summary>Subscriptions may run for longer than a pack lasts.</summary>
    public void CheckAndFixDateTimeBug()
    {
        foreach (var pack in specialPacks.Where(pack => !pack.isSubscribed))
            pack.expireTime = pack.expireTime.AtMostAhead(pack.durationInDays * TimeSpan.SecondsPerDay);
    }
}

/// <summary>The player's subscription to one weekly pack. Its fields are saved by name.</summary>
public class WSSpecialPack
{
    public string packageId = "";
    public bool isSubscribed;
    public DateTime expireTime;
    public string? backgroundUrl;

    public WeeklyPackInfo? info =>
        GameInformation.instance.cashShopInfo.weeklyPacks.Find(pack => pack.packageId == packageId);
    public int duration => info?.duration ?? 0;
    public int durationInDays => info?.durationInDay ?? 0;

    /// <summary>
    /// A bought pack is off sale until a midnight so many days after the start of today; a subscription runs on from its end.
    /// </summary>
    public void FinishBoughtSpecialPack()
    {
        if (Products.IsWeeklyPack(packageId))
        {
            expireTime = ApplicationManager.instance.newDayServerInLocal.AddDays(durationInDays - 1);
            return;
        }
        var now = DateTimeHelper.Instance.GetTimeNow();
        (expireTime, isSubscribed) = ((expireTime > now ? expireTime : now).AddDays(durationInDays), true);
    }

    /// <summary>Sets <see cref="expireTime"/> in seconds from now.</summary>
    public float timeLeft
    {
        set => expireTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }
}
