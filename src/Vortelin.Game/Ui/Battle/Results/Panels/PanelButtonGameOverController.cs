namespace Vortelin.Game;

/// <summary>Next and Upgrade, which wait below the screen until the result has been shown.</summary>
public sealed class PanelButtonGameOverController : Component
{
    private const float HiddenY = -300;
    private const float RiseSeconds = 0.4f;

    public required Button btn_Upgrade;
    public required Button btn_Map;

    private Vector2 restingPlace;

    public void Install(Action next, Action upgrade)
    {
        btn_Map.Clicked += next;
        btn_Upgrade.Clicked += upgrade;
        restingPlace = Node.Rect.AnchoredPosition;
        Node.Rect.AnchoredPosition = restingPlace with { Y = HiddenY };
    }

    public void Show() => Node.Rect.TweenAnchored(restingPlace, RiseSeconds).Eased(Ease.OutBack);

    public void SetNoticeOnBtnUpgrade(NoticeBadgeType type) =>
        MainMenuScreenController.Current?.noticeBadgeManager.ShowBadgeOnPanel(btn_Upgrade, type);
}
