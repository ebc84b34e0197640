/*
 * Installs a shield on the host in place of a gun. When the shield breaks, its callback starts a
 * timed wait that ends by creating it again. Hiding stops the shield's turning, and reviving
 * creates the shield and sets it turning once more.
 */
namespace Vortelin.Game;

/// <summary>Bucklor has no gun; it holds a shield on the mount, and raises it again a while after it breaks.</summary>
public sealed class Pet50Controller : FlyingPetController
{
    public required BulletproofShieldController myShield;
    public float baseTimeResumeShield;

    /// <summary>Seconds less for each level above the first.</summary>
    public float additionalTimeResumeShield;

    /// <summary>
    /// With a base of 10 and 1.5 less per level, level 3 waits 10 - 1.5 * 2 = 7 seconds.
    /// </summary>
    public float currentTimeResumeShield => baseTimeResumeShield - additionalTimeResumeShield * (currentLevel - 1);

    public override void ResetData()
    {
        base.ResetData();
        myShield.ResetData();
        // Puts the shield back under the pet's own node, with no offset, whichever node held it.
        myShield.Node.SetParent(Node);
        myShield.Node.LocalPosition = Vector2.Zero;
    }

    public override void InstallGun()
    {
        if (!isInstalled || host == null)
            return;

        myShield.Install(host);
        myShield.callbackBreakShield = SetUpCreateShieldAgain;
    }

    public void SetUpCreateShieldAgain() => StartRoutine(DoActionCreateShieldAgain());

    protected override void OnFly() => myShield.SetUpTurnAround();

    protected override void OnHide() => myShield.StopTurnAroundAndResetTransform();

    protected override void OnRevive()
    {
        myShield.SetUpCreateShield();
        myShield.SetUpTurnAround();
    }

    protected override void OnLevelUp() =>
        SLog.Log($"Pet Level Up: {currentLevel} --- Time Create Shield: {currentTimeResumeShield}");

    private IEnumerator DoActionCreateShieldAgain()
    {
        // Silence freezes the count without losing it. The limit is read at each step, so a level
        // gained meanwhile changes the current wait too.
        for (var waited = 0f; waited < currentTimeResumeShield; waited += IsSilent ? 0 : Time.FixedDelta)
            yield return Wait.PhysicsStep;
        myShield.SetUpCreateShield();
    }
}
