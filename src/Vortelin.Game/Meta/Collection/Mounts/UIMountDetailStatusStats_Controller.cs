/*
 * Draws the figures of the mount on show and decides which of its buttons can be tapped, badged or
 * lit. Opening the tab and switching to another mount both run FadeIn, which calls StartRefresh to
 * redraw the whole tab. A change of balance goes through RefreshAffordable, which redraws the
 * level and the evolution parts alone. Taps are passed to Host, which runs the operations, and the
 * results come back through another refresh.
 */
namespace Vortelin.Game;

/// <summary>The stats tab: the mount's fire power, its level and its soul stones, with the buttons that raise them.</summary>
public sealed partial class UIMountDetailStatusStats_Controller : MountTabView
{
    public required Label textDescription;
    public required Label textDamage;
    public required Label textSpeed;
    public required Label textDamagePlus;
    public required Image imageGun;
    public required ImageTextButton buttonSelect;
    public required TextButton buttonFeed;
    public required TextButton buttonSummon;
    public required Button buttonEvolve;
    public required UIMountProgessController progressLeveling;

    /// <summary>Lies under the experience, which a feed uses up to the last point, and shows how far the levels have come.</summary>
    public required UIProgressBarController barLevelsReached;
    public required UIMountProgessController progressEvolution;
    public required Sprite? spriteButtonGreen;
    public required Sprite? spriteButtonYellow;
    public required CanvasGroup canvasGroup;

    /// <summary>
    /// Looks at the stones but not at the gold, so the evolve button stays open to a player who is
    /// short of gold. It is false at the highest evolution, however many stones are left.
    /// </summary>
    private static bool HasStonesToEvolve =>
        !Mount.IsMaxLevelEvolution() && Mount.soulStone >= Mount.numSoulStoneNeedToEvolve;

    public override Routine StartShow() => Restart(FadeIn());

    public override Routine StartChange() => Restart(FadeIn());

    public override void StartRefresh()
    {
        StopFeeding();
        textDescription.Text = Mount.myInfo.description;
        RefreshStats(refreshTextDamage: true);
        RefreshButtonSelect();
        RefreshAffordable();
    }

    public override void RefreshAffordable()
    {
        RefreshLevelingData();
        RefreshEvolutionProgress();
    }

    /// <summary>
    /// With false, the attack figure and its pending increase stay as they are, while speed and
    /// bullet are still redrawn.
    /// </summary>
    public void RefreshStats(bool refreshTextDamage)
    {
        if (refreshTextDamage)
        {
            ShowAttack((int)Mount.currentAtkPower);
            (attackPowerPlus, isLevelup, textDamagePlus.Text) = (0, false, "");
        }
        var gun = Mount.myInfo.gunInfo;
        textSpeed.Text = $"{gun.atkSpeed}";
        // Levels count from 1 and the list from 0, so level 1 takes entry 0. The list needs an
        // entry for each level the mount can reach.
        imageGun.Sprite = gun.bulletsInfo[Mount.level - 1].bulletSprite;
    }

    public void RefreshButtonSelect()
    {
        // The main mount's button is greyed but not disabled here, so a tap still reaches Host,
        // which answers with a toast.
        var isMain = Mount == DataManager.Instance.mountData.currentMountDetail;
        buttonSelect.Node.SetActive(Mount.hasSummoned);
        buttonSelect.button.Image?.Sprite = isMain ? spriteButtonYellow : spriteButtonGreen;
        buttonSelect.button.Image?.GreyAmount = isMain ? 1 : 0;
        buttonSelect.textValue.Text = Loc.Get(isMain ? "MountPetDetail/Selected" : "MountPetDetail/Select");
        buttonSelect.imageIcon.Node.SetActive(isMain);
    }

    public void RefreshLevelingData()
    {
        var isCapped = MountData.IsMaxLevel(Mount.level);
        var canLevel = Mount.hasSummoned && !isCapped;
        // The order matters: a mount not yet summoned shows N/A whatever its level. At level 3 of
        // 10 with 50 of 200 experience the text is "3/10" and the fill 0.25. The cast stands
        // before the division, so that whole numbers give a fraction and not 0.
        var (quantity, fill) =
            !Mount.hasSummoned ? (Loc.Get("MountPetDetail/NA"), 0)
            : isCapped ? (Loc.Get("MountPetDetail/MAX"), 1)
            : ($"{Mount.level}/{Mount.levelMax}", (float)Mount.exp / Mount.expLimit);
        (progressLeveling.textQuantity.Text, progressLeveling.imageValue.fillAmount) = (quantity, fill);
        barLevelsReached.fillAmount = Mount.hasSummoned ? (float)Mount.level / Mount.levelMax : 0;

        buttonFeed.button.Interactable = canLevel;
        buttonFeed.SetTextCurrency(canLevel ? Mount.expLimit : 0);
        buttonFeed.textValue.Node.Parent?.SetActive(canLevel);
        // When the stones suffice to evolve, the badge is left to the evolve button. The shine
        // does not give way, so both buttons can shine together.
        SetBadge(buttonFeed, Mount.CanFeedToUpLevel() && !HasStonesToEvolve);
        ToggleShinyEffect(buttonFeed.button, Mount.CanFeedToUpLevel());
    }

    public void RefreshEvolutionProgress()
    {
        buttonEvolve.Node.SetActive(Mount.hasSummoned);
        buttonSummon.Node.SetActive(!Mount.hasSummoned);
        progressEvolution.imageIcon.Sprite = Mount.mySoulStoneInfo?.icon;
        if (Mount.hasSummoned)
            ShowEvolving();
        else
            ShowSummoning();
    }

    public void OnClickButtonSelect() => Host.OnClickButtonSelect();

    /// <summary>
    /// The experience limit is also the price in gold. The prompt gets the full price and not the
    /// shortfall: with 80 gold and a limit of 100 it is given 100.
    /// </summary>
    public void OnClickButtonFeed()
    {
        if (Player.gold < Mount.expLimit)
            ApplicationManager.instance.PromptForBuyGold(Mount.expLimit);
        else
            Host.OnClickButtonFeed();
    }

    public void OnClickButtonEvolve() => Host.OnClickButtonCheckEvolve();

    public void OnClickButtonSummon() => Host.OnClickButtonSummon();

    /// <summary>
    /// The evolve button is disabled in two cases, which this tells apart: nothing is left to
    /// evolve to, or stones are missing.
    /// </summary>
    public void OnClickButtonEvolveDisabled()
    {
        if (Mount.IsMaxLevelEvolution())
            PopupManager.Toast("MountPetDetail/BrivelReachedMaxEvolution");
        else
            Host.StartPromtForBuySoulstone();
    }

    private static void ToggleShinyEffect(Button button, bool enable) =>
        HighlighterManager.StartSetVisible(button.Image, enable);

    private IEnumerator FadeIn()
    {
        StartRefresh();
        // An earlier fade is stopped first, so that two tweens don't pull at the same alpha. The
        // routine ends a frame later and does not wait for the fade.
        Tween.KillAll(canvasGroup);
        canvasGroup.TweenAlpha(1, MoveSeconds).From(0);
        yield return null;
    }

    private void ShowEvolving()
    {
        if (Mount.IsMaxLevelEvolution())
            (progressEvolution.textQuantity.Text, progressEvolution.imageValue.fillAmount) = ($"{Mount.soulStone}", 1);
        else
            progressEvolution.Show(Mount.soulStone, Mount.numSoulStoneNeedToEvolve);
        buttonEvolve.Interactable = HasStonesToEvolve;
        SetBadge(buttonEvolve, HasStonesToEvolve);
        ToggleShinyEffect(buttonEvolve, Mount.CanFeedToEvolve());
    }

    /// <summary>
    /// Nothing here disables the summon button. Without enough stones or gold it can still be
    /// tapped, and Host then offers a way to pay.
    /// </summary>
    private void ShowSummoning()
    {
        progressEvolution.Show(Mount.soulStone, Mount.numSoulStonesNeedToSummon);
        buttonSummon.SetTextCurrency(Mount.goldNeedToSummon);
        SetBadge(buttonSummon, Mount.soulStone >= Mount.numSoulStonesNeedToSummon);
        ToggleShinyEffect(buttonSummon.button, Mount.CanSummon());
    }
}
