/*
 * Hands every reward to the game by each route and compares what the player owns before and after.
 * Run saves the player's data, lets RewardsToTry list the stacks, and calls Try for each stack and
 * route, once with each setting of KeepChests. Try empties the player's stores, gives the stack,
 * claims the mails and lets Count measure the difference. All of this works on the one
 * DataManager.Instance, which Run replaces with the saved state at the end.
 */
using Route = (string Name, System.Action<Vortelin.Game.StackableItemData> Give);
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

/// <summary>
/// Whatever a table can give arrives by every route, in its quantity: kept, opened, or out of the mail box. So a row can
/// move from one table to another.
/// </summary>
internal sealed class RewardCheck : ContentCheck
{
    /// <summary>
    /// Bounds the loop in ClaimMails, which would not end if a claimed mail stayed in the list and
    /// could be claimed again.
    /// </summary>
    private const int MostClaims = 2000;

    /// <summary>Tables list these to be shown. A monthly card brings the first, and the leagues count the second.</summary>
    private static readonly ItemID[] OnlyShown = [ItemID.RemoveAds, ItemID.trophy];

    /// <summary>
    /// One route for each value of RewardRoute, and three that go round RewardClaim. Try compares
    /// the name "Inventory", so a new name here has to be changed there too.
    /// </summary>
    private static readonly Route[] Routes =
    [
        .. Enum.GetValues<RewardRoute>().Select(route => new Route($"{route}", stack => Claim(stack, route))),
        new("Inventory", stack => Data.inventoryData.AddStackableItem(stack.infoId, stack.quantity)),
        new(
            "Mail",
            stack => UtilitiesForWebserviceOffline.CreateMail(new WSRewardData(stack), MailDetail.MailType.Event)
        ),
        new(
            "SeasonMail",
            stack => ApplicationManager.instance.SendSeasonPassRewardToMail(stack.infoId, stack.quantity)
        ),
    ];

    /// <summary>
    /// Looked up at each use, since Run puts another object into DataManager.Instance. A kept
    /// reference would go on pointing at the old one.
    /// </summary>
    private static DataManager Data => DataManager.Instance;

    private static List<MailDetail> Mails => Data.mailBoxData.listMails;

    public override string Run()
    {
        // Has to be taken before the first Try, which clears pets, gear, mails and levels.
        var save = DataManager.GenerateDataJsonString();
        var rewards = RewardsToTry();
        foreach (var keepsChests in new[] { false, true })
        {
            KeepChests(keepsChests);
            // Each route gets a stack of its own, so that nothing one route does to it reaches the
            // next.
            foreach (var (id, quantity) in rewards)
                Array.ForEach(Routes, route => Try(route, new StackableItemData(id, quantity)));
        }
        DataManager.Instance = DataManager.Load(save);
        return $"{rewards.Count} rewards by {Routes.Length} routes";
    }

    /// <summary>What the tables give, and a few of everything else, so that the next row finds its way as well.</summary>
    private static List<(ItemID Id, int Quantity)> RewardsToTry()
    {
        // Data is walked along with the tables, so this has to happen before Empty clears it.
        var given = RewardWalk.Over(GameInformation.instance, Data);
        // Except also removes repeats, so an id that comes in several quantities is reported once.
        foreach (var id in given.Select(stack => stack.Id).Except(OnlyShown))
        {
            if (RewardRules.FateOf(id) == RewardFate.Unknown)
                Report($"A table gives {id}, which nothing can hand over.");
        }
        // Two of each id, because a route that ignores the quantity and gives one would pass
        // unnoticed with a single item. Distinct merges these with equal stacks from the tables.
        // Ids of unknown fate are left out, as Count could not tell where to look for them.
        return
        [
            .. Enum.GetValues<ItemID>()
                .Select(id => (id, 2))
                .Concat(given)
                .Where(stack => RewardRules.FateOf(stack.Item1) != RewardFate.Unknown)
                // These two are no goods: the season counts its points, and only battles collect gold by that name.
                .Where(stack => stack.Item1 is not (ItemID.SeasonPoint or ItemID.goldCollected))
                .Distinct(),
        ];
    }

    private static void KeepChests(bool keepsChests)
    {
        var file = Path.Combine(Services.DataFolder, "remote-config.json");
        // Replaces the whole file with this one setting, 1 or 0. The fetch has to follow the
        // write, or the game would go on with the value it had.
        File.WriteAllText(file, $$"""{ "enableStackChestInShop": {{(keepsChests ? 1 : 0)}} }""");
        Services.RemoteConfig.Fetch(_ => { });
    }

    private static void Try(Route route, StackableItemData given)
    {
        var (id, quantity) = (given.infoId, given.quantity);
        // Only a popup can ask for a choice.
        if (route.Name == "Inventory" && RewardRules.FateOf(id) == RewardFate.Chosen)
            return;
        // Emptying comes before the first count, or it would lower the second. The difference is
        // still needed, as Empty leaves some things alone, such as soul stones and most balances.
        Empty();
        var before = Count(id);
        route.Give(given);
        // Some routes end in the mail box, so the mails are claimed before the second count.
        ClaimMails();
        PopupManager.Instance.UnActiveAllPopups();
        var arrived = Count(id) - before;
        // Two chests of soul stones that hold 5 each bring 10, which passes as at least 2. A perk
        // given twice still has to count as 1, and for the rest 2 given must be 2 arrived.
        var isWhole = RewardRules.FateOf(id) switch
        {
            // A switch can't be on twice.
            RewardFate.Unlocked => arrived == 1,
            // Each chest of soul stones holds a number of its own.
            RewardFate.Opened when ItemInfo.IsShipShardChest(id) => arrived >= quantity,
            _ => arrived == quantity,
        };
        if (!isWhole)
            Report($"Of {quantity} {id}, {arrived} arrived by the route \"{route.Name}\".");
    }

    private static void Claim(StackableItemData stack, RewardRoute route)
    {
        var claim = new RewardClaim(route, MailDetail.MailType.Event);
        // Credit comes first, then the popups in claim.Shown. Without the popups a reward of the
        // fate Chosen would not arrive, as nothing else asks for the choice.
        claim.Credit(new WSRewardData(stack));
        Scheduler.Run(PopupManager.Instance.ShowInTurn(claim.Shown));
    }

    /// <summary>So that no limit on what can be held is reached.</summary>
    private static void Empty()
    {
        Mails.Clear();
        Data.inventoryData.eggStoreData.slots.ForEach(slot => slot.ResetData());
        Data.inventoryData.equipments.Clear();
        Data.petData.listPetDetail.Clear();
        (Data.playerData.level, Data.playerData.exp) = (1, 0);
        Data.playerData.vipData = new VipData();
        Data.playerData.ResetAllPerks();
        // Count reads the perks and these two switches as 0 or 1. One left on from an earlier try
        // would make the next unlock look as if nothing had arrived.
        Data.playerData.seasonPassData.paid = Data.isEndlessModeUnlocked = false;
    }

    private static void ClaimMails()
    {
        // Searches from the start each time, because claiming changes the list.
        for (var claims = 0; claims < MostClaims && Mails.Find(CanBeClaimed) is { } mail; claims++)
        {
            if (mail.reward?.QuantityOf(ItemID.RandomSoulStone) > 0)
            {
                // Soul stones of the player's choice go through the reward popup, which doesn't
                // take the mail out of the list, so that is done here.
                PopupManager.Instance.CreatePopupReward(mail.reward);
                Mails.Remove(mail);
            }
            else
            {
                Data.mailBoxData.ClaimMail(mail, _ => { });
            }
        }
    }

    /// <summary>
    /// An egg can be claimed only while the egg store has room. One that has to wait stays in the
    /// mail box, where Count finds it for the fate Nested.
    /// </summary>
    private static bool CanBeClaimed(MailDetail mail) =>
        mail.reward?.AsItem is not { } stack
        || !ItemInfo.IsItemAnEgg(stack.infoId)
        || Data.inventoryData.eggStoreData.canAddEgg;

    /// <summary>How much the player has of what the item turns into.</summary>
    private static int Count(ItemID id)
    {
        var (player, inventory) = (Data.playerData, Data.inventoryData);
        // Summed over all mounts, so it doesn't matter which of them receives the stones.
        var soulStones = Data.mountData.listMountDetail.Sum(mount => mount.soulStone);
        // Looks where each fate leaves its goods: opened ones become pets or gear, nested ones
        // fill egg slots or wait in mails. Experience adds the levels already passed, since a
        // level-up uses it up: if levels 1 and 2 take 100 and 150, level 3 with 20 counts as 270.
        // A currency without a balance counts as 0.
        return RewardRules.FateOf(id) switch
        {
            RewardFate.Chosen => soulStones,
            RewardFate.Opened => ItemInfo.IsShipShardChest(id)
                ? soulStones
                : Data.petData.listPetDetail.Count + inventory.equipments.Count,
            RewardFate.Nested => inventory.eggStoreData.slots.Count(slot => slot.status != EggStatus.Empty)
                + Mails.Sum(mail => mail.reward?.QuantityOf(id) ?? 0),
            RewardFate.Unlocked => player.HasPerk(id) || player.seasonPassData.paid || Data.isEndlessModeUnlocked
                ? 1
                : 0,
            _ => id switch
            {
                ItemID.exp => player.exp
                    + Enumerable.Range(1, player.level - 1).Sum(GameInformation.instance.GetExpForLevel),
                ItemID.stamina => player.staminaInfo.stamina,
                ItemID.vipPoint => player.vipData.vipPoint,
                ItemID.bossRaidCoin => BossRaidStorage.Instance.Data.BossCoin,
                ItemID.bossRaidTicket => BossRaidStorage.Instance.Data.CurrentAttempt,
                ItemID.ConsumableX2Exp => player.petDoubleExpItem,
                ItemID.ConsumableSpecialSkill => player.specialSkillItem,
                _ when ItemInfo.ItemTypeForId(id) == ItemType.MountSoulStone => soulStones,
                _ when ItemInfo.IsItemAPetShard(id) => Data.petData.ShardsOf(ItemInfo.PetTypeFromItemId(id))?.quantity
                    ?? 0,
                _ when ItemInfo.IsChestInShop(id) => player.GetStackableItemNum(id),
                _ => DataHelper.BalanceOf(player, PriceInfo.ItemIdToCurrency(id)) ?? 0,
            },
        };
    }
}
