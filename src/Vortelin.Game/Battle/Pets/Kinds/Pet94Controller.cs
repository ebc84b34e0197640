/*
 * Runs a cycle of waiting, charging and firing a laser, and moves the gun to the next element
 * after a set number of bursts. DoActionShot is the cycle: flight or the end of a stage change
 * starts it, and the start of a stage change stops it. ChangeElement swaps the status effect and
 * the colours, both when the gun is installed and from within the cycle. The burst count lives
 * outside the routine, so a stage change does not restart it; ResetState does.
 */
namespace Vortelin.Game;

/// <summary>Prismeleon charges and fires a laser in bursts, and changes its element every few of them.</summary>
public sealed class Pet94Controller : PlainPetController
{
    /// <summary>How the laser looks in one element.</summary>
    public sealed record Look(ITemplate? prefabBulletHit, ITemplate? prefabBulletCritical, Color colorChangeElement);

    public required ParticleEmitter energyAura;
    public required Dictionary<Element, Look> looks;
    public List<ParticleEmitter> listParticleSystemNeedToChange = [];
    public float timeShotDuration;
    public float timeShowEnergy;

    /// <summary>The bursts that each element gets.</summary>
    public int timeShotToChangeElement;
    public FreezeStatusEffectInfo myFreezeStatusEffectInfo = new();
    public BurnStatusEffectInfo myBurnStatusEffectInfo = new();
    public PoisonStatusEffectInfo myPoisonStatusEffectInfo = new();

    private int countTimeShotToChangeElement;
    private Routine? actionShot;

    private GunLaserController gunLaserController => (GunLaserController)gunController;

    public override void ResetData()
    {
        // Undoes the subscriptions made in OnInstalled. Without this a reset pet would still be
        // called, and a second install would make each handler run twice.
        Battle.callbackManager.callbackChangeStage -= SetUpStopActionShot;
        Battle.callbackManager.callbackFinishChangeStage -= SetUpStartActionShot;
        base.ResetData();
    }

    public override void ResetState()
    {
        base.ResetState();
        countTimeShotToChangeElement = 0;
        energyAura.Stop();
    }

    public void ChangeElement(Element element)
    {
        var laser = gunLaserController;
        laser.currentElementOfBullet = element;
        // The gun has already taken the element as given. From here on unknown borrows the status
        // effect and look of fire, while the bullets below still get the gun's own value.
        element = element == Element.unknown ? Element.fire : element;
        UseStatusEffectOf(element);
        laser.SetInfoAgain();
        // An element without a look has changed the gun and its status effect by now, and skips
        // only the steps below.
        if (!looks.TryGetValue(element, out var look))
            return;

        foreach (var bullet in laser.listBullets)
        {
            bullet.bulletInfo.valueDetail.element = laser.currentElementOfBullet;
            (bullet.effectHit, bullet.effectCritical) = (look.prefabBulletHit, look.prefabBulletCritical);
        }

        // Both ends take the alpha that the beam's start had, so a recolour keeps its
        // transparency.
        foreach (var beam in laser.lineRendererOfBullets)
            beam.StartColor = beam.EndColor = look.colorChangeElement.SetAlpha(beam.StartColor.A);
        foreach (var emitter in listParticleSystemNeedToChange)
            emitter.StartColor = look.colorChangeElement;
    }

    protected override void OnInstalled()
    {
        Battle.callbackManager.callbackChangeStage += SetUpStopActionShot;
        Battle.callbackManager.callbackFinishChangeStage += SetUpStartActionShot;
    }

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        // Installing the gun again returns it to the pet's own element, whichever one the cycle
        // had reached.
        ChangeElement(element);
    }

    protected override void OnFly() => SetUpStartActionShot();

    protected override void OnHide()
    {
        gunLaserController.SetUpStopShotNow();
        base.OnHide();
    }

    private void ResetAllStatusEffect()
    {
        var values = gunController.gunValueDetail;
        gunController.ResetBasicStatusEffect();
        values.freezeStatusEffect.ResetData();
        values.poisonStatusEffect.ResetData();
        values.burnStatusEffect.ResetData();
    }

    private void UseStatusEffectOf(Element element)
    {
        var values = gunController.gunValueDetail;
        // Clearing all three first leaves at most one effect set. An element other than fire, wood
        // or water gets none of them.
        ResetAllStatusEffect();
        if (element == Element.fire)
            values.burnStatusEffect.Init(myBurnStatusEffectInfo, currentLevelEvolution, currentLevel);
        else if (element == Element.wood)
            values.poisonStatusEffect.Init(myPoisonStatusEffectInfo, currentLevelEvolution, currentLevel);
        else if (element == Element.water)
            values.freezeStatusEffect.Init(myFreezeStatusEffectInfo, currentLevelEvolution, currentLevel);
        gunController.InitStatusEffectInfoAgain(currentLevelEvolution, currentLevel);
    }

    private void SetUpStartActionShot()
    {
        // Flight and the end of a stage change both lead here, so this keeps a second cycle from
        // running beside the first.
        if (!IsFlying || actionShot.IsActive)
            return;

        actionShot = StartRoutine(DoActionShot());
        gunController.canAddParameterBonus = true;
    }

    private void SetUpStopActionShot()
    {
        // The routine can be cut off in mid-charge or mid-burst, before its own stopping steps, so
        // the gun and the aura are stopped here too.
        actionShot?.Stop();
        gunController.SetUpStopShot();
        gunController.canAddParameterBonus = false;
        energyAura.Stop();
    }

    private IEnumerator DoActionShot()
    {
        while (true)
        {
            yield return Wait.Seconds(gunController.timeDelayToShot);
            // With a limit of 3, the counts 1, 2 and 3 fire in one element. The next would be 4,
            // so it becomes 1 and the element changes first, making that burst the new element's
            // first of three.
            if (++countTimeShotToChangeElement > timeShotToChangeElement)
            {
                countTimeShotToChangeElement = 1;
                ChangeElement(SkillElementSwitchController.NextElement(gunController.currentElementOfBullet));
                yield return null;
            }

            energyAura.Play();
            // Silence holds the charge where it is and does not cancel it, so the remaining time
            // is still owed afterwards.
            for (var charge = 0f; charge < timeShowEnergy; charge += IsSilent ? 0 : Time.FixedDelta)
                yield return Wait.PhysicsStep;
            energyAura.Stop();

            gunController.SetUpShot();
            // Matters when the charge loop is skipped, as with timeShowEnergy at 0, because
            // nothing has then waited for the silence to end.
            if (IsSilent)
                gunController.PauseShot();
            yield return Wait.Seconds(timeShotDuration);
            gunController.SetUpStopShot();
        }
    }
}
