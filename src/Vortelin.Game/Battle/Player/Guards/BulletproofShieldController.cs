/*
 * Keeps a shield on a mount, where the sprite being enabled is what counts as up. Install ties it
 * to the mount and raises it, and SetUpTurnAround starts the routine that turns it on each physics
 * step. Bullets and particles both end in Meet, which shows the hit, stops the shot and breaks the
 * shield. SetUpCreateShield raises it again, and ResetData releases the mount.
 */
namespace Vortelin.Game;

/// <summary>A shield on the mount that faces where the mount came from, and breaks on the first bullet.</summary>
public sealed class BulletproofShieldController : Component, IContactEnter, IParticleBarrier
{
    private const float SmallestTurn = 5;

    public required Collider mainCoillider;
    public required SpriteRenderer mySpire;
    public ITemplate? effHitPrefab;

    /// <summary>Degrees a second.</summary>
    public float rotSpeed;
    public Action? callbackBreakShield;

    private Routine? actionTurnAround;
    private BackwardFacing? facing;

    public IMountController? mountController { get; private set; }
    public bool isInstalled => mountController != null;
    public bool IsUp => mySpire.Enabled;

    public void Install(IMountController mountController)
    {
        if (isInstalled)
            return;

        this.mountController = mountController;
        Node.SetParent(mountController.Node);
        Node.LocalPosition = Vector2.Zero;
        SetUp(true);
    }

    /// <summary>
    /// Lowers the shield and frees it for another Install, which does nothing while a mount is set.
    /// </summary>
    public void ResetData()
    {
        StopTurning();
        mountController = null;
        callbackBreakShield = null;
    }

    public void SetUpCreateShield()
    {
        if (!CheckInstalled())
            return;

        if (!IsUp)
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.createShield);
        SetUp(true);
    }

    public void SetUpTurnAround()
    {
        if (CheckInstalled())
            actionTurnAround ??= StartRoutine(TurnAround());
    }

    /// <summary>
    /// This lowers the shield too, and it stays down until SetUpCreateShield.
    /// </summary>
    public void StopTurnAroundAndResetTransform()
    {
        if (CheckInstalled())
            StopTurning();
    }

    public void SetUpBreakShield()
    {
        if (!CheckInstalled())
            return;

        // Lowered before the callback runs, so a callback that raises the shield again has the
        // last word.
        SetUp(false);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.breakShield);
        callbackBreakShield?.Invoke();
    }

    public void OnContactEnter(Collider other)
    {
        if (other.Tag == Tags.BulletOfEnemy && IOriginalLink.BulletOf(other)?.bulletInfo is { } shot)
            Meet(shot, other.Position);
    }

    public void OnParticleTriggerEnter2D(ParticleSystemCollider other) => Meet(other.bulletInfo, other.Position);

    private void Meet(IBulletInfo shot, Vector2 place)
    {
        if (!isInstalled || !IsUp)
            return;

        GuardController.ShowHit(effHitPrefab, place);
        // A piercing shot flies on, but the shield breaks all the same.
        GuardController.Stop(shot);
        SetUpBreakShield();
    }

    private void SetUp(bool isUp)
    {
        mainCoillider.Enabled = mySpire.Enabled = isUp;
        Node.Rotation = 0;
        // Forgets the way travelled, so the next turning step measures from where the shield is
        // then, not from where it last broke.
        facing = null;
    }

    private void StopTurning()
    {
        actionTurnAround?.Stop();
        actionTurnAround = null;
        SetUp(false);
    }

    private IEnumerator TurnAround()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            // The routine idles while the shield is down, so turning resumes by itself once it is
            // raised.
            if (!IsUp)
                continue;
            facing ??= new BackwardFacing(Node, SmallestTurn);
            facing.Step(rotSpeed);
        }
    }

    private bool CheckInstalled()
    {
        if (!isInstalled)
            SLog.LogError("BulletproofShieldController need to be Installed");
        return isInstalled;
    }
}
