namespace Vortelin.Game;

/// <summary>A special skill whose waves follow each other after a fixed delay.</summary>
public abstract class DelayedWaveSkill : WaveSkillController
{
    public float delay = 0.1f;

    protected override float WaveGap => delay;
}

/// <summary>Burning claws rake the view.</summary>
public sealed class SkillBlazingClawController : DelayedWaveSkill
{
    protected override string sfx => Sounds.usingSkillBlazingClaw;
}

/// <summary>Blades of wind cut across the view.</summary>
public sealed class SkillWindSlashsController : DelayedWaveSkill
{
    protected override string sfx => Sounds.usingSkillWindSlashs;
}

/// <summary>Hearts swell and burst.</summary>
public sealed class SkillLovelyKissController : DelayedWaveSkill
{
    public SkillLovelyKissController() => posRange = new(1, 2);

    protected override string sfx => Sounds.usingSkillLovelyKiss;
}

/// <summary>Whirls of moonlight churn the view.</summary>
public sealed class SkillPsychoStormController : DelayedWaveSkill
{
    public SkillPsychoStormController() => posRange = new(1, 2);

    protected override string sfx => Sounds.usingSkillPsychoStorm;
}

/// <summary>Giant jaws snap shut.</summary>
public sealed class SkillSuperCrunchController : DelayedWaveSkill
{
    protected override string sfx => Sounds.usingSkillSuperCrunch;
}

/// <summary>Ice erupts in a column, from the bottom of the view to its top.</summary>
public sealed class SkillFrostBlastController : DelayedWaveSkill
{
    private const float MinY = -3;
    private const float MaxY = 4;

    public SkillFrostBlastController() => delayAfterShot = 0.7f;

    protected override string sfx => Sounds.usingSkillFrostBlast;

    protected override bool IsMirrored(int wave) => false;

    protected override Vector2 PlaceOfWave(int wave)
    {
        var share = numWavePerShot > 1 ? (float)wave / (numWavePerShot - 1) : 0.5f;
        return CameraController.CameraPosition + RandomSpread().SetY(Maths.Lerp(MinY, MaxY, share));
    }
}
