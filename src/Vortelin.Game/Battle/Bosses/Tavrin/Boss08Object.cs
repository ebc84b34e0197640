namespace Vortelin.Game;

/// <summary>The ox boss's figure, with the points that it fires from.</summary>
public sealed class Boss08Object : BossView
{
    public const string triggerIdle = "TriggerIdle";
    public const string triggerSingleShoot = "TriggerSingleShoot";
    public const string triggerDoubleShoot = "TriggerDoubleShoot";
    public const string triggerChargeShoot = "TrtggerChargeShoot";
    public const string triggerHeadAttack = "TriggerHeadAttack";
    public const string triggerReadyChargeAttack = "TriggerChargeAttack";
    public const string triggerCastChargeAttack = "TriggerCastChargeAttack";
    public const string triggerSwingHand = "TriggerSwingHand";

    public required Node transformHead;

    /// <summary>On the left, unless the figure is flipped.</summary>
    public required Node transformHandA;
    public required Node transformHandB;
    public required Node transformCharge;
    public required ParticleEmitter particleDash;
    public required ParticleEmitter particleCharge;
    public required Collider bodyCollider;

    /// <summary>Shows the way of a charge.</summary>
    public required Node warningLane;

    private Action? callbackOnCast;

    public void StartIdle() => animator.SetTrigger(triggerIdle);

    public IEnumerator StartSingleShoot() => Play(triggerSingleShoot);

    public IEnumerator StartDoubleShoot() => Play(triggerDoubleShoot);

    public IEnumerator StartChargeShoot() => Play(triggerChargeShoot);

    public IEnumerator StartReadyChargeAttack() => Play(triggerReadyChargeAttack);

    /// <summary>A butt that no attack of the fight asks for.</summary>
    public IEnumerator StartCastChargeAttack() => Play(triggerCastChargeAttack);

    public IEnumerator StartHeadAttackAnimation(Action onCast) => Cast(triggerHeadAttack, onCast);

    public IEnumerator StartSwingHand(Action onCast) => Cast(triggerSwingHand, onCast);

    /// <summary>For the moment at which a head attack or a swing lets go.</summary>
    public void OnCast() => OneShot.Raise(ref callbackOnCast);

    private IEnumerator Cast(string trigger, Action onCast)
    {
        callbackOnCast = onCast;
        return Play(trigger);
    }
}
