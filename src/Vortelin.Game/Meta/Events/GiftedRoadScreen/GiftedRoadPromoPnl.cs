namespace Vortelin.Game;

/// <summary>The road's second tab: the exchange, and its ladder of packs, or tokens once that is sold out.</summary>
public sealed class GiftedRoadPromoPnl : GuiBase
{
    private const float EntryDelay = 0.5f;
    private const float EntrySeconds = 0.15f;

    public required GiftedRoadShipPromoTabController exchangePnl;
    public required PopupEventDungeonPack giftedRoadPackView;
    public required BuySVTokenController iapPackPromo;

    private bool isFirstTime = true;

    public static bool IsSoldOutPromoPack => PopupEventDungeonPack.CurrentLevel == null;

    public override void Show()
    {
        base.Show();
        Load();
    }

    public void Load()
    {
        exchangePnl.RefreshList();
        RefreshPromoPacks();
        if (isFirstTime)
            PlayEntry();
        isFirstTime = false;
    }

    public void RefreshPromoPacks()
    {
        giftedRoadPackView.Node.SetActive(!IsSoldOutPromoPack);
        iapPackPromo.Node.SetActive(IsSoldOutPromoPack);
        if (IsSoldOutPromoPack)
            iapPackPromo.Refresh();
    }

    public static void OnBtnInfo() =>
        PopupManager.Instance.CreatePopupInfo(Loc.Get("UI/Bonus"), Loc.Get("UI/SquadronBonusUIReward"));

    protected override void OnCreate() => giftedRoadPackView.OnSoldOut = RefreshPromoPacks;

    /// <summary>The exchange has the stage to itself for a moment, and then the packs pop in.</summary>
    private void PlayEntry()
    {
        foreach (var section in new[] { giftedRoadPackView.Node, iapPackPromo.Node })
        {
            section.Scale = Vector2.Zero;
            Tween.Sequence(section).Rest(EntryDelay).Then(section.TweenScale(1, EntrySeconds).Eased(Ease.InOutQuad));
        }
    }
}
