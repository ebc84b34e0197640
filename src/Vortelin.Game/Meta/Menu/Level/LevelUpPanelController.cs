/*
 * Init fills the panel and grants the rewards at once, so they don't depend on how or when the
 * panel is closed. Closing has two stages: until DidFinishShowAnim is called, a press only speeds
 * up the animation, and after that it hides the panel and reports through onClosed. The back key
 * runs the same handler as the button.
 */
namespace Vortelin.Game;

/// <summary>Celebrates a new player level, and grants its rewards.</summary>
public sealed class LevelUpPanelController : PanelController
{
    private const string BackKeyEntry = "LevelUpPanelController_OnButtonCloseClicked";
    private const float HurrySpeed = 2;

    public required Canvas mainCanvas;
    public required Animator anim;
    public required Label txtIconNewLevel;
    public required Label txtCurrentLevel;
    public required Label txtNewLevel;
    public required Node effectStars;
    public required ITemplate<RewardCellController> rewardCellTemplate;
    public required Node rewardContainer;
    public required Node refillNote;
    public Action? onClosed;

    private readonly BackKeyPlace backKey = new();
    private bool isAnimating = true;

    public void Init(int newLevel, List<StackableItemData>? levelUpRewards)
    {
        backKey.Take(BackKeyEntry, OnButtonCloseClicked);
        txtIconNewLevel.Text = txtNewLevel.Text = $"{newLevel}";
        // Names the level just below, even if the player rose by several: for 7 it shows 6.
        txtCurrentLevel.Text = $"{newLevel - 1}";

        var levels = GameInformation.instance.levelUpInfos;
        foreach (var reward in levelUpRewards ?? [])
            rewardCellTemplate.Create(rewardContainer).SetData(reward);
        // Only shown here; it isn't among the rewards that are granted below.
        if (levels.getUnlockedStoryPieceForLevel(newLevel) is { } piece)
            rewardCellTemplate
                .Create(rewardContainer)
                .SetData(piece, levels.storyPieceName, levels.storyPieceDescription, 0);
        RewardUserForLevelUp(levelUpRewards ?? []);
    }

    /// <summary>While the panel is still arriving, this only hurries it.</summary>
    public void OnButtonCloseClicked()
    {
        if (isAnimating)
        {
            anim.Speed = HurrySpeed;
            return;
        }
        // Given back only on a real close, so the back key still works after a press that merely
        // hurried the panel.
        backKey.Leave();
        effectStars.SetActive(false);
        Hide(true, () => onClosed?.Invoke());
    }

    public void DidFinishShowAnim() => (isAnimating, anim.Speed) = (false, 1);

    private static void RewardUserForLevelUp(List<StackableItemData> rewards)
    {
        foreach (var reward in rewards)
            RewardClaim.Keep(new(reward));
        // Refreshed after the loop, so that the menu shows the cash and energy with the rewards
        // included.
        MainMenuScreenController.instance.UpdateCashValue();
        MainMenuScreenController.instance.StartCountDownEnergy();
    }
}
