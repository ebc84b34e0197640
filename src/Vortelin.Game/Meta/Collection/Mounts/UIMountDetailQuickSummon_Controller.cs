/*
 * Shows a mount's name, stars and prices, and lets the player summon it for diamonds. The panel
 * takes no diamonds itself: with enough of them it hides and hands on onQuickSummonClicked, which
 * the owner sets. The button for the normal summon only reports the missing soul stones.
 */
using static Vortelin.Game.MountScreenPart;

namespace Vortelin.Game;

/// <summary>Offers a mount for diamonds to a player who lacks its soul stones.</summary>
public sealed class UIMountDetailQuickSummon_Controller : BackKeyPanel
{
    public required Label txtName;
    public required IReadOnlyList<Node> stars;
    public required Image imgAvatar;
    public required Image imgSoulstone;
    public required Label txtSummonPrice;
    public required Label txtQuickSummonPrice;
    public required Label txtCurrentSoulstone;
    public required Label txtTotalSoulstone;
    public Action? onQuickSummonClicked;

    protected override string BackKeyEntry => "UIMountDetailQuickSummon_Controller_OnButtonBackClicked";

    public void Show(MountDetail mountDetail)
    {
        var info = mountDetail.myInfo;
        txtName.Text = info.mountName;
        stars.ShowFirst(info.basicLevelEvolution);
        // Star levels count from 1 and the models from 0, so level 3 takes models[2]; a level of 0
        // would throw.
        imgAvatar.Sprite = info.models[info.basicLevelEvolution - 1].modelSprite;
        imgSoulstone.Sprite = info.shardIcon;
        txtQuickSummonPrice.Text = $"{mountDetail.diamondNeedToSummon:N0}";
        txtCurrentSoulstone.Text = $"{mountDetail.soulStone:N0}";
        txtTotalSoulstone.Text = $"{mountDetail.numSoulStonesNeedToSummon:N0}";
        txtSummonPrice.Text = $"{mountDetail.goldNeedToSummon:N0}";
        Show();
    }

    public void OnButtonSummonClick() => PopupManager.Toast("MountPetDetail/Not enough soulstones");

    public void OnButtonQuickSummonClick()
    {
        // The price comes from the screen's mount, so Show must be given that same one. Having
        // exactly the price is enough; with less, the shop is offered and the panel stays open.
        if (Player.Diamond < Mount.diamondNeedToSummon)
            ApplicationManager.instance.PromptForBuyDiamond(Mount.diamondNeedToSummon);
        else
            Hide(onQuickSummonClicked);
    }

    public void OnButtonBackClicked() => Hide();
}
