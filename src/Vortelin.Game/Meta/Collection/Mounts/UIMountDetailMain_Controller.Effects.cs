namespace Vortelin.Game;

// What the operations play on the model. None of it changes any data.
public sealed partial class UIMountDetailMain_Controller
{
    private const float FlashSeconds = 0.4f;
    private const int ChargeBeats = 10;
    private const float BeatSeconds = 0.2f;

    public required Image imageMountEffect;
    public required ParticleEmitter particleEvolution;
    public required ParticleEmitter particleLevelUp;

    public void StartPlayUpgradeEffect()
    {
        particleLevelUp.Play();
        StartPlayFlashEffect();
    }

    public void StartPlayFlashEffect() => Flash(FlashSeconds);

    /// <summary>A copy of the model swells and fades.</summary>
    public void StartPlayGlowEffect()
    {
        imageMountEffect.Sprite = imageMount.Sprite;
        imageMountEffect.Node.TweenScale(2, FlashSeconds).From(imageMount.Node.Scale);
        imageMountEffect.TweenAlpha(0, FlashSeconds).From(1);
    }

    /// <summary>Ends with the model at its brightest, which is the moment to show its new form.</summary>
    public Routine StartEvolve() => StartRoutine(Evolve());

    private void Flash(float riseSeconds)
    {
        Tween.KillAll(imageMount);
        Tween
            .Sequence(imageMount)
            .Then(imageMount.TweenFlash(1, riseSeconds))
            .Then(imageMount.TweenFlash(0, FlashSeconds));
    }

    private IEnumerator Evolve()
    {
        particleEvolution.Play();
        Flash((ChargeBeats + 1) * BeatSeconds);
        for (var beat = 0; beat < ChargeBeats; beat++)
        {
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundGiftBoxCharge);
            yield return Wait.Seconds(BeatSeconds);
        }
        AudioManager.PlaySound(Sounds.sfxMountEvolution);
        yield return Wait.Seconds(BeatSeconds);
    }
}
