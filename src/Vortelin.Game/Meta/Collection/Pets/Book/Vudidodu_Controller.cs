/*
 * Runs the pet book from opening to closing. Show fades the header in, fetches the owned kinds if
 * they are not held yet, and then brings in the card and after it the list. A click on a cell
 * comes back through OnClickItem, which updates both. OnClickButtonBack plays Hide, which ends in
 * Close, where the node is destroyed and the opener is told.
 */
namespace Vortelin.Game;

/// <summary>The pet book: every kind there is, in colour if the player has ever owned one, and a card for the chosen kind.</summary>
public sealed class Vudidodu_Controller : PetScreen<VudidoduUIData>
{
    private const string BackKeyEntry = "Vudidodu_Controller_OnClickButtonBack";
    private const float FadeSeconds = 0.4f;

    /// <summary>The title and the close button.</summary>
    public required CanvasGroup header;
    public required Button btnClose;
    public required VudidoduDetail_Controller vudidoduDetailController;
    public required VudidoduList_Controller vudidoduListController;

    public IPetInfo.PetType selectedPetType { get; private set; }

    private static VudidoduData Book => DataManager.Instance.vudidoduData;

    /// <summary>
    /// Until the owned kinds have been fetched the collection is null, and every kind counts as not
    /// owned.
    /// </summary>
    public static bool IsOwned(IPetInfo.PetType kind) => Book.myVudidodu?.Contains(kind) == true;

    public void OnClickItem(IPetInfo.PetType kind)
    {
        selectedPetType = kind;
        vudidoduDetailController.StartChangePet(kind);
        vudidoduListController.StartChangeList(kind);
    }

    public void OnClickButtonBack()
    {
        // Removed before the fade starts, so that the back key cannot call this again while Hide
        // is running.
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        StartRoutine(ScreenOverlayCanvasManager.During(Hide()));
    }

    protected override IEnumerator Show()
    {
        ApplicationManager.instance.LogEvent("vudidodu_view");
        header.TweenAlpha(1, FadeSeconds).From(0);
        btnClose.Node.TweenScale(1, FadeSeconds).From(Vector2.Zero);
        if (Book.myVudidodu == null)
            yield return Fetch();
        yield return Wait.Seconds(FadeSeconds);
        // Still null here means that the fetch brought nothing, so the book closes. The back key
        // is registered only after this point, which leaves no entry to remove.
        if (Book.myVudidodu is not { } owned)
        {
            Close();
            yield break;
        }

        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnClickButtonBack);
        List<IPetInfo.PetType> listPetCanShow = [.. Book.globalVudidoduInfo];
        // True sorts before false and the sort is stable, so this picks the first owned kind in
        // book order, or the first kind of all if none is owned. An empty book gives the enum's
        // default value.
        selectedPetType = listPetCanShow.OrderByDescending(IsOwned).FirstOrDefault();
        yield return vudidoduDetailController.StartShow(selectedPetType);
        vudidoduListController.callbackOnClickItem = OnClickItem;
        yield return vudidoduListController.StartShowList(listPetCanShow, selectedPetType, owned.Count);
    }

    private static IEnumerator Fetch()
    {
        var isAnswered = false;
        var handle = ServiceReply.BehindOverlay<WSGetVudidOduResponse>(
            reply => Book.SetNewMyVudidOdu(reply.vudidodu),
            ServiceReply.ShowError
        );
        // The flag is added to the handler that also deals with errors, so the wait below ends
        // after a failed request too.
        WebserviceHelper.Instance.GetVudidOdu(handle + ((_, _, _) => isAnswered = true));
        yield return Wait.Until(() => isAnswered);
    }

    private IEnumerator Hide()
    {
        header.TweenAlpha(0, FadeSeconds);
        btnClose.Node.TweenScale(0, FadeSeconds);
        vudidoduListController.Hide();
        vudidoduDetailController.Hide();
        yield return Wait.Seconds(FadeSeconds);
        Close();
    }

    private void Close()
    {
        Node.Destroy();
        _uiControllerData.ReportHidden();
        _uiControllerData.newCallbackOnClickBack?.Invoke();
    }
}
