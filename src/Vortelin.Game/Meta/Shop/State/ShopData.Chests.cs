/*
 * Counts chest openings towards star guarantees and times the free chests. ValidateGuarantee
 * merges the remote rules into the saved records, which GetGuaranteeData hands out by chest.
 * Chests opened for videos are counted by kind, and a kind's countdown starts only when its
 * allowance is used up; the free egg has a timer of its own. RepairChestTimers, called from
 * CheckAndFixDateTimeBug, resets timers that are unset or too far ahead.
 */
using System.Text.Json.Serialization;

namespace Vortelin.Game;

public partial class ShopData
{
    /// <summary>One guarantee as remote configuration lists it.</summary>
    private sealed record GuaranteeRule(
        [property: JsonConverter(typeof(JsonStringEnumConverter))] ItemInfo.ItemID itemId,
        int openNeed,
        int star
    );

    /// <summary>Takes in the configured guarantees; counters, and records no longer configured, stay.</summary>
    public void ValidateGuarantee()
    {
        // CreateRarityArray uses star - 1 as an index into 6 weights, so a star count outside 1 to
        // 6 would make it throw.
        chestGuaranteeByStarDatas.RemoveAll(saved => saved.star is < 1 or > ChestGuaranteeByStarData.StarGroups);
        foreach (var rule in FirebaseInit.GetJson<List<GuaranteeRule>>(RemoteKeys.shopChestGuaranteeByStarV2) ?? [])
        {
            if (rule is not { star: >= 1 and <= ChestGuaranteeByStarData.StarGroups })
                continue;
            // Chest and star count together identify a record. Only openNeed is overwritten below,
            // so a changed rule keeps the openings already counted.
            var guarantee = GetGuaranteeData(rule.itemId).Find(saved => saved.star == rule.star);
            if (guarantee == null)
            {
                guarantee = new ChestGuaranteeByStarData { itemID = rule.itemId, star = rule.star };
                chestGuaranteeByStarDatas.Add(guarantee);
            }
            guarantee.openNeed = rule.openNeed;
        }
    }

    /// <summary>A new list of the chest's saved guarantee records themselves.</summary>
    public List<ChestGuaranteeByStarData> GetGuaranteeData(ItemInfo.ItemID chestId) =>
        chestGuaranteeByStarDatas.FindAll(guarantee => guarantee.itemID == chestId);

    /// <summary>Restarts the free egg's timer and draws another kind of egg for next time.</summary>
    public void ResetFreeEgg()
    {
        SLog.Log("ResetFreeEgg!!!");
        nextFreeChestTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(myInfo.freeEggCountdownTime);
        // FindAll makes a new list, so the configured one stays whole. If nothing is drawn from
        // the others, the current kind stays.
        var others = myInfo.freeEggIdAndWeights.FindAll(egg => egg.itemId != currentFreeEggId);
        currentFreeEggId = Weightable.Randomize(others)?.itemId ?? currentFreeEggId;
    }

    /// <summary>Counts a chest opened for a video, and starts its countdown once the allowance is used up.</summary>
    public void OnReceiveFreeChest(ItemInfo.ItemID eggId)
    {
        // Each kind pairs its own counter, allowance and countdown. Other ids change nothing.
        switch (eggId)
        {
            case ItemInfo.ItemID.petEgg1:
                if (UsesUpAllowance(ref currentOpenNormalDroneFromAds, RewardAdHelper.NumAddFreeNormalDroneChest))
                    nextFreeDroneChest = FromNow(myInfo.GetFreeEggDroneCountdownTime);
                break;
            case ItemInfo.ItemID.petEgg2:
                if (UsesUpAllowance(ref currentOpenPremiumDroneFromAds, RewardAdHelper.NumAddFreePremimumDroneChest))
                    nextFreePremiumDroneChest = FromNow(myInfo.GetFreePremiumEggDroneCountdownTime);
                break;
            case ItemInfo.ItemID.equipmentEgg1:
                if (
                    UsesUpAllowance(
                        ref currentOpenNormalEquipmentFromAds,
                        RewardAdHelper.NumAddFreeNormalEquipmentChest
                    )
                )
                    nextFreeEquipmentChest = FromNow(myInfo.GetFreeEggEquipmentCountdownTime);
                break;
            case ItemInfo.ItemID.equipmentEgg2:
                if (
                    UsesUpAllowance(
                        ref currentOpenPremiumEquipmentFromAds,
                        RewardAdHelper.NumAddFreePremimumEquipmentChest
                    )
                )
                    nextFreePremiumEquipmentChest = FromNow(myInfo.GetFreePremiumEggEquipmentCountdownTime);
                break;
            case ItemInfo.ItemID.shipShardChest1:
                if (UsesUpAllowance(ref currentOpenShipShardFromAds, RewardAdHelper.NumAddFreeShipShardChest))
                    nextFreeShipShardChest = FromNow(myInfo.GetFreeShipShardCountdownTime);
                break;
        }
    }

    private void RepairChestTimers()
    {
        // These flags decide whether a repaired timer starts with a full countdown or is due at
        // once. The ship shard chest goes by the premium one.
        var common = myInfo.chestCommonCountdownAtBeginning;
        var premium = myInfo.chestPremiumCountdownAtBeginning;
        RepairTimer(ref nextFreeChestTime, myInfo.freeEggCountdownTime, common);
        RepairTimer(ref nextFreeDroneChest, myInfo.GetFreeEggDroneCountdownTime, common);
        RepairTimer(ref nextFreeEquipmentChest, myInfo.GetFreeEggEquipmentCountdownTime, common);
        RepairTimer(ref nextFreePremiumDroneChest, myInfo.GetFreePremiumEggDroneCountdownTime, premium);
        RepairTimer(ref nextFreePremiumEquipmentChest, myInfo.GetFreePremiumEggEquipmentCountdownTime, premium);
        RepairTimer(ref nextFreeShipShardChest, myInfo.GetFreeShipShardCountdownTime, premium);
    }

    private static void RepairTimer(ref DateTime timer, int countdown, bool startsWithCountdown)
    {
        // MinValue is a timer that was never set; one beyond a full countdown can come from a
        // clock that was turned back. With a countdown of 3600 seconds at 12:00, a timer of 15:00
        // becomes 13:00 or 12:00, depending on the flag, while 12:30 or a past time stays.
        if (timer == DateTime.MinValue || timer > FromNow(countdown))
            timer = FromNow(startsWithCountdown ? countdown : 0);
    }

    private static bool UsesUpAllowance(ref int opened, int allowance)
    {
        // With an allowance of 3, the first two openings leave 1 and 2 and return false; the third
        // resets the counter to 0 and returns true. With 1 or less, each opening uses it up.
        if (++opened < allowance)
            return false;

        opened = 0;
        return true;
    }

    private static DateTime FromNow(int seconds) => DateTimeHelper.Instance.GetTimeNow().AddSeconds(seconds);
}
