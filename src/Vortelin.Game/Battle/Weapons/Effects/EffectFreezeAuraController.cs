/*
 * Times the look and sound of a thaw, while removal is left to the base class. Install starts
 * Thaw, which waits, triggers the crack and then plays the closing sound; ForcedToDisappear cuts
 * the wait short.
 */
namespace Vortelin.Game;

/// <summary>The ice around a frozen enemy, which cracks shortly before the thaw.</summary>
public sealed class EffectFreezeAuraController : EffectController
{
    private const float CrackLead = 0.5f;
    private const float CrackSeconds = 0.4f;

    public required Animator myAnimator;
    public Vector2 sizeDefault = Vector2.One;

    private bool isInstalled;
    private bool forcedToDisappear;

    public void Install(float selfDestructionTime, Vector2 size)
    {
        if (isInstalled)
            return;
        (isInstalled, forcedToDisappear) = (true, false);
        Node.Scale = size;
        // Set before Thaw starts, because its loop reads this time at once.
        this.selfDestructionTime = selfDestructionTime;
        StartRoutine(Thaw());
        AudioManager.PlaySound(HitEffects.Sounds.freezeStart);
    }

    public void ForcedToDisappear() => forcedToDisappear = true;

    public override void ResetData()
    {
        base.ResetData();
        isInstalled = false;
        Node.Scale = sizeDefault;
    }

    private IEnumerator Thaw()
    {
        // A freeze of 3 seconds cracks at about 2.5 and sounds its end at about 2.9; one of 0.5 or
        // less cracks at once.
        for (var frozen = 0f; !forcedToDisappear && frozen < selfDestructionTime - CrackLead; frozen += Time.Delta)
            yield return null;
        myAnimator.SetTrigger(AnimatorConstants.Disappear);
        yield return Wait.Seconds(CrackSeconds);
        AudioManager.PlaySound(HitEffects.Sounds.freezeFinish);
    }
}
