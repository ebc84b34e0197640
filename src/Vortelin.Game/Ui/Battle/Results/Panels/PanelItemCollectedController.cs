namespace Vortelin.Game;

/// <summary>The cells of what a battle brought, which pop in one after another.</summary>
public sealed class PanelItemCollectedController : Component
{
    private const float PopSeconds = 0.2f;
    private const float ChestPopSeconds = 0.25f;
    private const float RipplePause = 0.05f;

    public required ITemplate<EggCollectedController> eggCollectedPrefab;
    public required ITemplate<GemCollectedController> gemCollectedPrefab;
    public required ITemplate<GoldCollectedController> goldCollectedPrefab;
    public required ITemplate<ItemEventCollectedController> itemEventCollectedPrefab;
    public required ITemplate<ItemTokenCollectedController> tokenCollectedPrefab;
    public required ITemplate<AdditionalChestCollectedController> additionChestPrefab;
    public required ITemplate<RewardCellController> additionalRewardCellPrefab;

    /// <summary>The red tags that tell a reward from what was picked up.</summary>
    public required ITemplate firstWinMarkPrefab;
    public required ITemplate prizeMarkPrefab;
    public required Node content;
    public required Label panelTextEmpty;

    /// <summary>What the cells scroll in, if they may need more room than there is.</summary>
    public ScrollView? list;

    private readonly List<Node> listItemsCreated = [];
    private Node? chest;
    private bool isChestLifted;

    /// <param name="marksRewards">Whether the rewards get their tag.</param>
    public void Install(BattleLoot loot, bool marksRewards = true)
    {
        if (loot.Eggs > 0)
            Add(eggCollectedPrefab).Set(loot.IsNestFull);
        if (loot.Diamonds > 0)
            Add(gemCollectedPrefab).Set(loot.Diamonds);
        if (loot.Gold > 0)
            Add(goldCollectedPrefab).Set(loot.Gold, loot.BonusGold);
        if (loot.EventItems > 0)
            Add(itemEventCollectedPrefab).Set(loot.EventItems);
        if (loot.HasChest)
            chest = Add(additionChestPrefab);
        foreach (var reward in loot.Rewards)
        {
            var cell = AddReward(reward);
            if (marksRewards)
                (loot.IsFirstWin ? firstWinMarkPrefab : prizeMarkPrefab).CreateNode(cell);
        }
        foreach (var (token, count) in loot.Tokens)
        {
            Add(tokenCollectedPrefab).Set(token, count);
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

    /// <summary>The chest's cell, unless the chest has been lifted off it.</summary>
    public Node? GetAddtionalChestItem() => isChestLifted ? null : chest;

    /// <summary>Lifts the chest off the list, where its place stays free, and tells where that is.</summary>
    public Vector2 LiftChest()
    {
        SetChestLifted(true);
        return (chest ?? content).Position;
    }

    public void PutChestBack() => SetChestLifted(false);

    public void RemoveChest() => chest?.SetActive(false);

    /// <param name="isAdsPhase">A video opened the chest; otherwise the player's VIP level did.</param>
    public void ReplaceAddtionalChestWithRewardReceived(List<WSRewardData> rewardDatas, bool isAdsPhase)
    {
        foreach (var (index, reward) in rewardDatas.Index())
        {
            var cell = AddReward(reward);
            (isAdsPhase ? cell.imgADS : cell.imgVIP).Node.SetActive(true);
            cell.Node.TweenScale(1, ChestPopSeconds).Eased(Ease.OutBack).Delayed(index).OnStart(() => Present(cell));
        }
    }

    /// <summary>Has the last cells of the list pop in again. Nothing in the game uses it at present.</summary>
    public IEnumerator AnimateAdditionalRewardItemsFrom(int count)
    {
        for (var index = Math.Max(0, listItemsCreated.Count - count); index < listItemsCreated.Count; index++)
        {
            PlayAppearEffectForReward(index);
            yield return Wait.Seconds(RipplePause);
        }
    }

    /// <inheritdoc cref="AnimateAdditionalRewardItemsFrom"/>
    public void PlayAppearEffectForReward(int index)
    {
        if (listItemsCreated.ElementAtOrDefault(index) is not { } cell)
            return;
        cell.TweenScale(1, ChestPopSeconds).From(Vector2.Zero).Eased(Ease.OutBack);
        PlayAppearSound();
    }

    private void SetChestLifted(bool isLifted)
    {
        isChestLifted = isLifted;
        if (chest != null)
            chest.GetOrAttach<CanvasGroup>().Alpha = isLifted ? 0 : 1;
    }

    private void Present(Node cell)
    {
        list?.ScrollTo(cell, animated: true);
        PlayAppearSound();
    }

    private static void PlayAppearSound() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundRewardAppear);

    private RewardCellController AddReward(WSRewardData reward)
    {
        var cell = Add(additionalRewardCellPrefab);
        cell.SetData(reward);
        return cell;
    }

    private T Add<T>(ITemplate<T> template)
        where T : Component
    {
        var cell = template.Create(content);
        cell.Node.Scale = Vector2.Zero;
        listItemsCreated.Add(cell);
        panelTextEmpty.Node.SetActive(false);
        return cell;
    }
}
