namespace Vortelin.Game;

/// <summary>The full-screen wobble of an egg or a chest, which lasts until the caller lets it burst open.</summary>
public sealed class PanelEggOpener : Component
{
    public const string BeginState = "Begin";

    private const string BackKeyEntry = "PanelEggOpener_Anonymous";
    private const float ChargeSoundSeconds = 0.2f;

    public required Animator animator;
    public required Image imgEgg;
    public required Image imgNest1;
    public required Image imgNest2;

    /// <summary>Runs once when the panel ends.</summary>
    public Action? onFinish;

    /// <summary>Whether the egg opens at the end of its current wobble.</summary>
    public bool canHide;

    private Routine? chargeSound;
    private bool isFinishing;

    private static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    public bool isShowing() => Node.ActiveSelf;

    public void Show(Sprite? imageEgg, bool hideTheNest = false)
    {
        imgNest1.Node.SetActive(!hideTheNest);
        imgNest2.Node.SetActive(!hideTheNest);
        imgEgg.Sprite = imageEgg;
        Begin(mayOpen: false);
        AudioManager.PlaySound(Sounds.soundBeginShowGiftBox);
    }

    /// <summary>A shorter opening that doesn't wait for the caller. Without a picture it keeps the last.</summary>
    public void ShowNew(Sprite? sprEgg = null)
    {
        imgEgg.Sprite = sprEgg ?? imgEgg.Sprite;
        Begin(mayOpen: true);
        animator.SetTrigger("ShakeNotJump");
    }

    public void Hide(Action? onFinish, bool haveFinishAnimation)
    {
        this.onFinish = onFinish;

        // After ShowNew the egg may have opened before the caller was ready.
        if (haveFinishAnimation && isShowing())
            canHide = true;
        else
            OnFinish();
    }

    public void OnBeginOpen()
    {
        animator.SetBool("Shake", true);
        if (!chargeSound.IsActive)
            chargeSound = StartRoutine(PlayChargeSound());
    }

    public void OnJump() => AudioManager.PlaySound(Sounds.soundGiftBoxJump);

    public void OnFinishWaitingAnim()
    {
        if (canHide)
            animator.SetTrigger("Open");
    }

    public void OnFinish()
    {
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        animator.SetBool("Shake", false);
        var finish = onFinish;
        (onFinish, isFinishing) = (null, true);
        finish?.Invoke();

        // The finish action may have started the next egg.
        if (!isFinishing)
            return;
        Node.SetActive(false);
        if (finish != null)
            PopupManager.Instance.LetShadeLinger(1);
    }

    protected override void OnDisable() => PressBackKeyController.Current?.RemoveCallback(BackKeyEntry);

    private static IEnumerator PlayChargeSound()
    {
        while (true)
        {
            AudioManager.PlaySound(Sounds.soundGiftBoxCharge);
            yield return Wait.Seconds(ChargeSoundSeconds);
        }
    }

    private void Begin(bool mayOpen)
    {
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, () => { }, CanvasOrder.EggOpener);
        (canHide, isFinishing) = (mayOpen, false);
        Node.SetActive(true);
        animator.PlayNow(BeginState);
    }
}
