/*
 * Checks and takes payments, and hands out rewards by item id. CanBuyWithPrice compares a price
 * with the player's balance, and ConsumeCash then subtracts it. AddStackableItem picks one branch
 * for the id and adds the quantity where that kind is kept, such as a currency, the raid data, a
 * mount or the pet shards. Ids that stand for a container are opened instead, and their contents
 * go on to the offline service helpers.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

public partial class InventoryData
{
    /// <summary>Videos, store purchases and fortune tokens are paid elsewhere, and always answer true.</summary>
    public bool CanBuyWithPrice(PriceInfo? price)
    {
        // A missing price counts as affordable, but ConsumeCash reads the price's currency and so
        // needs a real one.
        if (price == null)
        {
            Log.Warning("[CanBuyWithPrice]:_priceInfo == null");
            return true;
        }
        if (!DataManager.isInited)
        {
            Log.Warning("[CanBuyWithPrice]:DataManager.Instance == null || DataManager.Instance.playerData == null)");
            return true;
        }
        // The order matters: fortune tokens pass first, then a currency for which BalanceOf gives
        // null, and only a real balance is compared. An equal balance is enough: 50 pays a price
        // of 50, 49 does not.
        return price.currency == PriceInfo.Currency.fortuneToken
            || DataHelper.BalanceOf(Player, price.currency) is not { } balance
            || balance >= price.price;
    }

    /// <summary>Pays without a check: ask <see cref="CanBuyWithPrice"/> first.</summary>
    public void ConsumeCash(PriceInfo price)
    {
        // Fortune tokens are skipped here because CanBuyWithPrice lets them pass without looking
        // at a balance.
        if (price.currency != PriceInfo.Currency.fortuneToken)
            DataHelper.TryAdd(Player, price.currency, -price.price);
    }

    /// <summary>
    /// The one way in for every reward that is not a pet, a mount or a piece of equipment. What is in an egg or chest that
    /// can't be kept comes out, and eggs that the nest can't hold are mailed.
    /// </summary>
    public void AddStackableItem(ItemID id, int quantity)
    {
        // The first matching case wins, so the guarded cases further down see only ids that no
        // earlier case took. An id that fits two guards is handled by the upper one.
        switch (id)
        {
            case ItemID.gold
            or ItemID.goldCollected
            or ItemID.diamond
            or ItemID.socialPoint
            or ItemID.medal
            or ItemID.FortuneToken:
                DataHelper.TryAdd(Player, PriceInfo.ItemIdToCurrency(id), quantity);
                break;
            case ItemID.exp:
                Player.AddExp(quantity);
                break;
            case ItemID.stamina:
                Player.staminaInfo.stamina += quantity;
                Player.reCaculateStamina();
                break;
            case ItemID.vipPoint:
                AddVipPoints(quantity);
                break;
            case ItemID.bossRaidCoin:
                RaidOfToday().BossCoin += quantity;
                break;
            case ItemID.bossRaidTicket:
                RaidOfToday().CurrentAttempt += quantity;
                break;
            case ItemID.ConsumableX2Exp:
                Player.petDoubleExpItem += quantity;
                break;
            case ItemID.ConsumableSpecialSkill:
                Player.specialSkillItem += quantity;
                break;
            case var _ when ItemInfo.ItemTypeForId(id) == ItemType.MountSoulStone:
                AddSoulStones(id, quantity);
                break;
            case var _ when ItemInfo.IsItemAPetShard(id):
                AddPetShards(ItemInfo.PetTypeFromItemId(id), quantity);
                break;
            case ItemID.SeasonPoint:
                // The service adds the points of a mission as it is claimed.
                break;
            // This and the next two cases are unlocks, so the quantity plays no part.
            case ItemID.endlessModeTicket:
                DataManager.Instance.isEndlessModeUnlocked = true;
                break;
            case ItemID.battlePass:
                Player.seasonPassData.paid = true;
                break;
            case var _ when ItemInfo.IsItemAPerk(id):
                Player.UnlockPerk(id);
                break;
            case var _ when ItemInfo.IsItemAnEgg(id):
                UtilitiesForWebserviceOffline.PlaceNestEggs(new(id, quantity), MailDetail.MailType.Event);
                break;
            // This must stay above the shop chest case: an id whose fate is Opened is turned into
            // its rewards at once and is not counted as a held item.
            case var _ when RewardRules.FateOf(id) == RewardFate.Opened:
                UtilitiesForWebserviceOffline
                    .GetOpenRewardDatas(new(id, quantity))
                    .ForEach(UtilitiesForWebserviceOffline.ReceiveReward);
                break;
            case var _ when ItemInfo.IsChestInShop(id):
                Player.AddStackableItemNum(id, quantity);
                // Sent after the count has changed, so listeners that read it see the new total.
                EventSystemServiceStatic.DispatchAll(EventNames.ReceiveStackableItemNum, id, quantity);
                break;
            default:
                Log.Missing("a use for the item", $"{id}");
                break;
        }
    }

    /// <summary>A new day or week that the raid hasn't noticed yet would take what is added.</summary>
    private static BossRaidStorage.BossRaidData RaidOfToday()
    {
        var raid = BossRaidStorage.Instance.Data;
        raid.CheckForRefresh();
        return raid;
    }

    private static void AddVipPoints(int points)
    {
        var vip = Player.vipData;
        var levels = GameInformation.instance.vipInfo;
        vip.vipPoint += points;
        // Points are compared with each level's threshold and not spent, so one grant can raise
        // several levels. If levels 1 and 2 need 10 and 30, a player at level 0 who gets 35 ends
        // at level 2 with all 35. A level without info gives null, which makes the comparison
        // false and ends the loop.
        while (
            !levels.isVipLevelMaxed(vip.vipLevel)
            && vip.vipPoint >= levels.GetVipInfoForLevel(vip.vipLevel + 1)?.vipPoint
        )
            vip.vipLevel++;
    }

    private static void AddSoulStones(ItemID id, int quantity)
    {
        var mounts = DataManager.Instance.mountData;
        // The original mount's stone has no fixed kind in its id; the mount data says which kind
        // it is.
        var kind = id == ItemID.originalMountSoulStone ? mounts.originalMountType : ItemInfo.MountTypeFromItemId(id);
        if (mounts.GetMountDetail(kind) is { } mount)
            mount.soulStone += quantity;
    }

    private static void AddPetShards(IPetInfo.PetType kind, int quantity)
    {
        var shards = DataManager.Instance.petData.petShards;
        // Adds to the kind's existing entry, so that repeated grants don't pile up entries.
        if (shards.Find(shard => shard.petType == kind) is { } held)
            held.quantity += quantity;
        else
            shards.Add(new PetShard(kind, quantity));
    }
}
