/*
 * Gives the world map's dialogs a common way to open and close, with the subclass supplying only
 * the content through Fill. Show activates the node, registers Hide for the back key, fills the
 * content and starts the opening animation. Hide removes that registration at once but deactivates
 * the node only when the closing animation calls back.
 */
namespace Vortelin.Game;

/// <summary>A small dialog over the world map, kept and shown again.</summary>
public abstract class WorldMapPopup : Component
{
    public required Image imageBackground;
    public required Node panelContent;
    public required Button buttonClose;

    /// <summary>
    /// GetType gives the concrete subclass, so each kind of popup has its own entry, and Hide
    /// removes the same name that Show registered.
    /// </summary>
    private string BackKeyEntry => GetType().Name + "_OnClick";

    public void Show()
    {
        Node.SetActive(true);
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, Hide);
        Fill();
        StartRoutine(CommonTweenFunction.Show(panelContent, imageBackground, buttonClose));
    }

    public void Hide()
    {
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        StartRoutine(CommonTweenFunction.Hide(panelContent, imageBackground, buttonClose, () => Node.SetActive(false)));
    }

    protected abstract void Fill();
}

/// <summary>Says how many stars the next stage asks for.</summary>
public sealed class UIStoryMode_WorldMap_StageUnlockInfo_Controller : WorldMapPopup
{
    public required Label textStarRequired;

    protected override void Fill()
    {
        var story = DataManager.Instance.storyModeData;
        // If lastCurrentStage has caught up with currentStage, the next one is meant: 3 and 3 give
        // stage 4, while 2 and 3 give stage 3.
        var stage = story.lastCurrentStage >= story.currentStage ? story.currentStage + 1 : story.currentStage;
        textStarRequired.Text = $"{story.GetTotalStars()}/{story.GetStarRequiredToUnlockStage(stage)}";
    }
}

/// <summary>Asks whether to set out for the pet that is caged before a stage.</summary>
public sealed class UIStoryMode_WorldMap_PopupGotoMiniGame_Controller : WorldMapPopup
{
    public required Button buttonStart;
    public required Image imgPet;
    public int stageIndex = 1;

    private Action<int>? _onConfirm;

    public void AssignEvent(Action<int> onConfirm) => _onConfirm = onConfirm;

    public void OnClickConfirm() => _onConfirm?.Invoke(stageIndex);

    protected override void Fill() =>
        imgPet.Sprite = GameInformation.instance.mapStoryModeInfo.GetPetRescueSprite(stageIndex - 1);
}
