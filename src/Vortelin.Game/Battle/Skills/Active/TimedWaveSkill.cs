namespace Vortelin.Game;

/// <summary>A special skill that spreads its waves over the length of one large effect, and shakes the view with each.</summary>
public abstract class TimedWaveSkill : WaveSkillController
{
    private const float ShakeTime = 0.05f;
    private const float ShakeIntensity = 0.1f;

    public Node? effect;
    public float duration = 1;
    public float delayHideEffectAfterEnd;

    protected override float WaveGap => duration / numWavePerShot;

    /// <summary>The middle of the view at the moment of firing.</summary>
    protected Vector2 StartCentre { get; private set; }

    protected virtual Vector2 PlaceOfEffect => StartCentre;

    public override void Install(IMountController host, int lvBullet, float damagePerHit, int numWavePerShot)
    {
        effect?.SetActive(false);
        base.Install(host, lvBullet, damagePerHit, numWavePerShot);
    }

    protected override IEnumerator Shot()
    {
        StartCentre = CameraController.CameraPosition;
        RestartEffect();
        yield return base.Shot();
        yield return Wait.Seconds(delayHideEffectAfterEnd);
        // A charge picked up meanwhile may have fired the skill again.
        if (onFinished == null)
            effect?.SetActive(false);
    }

    protected override void ThrowWave(IMountController mount, int wave)
    {
        base.ThrowWave(mount, wave);
        GamePlayManager.instance.shakeController.SetUpShakeWorldPoint(ShakeTime, ShakeIntensity);
    }

    private void RestartEffect()
    {
        if (effect == null)
            return;
        effect.SetActive(false);
        effect.Position = PlaceOfEffect;
        effect.SetActive(true);
    }
}

/// <summary>A potion bursts, and enemy bullets turn to gold.</summary>
public sealed class SkillAlchemyBangController : TimedWaveSkill
{
    protected override string sfx => Sounds.usingSkillAlchemyBang;
}

/// <summary>Three elements collide in the middle of the view.</summary>
public sealed class SkillTriBlastController : TimedWaveSkill
{
    protected override string sfx => Sounds.usingSkillTriBlast;
}

/// <summary>A skill whose effect rises from the bottom edge, and whose waves stay with it when the camera moves on.</summary>
public abstract class RisingWaveSkill : TimedWaveSkill
{
    protected override Vector2 PlaceOfEffect => StartCentre + Vector2.Down * Constant.HalfSizeOfCamera().Y;

    protected override Vector2 PlaceOfWave(int wave) => StartCentre + RandomSpread();
}

/// <summary>A whale of flame swims up the view.</summary>
public sealed class SkillFireWhaleController : RisingWaveSkill
{
    protected override string sfx => Sounds.usingSkillFireWhale;
}

/// <summary>A flock of storm sheep tramples the view.</summary>
public sealed class SkillMarchOfTheSheepsController : RisingWaveSkill
{
    protected override string sfx => Sounds.usingSkillMarchOfTheSheeps;
}
