using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>The texts of an item's tooltip that depend on the player or the season.</summary>
public static class ItemTooltip
{
    private const int LastMinute = 59;

    private static DataManager Data => DataManager.Instance;

    /// <summary>What the player has of it, with the next goal where there is one; empty for what isn't counted.</summary>
    public static string OwnedAmountOf(ItemID id) =>
        id switch
        {
            ItemID.gold or ItemID.goldCollected => StringUtils.GetGoldDisplay(),
            ItemID.diamond => StringUtils.GetDiamondDisplay(),
            ItemID.stamina => StringUtils.GetStaminaDisplay(),
            ItemID.vipPoint => VipPoints(Data.playerData.vipData),
            ItemID.originalMountSoulStone => SoulStones(Data.mountData.originalMountType),
            ItemID.RandomSoulStone => "",
            _ => ItemInfo.ItemTypeForId(id) switch
            {
                ItemType.MountSoulStone => SoulStones(ItemInfo.MountTypeFromItemId(id)),
                ItemType.PetShard => Shards(ItemInfo.PetTypeFromItemId(id)),
                _ => "",
            },
        };

    /// <summary>Where an egg or a chest waits to be opened; null for anything else.</summary>
    public static string? OpeningNoteOf(ItemID id) =>
        Data.shopData.ChestsOnShow.Contains(id) ? Loc.Get("Shop/OpensInShop") : null;

    /// <summary>When the hatching perk works again, for whoever has it.</summary>
    public static string NoteOf(ItemID id) =>
        id != ItemID.EggHatchPerk || !Data.playerData.HasPerk(id) ? ""
        : Data.playerData.IsNextEggHatchPerkAvailable() ? Loc.Get("UI/BattlePassPerkEggHatchAvailable")
        : RefreshNote(Data.playerData.GetNextEggHatchPerkTime());

    private static string RefreshNote(TimeSpan left)
    {
        var minutes = Math.Min(LastMinute, left.Minutes + (left.Seconds > 0 ? 1 : 0));
        return $"{Loc.Get("UI/Refresh In:")} {left.Hours:00}:{minutes:00}";
    }

    private static string VipPoints(VipData vip) =>
        GameInformation.instance.vipInfo.GetVipInfoForLevel(vip.vipLevel + 1) is { } next
            ? $"{vip.vipPoint:N0}/{next.vipPoint:N0}"
            : $"{vip.vipPoint:N0}";

    private static string SoulStones(IMountInfo.MountType type) =>
        Data.mountData.GetMountDetail(type) switch
        {
            null => "",
            { hasSummoned: false } mount => $"{mount.soulStone:N0}/{mount.numSoulStonesNeedToSummon}",
            var mount when mount.IsMaxLevelEvolution() => $"{mount.soulStone:N0}",
            var mount => $"{mount.soulStone:N0}/{mount.numSoulStoneNeedToEvolve}",
        };

    private static string Shards(IPetInfo.PetType type)
    {
        var owned = Data.petData.ShardsOf(type)?.quantity ?? 0;
        return GameInformation.instance.GetPetInfo(type) is { } pet ? $"{owned:N0}/{pet.shardRequired}" : $"{owned:N0}";
    }
}
