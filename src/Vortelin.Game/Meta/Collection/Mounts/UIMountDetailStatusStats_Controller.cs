namespace Vortelin.Game;

/// <summary>The stats tab: the mount's fire power, its level and its soul stones, with the buttons that raise them.</summary>
public sealed partial class UIMountDetailStatusStats_Controller : MountTabView
{
    public required Label textDamage;
    public required Label textSpeed;
    public required Label textDamagePlus;
    public required Image imageGun;
    public required Button buttonSelect;
    public required Image imageSelected;
    public required TextButton buttonFeed;
    public required TextButton buttonSummon;
    public required Button buttonEvolve;
    public required UIMountProgessController progressLeveling;
    public required UIMountProgessController progressEvolution;
    public required Sprite? spriteButtonGreen;
    public required Sprite? spriteButtonYellow;
    public required CanvasGroup canvasGroup;

    private static bool HasStonesToEvolve =>
        !Mount.IsMaxLevelEvolution() && Mount.soulStone >= Mount.numSoulStoneNeedToEvolve;

    public override Routine StartShow() => Restart(FadeIn());

    public override Routine StartChange() => Restart(FadeIn());

    public override void StartRefresh()
    {
        StopFeeding();
        RefreshStats(refreshTextDamage: true);
        RefreshButtonSelect();
        RefreshLevelingData();
        RefreshEvolutionProgress();
    }

    public void RefreshStats(bool refreshTextDamage)
    {
        if (refreshTextDamage)
        {
            ShowAttack((int)Mount.currentAtkPower);
            (attackPowerPlus, isLevelup, textDamagePlus.Text) = (0, false, "");
        }
        var gun = Mount.myInfo.gunInfo;
        textSpeed.Text = $"{gun.atkSpeed}";
        imageGun.Sprite = gun.bulletsInfo[Mount.level - 1].bulletSprite;
    }

    public void RefreshButtonSelect()
    {
        var isMain = Mount == DataManager.Instance.mountData.currentMountDetail;
        buttonSelect.Node.SetActive(Mount.hasSummoned);
        buttonSelect.Image?.Sprite = isMain ? spriteButtonYellow : spriteButtonGreen;
        buttonSelect.Label.Text = Loc.Get(isMain ? "MountPetDetail/Selected" : "MountPetDetail/Select");
        imageSelected.Node.SetActive(isMain);
    }

    public void RefreshLevelingData()
    {
        var isCapped = MountData.IsMaxLevel(Mount.level);
        var canLevel = Mount.hasSummoned && !isCapped;
        var (quantity, fill) =
            !Mount.hasSummoned ? (Loc.Get("MountPetDetail/NA"), 0)
            : isCapped ? (Loc.Get("MountPetDetail/MAX"), 1)
            : ($"{Mount.level}/{Mount.levelMax}", (float)Mount.exp / Mount.expLimit);
        (progressLeveling.textQuantity.Text, progressLeveling.imageValue.fillAmount) = (quantity, fill);

        buttonFeed.button.Interactable = canLevel;
        buttonFeed.SetTextCurrency(canLevel ? Mount.expLimit : 0);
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

    public void OnClickButtonFeed()
    {
        if (Player.gold < Mount.expLimit)
            ApplicationManager.instance.PromptForBuyGold(Mount.expLimit, RefreshIfShown);
        else
            Host.OnClickButtonFeed();
    }

    public void OnClickButtonEvolve() => Host.OnClickButtonCheckEvolve();

    public void OnClickButtonSummon() => Host.OnClickButtonSummon();

    public void OnClickButtonEvolveDisabled()
    {
        if (Mount.IsMaxLevelEvolution())
            Toast("MountPetDetail/BrivelReachedMaxEvolution");
        else
            Host.StartPromtForBuySoulstone();
    }

    private static void ToggleShinyEffect(Button button, bool enable) =>
        HighlighterManager.StartSetVisible(button.Image, enable);

    private void RefreshIfShown()
    {
        if (IsActiveAndEnabled)
            StartRefresh();
    }

    private IEnumerator FadeIn()
    {
        StartRefresh();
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

    private void ShowSummoning()
    {
        progressEvolution.Show(Mount.soulStone, Mount.numSoulStonesNeedToSummon);
        buttonSummon.SetTextCurrency(Mount.goldNeedToSummon);
        SetBadge(buttonSummon, Mount.soulStone >= Mount.numSoulStonesNeedToSummon);
        ToggleShinyEffect(buttonSummon.button, Mount.CanSummon());
    }
}
