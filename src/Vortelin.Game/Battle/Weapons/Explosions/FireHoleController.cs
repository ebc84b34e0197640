/*
 * Burn and the contact callbacks share canDamaged: Burn sets it at each tick, and the first enemy
 * contact after that uses it up in Scorch. OnExplode opens the patch and starts Burn, which closes
 * it when timeDuration has passed; ForcedFinish closes it sooner. Both ways shrink the patch and
 * end in Finish, which resets it, hides it and tells the caster.
 */
namespace Vortelin.Game;

/// <summary>
/// A burning patch that hurts one enemy in it at every tick. It belongs to its caster, who switches it on again for
/// each cast.
/// </summary>
public sealed class FireHoleController : ExplosionController, IContactEnter, IContactStay
{
    private const float OpenSeconds = 0.5f;
    private const float CloseSeconds = 0.3f;
    private const float ForcedCloseSeconds = 0.1f;

    /// <summary>On a child, whose scale is the size of the patch.</summary>
    public required CircleCollider myCollider;
    public float timeDuration;

    /// <summary>Seconds between ticks.</summary>
    public float deltaTimeDamaged;
    public Action? onFinished;
    public float radius = 2;

    private bool canDamaged;
    private Tween? myTween;

    /// <summary>
    /// Only read when the patch opens, so a change while it burns shows at the next cast.
    /// </summary>
    public void SetRadius(float radius) => this.radius = radius;

    public override void ResetData()
    {
        base.ResetData();
        (onFinished, canDamaged) = (null, false);
        myTween?.Kill();
        myCollider.Enabled = false;
        myCollider.Node.Scale = Vector2.Zero;
        myCollider.Node.SetActive(false);
    }

    public override void Install()
    {
        Node.SetActive(true);
        bulletInfo.style = IBulletInfo.BulletStyle.explosion;
        isInstalled = true;
    }

    public void ForcedFinish()
    {
        // Burn has to stop first, or it could close the patch a second time.
        StopAllRoutines();
        Close(ForcedCloseSeconds);
    }

    public override void SelfDestruction()
    {
        ResetData();
        Node.SetActive(false);
    }

    void IContactEnter.OnContactEnter(Collider other) => Scorch(other);

    void IContactStay.OnContactStay(Collider other) => Scorch(other);

    protected override void OnCreate() => ResetData();

    protected override void OnExplode()
    {
        myCollider.Enabled = true;
        myCollider.Node.SetActive(true);
        myTween = myCollider.Node.TweenScale(radius, OpenSeconds).Eased(Ease.OutBack);
        PlayOwnSound();
        StartRoutine(Burn());
    }

    private void Scorch(Collider other)
    {
        if (!canDamaged || Targets.EnemyBody(other) is not { } enemy)
            return;
        canDamaged = false;
        Tick(enemy);
    }

    private IEnumerator Burn()
    {
        var sinceTick = 0f;
        for (var burnt = 0f; burnt < timeDuration; burnt += Time.FixedDelta)
        {
            yield return Wait.PhysicsStep;
            // The tolerance keeps rounding from costing an extra step: with steps of 0.02 and a
            // gap of 0.5, the 25th step counts even if the sum falls just short. Unused ticks
            // don't add up, since the flag is merely set again.
            if ((sinceTick += Time.FixedDelta) >= deltaTimeDamaged - Time.Tolerance)
                (sinceTick, canDamaged) = (0, true);
        }
        Close(CloseSeconds);
    }

    private void Close(float seconds)
    {
        myCollider.Enabled = false;
        // A short burn can end while the opening tween is still growing the patch.
        myTween?.Kill();
        myTween = myCollider.Node.TweenScale(0, seconds).OnComplete(Finish);
    }

    private void Finish()
    {
        // Kept aside because SelfDestruction clears onFinished through ResetData. Calling it last
        // means that the caster finds the patch already reset.
        var finished = onFinished;
        SelfDestruction();
        finished?.Invoke();
    }
}
