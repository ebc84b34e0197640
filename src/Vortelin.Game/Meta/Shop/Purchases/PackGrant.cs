using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

/// <summary>The tally of one pack: the currencies that are still to be credited, and the rewards that are already filed.</summary>
internal sealed class PackGrant
{
    private readonly RewardClaim claim = new(RewardRoute.StorePack, MailDetail.MailType.SpecialPack);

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

    /// <summary>Those of the rewards to show that wait in the mail box.</summary>
    public IReadOnlyCollection<WSRewardData> Mailed => claim.Mailed;

    public IEnumerable<WSRewardData> ToShow()
    {
        WSRewardData[] currencies =
        [
            new(ItemID.diamond, Diamonds),
            new(ItemID.gold, Gold),
            new(ItemID.vipPoint, VipPoints),
        ];
        // A mailed reward is shown as well, so that the player knows what to look for. But showing a choice gives it.
        var filed = claim.Given.Where(reward => reward.QuantityOf(ItemID.RandomSoulStone) == 0);
        return filed.Concat(currencies.Where(currency => currency.AsItem?.quantity > 0));
    }

    private void Add(WSRewardData reward)
    {
        switch (reward.AsItem)
        {
            case { infoId: ItemID.gold } stack:
                Gold += stack.quantity;
                break;
            case { infoId: ItemID.diamond } stack:
                Diamonds += stack.quantity;
                break;
            case { infoId: ItemID.vipPoint } stack:
                VipPoints += stack.quantity;
                break;
            default:
                HasMail |= claim.CreditAnew(reward).HasSentMail;
                break;
        }
    }
}
