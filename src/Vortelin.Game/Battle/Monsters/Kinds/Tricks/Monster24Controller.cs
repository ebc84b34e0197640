/*
 * Each animation event looks for colliders within the aura's radius, heals the other monsters
 * behind them through Heal, and plays one sound for the whole pulse if anyone was healed.
 */
namespace Vortelin.Game;

/// <summary>Heals the monsters around it at each pulse of its animation.</summary>
public sealed class Monster24Controller : PlainPathMonster
{
    public int layerMaskOfTarget = Layers.EnemyMask;
    public float radiusOfAuraHealing;

    /// <summary>Grows with the healer's own hit points.</summary>
    public float healAmount;
    public ITemplate? healEffectPrefab;
    public string? sfxHeal;

    private readonly Collider[] inReach = new Collider[64];

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_24;

    public void PlaySfxHeal() => PlaySound(sfxHeal);

    public void OnHealAnimationEventCallback()
    {
        var count = Physics.OverlapCircle(Position, radiusOfAuraHealing, inReach, layerMaskOfTarget);
        var hasHealed = false;
        // The buffer is reused, so entries from count onwards may be left from an earlier pulse.
        foreach (var collider in inReach.AsSpan(0, count))
        {
            if (Targets.EnemyBehind(collider) is not IMonsterController patient || patient == this)
                continue;
            Heal(patient);
            hasHealed = true;
        }
        if (hasHealed)
            PlaySfxHeal();
    }

    public override void SetUpDie()
    {
        JumpToState();
        base.SetUpDie();
    }

    private void Heal(IMonsterController patient)
    {
        if (Battle.effectManager.CreateEffectPoolOfEnemy(healEffectPrefab, patient.Position) is { } effect)
        {
            effect.SetFollow(patient, Vector2.Zero);
            effect.Node.Scale = patient.sizeEffectDependOnBodySize * ratioSizeEffHealDependOnBodySize;
        }
        // Negative damage heals: a healAmount of 10 with an HpScale of 3 passes -30. This happens
        // even when no effect was created.
        patient.TakeDamage(null, -healAmount * HpScale);
    }
}
