/*
 * Changes the name in two steps: submitting checks the input and asks the server, and Rename
 * applies the reply, saves, updates the hub and closes. Player.changeNameCount decides whether the
 * change is a first one, and with it the price, the texts and the reward.
 */
namespace Vortelin.Game;

/// <summary>Changes the player's name. The first change pays diamonds, and later ones cost some.</summary>
public sealed class UIChangeNameController : StackedScreen
{
    public required Node hintArea;
    public required Label txtBonusPrice;
    public required Label txtChangeName;
    public required Label txtPrice;
    public Image? imgCurrency;
    public required TextInput inputName;

    private static bool IsFirstChange => Player.changeNameCount == 0;

    /// <summary>
    /// Paid changes count from 0: with one change made it asks for price 0, with three made for
    /// price 2. A first change costs nothing.
    /// </summary>
    private static int Price => Player.changeNameCount > 0 ? Info.GetChangeNamePrice(Player.changeNameCount - 1) : 0;

    public void OnClickButtonSubmit()
    {
        var name = inputName.Text.Trim();
        // The first failing check shows its message and ends the attempt. A first change may keep
        // the present name, which still claims the reward.
        if (name == "")
            PopupManager.Toast("LoginIntroRegister/Input your name");
        else if (!new WordCensor(Info.wordFilterInfo).IsClean(name))
            PopupManager.Toast("LoginIntroRegister/InvalidName");
        else if (name == Player.name && !IsFirstChange)
            PopupManager.Toast("Setting/SameName");
        else if (Player.diamond < Price)
            ApplicationManager.instance.PromptForBuyDiamond(Price);
        else
            WebserviceHelper.Instance.ChangeName(
                ServiceReply.BehindOverlay<WSChangeNameResponse>(reply => Rename(name, reply), ServiceReply.ShowError)
            );
    }

    protected override void OnOpened()
    {
        // Done on opening only, so that a refresh while the dialog is up does not wipe what the
        // player has typed.
        inputName.Text = "";
        inputName.Focus();
    }

    protected override void Refresh()
    {
        hintArea.SetActive(IsFirstChange);
        txtBonusPrice.Text = $"{Info.diamondChangeNameReward}";
        txtChangeName.Key = IsFirstChange ? "UI/Claim" : "Setting/ChangeName";
        // The currency icon is hidden just when a later change is free.
        imgCurrency?.Node.SetActive(IsFirstChange || Price > 0);
        txtPrice.Text =
            IsFirstChange ? $"+{Info.diamondChangeNameReward}"
            : Price == 0 ? Loc.Get("UI/Free")
            : $"{Price}";
    }

    /// <summary>
    /// Runs on closing whether or not the name was changed, and the callback is not told which.
    /// </summary>
    protected override void OnClosed()
    {
        (_uiControllerData as ChangeNameUIData)?.callbackOnBack?.Invoke();
        base.OnClosed();
    }

    private void Rename(string name, WSChangeNameResponse reply)
    {
        WebserviceHelper.Instance.RenewAccessToken(reply.accessToken);
        // This must come before the count goes up, as IsFirstChange would then be false and the
        // reward popup would be skipped.
        if (IsFirstChange)
            PopupManager.Instance.CreatePopupReward(
                new StackableItemData(ItemInfo.ItemID.diamond, Info.diamondChangeNameReward)
            );
        // The new balance is taken from the reply, not worked out here from the price or reward.
        Player.changeNameCount++;
        (Player.Diamond, Player.name) = (reply.diamond, name);
        DataManager.Save();
        Hub.UpdateCashValue();
        Hub.RefreshAvatar();
        OnButtonCloseClicked();
    }
}
