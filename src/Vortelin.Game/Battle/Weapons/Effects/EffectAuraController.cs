/*
 * Keeps a mark alive on a clock that counts up to selfDestructionTime. With autoDestroy set,
 * enabling it starts CountDown instead of the base class's timed removal, Install supplies the
 * size and callback, and ResetCountTime renews the mark by returning the clock to zero. The
 * callback is raised when the count ends, or from ResetData if the pool takes the mark back first.
 */
namespace Vortelin.Game;

/// <summary>A mark on an enemy that lasts for as long as it is renewed.</summary>
public sealed class EffectAuraController : EffectController
{
    public Vector2 sizeDefault = Vector2.One;
    public Vector2 sizeMin = Vector2.One;

    /// <summary>Lets its particles die out before it leaves.</summary>
    public bool destroyParticleBeforeSelfDestruction;
    public float timeDestroyParticle;
    public List<ParticleEmitter> myParticleSystem = [];

    private float countTimeSelfDestruction;
    private bool isInstalled;
    private bool forcedToDisappear;
    private Action? onFinished;

    public void Install(Vector2 size, Action? onFinished)
    {
        // Until ResetData runs, a repeated call changes nothing, and its size and callback are
        // dropped.
        if (isInstalled)
            return;
        isInstalled = true;
        Node.Scale = Vector2.Max(size, sizeMin);
        this.onFinished = onFinished;
        foreach (var emitter in myParticleSystem)
            emitter.Play();
    }

    public void ResetCountTime() => countTimeSelfDestruction = 0;

    public void ForcedToDisappear() => forcedToDisappear = true;

    public override void ResetData()
    {
        base.ResetData();
        // Its enemy must not keep it when the pool takes it back early.
        OneShot.Raise(ref onFinished);
        Node.Scale = sizeDefault;
        (countTimeSelfDestruction, isInstalled, forcedToDisappear) = (0, false, false);
    }

    protected override void DoActionAutoDestroy() => StartRoutine(CountDown());

    private IEnumerator CountDown()
    {
        while (!forcedToDisappear && countTimeSelfDestruction < selfDestructionTime)
        {
            yield return null;
            countTimeSelfDestruction += Time.Delta;
        }
        // Raised before the particles fade, so the owner hears of the end without waiting for
        // timeDestroyParticle.
        OneShot.Raise(ref onFinished);
        if (destroyParticleBeforeSelfDestruction)
        {
            foreach (var emitter in myParticleSystem)
                emitter.Stop();
            yield return Wait.Seconds(timeDestroyParticle);
        }
        SelfDestruction();
    }
}
