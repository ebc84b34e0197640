namespace Vortelin.Game;

/// <summary>The visible parts of a map's details, and their coming and going.</summary>
public sealed class UIMapDetails_Panel : Component
{
    private const float ButtonSeconds = 0.2f;

    public required Label textFloorLevel;
    public required Label textPlace;
    public required Label textDescription;
    public required Label textStaminaCost;
    public required Image imageFloorAvatar;
    public required Image imagePlace;
    public required Image imageBackground;
    public required Button buttonBattle;
    public required Button buttonClose;
    public required Node panelContent;
    public required Node panelMonsterList;
    public required Node panelRewardList;
    public required Node panelChallengeList;

    /// <summary>Says what the stars are for, on a map that has no results to show yet.</summary>
    public required Node panelStarHint;
    public required Node panelStaminaCost;
    public required IReadOnlyList<Animator> listChallengeAnimator;

    public void ShowPlace(string name, Sprite? picture) => (textPlace.Text, imagePlace.Sprite) = (name, picture);

    public Routine StartShow() => StartRoutine(Show());

    public void StartHide(Action onHidden) =>
        StartRoutine(CommonTweenFunction.Hide(panelContent, imageBackground, buttonClose, onHidden));

    private IEnumerator Show()
    {
        buttonBattle.Node.Scale = Vector2.Zero;
        yield return CommonTweenFunction.Show(panelContent, imageBackground, buttonClose);
        yield return ScreenOverlayCanvasManager.During(PopBattleButton());
    }

    private IEnumerator PopBattleButton()
    {
        yield return buttonBattle.Node.TweenScale(1, ButtonSeconds).Eased(Ease.OutBack).WaitForEnd();
    }
}
