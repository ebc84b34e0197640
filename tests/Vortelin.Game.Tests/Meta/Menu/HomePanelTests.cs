namespace Vortelin.Tests;

public sealed class HomePanelTests : MenuTest
{
    private static MountDetail Mount => Data.mountData.currentMountDetail ?? throw new InvalidOperationException();

    [Theory]
    [InlineData(3, true, 0, 0, "GetStones")]
    [InlineData(3, true, 9999, 0, "Evolve")]
    [InlineData(5, true, 9999, 0, "Gear")]
    [InlineData(5, false, 9999, 4, "Feed")]
    [InlineData(5, false, 0, 5, "GetGold")]
    public void TheMountBlockOffersTheNextStep(int evolution, bool isCapped, int stones, int maps, string control)
    {
        MenuCheats.Advance(maps, level: 1);
        (Mount.levelEvolution, Mount.soulStone) = (evolution, stones);
        Mount.level = isCapped ? Mount.levelMax : 1;
        OpenMenu();

        Node[] controls = [Home.buttonUpgrade, Home.buttonEvol, Home.buttonEvolMax, Home.btnWatchADS, Home.btnSoulsADS];
        Assert.Equal(control, Assert.Single(controls, node => node.IsActive).Name);
        Assert.Equal(isCapped, Home.txtMax.IsActive);
    }

    [Fact]
    public void FeedingTakesItsPriceOnceAndFreesTheInputEvenWhenRefused()
    {
        Player.gold = 1_000_000;
        OpenMenu();
        var price = Mount.expLimit;

        Finger.Tap(Home.buttonUpgrade);
        RunSeconds(0.5f);
        Assert.Equal((2, 1_000_000 - price), (Mount.level, Player.gold));

        Mount.level = Mount.levelMax;
        Home.OnClickButtonUpgrade();
        RunSeconds(0.5f);
        Assert.False(ScreenOverlayCanvasManager.Instance.IsVisible());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAdPaysGoldAlsoToThoseWhoSkipAds(bool skipsAds)
    {
        MenuCheats.Advance(maps: 9, level: 3);
        OpenMenu();
        Player.CanRemoveAdsReward = skipsAds;

        Home.OnWatchClick();
        if (!skipsAds)
        {
            RunSeconds(TipCard.Duration + 0.5f);
            PressBack();
        }
        Assert.Equal(GameInformation.instance.videoAdInfo.goldEarnedPerVideo + 1000 + 50, Player.gold);
    }

    [Fact]
    public void TheHomeTabsBadgeFollowsWhatWaitsThere()
    {
        Player.gold = Mount.expLimit;
        Data.mailBoxData.listMails.Clear();
        OpenMenu();
        var tab = Hub.tabBarPanelController.badgeContainers[(int)TabType.HOME];
        Assert.True(Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));

        Finger.Tap(Home.buttonUpgrade);
        RunSeconds(0.5f);
        Assert.False(Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));
    }

    [Fact]
    public void ABattleBegunBeforeTheQueueHasEndedStillLeadsToItsResult()
    {
        OpenMenu();
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;

        Home.StartPlay();
        RunUntil(() => MainMenuScreenController.Current == null);

        Assert.Equal(MainMenuDefaultScene.Home, Data.mainMenuDefaultScreen);
    }

    [Fact]
    public void ALevelUpThatOvertakesAnotherLosesNoRewardAndPaysNoneTwice()
    {
        OpenMenu();
        var diamonds = Player.diamond;
        List<StackableItemData> second = [new(ItemInfo.ItemID.diamond, 20)];

        Hub.ShowEffectAndGainExp(1, Vector2.Zero, [new(ItemInfo.ItemID.diamond, 5)]);
        Hub.ShowEffectAndGainExp(1, Vector2.Zero, second);
        Hub.ShowEffectAndGainBattlePoint(1, Vector2.Zero, second);
        Show(UIKeys.LevelUp, new LevelUpUIData { Level = 3 });

        Assert.Equal(diamonds + 25, Player.diamond);
    }

    [Fact]
    public void TheMailBadgeMovesIntoTheSideMenuWhileThatIsOpen()
    {
        OpenMenu();
        Hub.FakeNewMailIndicator();
        Assert.Equal((true, false), Badges());

        Finger.Tap(Home.btnShow);
        RunSeconds(0.5f);
        Assert.Equal((false, true), Badges());
        PressBack();
        Assert.Equal((true, false), Badges());

        static (bool, bool) Badges() =>
            (
                Hub.noticeBadgeManager.IsShowingBadgeForPanel(Home.btnShow),
                Hub.noticeBadgeManager.IsShowingBadgeForPanel(Home.btnMails)
            );
    }

    [Fact]
    public void QuickPlayStartsTheFirstMapWithoutAStarUnlessThePetsAreFull()
    {
        MenuCheats.Advance(maps: 3, level: 2);
        OpenMenu();
        Data.storyModeData.CurrentMapSelected = 1;
        while (Data.petData.totalPetSlotsEmpty > 0)
            Data.petData.AddNewPet(IPetInfo.PetType.Pet_06);

        Home.OnClickButtonPlay();
        Assert.Equal(Loc.Get("Error/FullPetSlot"), Assert.IsType<PopupMessageController>(TopPopup).textMessage.Text);

        Data.petData.RemovePet(Data.petData.listPetDetail[^1]);
        Home.OnClickButtonPlay();
        Assert.Equal(
            (3, SceneNames.GamePlay),
            (Data.storyModeData.currentMapSelected, SceneLoader.Instance.RequestedScene)
        );
    }
}
