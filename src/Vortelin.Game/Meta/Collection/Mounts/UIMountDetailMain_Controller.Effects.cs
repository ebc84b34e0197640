namespace Vortelin.Game;

// What the operations play on the model. None of it changes any data.
public sealed partial class UIMountDetailMain_Controller
{
    public required Image imageMountEffect;
    public required ParticleEmitter particleEvolution;
    public required ParticleEmitter particleLevelUp;

    public void StartPlayUpgradeEffect()
    {
        particleLevelUp.Play();
        StartPlayFlashEffect();
    }

    public void StartPlayFlashEffect() => GrowthEffects.Flash(imageMount);

    /// <summary>A copy of the model swells and fades.</summary>
    public void StartPlayGlowEffect()
    {
        imageMountEffect.Sprite = imageMount.Sprite;
        imageMountEffect.Node.TweenScale(2, GrowthEffects.FlashSeconds).From(imageMount.Node.Scale);
        imageMountEffect.TweenAlpha(0, GrowthEffects.FlashSeconds).From(1);
    }

    public Routine StartEvolve() => StartRoutine(GrowthEffects.Transform(imageMount, particleEvolution));
}
