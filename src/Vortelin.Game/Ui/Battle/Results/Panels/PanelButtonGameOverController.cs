namespace Vortelin.Game;

/// <summary>Next and Back, which wait below the screen until the result has been shown.</summary>
public sealed class PanelButtonGameOverController : Component
{
    private const float HiddenY = -300;
    private const float RiseSeconds = 0.4f;
    private const float HurriedPace = 6;

    /// <summary>Reads "Back". Its badge tells that something at home can be upgraded or claimed.</summary>
    public required Button btn_Upgrade;
    public required Button btn_Map;

    /// <summary>Covers the screen until the buttons rise. A tap on it speeds up everything before them.</summary>
    public required Button hurryArea;

    private Vector2 restingPlace;
    private bool isHurried;

    public void Install(Action next, Action upgrade)
    {
        hurryArea.Clicked += Hurry;
        btn_Map.Clicked += next;
        btn_Upgrade.Clicked += upgrade;
        restingPlace = Node.Rect.AnchoredPosition;
        Node.Rect.AnchoredPosition = restingPlace with { Y = HiddenY };
    }

    public void Show()
    {
        EndHurry();
        hurryArea.Node.SetActive(false);
        UiPointer.IgnoreClicksFor(RiseSeconds);
        Node.Rect.TweenAnchored(restingPlace, RiseSeconds).Eased(Ease.OutBack);
    }

    public void SetNoticeOnBtnUpgrade(NoticeBadgeType type) =>
        MainMenuScreenController.Current?.noticeBadgeManager.ShowBadgeOnPanel(btn_Upgrade, type);

    private void Hurry() => (isHurried, Time.Scale) = (true, HurriedPace);

    public void EndHurry()
    {
        if (isHurried)
            (isHurried, Time.Scale) = (false, 1);
    }
}
