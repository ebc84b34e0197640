namespace Vortelin.Game;

/// <summary>A line of text that floats up and fades. Its animation closes it.</summary>
public sealed class ToastController : IPopupController
{
    public required Label textToast;
    public required Animator animator;

    /// <param name="startY">How far below the middle of the screen it appears.</param>
    public void Init(string text, float speed = 1, Action? onClose = null, float startY = 50)
    {
        textToast.Text = text;
        animator.Speed = speed;
        this.onClose = onClose;
        Node.LocalPosition = new Vector2(0, -startY);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.popupToast);
    }

    public override void Close() => CloseNow();
}
