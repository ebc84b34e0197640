/*
 * Draws the piggy bank row from the event's data and the player's savings, and starts its purchase
 * or video. Refresh does the drawing: it picks the config of the player's level, stores the pack
 * id that the break button will buy, then leaves the savings bar to ShowSavings and the video
 * button to ShowVideoOffer. It runs again on IapValidateComplete while the row is enabled, and
 * after a video that the player data accepted, so PackId and the labels move on together.
 */
namespace Vortelin.Game;

/// <summary>The piggy of the player's level: what it holds, its price, and the videos that add to it.</summary>
public sealed class PiggyBankRowController : Component
{
    private const float FillSeconds = 1.3f;

    /// <summary>One for each level; the last also serves those beyond.</summary>
    public required IReadOnlyList<Node> piggyIcons;

    /// <summary>Likewise, beside the savings.</summary>
    public required IReadOnlyList<Node> diamondIcons;
    public required Node glowDiamond;
    public required Node diamondContainer;
    public required ProgressBar diamondSlider;
    public required Label textDiamond;
    public required Label textTitle;
    public required Label textDescription;
    public required Label txtCompletedEvent;
    public required Label txtTime;

    /// <summary>The hour, in front of the date.</summary>
    public required Label txtHour;
    public required Node badge;
    public required Label badgeTxt;
    public required Label textPrice;
    public required VipPointsView vipPoints;
    public required Button btnBreak;
    public required ShineSweep btnBreakShiny;
    public required Button btnRV;
    public required Label txtRV;
    public required Label txtTimeRVLeft;

    /// <summary>
    /// Empty until a Refresh gets past its guard; OnBreakClick takes the empty id to mean that
    /// nothing can be bought yet and starts no purchase.
    /// </summary>
    private string PackId = "";
    private Tween? filling;

    private static DataManager Data => DataManager.Instance;

    private static PlayerData Player => Data.playerData;

    public void Refresh()
    {
        // Without event data or levels the row keeps what it last showed, PackId included. The
        // guard also ensures that the index worked out below can't become -1.
        if (Data.metaEvent_20_Data is not { MaxPiggyLevel: > 0 } piggy)
            return;

        // The player's index may run past the last level: with MaxPiggyLevel 5, index 7 gives
        // level 4, which the title shows as 5.
        var level = Math.Min(Player.piggyLevelIndex, piggy.MaxPiggyLevel - 1);
        var config = piggy.listConfigs[level];
        PackId = piggy.IAPPackId(Player.piggyLevelIndex);
        textTitle.Text = $"{Loc.Get("Events/PiggyBank_Title").ToUpperInvariant()} {level + 1}";
        textDescription.Text = Loc.Format("Events/PiggyBank_Description", config.percentOfDiamondSaved);
        badgeTxt.Text = Loc.Format("UI/Value", config.multiplyValue);
        txtHour.Text = Loc.Format("Piggy/Until", piggy.timeToInActive.ToString("HH':'mm"));
        txtTime.Text = piggy.timeToInActive.ToString("dd'/'MM'/'yyyy");
        textPrice.Text = StorePrice.Text(config.iapPackId);
        vipPoints.Show(piggy.IsEventFinished ? 0 : config.vipPoint);
        ShowOnly(piggyIcons, level);
        ShowOnly(diamondIcons, level);

        ShowSavings(piggy);
        ShowVideoOffer(piggy);
    }

    public void OnBreakClick()
    {
        if (PackId == "")
            Log.Error("piggy bank id is null!!!");
        else
            IAPManager.instance.InitiatePurchase(PackId);
    }

    public void OnWatchRVClick()
    {
        if (AdsMediation.Instance.IsRewardedVideoReady())
            AdsMediation.Instance.ShowRewardedVideo(OnRewardVideoValidated);
        else
            PopupManager.Toast("Error/AdNotReady");
    }

    protected override void OnEnable() =>
        EventSystemServiceStatic.AddListener(this, EventNames.IapValidateComplete, Refresh);

    protected override void OnDisable() =>
        EventSystemServiceStatic.RemoveListener(this, EventNames.IapValidateComplete, Refresh);

    /// <summary>
    /// Switches the other icons off in the same pass, so a change of level leaves one lit. With 3
    /// icons, level 4 lights index 2.
    /// </summary>
    private static void ShowOnly(IReadOnlyList<Node> icons, int level)
    {
        foreach (var (index, icon) in icons.Index())
            icon.SetActive(index == Math.Min(level, icons.Count - 1));
    }

    private void OnRewardVideoValidated()
    {
        // When the player data refuses the video, there is nothing new to draw or save; the
        // analytics event below is sent either way.
        if (Player.OnWatchedAdsPiggyBank())
        {
            Refresh();
            DataManager.SaveOrDefer();
        }
        AdsAnalytics.LogVideoComplete($"piggy_bank_{Player.piggyLevelIndex}_ads");
    }

    private void ShowSavings(MetaEvent_20_Data piggy)
    {
        // Rounded before it is compared, so the glow and the break button agree with the number
        // shown: 299.6 of 300 reads as 300 and glows, while savings that round to 0 can't be
        // broken out.
        var (saved, limit) = (Maths.RoundToInt(Player.CurrentPiggyBankSpent()), piggy.DiamondLimit);
        var isRunning = !piggy.IsEventFinished;
        txtCompletedEvent.Node.SetActive(!isRunning);
        badge.SetActive(isRunning);
        diamondContainer.SetActive(isRunning);
        glowDiamond.SetActive(isRunning && saved >= limit);
        btnBreak.Node.SetActive(isRunning);
        btnBreakShiny.Enabled = btnBreak.Interactable = isRunning && saved > 0;

        textDiamond.Text = $"{saved:N0}/{limit:N0}";
        // A second Refresh within FillSeconds would otherwise leave two tweens writing to one
        // slider. The bar then starts from 0 again, with a maximum of at least 1 so that a limit
        // of 0 doesn't give it an empty range.
        filling?.Kill();
        (diamondSlider.Max, diamondSlider.Value) = (Math.Max(1, limit), 0);
        filling = diamondSlider.TweenValue(saved, FillSeconds).Eased(Ease.InOutQuart);
    }

    private void ShowVideoOffer(MetaEvent_20_Data piggy)
    {
        var rules = GameInformation.instance.videoAdInfo;
        // With 5 videos a day and 2 watched, 3 are left and the label reads "(3)". At 0 or below
        // the button is hidden, as it is when the piggy is full, since a video could add nothing.
        var videosLeft = rules.MaxPiggyAdsPerDay - Data.videoAdData.piggyRVCount;
        btnRV.Node.SetActive(
            rules.EnablePiggyRV && !piggy.IsEventFinished && videosLeft > 0 && !Player.IsPiggyBankFull()
        );
        txtRV.Text = "+" + Loc.Format("UI/PiggyPoint", rules.PiggyAdsEarn);
        txtTimeRVLeft.Text = $"({videosLeft})";
    }
}
