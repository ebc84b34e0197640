namespace Vortelin.Game;

/// <summary>A line of text that floats up and fades. Its animation closes it.</summary>
public sealed class ToastController : IPopupController
{
    /// <summary>How far below the middle of the screen it appears.</summary>
    private const float StartDrop = 50;

    public required Label textToast;
    public required Animator animator;

    public void Init(string text, float speed = 1, Action? onClose = null)
    {
        textToast.Text = text;
        animator.Speed = speed;
        this.onClose = onClose;
        Node.LocalPosition = new Vector2(0, -StartDrop);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.popupToast);
    }
}
