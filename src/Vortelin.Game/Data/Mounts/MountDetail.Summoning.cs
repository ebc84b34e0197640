/*
 * Summons a mount, either for soul stones and gold or for diamonds. Summon checks SummonStatus
 * before it calls the service, while QuickSummon calls it straight away. Both hand their reply to
 * SummonOnReply, which stores the new balances, sets hasSummoned and answers the caller.
 * ForcedSummon sets the flag alone, without a request or a price.
 */
using Status = Vortelin.Game.SummonMountResult.Status;

namespace Vortelin.Game;

public sealed partial class MountDetail
{
    // Summoning costs as much as every evolution up to the mount's own.
    public int numSoulStonesNeedToSummon =>
        Enumerable.Range(0, levelEvolution).Sum(MountData.NumSoulStonesNeedToEvolve);
    /// <summary>
    /// The range stops below levelEvolution: a mount at evolution 3 pays the gold prices looked up
    /// for 0, 1 and 2.
    /// </summary>
    public int goldNeedToSummon => Enumerable.Range(0, levelEvolution).Sum(MountData.GoldNeedToEvolve);

    /// <summary>The price of a quick summon.</summary>
    public int diamondNeedToSummon => MountData._diamondNeedToSummon[myInfo.basicLevelEvolution - 1];

    /// <summary>Gives the mount to the player for nothing.</summary>
    public void ForcedSummon() => hasSummoned = true;

    public bool CanSummon() => SummonStatus() == Status.Successfull;

    /// <summary>Summons for soul stones and gold.</summary>
    public void Summon(Action<SummonMountResult>? result)
    {
        if (!CanSummon())
        {
            result?.Invoke(new(SummonStatus()));
            return;
        }
        WebserviceHelper.Instance.SummonMount(
            mountType,
            SummonOnReply<WSSummonMountResponse>(
                result,
                reply => (Player.gold, soulStone) = (reply.gold, reply.soulStone)
            )
        );
    }

    /// <summary>Summons for diamonds. The caller checks the balance.</summary>
    public void QuickSummon(Action<SummonMountResult>? result) =>
        WebserviceHelper.Instance.QuickSummonMount(
            mountType,
            SummonOnReply<WSQuickSummonMountResponse>(result, reply => Player.Diamond = reply.diamond)
        );

    /// <summary>
    /// The two ways of paying differ only in the balances their replies carry, which pay stores. It
    /// runs before hasSummoned and the callback, so the caller sees the mount and the balances up
    /// to date.
    /// </summary>
    private Action<bool, WSError?, T?> SummonOnReply<T>(Action<SummonMountResult>? result, Action<T> pay)
        where T : class =>
        ServiceReply.BehindOverlay<T>(
            reply =>
            {
                pay(reply);
                hasSummoned = true;
                result?.Invoke(new(Status.Successfull));
            },
            error => result?.Invoke(new(Status.ErrorFromServer, error))
        );

    /// <summary>
    /// The first obstacle found is the one reported, so a player short of both currencies hears
    /// about soul stones.
    /// </summary>
    private Status SummonStatus()
    {
        if (hasSummoned)
            return Status.HasSummoned;
        if (levelEvolution > levelEvolutionMax)
            return Status.Unknown;
        if (soulStone < numSoulStonesNeedToSummon)
            return Status.NotEnoughSoulStone;
        return Player.gold < goldNeedToSummon ? Status.NotEnoughGold : Status.Successfull;
    }

    private bool CheckSummoned()
    {
        if (!hasSummoned)
            Log.Info("Chưa Summon!"); // Not summoned yet.
        return hasSummoned;
    }
}
