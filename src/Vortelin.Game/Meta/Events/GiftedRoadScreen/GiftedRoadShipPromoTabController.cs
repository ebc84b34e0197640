namespace Vortelin.Game;

/// <summary>The road's exchange. Its fourth row takes the place of the first once that row's mount is summoned.</summary>
public sealed class GiftedRoadShipPromoTabController : Component
{
    private const int MountRow = 0;
    private const int SuccessorRow = 3;

    public required IReadOnlyList<GiftedRoadShipRowController> packControllers;

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public void RefreshList()
    {
        var items = GiftedRoad.Record?.featuredExchangeData?.items ?? [];
        var mount = items
            .SelectMany(item => item.listItems)
            .Select(GiftedRoadShipRowController.MountOf)
            .FirstOrDefault(found => found != null);
        var hiddenRow =
            mount == null ? -1
            : mount.hasSummoned ? MountRow
            : SuccessorRow;
        foreach (var (index, row) in packControllers.Index())
        {
            row.Node.SetActive(index < items.Count && index != hiddenRow);
            if (!row.Node.ActiveSelf)
                continue;
            row.InitBasicData(items[index], index);
            (row.didBuyItem, row.onHadBoughtBrivel) = (RefreshList, HadBoughtBrivel);
        }
    }

    private static void HadBoughtBrivel(MountDetail mount) =>
        PopupManager.Instance.CreatePopupMessage(
            Loc.Get("Mission/LevelUp_Congrat"),
            Loc.Format("UI/FortuneTree/UnlockBrivelDesc", mount.myInfo.mountName),
            Constant.kOk,
            () => Hub.FindScreen<RoadGiftUIController>(UIKeys.EventGiftedRoad)?.Hide(() => Present(mount))
        );

    private static void Present(MountDetail mount) =>
        Hub.GoToScreen(
            ScreenID.BrivelDetail,
            false,
            new MountDetailUIData { CurrentMountDetail = mount, onShowComplete = Celebrate }
        );

    private static void Celebrate() => UIMountDetail_Manager.instance?.controller?.mountDetailMain.StartEvolve();
}
