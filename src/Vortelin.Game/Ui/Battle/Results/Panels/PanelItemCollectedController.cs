namespace Vortelin.Game;

/// <summary>The cells of what a battle brought, which pop in one after another.</summary>
public sealed class PanelItemCollectedController : Component
{
    private const float PopSeconds = 0.2f;
    private const float ChestPopSeconds = 0.25f;

    public required ITemplate<CollectedCellController> collectedCellPrefab;
    public required ITemplate additionChestPrefab;
    public required ITemplate<RewardCellController> additionalRewardCellPrefab;
    public required Node content;
    public required Node panelTextEmpty;

    private readonly List<Node> listItemsCreated = [];
    private Node? chest;

    /// <param name="marksRewards">Whether the rewards get the badge of something new.</param>
    public void Install(BattleLoot loot, bool marksRewards = true)
    {
        if (loot.Eggs > 0)
            AddCell().SetEgg(loot.IsNestFull);
        if (loot.Diamonds > 0)
            AddCell().SetItem(ItemInfo.ItemID.diamond, loot.Diamonds);
        if (loot.Gold > 0)
            AddCell().SetItem(ItemInfo.ItemID.goldCollected, loot.Gold, loot.BonusGold);
        if (loot.EventItems > 0)
            AddCell().SetEventItems(loot.EventItems);
        if (loot.HasChest)
            Add(chest = additionChestPrefab.CreateNode());
        foreach (var reward in loot.Rewards)
        {
            var cell = AddReward(reward);
            if (marksRewards)
                MainMenuScreenController.Current?.noticeBadgeManager.ShowBadgeOnPanel(cell, NoticeBadgeType.Red);
        }
        foreach (var (token, count) in loot.Tokens)
        {
            AddCell().SetToken(token, count);
            InGameNotiController.Instance?.UpdateNotifyEvent(token, count);
        }
    }

    public IEnumerator Show()
    {
        foreach (var cell in listItemsCreated)
        {
            cell.TweenScale(1, PopSeconds);
            PlayAppearSound();
            yield return Wait.Seconds(PopSeconds);
        }
    }

    public Node? GetAddtionalChestItem() => chest;

    /// <summary>Takes the chest out of the list, and tells where it was.</summary>
    public Vector2 TakeChest()
    {
        var place = (chest ?? content).Position;
        chest?.SetActive(false);
        return place;
    }

    /// <param name="isAdsPhase">A video opened the chest; otherwise the player's VIP level did.</param>
    public void ReplaceAddtionalChestWithRewardReceived(List<WSRewardData> rewardDatas, bool isAdsPhase)
    {
        foreach (var (index, reward) in rewardDatas.Index())
        {
            var cell = AddReward(reward);
            (isAdsPhase ? cell.imgADS : cell.imgVIP).Node.SetActive(true);
            cell.Node.TweenScale(1, ChestPopSeconds).Eased(Ease.OutBack).Delayed(index).OnStart(PlayAppearSound);
        }
    }

    private static void PlayAppearSound() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundRewardAppear);

    private CollectedCellController AddCell()
    {
        var cell = collectedCellPrefab.Create();
        Add(cell);
        return cell;
    }

    private RewardCellController AddReward(WSRewardData reward)
    {
        var cell = additionalRewardCellPrefab.Create();
        Add(cell);
        cell.SetData(reward);
        return cell;
    }

    private void Add(Node cell)
    {
        content.Add(cell);
        cell.Scale = Vector2.Zero;
        listItemsCreated.Add(cell);
        panelTextEmpty.SetActive(false);
    }
}
