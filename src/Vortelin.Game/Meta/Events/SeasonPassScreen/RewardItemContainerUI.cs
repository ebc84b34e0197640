/*
 * Binds a reward pair and its zero-based slot to one level's cells, then works out what they
 * display from that slot, the season's current step and whether the season is paid. SetReward must
 * run first, since the claim checks rely on the rewards and index it stores. A claim goes through
 * SeasonRewardClaim, which calls OnClaimed back; that refreshes the hub and has the panel rebind
 * its levels, so this level redraws by way of the panel. The unlock effect is a separate path,
 * from PlayUnlockEffect to FinishUnlockEffect.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>One level of the season's reward track, with its free and its premium reward.</summary>
public sealed class RewardItemContainerUI : Component
{
    private const float NoticeSpeed = 0.4f;

    public required RewardItemUI freeRewardUI;
    public required RewardItemUI premiumRewardUI;
    public required Label levelText;
    public required Image highlightPanel;
    public required Node currentRewardImage;
    public required Node glowImage;
    public required Node premiumLockIcon;
    public required Animator unlockAnimator;

    private int index;

    private static SeasonPassData Season => DataManager.Instance.playerData.seasonPassData;

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    /// <summary>The level has been reached.</summary>
    private bool collectable => index < Season.currentStep;

    private bool CanClaimFree => collectable && freeRewardUI.IsUnclaimed;

    /// <summary>
    /// Buying the pass opens the premium rewards of levels already reached, not just of later ones:
    /// with currentStep at 3, slots 0 to 2 become claimable at once.
    /// </summary>
    private bool CanClaimPremium => collectable && Season.paid && premiumRewardUI.IsUnclaimed;

    public void SetReward(SeasonPassReward reward, int slot)
    {
        index = slot;
        levelText.Text = $"{index + 1}";
        freeRewardUI.SetData(reward.freeReward);
        premiumRewardUI.SetData(reward.premiumReward);
        RefreshUI();
    }

    public void RefreshUI()
    {
        freeRewardUI.ShowState(collectable, CanClaimFree);
        premiumRewardUI.ShowState(collectable, CanClaimPremium);
        premiumLockIcon.SetActive(premiumRewardUI.IsPresent && !Season.paid);
        highlightPanel.GreyAmount = collectable ? 0 : 1;
        // The step counts reached levels while index starts at zero: at step 3 the marker sits on
        // index 2, labelled 3. At step 0 no level has it.
        currentRewardImage.SetActive(index == Season.currentStep - 1);
    }

    public bool IsCollectable() => CanClaimFree || CanClaimPremium;

    public void OnClaimFree()
    {
        // Checked again on the click, since the button's state dates from the last refresh.
        if (CanClaimFree)
            SeasonRewardClaim.TryClaimReward(freeRewardUI.rewardInfo, OnClaimed);
    }

    public void OnClaimPremium()
    {
        if (CanClaimPremium)
            SeasonRewardClaim.TryClaimReward(premiumRewardUI.rewardInfo, OnClaimed);
    }

    public void ShowFreeReward() => Describe(freeRewardUI.rewardInfo);

    public void ShowPremiumReward()
    {
        Describe(premiumRewardUI.rewardInfo);
        if (!Season.paid)
            PopupManager.Instance.CreateToast(Loc.Get("UI/BattlePassPurchaseNotice"), NoticeSpeed);
    }

    public void PlayUnlockEffect()
    {
        // After a purchase the refresh has already hidden the lock, so it is put back for the
        // animation. RefreshUI settles it again in FinishUnlockEffect.
        premiumLockIcon.SetActive(true);
        glowImage.SetActive(true);
        unlockAnimator.SetTrigger("Unlock");
    }

    public void FinishUnlockEffect()
    {
        glowImage.SetActive(false);
        RefreshUI();
    }

    public void OpenConvertPopup() => Hub.seasonPassPanel?.OnPointBuyOpenClicked();

    /// <summary>
    /// Switching the level off can cut the effect short before FinishUnlockEffect runs, which would
    /// leave the glow on for the next showing.
    /// </summary>
    protected override void OnDisable() => glowImage.SetActive(false);

    private static void OnClaimed()
    {
        Hub.UpdateCashValue();
        Hub.StartCountDownEnergy();
        Hub.seasonPassPanel?.RefreshRewardsUI();
    }

    private static void Describe(RewardInfo reward)
    {
        if (reward.reward is ItemID.Glowbit or ItemID.Dadovuv)
        {
            // These two items are shown as pet food instead of a stackable item. If no pet detail
            // comes back the popup is skipped, but the event below is still logged.
            var kind = reward.reward == ItemID.Glowbit ? IPetInfo.PetType.PetFoodExp : IPetInfo.PetType.PetFoodSkill;
            if (
                UtilitiesForWebserviceOffline.CreateNewPetDetail(
                    kind,
                    UtilitiesForWebserviceOffline.NaturalEvolution
                ) is
                { } food
            )
                PopupManager.Instance.CreatePopupInfo(new PetDetail(food, isNew: true));
        }
        else
        {
            PopupManager.Instance.CreatePopupInfo(new StackableItemData(reward.reward, reward.quantity));
        }
        ApplicationManager.instance.LogEvent(
            "battle_pass_reward_info_open",
            new()
            {
                ["reward_id"] = $"{reward.reward}",
                ["player_lv"] = DataManager.Instance.playerData.level,
                ["battle_pass_purchased"] = $"{Season.paid}",
            }
        );
    }
}
