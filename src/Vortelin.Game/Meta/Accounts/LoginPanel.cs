/*
 * Animates the title screen in stages that are started from outside. OnCreate hides the logo, glow
 * and buttons; the animator's clip then leads to StartAnimateTitle, which lands the logo, starts
 * the glow and calls callbackOnFinishAnimation. The buttons wait for a separate StartShowButtons.
 * Uncover sets the cover and logo to their final state when the title hasn't played.
 */
namespace Vortelin.Game;

/// <summary>The title screen's view: the cover, the logo that lands with a flash, and the buttons that grow in.</summary>
public sealed class LoginPanel : Component
{
    private const float TitleBeat = 0.2f;
    private const float TitleSwell = 5;
    private const float GlowDuration = 0.4f;
    private const float GlowSwell = 1.2f;
    private const float ButtonsDuration = 0.4f;

    /// <summary>Disabled until the title is to play; its clip ends in <see cref="OnFinishShowAnimation"/>.</summary>
    public required Animator animator;
    public required Image imageTitle;
    public required Image imageTitleGlow;
    public required Image imageOverlay;
    public required Node panelButtons;
    public required Node btnLanguage;
    public Action? callbackOnFinishAnimation;

    public void OnFinishShowAnimation() => StartAnimateTitle();

    public void StartAnimateTitle()
    {
        // Swells to 5 in 0.2 s and shrinks back to 1 in another 0.2 s; the flash lasts 2 * 0.2 =
        // 0.4 s to end together with it.
        imageTitle.Node.TweenScale(TitleSwell, TitleBeat).OnComplete(() => imageTitle.Node.TweenScale(1, TitleBeat));
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.sfxTitleLand);
        imageTitle.TweenFlash(0, 2 * TitleBeat).Eased(Ease.OutCirc);
        // The fade takes one beat, so the glow and the callback start at the peak of the swell,
        // not after the logo has settled.
        imageTitle
            .TweenAlpha(1, TitleBeat)
            .OnComplete(() =>
            {
                StartGlow();
                AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.sfxTitleGlow);
                callbackOnFinishAnimation?.Invoke();
            });
    }

    public void StartGlow()
    {
        imageTitleGlow.Enabled = true;
        imageTitleGlow.Node.TweenScale(GlowSwell, GlowDuration);
        imageTitleGlow.TweenAlpha(0, GlowDuration).Eased(Ease.OutCirc);
    }

    public void StartShowButtons() => StartRoutine(ShowButtons());

    public IEnumerator ShowButtons()
    {
        // OnCreate sets the scale to 0, so a value near 1 means the buttons are already out, as
        // when a sign-in fails after they were shown.
        if (Maths.Approximately(panelButtons.Scale.Y, 1))
            yield break;
        panelButtons.TweenScale(1, ButtonsDuration);
        btnLanguage.TweenScale(1, ButtonsDuration);
        yield return Wait.Seconds(ButtonsDuration);
    }

    public void StartHideOverlayPanel(float hideDuration) => StartRoutine(HideOverlayPanel(hideDuration));

    public IEnumerator HideOverlayPanel(float hideDuration)
    {
        // The cover is disabled only after the fade has ended; sooner, it would vanish at once.
        yield return imageOverlay.TweenAlpha(0, hideDuration).Linear().WaitForEnd();
        imageOverlay.Enabled = false;
    }

    /// <summary>Skips the title sequence to its end, without telling the flow.</summary>
    public void Uncover()
    {
        imageOverlay.Enabled = false;
        imageTitle.FlashAmount = 0;
        imageTitle.Alpha = 1;
    }

    protected override void OnCreate()
    {
        imageTitleGlow.Enabled = false;
        imageTitle.FlashAmount = 1;
        imageTitle.Alpha = 0;
        panelButtons.Scale = btnLanguage.Scale = Vector2.Zero;
    }
}
