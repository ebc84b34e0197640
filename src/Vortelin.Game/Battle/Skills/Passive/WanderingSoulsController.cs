/*
 * Runs a ring of bullets through three states. SetUpIntro leaves None: it places the ring on the
 * mount, arms the souls and sends them to their near places; after IntroTime, SetUpRotateAround
 * enters Shot and the turning begins. From then on a touch swaps near and far through SendSouls.
 * DoActionFollowHost moves the ring itself meanwhile, so the souls are only moved by local
 * position. SetUpStopShot returns to None, which makes a new intro possible.
 */
namespace Vortelin.Game;

/// <summary>A ring of souls that circles the mount. A touch sends it out to a wider circle, or calls it back.</summary>
public sealed class WanderingSoulsController : PassiveSkillController<SkillWanderingSoulsValueLevelDetail>
{
    public enum State
    {
        None = 0,
        Intro = 1,
        Shot = 2,
    }

    private const float IntroTime = 1;
    private const float RangeChangeTime = 0.5f;
    private const float FollowSmoothing = 0.1f;

    public List<BulletController> souls = [];

    /// <summary>Each soul's place on the near ring.</summary>
    public List<Vector2> nearHolders = [];

    /// <summary>Each soul's place on the far ring.</summary>
    public List<Vector2> farHolders = [];

    /// <summary>Degrees a second, clockwise.</summary>
    public float rotSpeedWhenBeNearHost;
    public float rotSpeedWhenBeFarHost;

    private bool isFar;

    public State currentState { get; private set; }

    public float rotSpeed { get; private set; }

    public override void SetUpShot() => SetUpIntro();

    public void SetUpIntro()
    {
        if (!isInstalled || currentState != State.None)
            return;
        (currentState, Position, rotSpeed) = (State.Intro, host.Position, rotSpeedWhenBeNearHost);
        foreach (var soul in souls)
            soul.Node.SetActive(true);
        ArmSouls();
        SendSouls(far: false, IntroTime);
        After(IntroTime, SetUpRotateAround);
        StartRoutine(DoActionFollowHost());
    }

    public void SetUpRotateAround()
    {
        if (currentState != State.Intro)
            return;
        currentState = State.Shot;
        StartRoutine(DoActionRotateAround());
    }

    public void OnFingerDown(Vector2 position)
    {
        if (CheckLogicGamePlay.CheckCanLetTouchDownInGame(GamePlayManager.instance))
            SetOtherRange();
    }

    public void SetOtherRange()
    {
        // Touches during the intro are ignored, so they cannot cut the opening move short.
        if (currentState == State.Shot)
            SendSouls(!isFar, RangeChangeTime);
    }

    public void SetUpStopShot()
    {
        currentState = State.None;
        // The turning loop has no exit of its own and the following loop runs as long as the mount
        // exists, so without this the next intro would add a second pair.
        StopAllRoutines();
        Node.Rotation = 0;
        foreach (var soul in souls)
        {
            soul.Node.KillTweens();
            // Back to the centre, from where the next intro spreads them.
            soul.Node.LocalPosition = Vector2.Zero;
            soul.Node.SetActive(false);
        }
    }

    protected override void OnCreate() => SetUpStopShot();

    protected override void OnEnable() => TouchManager.Instance?.OnFingerDownEvent += OnFingerDown;

    protected override void OnDisable() => TouchManager.Instance?.OnFingerDownEvent -= OnFingerDown;

    protected override void Subscribe(IMountCallbackManager mountEvents)
    {
        mountEvents.onHideAndWaitToRevive += SetUpStopShot;
        // The ring is no child of the mount, and would stay behind in the field.
        mountEvents.onDestroy += () => this.OrNull()?.SetUpStopShot();
    }

    protected override void OnHostLevelUp()
    {
        foreach (var soul in souls)
            soul.bulletInfo.valueDetail.damageBasic = ShareOfHostDamage(Row.percentDamageBaseOnHost);
    }

    private void ArmSouls()
    {
        foreach (var soul in souls)
        {
            // Copies the mount's element too, so a soul keeps the one from this intro until the
            // next; a level-up refreshes only the damage.
            soul.bulletInfo.ArmForSkill(host, ShareOfHostDamage(Row.percentDamageBaseOnHost));
            soul.bulletInfo.valueDetail.armorPierceDamage = 1;
            soul.bulletInfo.callbackShowEffectHit = soul.AddEffectHit;
            soul.isInstalled = true;
        }
    }

    private void SendSouls(bool far, float seconds)
    {
        isFar = far;
        for (var i = 0; i < souls.Count; i++)
        {
            // Drops a move still under way, so a second touch turns the souls back from where they
            // are.
            souls[i].Node.KillTweens();
            // Both holder lists need an entry for each soul. The turning speed changes only when
            // the move completes, so the ring keeps its old speed on the way.
            souls[i]
                .Node.TweenLocalPosition(far ? farHolders[i] : nearHolders[i], seconds)
                .Eased(Ease.OutSine)
                .OnComplete(() => rotSpeed = far ? rotSpeedWhenBeFarHost : rotSpeedWhenBeNearHost);
        }
    }

    private IEnumerator DoActionRotateAround()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            // At 90 degrees a second and a step of 0.02 seconds, each pass takes off 1.8 degrees.
            Node.LocalRotation -= rotSpeed * Time.FixedDelta;
        }
    }

    private IEnumerator DoActionFollowHost()
    {
        var (velocity, view) = (Vector2.Zero, new ViewTravel());
        while (host != null)
        {
            Node.Move(view.Next());
            Position = Vector2.SmoothDamp(Position, host.Position, ref velocity, FollowSmoothing);
            yield return null;
        }
    }
}
