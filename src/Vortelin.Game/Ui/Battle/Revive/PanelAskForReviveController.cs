namespace Vortelin.Game;

/// <summary>
/// Freezes the battle when the mount has fallen, and offers to bring it back for diamonds or a video. Giving up is
/// offered once a countdown has run out, and happens by itself some time after.
/// </summary>
public sealed partial class PanelAskForReviveController : Component
{
    private const float ThawFrom = 0.3f;

    public required CanvasGroup myCanvasGroup;
    public required Button btn_ReviveByDiamond;
    public required Button btn_ReviveByVideoAds;
    public required Button btn_Cancel;
    public required Label text_DiamondsNeedToRevive;
    public Image? imgReviveCurrency;
    public required Label text_TimeLeft;
    public required Label text_MyDiamonds;
    public required Label text_CountRevivesLeft;
    public required Node panelRevivesLeft;
    public bool disablePanelCountRevivesLeft;
    public required Label txtHearts;
    public required Label txtVipBenefit;
    public required Image imgTimeLeft;
    public required Image imgMount;

    /// <summary>Says that a tap hurries the countdown; <see cref="btn_Cancel"/> takes its place.</summary>
    public required Node hurryHint;
    public float timeAutoCloseRevive = 20;

    private int countTimeRevive;
    private float totalTimeLeft;

    /// <summary>The part of the countdown that has been used.</summary>
    private float timeLeft;
    private bool canCountTime;
    private Routine? _cancleCoro;

    public bool isSpecialEventMode => Battle.isPlayingDungeonEvent;

    private static GamePlayManager Battle => GamePlayManager.instance;

    private static DataManager Data => DataManager.Instance;

    public int GetRevivesLeft() => countTimeRevive;

    public bool CanRevive() => countTimeRevive > 0;

    public void Show()
    {
        ShowOffers();
        text_CountRevivesLeft.Text = $"{GetRevivesLeft()}";
        panelRevivesLeft.SetActive(!disablePanelCountRevivesLeft);
        txtHearts.Text = Loc.Format("Hud/RevivedHearts", Battle.GetBaseHpRevive);
        txtHearts.Node.SetActive(!Battle.currentGamePlayInfo.canBurningLife);
        imgMount.Sprite = Battle.Mount?.mountDetail.GetCurrentModelInfo().icon;
        OfferGivingUp(false);
        SetTimeUsed(0);
        canCountTime = true;
        Node.SetActive(true);
        myCanvasGroup.Fade(shown: true, setNow: false, Freeze);
        // The finger that was steering must not press a button that appears under it.
        myCanvasGroup.BlocksPointer = false;
    }

    public void Hide() => myCanvasGroup.FadeAway(setNow: true);

    /// <summary>Takes a second off the countdown.</summary>
    public void TimeLeftQuickly()
    {
        if (Node.IsActive && canCountTime)
            SetTimeUsed(timeLeft + 1);
    }

    public void PauseCountTimeLeft() => canCountTime = false;

    public void ResumeCountTimeLeft() => canCountTime = true;

    /// <summary>Calls off the automatic giving up.</summary>
    public void ClearEvent() => _cancleCoro?.Stop();

    public void OnButtonCanelClicked()
    {
        Hide();
        TimeScaleManager.timeScale = Battle.timeScaleManager.currenTimeScale;
        Battle.Mount?.ForceToDie();
    }

    protected override void OnCreate()
    {
        totalTimeLeft = FirebaseInit.GetFloat(RemoteKeys.ReviveCountdownTime);
        countTimeRevive = GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode ? 2 : 1;
        Hide();
    }

    private void Freeze()
    {
        // The last enemy can fall to a late shot while the offer fades in.
        if (Battle.IsEnding || Battle.waveManager.HasWonMap)
        {
            Hide();
            Battle.SetUpEndGame(true);
            return;
        }
        myCanvasGroup.BlocksPointer = true;
        UiPointer.IgnoreClicksFor(Constant.SecondsToNotice);
        Battle.timeScaleManager.StopTweenTimeScale();
        TimeScaleManager.timeScale = 0;
        StartRoutine(DoActionCountTimeLeft());
    }

    private void Revive()
    {
        if (!isSpecialEventMode && Battle.currentGamePlayInfo.canAddMissionStatitics)
            Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.Revive, 1);
        countTimeRevive--;
        Hide();
        var pace = Battle.timeScaleManager;
        pace.TweenTimeScale(ThawFrom, pace.currenTimeScale, GamePlayManager.timeSlowMotionWhenRevive);
        Battle.Mount?.SetUpRevive();
    }

    private IEnumerator DoActionCountTimeLeft()
    {
        while (timeLeft < totalTimeLeft)
        {
            yield return null;
            if (canCountTime)
                SetTimeUsed(timeLeft + Time.RealDelta);
        }
        OfferGivingUp(true);
        _cancleCoro = StartRoutine(GiveUpUnlessStopped());
        // A tap that was to hurry the countdown must not give up.
        btn_Cancel.Interactable = false;
        yield return Wait.RealSeconds(Constant.SecondsToNotice);
        btn_Cancel.Interactable = true;
    }

    /// <summary>Counts frames, not the clock: who wakes a sleeping computer finds the offer as it was.</summary>
    private IEnumerator GiveUpUnlessStopped()
    {
        for (var waited = 0f; waited < timeAutoCloseRevive; waited += Time.RealDelta)
            yield return null;
        OnButtonCanelClicked();
    }

    private void SetTimeUsed(float seconds)
    {
        timeLeft = Math.Min(seconds, totalTimeLeft);
        text_TimeLeft.Text = $"{(int)totalTimeLeft - (int)timeLeft}";
        imgTimeLeft.FillAmount = 1 - Maths.InverseLerp(0, totalTimeLeft, timeLeft);
    }

    private void OfferGivingUp(bool isOffered)
    {
        btn_Cancel.Node.SetActive(isOffered);
        hurryHint.SetActive(!isOffered);
    }
}
