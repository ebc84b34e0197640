namespace Vortelin.Game;

/// <summary>
/// Anything that the player can pick up. It glides to a first point, falls under its own little physics, is drawn to
/// the mount when that comes near, and is collected when it touches the mount's body.
/// </summary>
public abstract partial class ItemController : Component, IUpdateItem, IDespawnListener
{
    public enum State
    {
        none = 0,
        follow = 1,
        absorbed = 2,
    }

    private const float AutoFollowDistance = 100;

    /// <summary>
    /// How far above the view's middle an item may be, in half heights of the view. Tossed coins and what drops from
    /// high above fall into view from there.
    /// </summary>
    private const float HeadRoom = 3;

    public required MyPhysic2DController myPhysic2DController;
    public ITemplate<EffectController>? effectCollectedPrefab;

    /// <summary>Says what was picked up.</summary>
    public ITemplate<EffectController>? notificationController;

    /// <summary>Whether a drop tosses it into the air.</summary>
    public bool canAddForce;

    /// <summary>Flies to the mount from anywhere.</summary>
    public bool autoFollow;
    public float distanceAutoAbsorbed = 2.5f;

    /// <summary>Thrown by a pet, which makes even gold go to its first point.</summary>
    public bool isFromPet30;

    public State state { get; private set; }

    public bool isInstalled { get; private set; }

    public bool canBeCollected { get; protected set; }

    /// <summary>Multiplies the worth of gold.</summary>
    public int ratioValue { get; private set; } = 1;

    public MyCollider2D Box => myPhysic2DController.myCollider;

    protected static GamePlayManager Battle => GamePlayManager.instance;

    protected static CollectionInfo Tally => Battle.collectionInfo;

    protected static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    protected virtual string CollectSound => Sounds.collectItem;

    protected virtual ITemplate<EffectController>? Notice => notificationController;

    /// <param name="moveToFirstPoint">Zero for none.</param>
    public virtual void Install(Vector2 moveToFirstPoint = default)
    {
        if (isInstalled)
            return;
        isInstalled = canBeCollected = true;
        myPhysic2DController.colliderNeedToCheck.Clear();
        JoinRegistry();
        if (FirstPointFor(moveToFirstPoint) is { } point)
            GlideTo(point);
        else
            StartChecking();
    }

    public void SetRatioValue(int ratio) => ratioValue = Math.Max(1, ratio);

    /// <summary>Collects the item, if the battle allows that right now; only then is the callback called.</summary>
    public virtual void XuLyAnItem(IMountController mount, Action? onFinished = null)
    {
        if (!CheckLogicGamePlay.CanCollectItem(this))
            return;
        canBeCollected = false;
        AudioManager.PlaySound(CollectSound);
        Battle.effectManager.CreateEffect(effectCollectedPrefab, Position);
        Battle.effectManager.CreateEffect(Notice, Position);
        if (!Battle.IsSettled)
            Apply(mount);
        onFinished?.Invoke();
        LeaveField();
    }

    /// <summary>Credits the item wherever it is, without a show.</summary>
    public void Gather(IMountController mount)
    {
        if (!canBeCollected)
            return;
        canBeCollected = false;
        Apply(mount);
        SelfDestruction();
    }

    public void SelfDestruction()
    {
        if (Node.ActiveSelf)
            Pool.Release(Node);
    }

    public virtual void ResetData()
    {
        if (isInstalled)
            LeaveRegistry();
        (state, target, ratioValue) = (State.none, null, 1);
        isInstalled = canBeCollected = isFromPet30 = false;
        steeredPicture?.speedMultiplier = 1;
        StopAllRoutines();
    }

    void IDespawnListener.OnDespawned() => ResetData();

    protected override void OnEnable() => UpdateManager.Instance?.Add(this);

    protected override void OnDisable() => UpdateManager.Instance?.Remove(this);

    /// <summary>Credits the item.</summary>
    protected abstract void Apply(IMountController mount);

    /// <summary>What becomes of the item once it has been collected.</summary>
    protected virtual void LeaveField() => SelfDestruction();

    protected virtual void JoinRegistry() => Battle.itemContainer.AddItem(this);

    protected virtual void LeaveRegistry() => Battle.itemContainer.RemoveItem(this);

    protected virtual IEnumerator CheckMyCollider()
    {
        distanceAutoAbsorbed = autoFollow ? AutoFollowDistance : ItemManager.goldDistance;
        while (true)
        {
            yield return null;
            if (Constant.IsOutOfCameraForItem(Position, Box.rect.Size, HeadRoom))
                SelfDestruction();
            else
                MeetCollectors();
        }
    }

    private void StartChecking() => StartRoutine(CheckMyCollider());

    private void MeetCollectors()
    {
        var collectors = myPhysic2DController.colliderNeedToCheck;
        collectors.RemoveAll(static box => box == null);
        foreach (var box in collectors)
        {
            if (!box.Node.IsActive || !box.IsOverLap(Box))
                continue;
            if (box.Tag == Tags.Player && Battle.Mount is { } mount)
            {
                XuLyAnItem(mount);
                return;
            }
            if (box.Tag == Tags.MagnetAura && state == State.none)
                SetUpAbsorbed(box.Node.Parent);
        }
    }
}
