/*
 * Places the chapter boxes and the pack button on the map and hands out what the boxes hold.
 * Refresh calls both RefreshChapter methods with the visible band; they park markers outside it
 * and then fill empty holders inside it. allPacks is shared state: ShowRoutine loads it before the
 * first refresh, and a purchase loads it again. Claims mark the item and the player data first,
 * and only then start the reward routine.
 */
namespace Vortelin.Game;

// The boxes beside the road, and the button of the chapter packs.
public sealed partial class UIStoryMode_WorldMap_Controller
{
    private const float PackRatio = 0.8f;

    public required ITemplate<GuiChapterBoxItem> assetChapterBox;
    public required ITemplate<GuiChapterPackItem> assetChapterPack;
    public required IReadOnlyList<Node> listChapterBoxHolder;
    public required IReadOnlyList<Node> listChapterPackHolder;

    private List<ChapterPackInfo> allPacks = [];

    private static PlayerData Player => DataManager.Instance.playerData;

    private MapMarkers<GuiChapterBoxItem> Boxes =>
        field ??= new(assetChapterBox, panelFreeStages, box => box.AssignEvent(OnClaimChapterBox));

    private MapMarkers<GuiChapterPackItem> Packs =>
        field ??= new(assetChapterPack, panelFreeStages, pack => pack.AssignEvent(OnClickChapterPack));

    public static GuiChapterBoxItemData ConvertChapterBoxItemData(int chapter, ChapterBoxData data)
    {
        // The order of the cases matters: a claimed box stays claimed whatever the stage or stars
        // say. Chapters count from 1 and stages from 0, so with currentStage 2, chapter 4 is
        // locked (3 > 2), while chapter 3 depends on the stars.
        var state =
            Player.CheckChapterBoxIsClaimed(chapter) ? ChapterBoxState.CLAIMED
            : chapter - 1 > storyModeData.currentStage ? ChapterBoxState.LOCKED
            : storyModeData.GetTotalStars() < data.StarToUnlock ? ChapterBoxState.NONE
            : ChapterBoxState.AVAILABLE;
        return new(chapter, data.StarToUnlock, data.Rewards) { State = state };
    }

    private static List<ChapterPackInfo> PacksOnSale() => DataManager.Instance.shopData.GetCurrentChapterPacks();

    private void RefreshChapterBox(VisibleBand band)
    {
        Boxes.ParkOutside(band);
        // Goes one stage beyond the current one, so the player sees the next box as locked but
        // none after it.
        for (var i = 0; i < listChapterBoxHolder.Count && i <= storyModeData.currentStage + 1; i++)
        {
            var holder = listChapterBoxHolder[i];
            if (holder.ChildCount > 0 || !band.Holds(holder))
                continue;
            if (GameInformation.instance.ChapterBoxConfigs.GetChapterBoxData(i + 1) is not { } data)
                continue;
            var box = Boxes.Place(holder);
            box.SetData(ConvertChapterBoxItemData(i + 1, data));
            box.Show();
        }
    }

    private void RefreshChapterPack(VisibleBand band)
    {
        // With no pack on sale the band is Nothing, which parks the button even while its holder
        // is in view. This is how it vanishes after the last purchase.
        Packs.ParkOutside(allPacks.Count > 0 ? band : VisibleBand.Nothing);
        var holder = listChapterPackHolder[storyModeData.currentStage];
        if (allPacks.Count == 0 || holder.ChildCount > 0 || !band.Holds(holder))
            return;
        var pack = Packs.Place(holder);
        pack.SetData(new GuiChapterPackItemData(storyModeData.currentStage + 1));
        pack.Show();
    }

    private void CheckShowFeatureUnlockChapterPack()
    {
        // The button exists only if its holder was in the band at a refresh; otherwise there is
        // nothing to point the player at.
        if (Packs.Placed is not [var pack, ..])
            return;
        var hub = MainMenuScreenController.instance;
        if (!hub.CheckShowFeature(FeatureKeys.ChapterPack, pack.GetIconTransform(), _ => pack.OnClick()) || hub.IsBusy)
            return;
        StartRoutine(ScrollToCenterRoutine(pack.GetIconTransform(), PackRatio));
        hub.CheckFlowQueueNext();
    }

    private void OnClickChapterPack(GuiChapterPackItemData data) =>
        MainMenuScreenController.instance.TriggerShowUI(
            UIKeys.ChapterPack,
            new ChapterPackPopupUIData
            {
                Chapter = data.Chapter,
                OnBuyPackSuccess = _ =>
                {
                    // The list must be fetched again before the refresh, which decides by its
                    // count whether the button stays.
                    allPacks = PacksOnSale();
                    RefreshChapterPack(Band);
                },
            }
        );

    private void OnClaimChapterBox(GuiChapterBoxItem item, GuiChapterBoxItemData data)
    {
        item.SetIsClaimedReward();
        Player.AddChapterBoxClaimed(data.Chapter);
        Claim(data.Rewards);
    }

    private void OnClaimSpecialBox(UIStoryMode_WorldMap_MapItem_Controller item, MapItemData data)
    {
        if (data.SpecialBoxData is not { } box || data.IsClaimedBox)
            return;
        // The map has to be won first: with currentMap 7, the box of map 6 can be claimed, but
        // that of map 7 only brings the toast.
        if (data.MapIndex >= storyModeData.currentMap)
        {
            PopupManager.Toast("UI/Story/SpecialBoxNotValid");
            return;
        }
        // This sets IsClaimedBox on the same data object that the next tap would pass in, so a
        // second tap ends at the check above.
        item.SetIsClaimedSpecialBox();
        Player.AddSpecialBoxClaimed(data.MapIndex);
        Claim(box.Rewards);
    }

    private void Claim(List<WSRewardData> rewards) =>
        StartRoutine(UtilitiesForWebserviceOffline.ClaimReward(rewards, MailDetail.MailType.None));
}
