/*
 * Keeps one saved flag for each season-pass perk, plus the use counts and the timer that two of
 * them need. UnlockPerk sets a flag, readers ask through HasPerk or the bonus getters, and
 * ResetAllPerks clears the flags alone. The shop refresh is limited by a count, the instant hatch
 * by both a daily flag and a wait; their Use methods check, charge and then call back. Of these
 * methods, only UnlockPerk saves.
 */
namespace Vortelin.Game;

// The perks of the premium season pass.
public partial class PlayerData
{
    public const float GoldPerkBonus = 0.3f;

    public float GetBonusGold => hasGoldSeasonPerk ? GoldPerkBonus : 0;

    public int GetBonusRevive => hasReviveSeasonPerk ? 1 : 0;

    /// <summary>Switches a perk on and saves.</summary>
    public void UnlockPerk(ItemInfo.ItemID item)
    {
        switch (item)
        {
            case ItemInfo.ItemID.GoldPerk:
                hasGoldSeasonPerk = true;
                break;
            case ItemInfo.ItemID.RevivePerk:
                hasReviveSeasonPerk = true;
                break;
            case ItemInfo.ItemID.EggHatchPerk:
                hasEggHatchSeasonPerk = true;
                // Clears any wait left from an earlier hatch. UseDailyEggHatch wants the wait over
                // as well as the daily flag down, so the reset below could not make the perk
                // usable at once on its own.
                nextEggHatchPerkTime = DateTime.MinValue;
                ResetEggHatchPerk();
                break;
            case ItemInfo.ItemID.EggChangeDropRatePerk:
                hasEggChangeDropRateSeasonPerk = true;
                break;
            case ItemInfo.ItemID.DoublePetEXPPerk:
                hasDoublePetEXPPerk = true;
                break;
            case ItemInfo.ItemID.FreeDailyShopRefreshPerk:
                hasFreeDailyShopRefreshPerk = true;
                ResetFreeDailyRefreshPerk();
                break;
            case ItemInfo.ItemID.IncreaseUpgradeEquipmentSuccessRatePerk:
                hasIncreaseEquipmentUpgradeRatePerk = true;
                break;
        }
        DataManager.Save();
    }

    /// <summary>
    /// A perk needs a case here, one in UnlockPerk and its flag in ResetAllPerks. An item missing
    /// here reads as not owned, even if its flag is set.
    /// </summary>
    public bool HasPerk(ItemInfo.ItemID item) =>
        item switch
        {
            ItemInfo.ItemID.GoldPerk => hasGoldSeasonPerk,
            ItemInfo.ItemID.RevivePerk => hasReviveSeasonPerk,
            ItemInfo.ItemID.EggHatchPerk => hasEggHatchSeasonPerk,
            ItemInfo.ItemID.EggChangeDropRatePerk => hasEggChangeDropRateSeasonPerk,
            ItemInfo.ItemID.DoublePetEXPPerk => hasDoublePetEXPPerk,
            ItemInfo.ItemID.FreeDailyShopRefreshPerk => hasFreeDailyShopRefreshPerk,
            ItemInfo.ItemID.IncreaseUpgradeEquipmentSuccessRatePerk => hasIncreaseEquipmentUpgradeRatePerk,
            _ => false,
        };

    /// <summary>What each has given today stays used up.</summary>
    public void ResetAllPerks() =>
        hasGoldSeasonPerk =
            hasReviveSeasonPerk =
            hasEggHatchSeasonPerk =
            hasEggChangeDropRateSeasonPerk =
            hasDoublePetEXPPerk =
            hasFreeDailyShopRefreshPerk =
            hasIncreaseEquipmentUpgradeRatePerk =
                false;

    public bool CanUseDailyRefreshPerk() => hasFreeDailyShopRefreshPerk && freeDailyRefreshUseCount > 0;

    public void ResetFreeDailyRefreshPerk() =>
        freeDailyRefreshUseCount = GameInformation.instance.dailyShopFreeRefreshCount;

    /// <summary>Calls back only when a free refresh was left.</summary>
    public void UseFreeDailyRefresh(Action? onFinished)
    {
        if (!CanUseDailyRefreshPerk())
            return;
        // Charged before the callback, so that code run by it already sees the lower count: with 1
        // left, CanUseDailyRefreshPerk is false by then.
        freeDailyRefreshUseCount--;
        onFinished?.Invoke();
    }

    public TimeSpan GetNextEggHatchPerkTime() => nextEggHatchPerkTime - Now;

    public bool IsNextEggHatchPerkAvailable() => Now > nextEggHatchPerkTime;

    public bool IsUsedDailyEggHatch() => hasUsedDailyEggHatch;

    public void CheckAndFixDateTimeBug()
    {
        // Both limits are in seconds and equal the full wait that UseDailyEggHatch or
        // ConsumeStamina starts, so a timer they have set is within them.
        nextEggHatchPerkTime = nextEggHatchPerkTime.AtMostAhead(GameInformation.instance.eggHatchPerkDelay);
        timeToRegainStamina = timeToRegainStamina.AtMostAhead(Levels.timeFor1Stamina);
    }

    /// <summary>
    /// Leaves nextEggHatchPerkTime alone: after this, a hatch still has to wait out the delay begun
    /// by the last one.
    /// </summary>
    public void ResetEggHatchPerk()
    {
        dailyEggHatchUsed = 0;
        hasUsedDailyEggHatch = false;
    }

    /// <summary>Calls back only when the instant hatch was ready.</summary>
    public void UseDailyEggHatch(Action? onFinished)
    {
        if (!hasEggHatchSeasonPerk || hasUsedDailyEggHatch || !IsNextEggHatchPerkAvailable())
            return;
        hasUsedDailyEggHatch = true;
        nextEggHatchPerkTime = Now.AddSeconds(GameInformation.instance.eggHatchPerkDelay);
        onFinished?.Invoke();
    }
}
