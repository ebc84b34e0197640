namespace Vortelin.Game;

/// <summary>
/// The "gun" of a pet that rams. It sits on the pet's own node, rushes it at enemies and brings it back.
/// </summary>
public sealed class ButtController : IGunController
{
    public enum SubState
    {
        none = 0,
        push = 1,
        comeBack = 2,
    }

    public const int Endless = -1;
    private const float ArrivalDistance = 0.1f;
    private const float StraightenSeconds = 0.1f;

    /// <summary>Its main collider must be on a child of the pet, tagged as a pet.</summary>
    public readonly IBulletInfo myBulletInfo = new() { style = IBulletInfo.BulletStyle.pet };
    public SubState currentSubState;

    /// <summary>The rams after which the gun stops by itself.</summary>
    public int numButtLoop = Endless;
    public float rangePush;
    public FindTargetController? findTargetController;

    /// <summary>The part that points the ram; without one the pet's own heading counts.</summary>
    public Node? compass;
    public bool pushAtTarget;
    public float speedPush;
    public float speedComeback;
    public Node? auraAttack;
    public ParticleEmitter? trail;
    public ITemplate? effectHit;
    public ITemplate? effectCritical;
    public ITemplate? explosionBonus;
    public Action? callbackStartPush;
    public Action? callbackPushFinished;
    public Action? callbackComeBackFinished;
    public Node? targetLocked;

    private int countTimeButt;
    private Tween? pushTween;
    private Routine? attack;

    public override TypeGun typeGun => TypeGun.butt;
    public IPetController myPetController => field ??= Node.Require<IPetController>();
    public Node myCompass => compass ?? Node;

    /// <summary>Nothing in the game uses it at present.</summary>
    public float timeDelayToButt => timeDelayToShot;

    public void SetTarget(Node? target) => targetLocked = target;

    public override void SetInfoAgain() => myBulletInfo.Init(this, false);

    public override void ResetData()
    {
        base.ResetData();
        myBulletInfo.ResetData();
        currentSubState = SubState.none;
        canShot = false;
        targetLocked = null;
        callbackStartPush = null;
        callbackPushFinished = null;
        callbackComeBackFinished = null;
        pushTween?.Kill();
        ShowRush(false);
        myCompass.LocalRotation = 0;
        Node.LocalRotation = 0;
    }

    public override void SetUpShot()
    {
        if (!TryStartShooting())
            return;
        countTimeButt = 0;
        // A stop lets the ram under way finish; if it still has not, that routine simply goes on.
        if (!attack.IsActive || currentSubState == SubState.none)
        {
            attack?.Stop();
            attack = StartRoutine(DoActionAttack());
        }
    }

    public void AddEffectHit(Node? target, Vector2 position) => HitEffects.ShowHit(effectHit, target, position);

    public void AddEffectCritical(Node? target, Vector2 position) =>
        HitEffects.ShowCritical(effectCritical, target, position);

    public void AddEffectExplode(IBulletInfo record, Node? target, Vector2 position)
    {
        // The explosion copies the style, and must not wait for the pet's leave to hurt as the ram does.
        var ramStyle = record.style;
        record.style = IBulletInfo.BulletStyle.explosion;
        HitEffects.Explode(explosionBonus, record, target, position);
        record.style = ramStyle;
    }

    private IEnumerator DoActionAttack()
    {
        while (state == State.shot && numButtLoop != 0)
        {
            var mayAttack = CheckLogicGamePlay.CanAttack(this);
            var rams = mayAttack && (!pushAtTarget || FindTarget());
            if (rams)
            {
                AnnounceShot();
                yield return DoActionPush();
                yield return DoActionComeBack();
            }
            if (mayAttack && numButtLoop > 0 && ++countTimeButt >= numButtLoop)
                break;
            yield return rams ? Wait.Seconds(ShotGap) : Wait.PhysicsStep;
        }
        SetUpStopShot();
    }

    private bool FindTarget()
    {
        if (findTargetController != null)
            targetLocked = findTargetController.LockedOrNearest();
        return Targets.IsLive(targetLocked);
    }

    private IEnumerator DoActionPush()
    {
        currentSubState = SubState.push;
        ArmRecord();
        myPetController.canMakeDamage = true;
        myPetController.canFollow = false;

        // Off for a frame, so that enemies that touch the pet already are hit anew.
        myBulletInfo.mainCollider?.Node.SetActive(false);
        yield return null;
        myBulletInfo.mainCollider?.Node.SetActive(true);
        ShowRush(true);

        if (AimRush() is not { } distance)
            yield break;
        callbackStartPush?.Invoke();
        var end = Position + Heading.Ahead(myCompass.Rotation, distance);
        pushTween = Node.TweenPosition(end, distance / speedPush);
        yield return pushTween.WaitForEnd();

        callbackPushFinished?.Invoke();
        myBulletInfo.ReportIfMissed();
    }

    /// <summary>The length of the rush; null when its target is gone or out of reach.</summary>
    private float? AimRush()
    {
        if (!pushAtTarget)
            return rangePush;
        if (!Targets.IsLive(targetLocked) || Vector2.Distance(Position, targetLocked.Position) > rangePush)
            return null;
        myCompass.Rotation = Heading.Towards(myCompass.Position, targetLocked.Position);
        return Vector2.Distance(Position, targetLocked.Position);
    }

    private void ArmRecord()
    {
        myBulletInfo.ResetData();
        myBulletInfo.Init(this, true);
        myBulletInfo.myCompass = myCompass;
        myBulletInfo.callbackShowEffectHit = AddEffectHit;
        myBulletInfo.callbackShowEffectCritical = AddEffectCritical;
        if (myBulletInfo.canExplode)
            myBulletInfo.callbackCreateExplosion = AddEffectExplode;
        if (!myBulletInfo.canPenetrated)
            myBulletInfo.callbackHitEnemy += StopAtFirstHit;
    }

    private void StopAtFirstHit(Node enemy)
    {
        if (myBulletInfo.canExplode)
            myPetController.canMakeDamage = false;
        pushTween?.Kill();
    }

    private IEnumerator DoActionComeBack()
    {
        currentSubState = SubState.comeBack;
        myPetController.canMakeDamage = false;
        ShowRush(false);
        Node.TweenRotation(0, StraightenSeconds);
        do
        {
            yield return Wait.PhysicsStep;
            if (myPetController.objFollow == null)
            {
                currentSubState = SubState.none;
                yield break;
            }
            Position = Vector2.MoveTowards(
                Position,
                myPetController.objFollow.Position,
                speedComeback * Time.FixedDelta
            );
        } while (Vector2.Distance(Position, myPetController.objFollow.Position) >= ArrivalDistance);

        Position = myPetController.objFollow.Position;
        myPetController.canFollow = true;
        currentSubState = SubState.none;
        myBulletInfo.ResetData();
        callbackComeBackFinished?.Invoke();
    }

    private void ShowRush(bool isRushing)
    {
        auraAttack?.SetActive(isRushing);
        if (isRushing)
            trail?.Play();
        else
            trail?.Stop();
    }
}
