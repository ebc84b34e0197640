namespace Vortelin.Game;

/// <summary>A decoy: enemies aim at it rather than at the mount, until its time or its hit points run out.</summary>
public class PuppetController : GuardController, IDespawnListener
{
    public enum State
    {
        none = 0,
        die = 1,
    }

    private const float SeedScale = 0.2f;
    private const float GrowTime = 0.3f;
    private const float DepthStep = 0.2f;
    private const float DeepestDepth = 100;

    /// <summary>The next decoy's depth; each has its own, so that overlapping ones keep their order.</summary>
    private static float posZ;

    public State currentState;

    /// <summary>The box that decides whether enemies can see the decoy.</summary>
    public Vector2 size = Vector2.One;
    public ITemplate? effDiePrefab;
    public float timeToSelfDestruction;
    public int hp;
    public bool isInstalled;

    private Routine? actionWaitToSelfDestruction;

    protected override bool IsGuarding => isInstalled && Node.IsActive && currentState != State.die;

    protected override void OnCreate() => Node.Scale = new Vector2(SeedScale);

    protected override void OnDestroy() => posZ = 0;

    public void Install(float timeToSelfDestruction, int hp)
    {
        if (isInstalled)
            return;

        this.timeToSelfDestruction = timeToSelfDestruction;
        this.hp = hp;
        Node.Depth = posZ;
        posZ = posZ + DepthStep > DeepestDepth ? 0 : posZ + DepthStep;
        isInstalled = true;
        GamePlayManager.instance.playerManager.AddNewPuppet(this);
    }

    /// <summary>Spawns a decoy and lets it grow.</summary>
    public static PuppetController Place(
        ITemplate<PuppetController> decoy,
        Vector2 position,
        float lifetime,
        int hp,
        Ease growth = Ease.InSine
    )
    {
        var puppet = Pools.Effects.Spawn(decoy, position, rotation: 0);
        puppet.Install(lifetime, hp);
        puppet.SetUpAppear(growth);
        return puppet;
    }

    /// <summary>Grows to full size; the decoy's time runs from then.</summary>
    public void SetUpAppear(Ease ease)
    {
        if (isInstalled)
            Node.TweenScale(1, GrowTime).Eased(ease).OnComplete(StartLife);
    }

    public void TakeDamage(int hpLost)
    {
        if (!IsGuarding)
            return;

        hp = Math.Max(0, hp - hpLost);
        if (hp == 0)
            SelfDestruction();
    }

    public virtual void SelfDestruction()
    {
        if (!IsGuarding)
            return;

        currentState = State.die;
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.monsterDie);
        GamePlayManager.instance.effectManager.CreateEffect(effDiePrefab, Position);
        Pool.Release(Node);
    }

    public void OnDespawned()
    {
        GamePlayManager.instance.playerManager.RemoveFromListPuppet(this);
        StopAllRoutines();
        actionWaitToSelfDestruction = null;
        currentState = State.none;
        isInstalled = false;
        Node.Scale = new Vector2(SeedScale);
    }

    protected override void TakeHit(Vector2 position)
    {
        base.TakeHit(position);
        TakeDamage(1);
    }

    private void StartLife() => actionWaitToSelfDestruction ??= After(timeToSelfDestruction, SelfDestruction);
}
