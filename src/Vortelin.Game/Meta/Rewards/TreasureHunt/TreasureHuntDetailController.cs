/*
 * Show binds the screen to one land with no mount chosen, and RefreshSelectedBrivel redraws the
 * selected cell, the two estimates and the grid of idle mounts after each choice. OnStartClicked
 * checks the choice and the land before asking the service, and SendOff applies the reply, tells
 * the owner through onStart and closes the screen. The data and selectedMount fields are shared by
 * these steps, and both estimates are computed from them on each read.
 */
namespace Vortelin.Game;

/// <summary>Where the player picks the mount for a land, sees how well it would do there, and sends it off.</summary>
public sealed class TreasureHuntDetailController : BackKeyPanel
{
    private const int CellsInARow = 5;
    private const int FewestCells = 20;

    public required DataDialogueList treasureHuntTut;
    public required ElementSprites elementSprites;
    public required Image imgElement;
    public required Label txtName;
    public required IReadOnlyList<RewardCellController> posibleRewardCells;
    public required ITemplate<IdleBrivelCell> cellTemplate;
    public required Node cellContainer;
    public required IdleBrivelCell selectedCell;
    public required Label txtMiningPower;
    public required Label txtTimeMining;

    public Action<TreasureHuntDetailController>? onStart;

    private readonly List<IdleBrivelCell> idleBrivelCells = [];
    private TreasureLandData data = new();
    private MountDetail? selectedMount;

    protected override string BackKeyEntry => "TreasureHuntDetailController_OnCloseClicked";

    private static TreasureHuntData Hunt => DataManager.Instance.treasureHuntData;

    private int miningPower => selectedMount == null ? 0 : Hunt.MiningPower(data, selectedMount);

    private int timeMining => selectedMount == null ? 0 : Hunt.GetTimeTimeMining(data.id, selectedMount.mountType);

    public void Show(TreasureLandData land)
    {
        (data, selectedMount) = (land, null);
        Show();
        txtName.Text = land.myInfo.nameOfLand;
        imgElement.Sprite = elementSprites.For(land.element);
        foreach (var (cell, item) in posibleRewardCells.Zip(land.rewards))
            cell.SetData(new StackableItemData(item, 0));
        // Runs after data and selectedMount are set, because it reads both; with no mount chosen
        // yet, power and time show as 0.
        RefreshSelectedBrivel();

        if (!DataManager.Instance.didShowTreasureHuntTutorial)
            StartRoutine(Introduce());
    }

    public void OnStartClicked()
    {
        if (selectedMount is not { } mount)
        {
            // With nothing selected, the message depends on whether there is an idle mount to
            // select or all of them are away.
            PopupManager.Warn(
                Loc.Get(Hunt.IdleMounts().Any() ? "Error/PleaseSelectBrivel" : "TreasureHunt/AllMountsAreBusy")
            );
            return;
        }
        // The lands may have been refreshed behind this screen, and then there is nowhere to go.
        if (!Hunt.treasureLandDatas.Contains(data))
        {
            PopupManager.Toast("TreasureHunt/LandIsGone");
            OnCloseClicked();
            return;
        }
        // The mount is captured here, so the reply is applied to the one that was sent in the
        // request.
        WebserviceHelper.Instance.StartHunting(
            data.id,
            mount.mountType,
            ServiceReply.BehindOverlay<WSStartHuntingResponse>(reply => SendOff(mount, reply.timeLeft))
        );
    }

    private IEnumerator Introduce()
    {
        yield return Dialogue_Manager.StartShowDialogueList(
            treasureHuntTut,
            onHeard: () => DataManager.Instance.didShowTreasureHuntTutorial = true
        );
        // The red notice depends on didShowTreasureHuntTutorial, so the badge is recounted only
        // after the dialogue, when onHeard has had its chance to set it.
        MainMenuScreenController.Current?.CalculateBadgeForPanel(TabType.TREASURE_HUNT);
    }

    private void SendOff(MountDetail mount, int seconds)
    {
        DataManager.Instance.missionData.AddValueToOrderedMission(
            MissionInfomation.MissionValueType.StartTreasureHunt,
            1
        );
        // The hunt lasts as long as the reply says; timeMining only feeds the label. This comes
        // before onStart, so that the owner redraws the land as already hunting.
        data.StartHunting(mount.mountType, miningPower, seconds);
        onStart?.Invoke(this);
        OnCloseClicked();
        Hunt.LogLandEvent("treasture_hunt_start", data);
    }

    private void RefreshSelectedBrivel()
    {
        selectedCell.SetData(selectedMount);
        txtMiningPower.Text = $"{miningPower:N0}";
        txtTimeMining.Text = TimeText.Clock(timeMining);

        // The chosen mount is left out of the grid because selectedCell shows it.
        var idle = Hunt.IdleMounts().Where(mount => mount != selectedMount).ToList();
        // Rounds up to whole rows and leaves at least one empty place: 19 idle mounts give (3 + 1)
        // * 5 = 20 cells, 20 give 25, and 7 give 10, which the minimum lifts to 20.
        var cellCount = Math.Max(FewestCells, (idle.Count / CellsInARow + 1) * CellsInARow);
        idleBrivelCells.GrowTo(cellCount, cellTemplate, cellContainer);
        // Goes over all the cells, not just the mounts, so that cells past the end of the idle
        // list get null and are emptied.
        foreach (var (index, cell) in idleBrivelCells.Index())
        {
            cell.onClick = OnIdleBrivelClicked;
            cell.SetData(idle.ElementAtOrDefault(index));
        }
    }

    private void OnIdleBrivelClicked(IdleBrivelCell cell)
    {
        // Replaces an earlier choice, whose mount returns to the grid on the redraw. Only filled
        // cells report clicks, so this never clears the selection.
        selectedMount = cell.data;
        RefreshSelectedBrivel();
    }
}
