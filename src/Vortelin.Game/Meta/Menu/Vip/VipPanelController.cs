/*
 * Shows the player's own VIP level, the progress to a higher one, and the gains and gifts of a
 * level that the arrows choose. Refresh starts from the level after the player's own, and each
 * arrow press goes through RefreshCurrentVipBenefit, which rebuilds the whole lower part. Levels
 * are indexes into the configured list, where entry 0 serves only as the base that level 1 is
 * compared with, so the arrows skip it.
 */
namespace Vortelin.Game;

/// <summary>The player's VIP level, and what each level adds to the one below it.</summary>
public sealed class VipPanelController : StackedScreen
{
    private static readonly Color InheritedColor = Color.Hex("#ffeb04");

    public required VipUiInfo vipUiInfo;
    public required ProgressBarController expProgressBar;
    public required Image imgCurrentVipLevel;
    public required Label txtCurrentVipLevel;
    public required Label txtVipPointToUpLevel;
    public required Image imgDisplayingVipLevel;
    public required Label txtDisplayingVipLevel;
    public required ITemplate<VipBenefitRowController> vipBenefitRowTemplate;
    public required Node vipBenefitContainer;
    public required RewardCellList rewardCells;
    public required Button buttonGet;

    private int displayingVipLevel;

    private static List<VipLevelInfo> Levels => Info.vipInfo.levels;

    /// <summary>
    /// The highest index and not the count: a list of 11 entries ends at level 10.
    /// </summary>
    private static int LastLevel => Levels.Count - 1;

    /// <summary>
    /// Clamped so that a saved level beyond the configured list can't index past its end.
    /// </summary>
    private static int OwnLevel => Math.Clamp(Player.vipData.vipLevel, 0, LastLevel);

    public static void OnButtonGetClicked() =>
        PressBackKeyController.instance.NavigateToHomeScreen(() =>
            Hub.CheckShowResources(CashShopManager.TabId.Diamond)
        );

    /// <summary>
    /// Wraps around at level 1: with a last level of 10, the presses from 2 go to 1 and then to 10.
    /// </summary>
    public void OnButtonArrowLeftClicked() =>
        RefreshCurrentVipBenefit(displayingVipLevel > 1 ? displayingVipLevel - 1 : LastLevel);

    public void OnButtonArrowRightClicked() =>
        RefreshCurrentVipBenefit(displayingVipLevel < LastLevel ? displayingVipLevel + 1 : 1);

    protected override void Refresh()
    {
        ShowBadge(imgCurrentVipLevel, txtCurrentVipLevel, OwnLevel);
        // Further points would lead nowhere.
        buttonGet.Node.SetActive(OwnLevel < LastLevel);
        RefreshCurrentVipBenefit(Math.Min(OwnLevel + 1, LastLevel));
    }

    /// <summary>
    /// Needs a level from 1 to LastLevel, because the entry below it is read as well.
    /// </summary>
    private void RefreshCurrentVipBenefit(int shown)
    {
        displayingVipLevel = shown;
        // The bar aims at the shown level if it is still ahead, otherwise at the player's next
        // one. For a player at level 3 of 10, showing 6 gives the progress to 6, while showing 2
        // gives the progress to 4.
        ShowProgressTo(Math.Min(Math.Max(shown, OwnLevel + 1), LastLevel));
        ShowBadge(imgDisplayingVipLevel, txtDisplayingVipLevel, shown);
        // Rows are created anew for each level, so those of the last one must go first.
        vipBenefitContainer.ClearChildren();
        // Level 1 has nothing to inherit, so this line starts at level 2, where it refers to level
        // 1.
        if (shown > 1)
            AddBenefit(Loc.Format(vipUiInfo.previousVipBenefitTerm, shown - 1)).Color = InheritedColor;
        ListBenefits(Levels[shown], Levels[shown - 1]);
        rewardCells.Show(Levels[shown].gift.Select(item => new WSRewardData(item)));
    }

    private void ShowProgressTo(int level)
    {
        var (needed, isMaxed) = (Levels[level].vipPoint, OwnLevel == LastLevel);
        // At the last level the bar is filled to its end, whatever points the player holds.
        var points = isMaxed ? needed : Player.vipData.vipPoint;
        expProgressBar.Init(0, needed);
        expProgressBar.SetValue(points);
        txtVipPointToUpLevel.Text = isMaxed
            ? Loc.Get("Vip/maxVip")
            : Loc.Format("Vip/vipPointLeft", needed - points, level);
    }

    /// <summary>
    /// Lists differences and not totals: a stamina bonus of 30 above a level with 20 is told as a
    /// gain of 10.
    /// </summary>
    private void ListBenefits(VipLevelInfo level, VipLevelInfo below)
    {
        if (level.isAutoOpenVideoReward && !below.isAutoOpenVideoReward)
            AddBenefit(Loc.Get(vipUiInfo.isAutoOpenVideoRewardBoxTerm));
        AddGain(vipUiInfo.staminaLimitBonusTerm, level.staminaLimitBonus - below.staminaLimitBonus);
        AddGain(vipUiInfo.hatchEggSlotBonusTerm, level.hatchEggSlotBonus - below.hatchEggSlotBonus);
        AddGain(vipUiInfo.freeReviveBonusTerm, level.freeReviveBonus - below.freeReviveBonus);
        AddGain(vipUiInfo.inventoryLimitBonusTerm, level.inventoryLimitBonus - below.inventoryLimitBonus);
    }

    private void AddGain(string term, int gain)
    {
        // A bonus that stays the same or falls gets no row.
        if (gain > 0)
            AddBenefit(Loc.Format(term, gain));
    }

    /// <summary>
    /// Returns the label so that a caller can restyle the row, as the line on inherited benefits
    /// does with its colour.
    /// </summary>
    private Label AddBenefit(string text)
    {
        var row = vipBenefitRowTemplate.Create(vipBenefitContainer).txtBenefit;
        row.Text = text;
        return row;
    }

    /// <summary>
    /// Sprites are indexed by level from 0, so the list needs one for each configured level.
    /// </summary>
    private void ShowBadge(Image badge, Label name, int level) =>
        (badge.Sprite, name.Text) = (vipUiInfo.vipLevelSprites[level], Loc.Format("Vip/Level", level));
}

/// <summary>One line of what a VIP level gives.</summary>
public sealed class VipBenefitRowController : Component
{
    public required Label txtBenefit;
}
