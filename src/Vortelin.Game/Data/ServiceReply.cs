namespace Vortelin.Game;

/// <summary>Completions for the service calls that saved records make.</summary>
public static class ServiceReply
{
    /// <summary>A completion that hands a successful reply to one handler and anything else to the other.</summary>
    public static Action<bool, WSError?, T?> Split<T>(Action<T> onReply, Action<WSError?> onError)
        where T : class =>
        (success, error, reply) =>
        {
            if (success && reply != null)
                onReply(reply);
            else
                onError(error);
        };

    /// <summary>Raises the busy overlay now; the completion lowers it and then acts as <see cref="Split"/>.</summary>
    public static Action<bool, WSError?, T?> BehindOverlay<T>(Action<T> onReply, Action<WSError?>? onError = null)
        where T : class => Overlaid(Split(onReply, onError ?? PopupManager.Warn));

    /// <summary>The same for a call without a reply record, whose failure is shown to the player.</summary>
    public static Action<bool, WSError?, WSBaseDataResponse?> BehindOverlay(Action onSuccess) =>
        Overlaid<WSBaseDataResponse>(
            (success, error, _) =>
            {
                if (success)
                    onSuccess();
                else
                    ShowError(error);
            }
        );

    public static void ShowError(WSError? error) =>
        PopupManager.Instance.CreatePopupMessage(Constant.kError, error?.message ?? "", Constant.kClose);

    private static Action<bool, WSError?, T?> Overlaid<T>(Action<bool, WSError?, T?> completion)
        where T : class
    {
        LoadingCanvas.Instance.Show();
        return (success, error, reply) =>
        {
            LoadingCanvas.Instance.Hide();
            completion(success, error, reply);
        };
    }
}
