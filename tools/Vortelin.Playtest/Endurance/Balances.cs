/*
 * Gathers the amounts of the loaded game into one list of names and numbers, which the diary turns
 * into text to compare.
 */
namespace Vortelin.Playtest;

/// <summary>Everything that the player can spend.</summary>
internal static class Balances
{
    /// <summary>
    /// The raid amounts come from the current BossRaidStorage, whichever data is passed. A missing
    /// stack list counts as empty, but amounts of zero stay in, so a caller that doesn't want them
    /// has to filter.
    /// </summary>
    public static IEnumerable<(string Name, int Amount)> Of(DataManager data)
    {
        var player = data.playerData;
        return
        [
            ("gold", player.gold),
            ("diamonds", player.diamond),
            ("medals", player.medal),
            ("social points", player.socialPoint),
            ("mount shards", player.genericShipPart),
            ("skill potions", player.specialSkillItem),
            ("experience potions", player.petDoubleExpItem),
            ("stamina", player.staminaInfo.stamina),
            ("stamina packs", player.staminaPackCount),
            ("raid coins", BossRaidStorage.Instance.Data.BossCoin),
            ("raid attempts", BossRaidStorage.Instance.Data.CurrentAttempt),
            .. (player.stackableItemNums ?? []).Select(stack => ($"{stack.itemId}", stack.quantity)),
            .. data.petData.petShards.Select(shard => ($"shards of {shard.petType}", shard.quantity)),
        ];
    }
}
