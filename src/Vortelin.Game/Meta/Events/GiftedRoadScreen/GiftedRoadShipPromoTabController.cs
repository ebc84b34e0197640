/*
 * Fills the exchange's rows from the player's record and celebrates a mount bought there.
 * RefreshList runs when the tab loads and again after a row's purchase, since the rows get it as
 * their callback. A summoned mount leads from a reward popup, through hiding the road, to the
 * mount's detail screen and its evolve animation. The sparkles follow the hub's show events while
 * the tab is enabled.
 */
namespace Vortelin.Game;

/// <summary>The road's exchange. Its fourth row takes the place of the first once that row's mount is summoned.</summary>
public sealed class GiftedRoadShipPromoTabController : Component
{
    private const int MountRow = 0;
    private const int SuccessorRow = 3;

    public required IReadOnlyList<GiftedRoadShipRowController> packControllers;
    public required CDTimeView CDTimer;

    /// <summary>Sparkles around the festival's mount, but not under a screen that covers the road.</summary>
    public required Node squadronEffect;

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    public void RefreshList()
    {
        GiftedRoad.CountDown(CDTimer);
        var items = GiftedRoad.Record?.featuredExchangeData?.items ?? [];
        var mount = items
            .SelectMany(item => item.listItems)
            .Select(SubmarineShipRowController.MountOf)
            .FirstOrDefault(found => found != null);
        // Without a mount on offer, -1 matches no index and no row gives way. Otherwise row 3 is
        // hidden until the mount is summoned, and row 0 from then on.
        var hiddenRow =
            mount == null ? -1
            : mount.hasSummoned ? MountRow
            : SuccessorRow;
        foreach (var (index, row) in packControllers.Index())
        {
            row.Node.SetActive(index < items.Count && index != hiddenRow);
            if (!row.Node.ActiveSelf)
                continue;
            // A row invokes didBuyItem after its grant, so this refresh already sees a fresh
            // summon and swaps the rows.
            row.InitBasicData(items[index], index);
            (row.didBuyItem, row.onHadBoughtBrivel) = (RefreshList, HadBoughtBrivel);
        }
    }

    protected override void OnEnable()
    {
        Hub.RegisterShowUIEvent(OnShowUIHandle);
        // Sets the sparkles for the screen now on top, without waiting for the next show event.
        OnShowUIHandle(Hub.TopKey);
    }

    /// <summary>
    /// Goes through Current with a null check, as the hub may be gone before this tab is.
    /// </summary>
    protected override void OnDisable() => MainMenuScreenController.Current?.UnRegisterShowUIEvent(OnShowUIHandle);

    private void OnShowUIHandle(string key) => squadronEffect.SetActive(key == UIKeys.EventGiftedRoad);

    private static void HadBoughtBrivel(MountDetail mount) =>
        PopupManager.Instance.CreatePopupReward(
            mount.myInfo,
            "Mission/LevelUp_Congrat",
            Loc.Format("UI/FortuneTree/UnlockBrivelDesc", mount.myInfo.mountName),
            () => OnSubmitted(mount)
        );

    /// <summary>
    /// The detail screen opens from Hide's callback; if the road's screen isn't found, nothing
    /// follows.
    /// </summary>
    private static void OnSubmitted(MountDetail mount) =>
        Hub.FindScreen<RoadGiftUIController>(UIKeys.EventGiftedRoad)?.Hide(() => Present(mount));

    private static void Present(MountDetail mount) =>
        Hub.GoToScreen(
            ScreenID.BrivelDetail,
            false,
            new MountDetailUIData { CurrentMountDetail = mount, onShowComplete = Celebrate }
        );

    private static void Celebrate() => UIMountDetail_Manager.instance?.controller?.mountDetailMain.StartEvolve();
}
