/*
 * Takes the player from the end of the title to the buttons. StartInit waits for the game and a
 * short pause, then CheckVersion asks the service and branches: a retry dialog on an error, a
 * forced update, a popup when the reply has no address, or UseService, which sets up the web
 * client and shows the buttons. Retrying runs CheckVersion again from the top.
 */
namespace Vortelin.Game;

// The version check between the title sequence and the buttons.
public sealed partial class LoginManager
{
    private const float PauseAfterTitle = 1;

    public void StartInit() => StartRoutine(CheckVersionAfterPause());

    public void CheckVersion()
    {
        myLoadingCanvas.Show();
        WebserviceHelper.Instance.CheckVersion(
            version,
            os,
            (ok, error, reply) =>
            {
                if (!ok)
                    OfferVersionRetry(error);
                else if (reply.forceUpdate)
                    DemandUpdate(reply.link);
                else if (string.IsNullOrEmpty(reply.api))
                    PopupManager.ShowError(Loc.Get("Error/CantFindServer"), CheckVersion);
                else
                    UseService(reply.api, reply);
            }
        );
    }

    private static void Quit() => Services.Device.Leave();

    private static void DemandUpdate(string? link)
    {
        void UpdateAndQuit()
        {
            Services.Device.OpenUrl(link ?? "");
            Quit();
        }

        myLoadingCanvas.Hide();
        // Both buttons lead to Quit, so this dialog offers no way on into the game with the old
        // version.
        PopupManager.Instance.CreatePopupDialog(
            Constant.kError,
            Loc.Get("Error/HasNewVersion"),
            Constant.kUpdate,
            Constant.kQuit,
            UpdateAndQuit,
            Quit,
            isRemoveOnSubmit: false
        );
    }

    private IEnumerator CheckVersionAfterPause()
    {
        ScreenOverlayCanvasManager.Instance.SetLayerVisible(true);
        try
        {
            yield return WaitUntilGameIsReady;
            yield return Wait.RealSeconds(PauseAfterTitle);
        }
        finally
        {
            // The finally block lifts the layer also when the iterator is disposed during a wait.
            // The manager may be gone by then, hence the null check.
            ScreenOverlayCanvasManager.Current?.SetLayerVisible(false);
        }
        CheckVersion();
    }

    private void OfferVersionRetry(WSError? error)
    {
        if (error == null)
            return;
        myLoadingCanvas.Hide();
        PopupManager.Instance.CreatePopupDialog(
            Constant.kError,
            error.message,
            Constant.kTryAgain,
            Constant.kQuit,
            CheckVersion,
            Quit
        );
    }

    private void UseService(string address, WSCheckVersionResponse reply)
    {
        var client = WebserviceHelper.Instance;
        // The client is set up before the buttons appear, because a sign-in started from them goes
        // through it.
        client.serviceBaseURL = address;
        client.chatSocketUrl = reply.chatSocket;
        client.server = reply.server;
        // Any value but 0 chooses the short time-outs.
        client.Transport.UseShortTimeOuts(reply.connectTimeOutConfig != 0);
        myLoadingCanvas.Hide();
        ShowButtons();
    }
}
