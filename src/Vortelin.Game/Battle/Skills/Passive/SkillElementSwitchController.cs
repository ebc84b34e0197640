/*
 * Turns accepted touches into element switches. OnFingerDown lets the first one pass and hands
 * later ones to SwitchElement, which starts DoActionSwitchElement unless one is already running or
 * the mount is silenced. That routine pauses the main gun, changes the element, waits, fires the
 * burst gun of the new element and resumes the main gun. OnInstall has to prepare the guns first,
 * so both entry points test isInstalled.
 */
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Game;

/// <summary>Every touch after the first turns the mount to the next element, and fires a burst of it.</summary>
public sealed class SkillElementSwitchController : PassiveSkillController<SkillElementSwitchValueLevelDetail>
{
    private const float SwitchTime = 1;

    public required AuraRingLifeController aura;
    public required IGunController gunFireElement;
    public required IGunController gunWaterElement;
    public required IGunController gunWoodElement;

    private Routine? actionSwitchElement;
    private bool firstTouch;
    private bool isSilent;

    /// <summary>
    /// Built on first use and then kept, so a gun field assigned later would not reach this array.
    /// </summary>
    private IGunController[] Guns => field ??= [gunFireElement, gunWaterElement, gunWoodElement];

    /// <summary>
    /// The cycle is fire, water, wood, fire. Unknown counts as fire, so it also goes to water; an
    /// element outside the cycle comes back unchanged.
    /// </summary>
    public static Element NextElement(Element element) =>
        element switch
        {
            Element.unknown or Element.fire => Element.water,
            Element.water => Element.wood,
            Element.wood => Element.fire,
            _ => element,
        };

    public void OnFingerDown(Vector2 position)
    {
        // A touch refused here or below leaves firstTouch as it was, so it does not use up the
        // free first touch.
        if (!isInstalled || !CheckLogicGamePlay.IsFlying(host))
            return;
        if (!CheckLogicGamePlay.CheckCanLetTouchDownInGame(GamePlayManager.instance))
            return;
        if (firstTouch)
            SwitchElement();
        firstTouch = true;
    }

    /// <summary>
    /// Null means that no switch began; a touch during a running switch is dropped, not queued.
    /// </summary>
    public Routine? SwitchElement() =>
        !isInstalled || isSilent || actionSwitchElement.IsActive
            ? null
            : actionSwitchElement = StartRoutine(DoActionSwitchElement());

    public void SetUpStopShot()
    {
        actionSwitchElement?.Stop();
        aura.Node.SetActive(false);
        isSilent = false;
    }

    protected override void OnCreate() => aura.Node.SetActive(false);

    protected override void OnEnable() => TouchManager.Instance?.OnFingerDownEvent += OnFingerDown;

    protected override void OnDisable() => TouchManager.Instance?.OnFingerDownEvent -= OnFingerDown;

    protected override void Subscribe(IMountCallbackManager mountEvents)
    {
        mountEvents.onBeginSilent += () => isSilent = true;
        mountEvents.onFinishSilent += () => isSilent = false;
        mountEvents.onHideAndWaitToRevive += SetUpStopShot;
    }

    protected override void OnInstall()
    {
        if (host.gunController is GunParticleController mainGun)
            mainGun.canSwitchElementBullet = true;
        host.gunController.RefreshCurrentBullet();
        foreach (var gun in Guns)
            gun.Install(host, 1);
        OnHostLevelUp();
    }

    protected override void OnHostLevelUp()
    {
        foreach (var gun in Guns)
            gun.basicDamage = ShareOfHostDamage(Row.percentDamageFromHost);
    }

    private IEnumerator DoActionSwitchElement()
    {
        host.gunController.PauseShot();
        TurnTo(NextElement(host.element));
        // Counts physics steps, so a silence is noticed within one step; at 0.02 seconds a step
        // this takes about 50 passes.
        for (var waited = 0f; waited < SwitchTime; waited += Time.FixedDelta)
        {
            yield return Wait.PhysicsStep;
            // The end of the silence resumes the main gun.
            if (isSilent)
                yield break;
        }
        // The mount may have stopped flying during the wait; then the burst is skipped, but the
        // main gun still resumes.
        if (CheckLogicGamePlay.IsFlying(host))
            GunOf(host.element)?.SetUpShot();
        yield return null;
        host.gunController.ResumeShot();
        if (host is { mountDetail.mountType: IMountInfo.MountType.Brivel_09, isPartner: false })
            GamePlayManager.instance.collectionInfo.riradudaSwitchElementCount++;
    }

    private void TurnTo(Element element)
    {
        host.element = element;
        host.gunController.currentElementOfBullet = element;
        host.gunController.RefreshCurrentBullet();
        aura.Run(element);
        AudioManager.PlaySound(Sounds.usingSkillSwitchElement);
    }

    private IGunController? GunOf(Element element) =>
        element switch
        {
            Element.unknown or Element.fire => gunFireElement,
            Element.water => gunWaterElement,
            Element.wood => gunWoodElement,
            _ => null,
        };
}
