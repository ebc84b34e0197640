/*
 * RefreshUI is the centre: it brings the hunts up to date, binds one row to each land and restarts
 * the countdown to the next free refresh. When that time has passed, CountdownFinishTime loads new
 * data, whose reply calls RefreshUI and so begins the next countdown. The player's actions come in
 * through the callbacks set in CreateRow and end in ShowChanges. The notice counts are worked out
 * from the same lands.
 */
using static Vortelin.Game.TreasureLandData;

namespace Vortelin.Game;

/// <summary>The menu's tab on which idle mounts are sent to treasure lands for a few hours.</summary>
public sealed partial class TreasureHuntPanelController : PanelController, INoticeCounts
{
    public required ITemplate<TreasureHuntDetailController> detailTemplate;
    public required ITemplate<TreasureHuntPanelRowController> rowTemplate;
    public required Animator anim;
    public required Node rowContainer;
    public required Node panelTimeLeftLock;
    public required Label txtLock;
    public required Node panelTimeLeftNormal;
    public required Label txtTimeLeft;
    public required Label txtRefreshNow;

    private readonly List<TreasureHuntPanelRowController> rows = [];
    private TreasureHuntDetailController? _treasureHuntDetail;
    private Routine? countdown;

    private static DataManager Data => DataManager.Instance;
    private static TreasureHuntData Hunt => Data.treasureHuntData;
    private static IEnumerable<TreasureLandData> OpenLands =>
        Hunt.treasureLandDatas.Where(land => land.isUnlocked && Hunt.isFeatureUnlocked());

    /// <summary>
    /// At most 1, and only until the tutorial has been seen; after that the green count alone
    /// speaks for the tab.
    /// </summary>
    public int NumberOfRedNotice() =>
        !Data.didShowTreasureHuntTutorial && OpenLands.Any(land => land.status is Status.New or Status.FinishHunting)
            ? 1
            : 0;

    public int NumberOfGreenNotice()
    {
        // Hunts turn to FinishHunting only when something checks the clock, so this must come
        // before the count or a hunt that has just ended would be missed.
        Hunt.RefreshTreasureLand();
        // Counts lands, not mounts: three New lands and a single idle mount give 3.
        return OpenLands.Count(land =>
            land.status == Status.FinishHunting || (land.status == Status.New && Hunt.IdleMounts().Any())
        );
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        anim.Play("Appear");
    }

    public override void PanelDidAppear()
    {
        base.PanelDidAppear();
        RefreshUI();
    }

    public void RefreshUI()
    {
        var isOpen = Hunt.isFeatureUnlocked();
        // Must precede SetData, which chooses each row's button from the land's status.
        Hunt.RefreshTreasureLand();
        panelTimeLeftLock.SetActive(!isOpen);
        panelTimeLeftNormal.SetActive(isOpen);
        txtLock.Text = Loc.Format(
            "TreasureHunt/Feature will unlock at level",
            GameInformation.instance.treasureHuntUnlockLevel
        );
        txtRefreshNow.Text = $"{Hunt.refreshPrice.price}";

        // Rows are created only when there are too few and are reused afterwards, so their
        // callbacks are set just once.
        while (rows.Count < Hunt.treasureLandDatas.Count)
            rows.Add(CreateRow());
        foreach (var (slot, land) in Hunt.treasureLandDatas.Index())
            rows[slot].SetData(land, slot);

        // Without this, each refresh would add another countdown, and each of them would load the
        // data when the time came.
        countdown?.Stop();
        if (isOpen)
            countdown = StartRoutine(CountdownFinishTime());
    }

    protected override void OnEnable() => RefreshUI();

    private TreasureHuntPanelRowController CreateRow()
    {
        var row = rowTemplate.Create(rowContainer);
        (row.onStart, row.onClaimNow, row.onClaim, row.onUnlock) = (OnStart, OnClaimNow, OnClaim, OnUnlock);
        return row;
    }

    /// <summary>Reloads only once the time has really passed; any sooner the service would change nothing.</summary>
    private IEnumerator CountdownFinishTime()
    {
        // Waits a second even if the time has already passed, so a reply whose refreshTime still
        // lies in the past leads to one request a second, not an unbroken chain. An equal time
        // keeps waiting too, as RefreshData acts only when refreshTime is earlier than now.
        do
        {
            var seconds = (int)(Hunt.refreshTime - DateTimeHelper.Instance.GetTimeNow()).TotalSeconds;
            txtTimeLeft.Text = seconds < 1 ? "" : TimeText.Clock(seconds);
            yield return Wait.Seconds(1);
        } while (DateTimeHelper.Instance.GetTimeNow() <= Hunt.refreshTime);
        LoadTreasureHuntData();
    }

    private void LoadTreasureHuntData() =>
        WebserviceHelper.Instance.GetTreasureHuntData(
            ServiceReply.BehindOverlay<WSGetTreasureHuntResponse>(reply =>
            {
                Data.treasureHuntData = reply.treasureHuntData;
                RefreshUI();
            })
        );

    private void ShowChanges()
    {
        // Comes first because it updates the statuses that the badge is counted from.
        RefreshUI();
        MainMenuScreenController.Current?.UpdateCashValue();
        MainMenuScreenController.Current?.CalculateBadgeForPanel(TabType.TREASURE_HUNT);
    }
}
