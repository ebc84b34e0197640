/*
 * Fills two back-key dialogs of the story map each time they open, through OnOpening. One reads
 * the star count from the saved story data; the other shows a pet for stageIndex, which has to be
 * set before opening, and hands that index to the assigned callback on confirmation.
 */
namespace Vortelin.Game;

/// <summary>Says how many stars the next stage asks for.</summary>
public sealed class UIStoryMode_WorldMap_StageUnlockInfo_Controller : BackKeyPanel
{
    public required Label textStarRequired;

    protected override string BackKeyEntry => "UIStoryMode_WorldMap_StageUnlockInfo_Controller_OnClick";

    protected override void OnOpening()
    {
        var story = DataManager.Instance.storyModeData;
        // With both values at 2 the text is about stage 3; with lastCurrentStage at 1 and
        // currentStage at 2 it is about stage 2.
        var stage = story.lastCurrentStage >= story.currentStage ? story.currentStage + 1 : story.currentStage;
        textStarRequired.Text = $"{story.GetTotalStars()}/{story.GetStarRequiredToUnlockStage(stage)}";
    }
}

/// <summary>Asks whether to set out for the pet that is caged before a stage.</summary>
public sealed class UIStoryMode_WorldMap_PopupGotoMiniGame_Controller : BackKeyPanel
{
    public required Button buttonStart;
    public required Image imgPet;
    public int stageIndex = 1;

    private Action<int>? _onConfirm;

    protected override string BackKeyEntry => "UIStoryMode_WorldMap_PopupGotoMiniGame_Controller_OnClick";

    /// <summary>
    /// Holds a single handler: a later call replaces the earlier one, and confirming without one
    /// does nothing.
    /// </summary>
    public void AssignEvent(Action<int> onConfirm) => _onConfirm = onConfirm;

    public void OnClickConfirm() => _onConfirm?.Invoke(stageIndex);

    protected override void OnOpening() =>
        imgPet.Sprite = GameInformation.instance.mapStoryModeInfo.GetPetRescueSprite(stageIndex - 1);
}
