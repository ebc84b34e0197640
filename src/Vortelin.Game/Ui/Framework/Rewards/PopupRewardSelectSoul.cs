using System.Diagnostics.CodeAnalysis;
using MountType = Vortelin.Game.IMountInfo.MountType;

namespace Vortelin.Game;

/// <summary>
/// Lets the player choose the mount that gets a reward of soulstones. The stones are on the chosen mount from the
/// moment the popup opens, so that leaving the game can't lose them.
/// </summary>
public sealed class PopupRewardSelectSoul : IPopupController
{
    public required CanvasGroup group;
    public required ITemplate<SoulstoneChoice> cellPrefab;
    public required Node cellContainer;
    public required Button buttonBuy;
    public required Label textSelectedNotification;

    private readonly List<SoulstoneChoice> buttons = [];
    private RewardInfo reward = new();
    private StackableItemData? currentItemData;

    public MountType selectedSoulstoneID { get; private set; }

    /// <summary>Ends when the popup has closed.</summary>
    public IEnumerator ShowWithData(RewardInfo reward, Action? onClose)
    {
        (this.reward, this.onClose) = (reward, onClose);
        (selectedSoulstoneID, currentItemData) = (MountType.None, null);
        group.Alpha = 1;
        cellContainer.ClearChildren();
        buttons.Clear();
        DisableAllSelection();
        DataManager.Instance.mountData.listMountDetail.ForEach(AddChoice);
        buttons.FirstOrDefault()?.button.Click();
        // The key must neither settle the choice nor reach what lies beneath.
        RegisterBackKey($"{nameof(PopupRewardSelectSoul)}_{nameof(AskForChoice)}", AskForChoice);
        yield return UntilClosed();
    }

    public void SelectSoulstone(MountType mountID, SoulstoneChoice button)
    {
        if (button.mark.ActiveSelf)
            return;

        selectedSoulstoneID = mountID;
        UpdateInventoryData();
        DisableAllSelection();
        button.mark.SetActive(true);
        ShowButtonBuy(true);
    }

    [MemberNotNullWhen(true, nameof(currentItemData))]
    public bool IsSelectedValidSoulStone() => currentItemData != null;

    /// <summary>Shows the stones in the reward popup; closing that closes this one too.</summary>
    public void CollectSoulstone()
    {
        if (!IsSelectedValidSoulStone())
        {
            AskForChoice();
            return;
        }

        group.Alpha = 0;
        PopupManager.Instance.CreatePopupReward(currentItemData, onClose: CloseNow);
    }

    private static void AskForChoice() => PopupManager.Toast("UI/SelectableSoulstonePopUpTitle");

    private void AddChoice(MountDetail mount)
    {
        var choice = cellPrefab.Create(cellContainer);
        choice.picture.Sprite = mount.myInfo.shardIcon;
        choice.quantity.Text = $"{reward.quantity:N0}";
        choice.button.Clicked += () => SelectSoulstone(mount.mountType, choice);
        buttons.Add(choice);
    }

    private void DisableAllSelection()
    {
        buttons.ForEach(choice => choice.mark.SetActive(false));
        ShowButtonBuy(false);
        UpdateText();
    }

    private void ShowButtonBuy(bool enabled)
    {
        buttonBuy.Node.SetActive(enabled);
        HighlighterManager.StartSetVisible(buttonBuy.Image, enabled);
    }

    private void UpdateText() =>
        textSelectedNotification.Text = GameInformation.instance.GetMountInfo(selectedSoulstoneID) is { } mount
            ? Loc.Format("UI/SelectableSoulstonePopUpConfirm", reward.quantity, mount.mountName)
            : "";

    /// <summary>Moves the stones from the last choice to the new one.</summary>
    private void UpdateInventoryData()
    {
        var inventory = DataManager.Instance.inventoryData;
        if (currentItemData != null)
            inventory.AddStackableItem(currentItemData.infoId, -currentItemData.quantity);
        currentItemData = new StackableItemData(ItemInfo.ItemIdFromMountType(selectedSoulstoneID), reward.quantity);
        inventory.AddStackableItem(currentItemData.infoId, currentItemData.quantity);

        // Stones and claim go into one save, or leaving the game here would offer the reward again.
        reward.claim = true;
        DataManager.SaveOrDefer();
    }
}

/// <summary>One mount's soulstone in the picker.</summary>
public sealed class SoulstoneChoice : Component
{
    public required Button button;
    public required Image picture;
    public required Label quantity;
    public required Node mark;
}
