/*
 * Moves one minion behind its leader and ends it on a hostile touch or a particle hit. Both kinds
 * of hit meet in SetUpHit, which destroys the minion, stops the shot and then tells the group
 * through onDied, so that it can close the gap. The first minion ignores hits and sits exactly on
 * its slot.
 */
namespace Vortelin.Game;

/// <summary>One link of a minion chain. It trails the link before it, and any touch of the enemy's ends it.</summary>
public sealed class PetMinionController : Pet00Controller
{
    private const float LagSeconds = 8 / 60f;
    private static readonly Vector2 TrailOffset = new(0, -0.5f);

    /// <summary>Not shown for the first minion, which the pet itself stands for.</summary>
    public required Node figure;
    public ITemplate? effDiePrefab;
    public Action<PetMinionController>? onDied;

    private Vector2 velocity;

    /// <summary>
    /// The hidden figure is the only record of being first, so switching it elsewhere also changes
    /// how the minion moves and whether it can be hit.
    /// </summary>
    public bool isFirstMinion
    {
        get => !figure.ActiveSelf;
        set => figure.SetActive(!value);
    }

    public override void OnEventTriggerEnter2D(Collider other)
    {
        base.OnEventTriggerEnter2D(other);
        if (Tags.IsHostile(other.Tag))
            SetUpHit(IOriginalLink.BulletOf(other)?.bulletInfo);
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other) => SetUpHit(other.bulletInfo);

    public override void HideAndWaitToRevive()
    {
        base.HideAndWaitToRevive();
        Node.SetActive(false);
    }

    public override void SetUpRevive()
    {
        Node.SetActive(true);
        ReturnToSlot();
        base.SetUpRevive();
    }

    public override void SelfDestruction()
    {
        AudioManager.PlaySound(Sounds.playerHit);
        Battle.effectManager.CreateEffect(effDiePrefab, Position);
        // Minions are spawned from a pool, so speed left over here would carry into the next use.
        velocity = Vector2.Zero;
        base.SelfDestruction();
    }

    protected override void StepTowards(Vector2 slot)
    {
        if (isFirstMinion)
            Position = slot;
        else
            Position = Vector2.SmoothDamp(Position, slot + TrailOffset, ref velocity, LagSeconds);
    }

    private void SetUpHit(IBulletInfo? shot)
    {
        if (!Node.IsActive || isFirstMinion)
            return;

        SelfDestruction();
        if (shot != null)
            GuardController.Stop(shot);
        // Raised for hits alone. The group also calls SelfDestruction while walking its list, and
        // raising this from there would change the list in mid-walk.
        onDied?.Invoke(this);
    }
}
