namespace Vortelin.Game;

// The hub's share of opening some of the screens: what it adds to the record that a screen is opened with.
public sealed partial class MainMenuScreenController
{
    public T PrepareMode<T>(T data)
        where T : GameplayModeUIData
    {
        if (!string.IsNullOrEmpty(data.source))
            ModeSource.Current = data.source;
        data.OnPlayGameWhenFullPet = () => TriggerShowUI(UIKeys.PetList);
        data.OnPlayGameWhenFullEquipment = ShowEquipment;
        if (data is LeagueLeaderboardUIData league)
            league.OnUpgradeClicked ??= GoToTeam;
        else if (data is BossRaidUIData raid)
            raid.OnUpgradeClicked ??= GoToTeam;
        return data;
    }

    /// <summary>The mount and the pets are made stronger from the home tab, whichever tab a mode was opened on.</summary>
    private void GoToTeam() => GoToScreen(ScreenID.Home);

    public static MountDetailUIData PrepareMountDetail(MountDetailUIData data)
    {
        data.CurrentMountDetail ??= Data.mountData.currentMountDetail;
        return data;
    }

    public PetListUIData PreparePetList(PetListUIData data)
    {
        data.newCallbackOnClose ??= homePanel.ShowMonsters;
        return data;
    }

    public BaseUIData PrepareVipPanel(BaseUIData data)
    {
        fakeVipRedIndicator = false;
        return data;
    }

    public BaseUIData PrepareResult(BaseUIData data)
    {
        PressBackKeyController.instance.ClearAllCallback();
        homePanel.HideScreenElements();
        return data;
    }

    public SpecialOfferUIData PrepareSpecialOffers(SpecialOfferUIData data)
    {
        data.specialOffers = homePanel.homeScreenResponse.specialOffers;
        return data;
    }

    public static ChapterPackPopupUIData PrepareChapterPack(ChapterPackPopupUIData data)
    {
        Data.shopData.RefreshLoseBattleToShowChapterPack();
        return data;
    }

    public GuiMonthlyPackData PrepareMonthlyPack(GuiMonthlyPackData data)
    {
        data.GuiMonthlyCardData = GetMonthlyCardData(Info.MonthlyPackConfig.monthlyPackConfigData, isNormalCard: true);
        data.GuiSuperMonthlyCardData = GetMonthlyCardData(
            Info.MonthlyPackConfig.superMonthlyPackConfigData,
            isNormalCard: false
        );
        return data;
    }

    /// <summary>Unless another pack is given, the screen offers the starter pack.</summary>
    public GuiStarterPackData? PrepareStarterPack(GuiStarterPackData data) =>
        data.ProductId != "" ? data : GetStarterPackData(StarterPackType.StarterPack);
}
