/*
 * Builds a row for each partner and keeps at most one of them selected. Install has to come first,
 * because Show and Hide do nothing until it has run. After that the rows report taps to Toggle,
 * and panelPartnerSelected holds the choice, or null.
 */
namespace Vortelin.Game;

/// <summary>The list from which the player may pick one partner before the first touch.</summary>
public sealed class PanelListPartnerController : Component
{
    private const float TallestList = 270;

    public required CanvasGroup myCanvasGroup;
    public required ScrollView myScrollView;
    public required ITemplate<PanelPartnerInfoController> rowPrefab;

    public PanelPartnerInfoController? panelPartnerSelected { get; private set; }

    public bool isInstalled { get; private set; }

    public void Install(IEnumerable<PartnerInfo> listPartnerInfo)
    {
        (panelPartnerSelected, isInstalled) = (null, true);
        // The old rows go first, so a second Install replaces the list instead of adding to it.
        myScrollView.Content.Node.ClearChildren();
        foreach (var partner in listPartnerInfo)
            rowPrefab.Create(myScrollView.Content).Init(this, partner);
    }

    public void Show(bool isShowNow)
    {
        if (!isInstalled)
            return;
        Node.SetActive(true);
        // The view is as tall as its rows, up to the limit: contents of 180 give 180, and contents
        // of 400 give 270.
        myScrollView.Node.Rect.Height = Math.Min(myScrollView.Content.Height, TallestList);
        myCanvasGroup.Fade(shown: true, isShowNow);
    }

    public void Hide(bool isHideNow, Action? onFinished = null)
    {
        // Before Install the callback isn't called either, so nothing may depend on it until then.
        if (isInstalled)
            myCanvasGroup.FadeAway(isHideNow, onFinished);
    }

    /// <summary>
    /// The joined delegates run in order once the fade is over: the partner list is cleared, then
    /// the node destroyed.
    /// </summary>
    public void HideAndSeftDestruct() => Hide(isHideNow: false, (Action)ListPartnerInfo.ClearList + Node.Destroy);

    /// <summary>Moves the selection to a row, or clears it if it is there already.</summary>
    public void Toggle(PanelPartnerInfoController row)
    {
        // With A selected, Toggle(B) unmarks A and marks B. A second Toggle(B) unmarks B and
        // leaves null, so the last line does nothing.
        panelPartnerSelected?.imgSelected.SetActive(false);
        panelPartnerSelected = panelPartnerSelected == row ? null : row;
        panelPartnerSelected?.imgSelected.SetActive(true);
    }
}
