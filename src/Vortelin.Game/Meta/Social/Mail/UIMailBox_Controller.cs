/*
 * Shows the mails of the box and keeps the list in step with it. Opening loads the box from the
 * server and starts the list; later, Change follows a claim or an expiry, and ShowArrivals picks
 * up mails that came from elsewhere. The rows index into listMail, a copy of Box.listMails, so a
 * change to the box shows only after ReadBox and a StartChange with the new count.
 */
namespace Vortelin.Game;

/// <summary>The mail box screen.</summary>
public sealed partial class UIMailBox_Controller : StackedScreen
{
    private const float RowDelay = 0.04f;

    public required OptimizedScrollRect optimizedScrollRect;
    public required Node panelEmpty;
    public required Button buttonClaimAll;

    private List<MailDetail> listMail = [];

    private static MailBoxData Box => Data.mailBoxData;

    // A purchase through the top bar can send mails while the box is open.
    protected override void OnEnable() => MainMenuScreenController.Current?.CashValueUpdated += ShowArrivals;

    protected override void OnDisable() => MainMenuScreenController.Current?.CashValueUpdated -= ShowArrivals;

    protected override void OnOpened()
    {
        panelEmpty.SetActive(false);
        // Hidden until the load succeeds. ShowArrivals takes the hidden list as a sign that it
        // hasn't been started, and leaves it alone.
        optimizedScrollRect.Node.SetActive(false);
        Box.LoadFromServer(result =>
        {
            if (result.status != GetMailBoxResult.Status.Successful)
            {
                PopupManager.Warn(result.error);
                return;
            }
            ReadBox();
            optimizedScrollRect.Node.SetActive(true);
            optimizedScrollRect.StartShow(listMail.Count, OnShowItem, RowDelay);
        });
    }

    protected override void OnClosed()
    {
        (_uiControllerData as MailboxUIData)?.onClose?.Invoke();
        base.OnClosed();
    }

    /// <summary>Saves and shows the box as a claim or an expiry has left it.</summary>
    private void Change()
    {
        DataManager.Save();
        ReadBox();
        optimizedScrollRect.StartChange(listMail.Count, OnShowItem);
        Hub.UpdateCashValue();
        Hub.StartCountDownEnergy();
    }

    private void ShowArrivals()
    {
        // Looks only for additions: with A, B and C in the box and A and B in the copy, C is
        // missing and the list is redrawn. A removal alone doesn't pass this check and relies on
        // Change.
        if (!optimizedScrollRect.Node.ActiveSelf || Box.listMails.TrueForAll(listMail.Contains))
            return;
        ReadBox();
        optimizedScrollRect.StartChange(listMail.Count, OnShowItem);
    }

    private void ReadBox()
    {
        // A copy, so that mails can join or leave the box while the rows still count by the old
        // list.
        listMail = [.. Box.listMails];
        // Marks the whole box as seen, including mails whose rows haven't been scrolled to.
        listMail.ForEach(mail => mail.hasSeen = true);
        panelEmpty.SetActive(listMail.Count == 0);
        buttonClaimAll.Interactable = Box.canClaimAll;
    }

    private void OnShowItem(Node item, int index)
    {
        // An index past the end gives null and hides the row, so a row left over from a longer
        // list shows no stale mail.
        var mail = listMail.ElementAtOrDefault(index);
        item.SetActive(mail != null);
        if (mail != null)
            item.Require<UIMailBoxItem_Controller>().StartShow(mail, OnClickMail, StartDeleteMail);
    }

    /// <summary>
    /// Called by a row when its mail's time is up; the mail goes without its reward being claimed.
    /// </summary>
    private void StartDeleteMail(MailDetail mail)
    {
        Box.listMails.Remove(mail);
        Change();
    }
}
