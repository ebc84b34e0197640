/*
 * Contact with an enemy starts its poison and loss of contact reports that it has left, while the
 * Linger routine times the cloud: it stops poisoning first and goes once its last puffs have
 * faded.
 */
namespace Vortelin.Game;

/// <summary>A cloud that poisons the enemies inside it and deals no hit.</summary>
public sealed class PoisonGasController : ExplosionController, IContactEnter, IContactExit
{
    private const float PuffsPerSecond = 30;

    public required ParticleEmitter myParticleSystem;
    public required CircleCollider myCollider;
    public float timeDuration;
    public Action? onFinished;

    public void SetRadius(float radius)
    {
        // Both radii are set together so that the visible cloud matches the area that poisons.
        myParticleSystem.Radius = (0, radius);
        myCollider.Radius = radius;
    }

    public override void ResetData()
    {
        base.ResetData();
        onFinished = null;
        // Linger switched it off at the end of the last use.
        myCollider.Enabled = true;
    }

    void IContactEnter.OnContactEnter(Collider other)
    {
        if (Targets.EnemyBody(other) is not { } enemy)
            return;
        var values = bulletInfo.valueDetail;
        // A resistance of 100 or more means immunity: only the effect is shown.
        if (enemy.currentPoisonResistance < 100)
            enemy.SetUpPoison(this, values.timePoison, enemy.GetActuallyDamagedByPoison(values.damagePoison));
        else
            enemy.CreateEffectAntiPoison();
    }

    void IContactExit.OnContactExit(Collider other) => Targets.EnemyBody(other)?.SetUpOutOfPoisonGas(this);

    protected override void OnExplode()
    {
        myParticleSystem.Rate = PuffsPerSecond;
        PlayOwnSound();
        StartRoutine(Linger());
    }

    private IEnumerator Linger()
    {
        yield return Wait.Seconds(timeDuration);
        myCollider.Enabled = false;
        // Raised as soon as the cloud stops poisoning, not when the last puff is gone.
        OneShot.Raise(ref onFinished);
        myParticleSystem.Rate = 0;
        yield return Wait.Seconds(myParticleSystem.StartLifetime.Max);
        SelfDestruction();
    }
}
