namespace Vortelin.Game;

/// <summary>The visible parts of a map's details, and their coming and going.</summary>
public sealed class UIMapDetails_Panel : BackKeyPanel
{
    private const float ButtonSeconds = 0.2f;

    public required Label textFloorLevel;
    public required Label textPlace;
    public required Label textDescription;
    public required Label textStaminaCost;
    public required Image imageFloorAvatar;
    public required Image imagePlace;
    public required Button buttonBattle;
    public required Node panelMonsterList;
    public required Node panelRewardList;
    public required Node panelChallengeList;

    /// <summary>Says what the stars are for, on a map that has no results to show yet.</summary>
    public required Node panelStarHint;
    public required Node panelStaminaCost;
    public required IReadOnlyList<Animator> listChallengeAnimator;

    protected override string BackKeyEntry => "UIMapDetails_Controller_OnClickButtonClose";

    public void ShowPlace(string name, Sprite? picture) => (textPlace.Text, imagePlace.Sprite) = (name, picture);

    public void StartShow() => Show();

    protected override void OnOpening() => buttonBattle.Node.Scale = Vector2.Zero;

    protected override void OnShown() => StartRoutine(ScreenOverlayCanvasManager.During(PopBattleButton()));

    protected override void OnClosed() => Node.Destroy();

    private IEnumerator PopBattleButton()
    {
        yield return buttonBattle.Node.TweenScale(1, ButtonSeconds).Eased(Ease.OutBack).WaitForEnd();
    }
}
