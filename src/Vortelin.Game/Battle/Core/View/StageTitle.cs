namespace Vortelin.Game;

/// <summary>The name of the story stage, shown from the mount's arrival until the first touch.</summary>
public sealed class StageTitle : Component
{
    private const float FadeInDelay = 0.3f;
    private const float FadeDuration = 1.5f;
    private const float LingerDuration = 0.2f;
    private const float FinalScale = 1.5f;
    private const float RoomForPartners = 190;

    public required Label textStage;

    /// <summary>The text with its backdrop.</summary>
    public required CanvasGroup setBg;
    public required ParticleEmitter particleStage;

    /// <summary>Both indices count from 0.</summary>
    public void SetStage(int stage, int subMap) => textStage.Text = $"{Loc.Get("STAGE")} {stage + 1}-{subMap + 1}";

    /// <summary>Leaves the middle of the screen to the list of partners.</summary>
    public void MakeRoom() => setBg.Node.Rect.AnchoredPosition += new Vector2(0, RoomForPartners);

    public void StartPlayStageEffect() => particleStage.Play();

    /// <summary>Also takes away the sparkles that are in the air.</summary>
    public void StopPlayStageEffect()
    {
        particleStage.Stop();
        particleStage.Clear();
    }

    /// <summary>The caller runs it. Nothing in the game uses it at present.</summary>
    public IEnumerator PlayEffectForDuration(float duration)
    {
        StartPlayStageEffect();
        yield return Wait.Seconds(duration);
        StopPlayStageEffect();
    }

    public void AnimateStageText(bool fadeIn)
    {
        StopAllRoutines();
        setBg.Node.SetActive(true);
        StartRoutine(fadeIn ? FadeIn() : FadeOut());
    }

    private IEnumerator FadeIn()
    {
        setBg.Alpha = 0;
        StartPlayStageEffect();
        yield return Wait.Seconds(FadeInDelay);
        yield return Animate(progress => setBg.Alpha = Maths.SmoothStep(0, 1, progress));
    }

    private IEnumerator FadeOut()
    {
        var alpha = setBg.Alpha;
        particleStage.Stop();
        yield return Animate(progress =>
        {
            setBg.Alpha = Maths.SmoothStep(alpha, 0, progress);
            textStage.Node.Scale = new(Maths.Lerp(1, FinalScale, progress));
        });
        yield return Wait.Seconds(LingerDuration);
        setBg.Node.SetActive(false);
    }

    private static IEnumerator Animate(Action<float> show)
    {
        for (var elapsed = 0f; elapsed < FadeDuration; )
        {
            elapsed += Time.Delta;
            show(Maths.Clamp01(elapsed / FadeDuration));
            yield return null;
        }
    }
}
