using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>
/// The way to give the player something. It does with each reward what <see cref="RewardRules"/> says, and then shows them.
/// </summary>
/// <param name="mailType">The kind of the mails for what is not handed over.</param>
/// <param name="sender">Whom those that the route asks for are from.</param>
internal sealed class RewardClaim(
    RewardRoute route,
    MailDetail.MailType mailType,
    string sender = UtilitiesForWebserviceOffline.MailSender
)
{
    public List<WSRewardData> Shown { get; } = [];

    /// <summary>Everything that the player has got: what is shown, and what waits in the mail box.</summary>
    public List<WSRewardData> Given { get; } = [];

    /// <summary>What the route leaves to the mail box.</summary>
    public List<WSRewardData> Mailed { get; } = [];
    public bool HasSentMail { get; private set; }
    public bool HasReachedVipLevel { get; private set; }

    /// <summary>
    /// Puts a reward into the player's records as it is, has that saved, and notes nothing. What the player has to choose is
    /// credited by its popup, and a mount in its own ways.
    /// </summary>
    public static void Keep(WSRewardData reward)
    {
        var save = DataManager.Instance;
        if (reward.AsPet is { } pet)
            save.petData.AddNewPet(new PetDetail(pet, true));
        else if (reward.AsEquipment is { } piece)
            save.inventoryData.AddEquipment(new EquipmentItemData(piece));
        else if (reward.AsItem is { } stack && RewardRules.FateOf(stack.infoId) != RewardFate.Chosen)
            save.inventoryData.AddStackableItem(stack.infoId, stack.quantity);
        DataManager.SaveOrDefer();
    }

    /// <summary>Credits rewards as they are, apart from mounts, and has that saved.</summary>
    public RewardClaim Credit(params IEnumerable<WSRewardData> rewards)
    {
        foreach (var reward in rewards)
        {
            if (reward.AsItem is { } stack)
                CreditItem(reward, stack);
            else if (reward.AsPet != null || reward.AsEquipment != null)
                Receive(reward);
        }
        DataManager.SaveOrDefer();
        return this;
    }

    /// <summary>Credits rewards; a pet or a piece gets freshly drawn skills or stats first.</summary>
    public RewardClaim CreditAnew(params IEnumerable<WSRewardData> rewards) =>
        Credit(rewards.Select(reward => UtilitiesForWebserviceOffline.MadeAnew(reward)).OfType<WSRewardData>());

    /// <summary>Shows one popup after another what was credited or mailed, and then says that there is mail.</summary>
    /// <param name="rewards">What to show in place of that.</param>
    public IEnumerator Show(IEnumerable<WSRewardData>? rewards = null) =>
        UtilitiesForWebserviceOffline.CreatePopUpRewards(
            rewards ?? Shown.Concat(Mailed),
            HasSentMail,
            HasReachedVipLevel,
            Mailed
        );

    private void CreditItem(WSRewardData reward, StackableItemData stack)
    {
        if (RewardRules.GoesByMail(stack.infoId, route))
        {
            UtilitiesForWebserviceOffline.CreateMail(reward, mailType, sender);
            HasSentMail = true;
            Mailed.Add(reward);
            Given.Add(reward);
            return;
        }
        switch (RewardRules.FateOf(stack.infoId))
        {
            case RewardFate.Chosen:
                // Its popup credits the soulstone that the player picks.
                Shown.Add(reward);
                Given.Add(reward);
                break;
            case RewardFate.Opened:
                UtilitiesForWebserviceOffline.GetOpenRewardDatas(reward).ForEach(Receive);
                break;
            case RewardFate.Nested:
                PlaceEggs(stack);
                break;
            default:
                if (stack.infoId == ItemID.vipPoint && UtilitiesForWebserviceOffline.CheckVipReward(stack.quantity))
                    HasReachedVipLevel = HasSentMail = true;
                Receive(reward);
                break;
        }
    }

    private void PlaceEggs(StackableItemData eggs)
    {
        var placed = UtilitiesForWebserviceOffline.PlaceNestEggs(eggs, mailType);
        if (placed > 0)
            Shown.Add(new WSRewardData(eggs.infoId, placed));
        HasSentMail |= placed < eggs.quantity;
        Given.Add(new WSRewardData(eggs.infoId, eggs.quantity));
    }

    private void Receive(WSRewardData reward)
    {
        Shown.Add(reward);
        Given.Add(reward);
        Keep(reward);
    }
}
