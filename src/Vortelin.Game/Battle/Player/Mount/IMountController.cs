/*
 * Holds a mount's battle state and runs its entry, shooting, status effects and victorious exit.
 * SetUpIntro brings an installed mount from none to intro, SetUpFly makes it steerable, and
 * MoveOverScreen sends a flying mount away. Calls that come in the wrong state, or before
 * installation, return without effect or callback. MountMovermentController reads canTouch and
 * IsOnField to decide whether a finger may steer, so these must stay in step with currentState.
 */
namespace Vortelin.Game;

/// <summary>The player's mount in battle. <see cref="PlayerManager"/> builds and installs it.</summary>
public abstract partial class IMountController(MountParts parts) : ICharacterController
{
    /// <summary>
    /// SetUpIntro accepts only none. SetUpFly accepts none, intro and waitToRevive, so a mount in
    /// die has to reach waitToRevive before it can fly again.
    /// </summary>
    public enum State
    {
        none = 0,
        intro = 1,
        fly = 2,
        die = 3,
        waitToRevive = 4,
    }

    private const float IntroTime = 1;
    private const float IntroHeightAboveBottom = 2;
    private const float ExitTime = 1;
    private const float ExitDistance = 24;
    private const float BerserkAnimatorSpeed = 2;

    public readonly AuraOfPcPlayer aura = new();
    public readonly CharactorParameterBonus parameterBonus = new();
    public readonly List<IPetController> myPets = [];

    public State currentState;

    /// <summary>Counts hits: each takes one, whatever its damage.</summary>
    public float hp;
    public bool isPartner;
    public bool isMountInterChange;
    public bool canTouch;
    public bool immortal;

    /// <summary>Neither gas nor bubbles hinder the mount.</summary>
    public bool isImmune;

    /// <summary>The gun's level: the mount's own, plus the levels gained in this battle.</summary>
    public int currentLevelOfMount;
    public GunInfo? gunInfo;
    public IBrivelSkillController? currentActiveSkill;
    public AuraController? auraBerserk;

    /// <summary>
    /// MoveOverScreen leaves currentState at fly, so this flag is what makes IsOnField false after
    /// the exit.
    /// </summary>
    private bool hasLeftField;

    /// <summary>
    /// Reading it before a gun is assigned throws, so Shoot, StopShooting and SetAtkSpeed need the
    /// gun in place first.
    /// </summary>
    public IGunController gunController
    {
        get => field ?? throw new InvalidOperationException($"{Node.Name} has not been given its gun.");
        set;
    }

    public MountDetail mountDetail
    {
        get => field ?? throw new InvalidOperationException($"{Node.Name} is not installed.");
        private set;
    }

    public MountMovermentController movermentController => parts.movermentController;
    public IMountCallbackManager myCallbackManager => parts.myCallbackManager;
    public Animator myAnimator => parts.myAnimator;
    public Bound bound => parts.bound;
    public List<Renderer> myBodyPartRenderers => parts.myBodyPartRenderers;
    public Node slotPetOnLeft => parts.slotPetOnLeft;
    public Node slotPetOnRight => parts.slotPetOnRight;
    public Collider myMainCollider => parts.myMainCollider;
    public MyCollider2D myVirtualCollider => parts.myVirtualCollider;
    public MyCollider2D myMagnetAura => parts.myMagnetAura;
    public ITemplate gunPrefab => parts.gunPrefab;
    public Vector2 posOfGun => parts.posOfGun;
    public ExplosionLauncherController? explosionReviveLauncher => parts.explosionReviveLauncher;
    public EffectOfPcPlayer effects => parts.effects;
    public TimeDurationOfMountState timeDurationOfState => Team.timeDurationOfState;

    /// <summary>False while the mount is parked out of sight, and once it has flown off in victory.</summary>
    public bool IsOnField => currentState is State.intro or State.fly && !hasLeftField;

    /// <summary>
    /// Looked up on each read rather than stored, so the mount doesn't hold on to the managers of
    /// an earlier battle.
    /// </summary>
    private static GamePlayManager Battle => GamePlayManager.instance;
    private static PlayerManager Team => Battle.playerManager;
    private static GamePlayModeInfo Mode => Battle.currentGamePlayInfo;
    private static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    /// <summary>
    /// Not the opposite of IsOnField: a mount in none, or one that has flown off in victory, is
    /// neither down nor on the field.
    /// </summary>
    private bool IsDown => currentState is State.die or State.waitToRevive;

    protected override void OnCreate()
    {
        // Keeps one alpha for each renderer, in the same order, so the two lists match by index
        // only while myBodyPartRenderers keeps its order and length.
        saveAlphaBodyPartRenderers = myBodyPartRenderers.ConvertAll(part => part.Alpha);
        aura.CreateUnder(Node);
    }

    /// <summary>Flies in from below, and stops a little above the bottom of the view.</summary>
    public virtual void SetUpIntro(Action? onFinished)
    {
        // A refused call drops onFinished without invoking it, so the caller can't count on the
        // callback to move the battle on.
        if (!isInstalled || currentState != State.none)
            return;

        currentState = State.intro;
        // With a half height of 10, the mount stops 8 below the middle of the view, which is 2
        // above its bottom edge.
        var drop = Constant.HalfSizeOfCamera().Y - IntroHeightAboveBottom;
        // The tween runs on the place within the view and adds the camera's position at each step,
        // so the mount keeps its course while the camera moves. The state stays at intro when it
        // ends; SetUpFly must still be called.
        Tween
            .To(
                () => CameraController.PlaceInView(Node),
                place => Position = CameraController.CameraPosition + place,
                Vector2.Down * drop,
                IntroTime
            )
            .Eased(Ease.OutBack)
            .For(Node)
            .OnComplete(onFinished);
    }

    public virtual void SetUpFly()
    {
        if (!isInstalled || currentState is State.fly or State.die)
            return;

        currentState = State.fly;
        // Raises onShot without starting the main gun; Shoot does both.
        myCallbackManager.onShot?.Invoke();
        canTouch = true;
    }

    /// <summary>The victor's exit through the top of the view.</summary>
    public void MoveOverScreen()
    {
        if (!isInstalled || currentState != State.fly)
            return;

        // Routines stop before the fields below are set, so none of them can change those values
        // during the exit.
        StopAllRoutines();
        StopBlinking();
        canTouch = false;
        immortal = true;
        // Clearing canTouch blocks new finger presses, but onDragging checks only IsOnField, so
        // this flag is what keeps a held finger from pulling the mount back.
        hasLeftField = true;
        Node.TweenY(Position.Y + ExitDistance, ExitTime).Eased(Ease.InSine);
    }

    /// <summary>
    /// Switches the steering component as well, which drops its finger events when disabled.
    /// SetCanTouch changes only the flag, and a drag already under way can still move the mount.
    /// </summary>
    public void SetMovementEnabled(bool enable)
    {
        canTouch = enable;
        movermentController.Enabled = enable;
    }

    public void SetCanTouch(bool value) => canTouch = value;

    public void SetImmune(bool value) => isImmune = value;

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool IsCanAttack() => !isSilent && currentState == State.fly;

    public Node GetSlotTransform(bool isLeft) => isLeft ? slotPetOnLeft : slotPetOnRight;

    public void AddToMyListPet(IPetController pet, bool isShowEffect)
    {
        // Duplicates aren't checked: a pet added twice is listed twice, and RemoveFromMyListPet
        // takes out one entry at a time.
        myPets.Add(pet);
        if (isShowEffect)
            Battle.effectManager.CreateEffect(effects.effectTakeNewPet, pet.Position, parent: pet.Node);
    }

    public void RemoveFromMyListPet(IPetController pet) => myPets.Remove(pet);

    public void Shoot()
    {
        gunController.SetUpShot();
        myCallbackManager.onShot?.Invoke();
    }

    public void StopShooting()
    {
        gunController.SetUpStopShot();
        myCallbackManager.onStopShooting?.Invoke();
    }

    /// <summary>Scales both the gun's rate of fire and its bullets' speed.</summary>
    public bool SetAtkSpeed(float speed)
    {
        gunController.SetAttackSpeedMultiplier(speed);
        gunController.SetSpeedOfBulletMultiplier(speed);
        return true;
    }

    /// <summary>
    /// The two flags are cleared even on a mount that isn't installed, while the berserk reset
    /// checks for installation itself.
    /// </summary>
    public virtual void ResetStatus()
    {
        hasShotSlowly = false;
        isSilent = false;
        SetUpFinishEffectStatusBerserk();
    }

    public override void SetUpEffectStatusBerserk()
    {
        if (!isInstalled)
            return;

        myAnimator.Speed = BerserkAnimatorSpeed;
        auraBerserk?.SetVisible();
    }

    public override void SetUpFinishEffectStatusBerserk()
    {
        if (!isInstalled)
            return;

        // Returns to the normal speed of 1, not to whatever speed was set before berserk began.
        myAnimator.Speed = 1;
        auraBerserk?.Hide();
    }
}
