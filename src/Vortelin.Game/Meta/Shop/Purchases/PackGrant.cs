using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

/// <summary>The tally of one pack: the currencies that are still to be credited, and the rewards that are already filed.</summary>
internal sealed class PackGrant
{
    private readonly List<WSRewardData> filed = [];

    public int Gold { get; set; }
    public int Diamonds { get; set; }
    public int VipPoints { get; set; }

    /// <summary>Something went to the mail box.</summary>
    public bool HasMail { get; set; }

    /// <summary>Puts each reward where it belongs, apart from the currencies, which bonuses may still raise.</summary>
    public static PackGrant File(IEnumerable<WSRewardData> rewards)
    {
        var grant = new PackGrant();
        foreach (var reward in rewards)
            grant.Add(reward);
        return grant;
    }

    public IEnumerable<WSRewardData> ToShow()
    {
        WSRewardData[] currencies =
        [
            new(ItemID.diamond, Diamonds),
            new(ItemID.gold, Gold),
            new(ItemID.vipPoint, VipPoints),
        ];
        return filed.Concat(currencies.Where(currency => currency.AsItem?.quantity > 0));
    }

    private static bool OpensAtOnce(ItemID id) =>
        id is (>= ItemID.petLegendaryEgg and <= ItemID.petEggWater) or ItemID.Glowbit or ItemID.Dadovuv
        || (IsChestInShop(id) && !GameInformation.instance.EnableStackChestInShop);

    private static bool IsKeptAsItIs(ItemID id) =>
        IsChestInShop(id)
        || id == ItemID.FortuneToken
        || ItemTypeForId(id) is ItemType.MountSoulStone or ItemType.PetShard;

    private void Add(WSRewardData reward)
    {
        switch (reward.AsItem)
        {
            case null when UtilitiesForWebserviceOffline.MadeAnew(reward) is { } fresh:
                Receive(fresh);
                break;
            case { infoId: ItemID.gold } stack:
                Gold += stack.quantity;
                break;
            case { infoId: ItemID.diamond } stack:
                Diamonds += stack.quantity;
                break;
            case { infoId: ItemID.vipPoint } stack:
                VipPoints += stack.quantity;
                break;
            case { } stack when OpensAtOnce(stack.infoId):
                UtilitiesForWebserviceOffline.GetOpenRewardDatas(reward).ForEach(Receive);
                break;
            case { } stack when IsKeptAsItIs(stack.infoId):
                Receive(reward);
                break;
            case not null:
                filed.Add(reward);
                UtilitiesForWebserviceOffline.CreateMail(reward, MailDetail.MailType.SpecialPack);
                HasMail = true;
                break;
        }
    }

    private void Receive(WSRewardData reward)
    {
        filed.Add(reward);
        UtilitiesForWebserviceOffline.ReceiveReward(reward);
    }
}
