/*
 * Lights or clears the badges of the top bar and the tabs, lists the perks the player owns and
 * shows short messages. CalculateNotificationBadge is the full pass: it marks the VIP frame, then
 * the three buy buttons, then hands three tabs to CalculateBadgeForPanel, which can also be called
 * for one tab alone. Badges are computed from current data on each call and do not follow it by
 * themselves, so a change shows only after another pass.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// The badges of the top bar and the tabs, the perks on show, and short messages.
public sealed partial class MainMenuScreenController
{
    /// <summary>Lifts a perk's tooltip towards the perks, which are at the top of the screen.</summary>
    private static readonly Vector4 PerkInfoPlace = new(-448, 0, 0, 0);

    private static readonly ItemInfo.ItemID[] Perks =
    [
        EggHatchPerk,
        EggChangeDropRatePerk,
        GoldPerk,
        DoublePetEXPPerk,
        FreeDailyShopRefreshPerk,
        IncreaseUpgradeEquipmentSuccessRatePerk,
        RevivePerk,
    ];

    public required Node vipFrame;
    public required Node btnBuyDiamond;
    public required Node btnBuyCoin;
    public required Node btnBuyWing;
    public required List<SeasonPassPerkPreviewController> listPerkPreviewers;

    private bool fakeVipRedIndicator;

    /// <summary>
    /// A count equal to its daily limit already means no ads are left: with a limit of 5, the fifth
    /// view turns that button's badge off.
    /// </summary>
    public void CalculateNotificationBadge()
    {
        var (watched, limits) = (Data.videoAdData, Info.videoAdInfo);
        noticeBadgeManager.SetBadge(
            vipFrame,
            NoticeBadgeType.Red,
            fakeVipRedIndicator,
            Vector2.Zero,
            NoticeBadgeManager.Size.Small
        );
        MarkFreeResource(
            btnBuyDiamond,
            watched.nextEarnDiamondTime,
            watched.earnedDiamondCount < limits.maxEarnDiamondPerDay
        );
        MarkFreeResource(btnBuyCoin, watched.nextEarnGoldTime, watched.earnedGoldCount < limits.maxEarnGoldPerDay);
        MarkFreeResource(btnBuyWing, watched.nextEarnWingTime, watched.earnedWingCount < limits.maxEarnWingPerDay);
        CalculateBadgeForPanel(TabType.EVENT);
        CalculateBadgeForPanel(TabType.MISSION);
        CalculateBadgeForPanel(TabType.TREASURE_HUNT);
    }

    public void CalculateBadgeForPanel(TabType badgeType)
    {
        // A tab that is missing, or whose item keeps no counts, gives null here; both comparisons
        // are then false and the badge goes off.
        var counts = tabBarPanelController.tabItems.GetValueOrDefault(badgeType) as INoticeCounts;
        var isRed = counts?.NumberOfRedNotice() > 0;
        noticeBadgeManager.SetBadge(
            tabBarPanelController.badgeContainers[(int)badgeType],
            isRed ? NoticeBadgeType.Red : NoticeBadgeType.Green,
            isRed || counts?.NumberOfGreenNotice() > 0,
            new Vector2(-8, 0)
        );
    }

    public void OnFreeDiamondOrGoldChanged() => CalculateNotificationBadge();

    public void FakeNewMailIndicator()
    {
        homePanel.homeScreenResponse.newMailCount = 2;
        homePanel.CalculateNotificationBadge();
    }

    /// <summary>
    /// Sets only the flag; the badge appears with the next CalculateNotificationBadge.
    /// </summary>
    public void FakeNewLevelVip() => fakeVipRedIndicator = true;

    /// <summary>
    /// Keeps the order of Perks and drops a perk that has no item info.
    /// </summary>
    public List<ItemInfo> GetPerksList() =>
        [.. Perks.Where(Player.HasPerk).Select(Info.GetItemInfo).OfType<ItemInfo>()];

    public void SetPerksData() =>
        listPerkPreviewers.ShowEach(
            GetPerksList(),
            (previewer, perk) =>
            {
                previewer.SetData(perk);
                // Assigned, not added, so repeated calls leave one handler; the perk is read from
                // the cell at the click.
                previewer.onClicked = cell =>
                    PopupManager.Instance.CreatePopupInfo(new StackableItemData(cell.GetPerkID(), 1), PerkInfoPlace);
            }
        );

    /// <summary>
    /// A toast ignores the title. A popup is skipped for right-to-left languages and for an empty
    /// message.
    /// </summary>
    public void ShowFloatingText(TextType textType, PopUpType popupType, string message, string? title = null)
    {
        string Resolve(string text) => textType == TextType.LocalizedTerm ? Loc.Get(text) : text;
        if (popupType == PopUpType.Toast)
            PopupManager.Instance.CreateToast(Resolve(message));
        else if (!Loc.IsRightToLeft && message != "")
            PopupManager.Instance.CreatePopupInfo(
                string.IsNullOrEmpty(title)
                    ? Resolve(message)
                    : $"<color='orange'>{Resolve(title)}</color>\n{Resolve(message)}"
            );
    }

    private void MarkFreeResource(Node button, DateTime nextAdTime, bool hasAdsLeft) =>
        noticeBadgeManager.SetBadge(
            button,
            NoticeBadgeType.Green,
            hasAdsLeft && Now > nextAdTime && AdsMediation.Instance.IsRewardedVideoReady(),
            new Vector2(-1, -3),
            NoticeBadgeManager.Size.Small
        );
}
