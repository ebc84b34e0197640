namespace Vortelin.Game;

/// <summary>What a mover asks for at a point of its movement.</summary>
public enum ActionEnemyBehaviour
{
    NONE = 0,
    ATTACK = 1,
}

/// <summary>A scripted group or enemy point, as its mover sees it.</summary>
public interface IMoverListener
{
    void BehaviourOnNeedAttack();

    void BehaviourOnBecomeImmortal();

    void BehaviourOnBecomeNormal();

    void BehaviourOnFreeAttack();

    void BehaviourOnFollowGroup();

    void BehaviourOnCompleted();
}

/// <summary>One movement of a mover, and how the enemies behave during it.</summary>
public abstract class MoverStep
{
    public int _countLoop;
    public ActionEnemyBehaviour _actionOnStart;
    public ActionEnemyBehaviour _actionOnCompleteOneLoop;
    public ActionEnemyBehaviour _actionOnComplete;
    public float _delayPlayTime;
    public bool _immortalInPath;
    public bool _canFreeAttack;
}

/// <summary>Moves its node through a sequence of steps, and says when the enemies on it should attack.</summary>
public abstract class BaseEnemyBehaviourController : Component
{
    public event Action? OnNeedAttack;

    public event Action? OnCompleted;

    public event Action? OnBecomeImmortal;

    public event Action? OnBecomeNormal;

    public event Action? OnFreeAttack;

    public event Action? OnFollowGroup;

    public abstract void Run();

    public abstract void ForceStop();

    public void RunFor(IMoverListener listener)
    {
        OnNeedAttack += listener.BehaviourOnNeedAttack;
        OnCompleted += listener.BehaviourOnCompleted;
        OnBecomeImmortal += listener.BehaviourOnBecomeImmortal;
        OnBecomeNormal += listener.BehaviourOnBecomeNormal;
        OnFreeAttack += listener.BehaviourOnFreeAttack;
        OnFollowGroup += listener.BehaviourOnFollowGroup;
        Run();
    }

    protected void Begin(MoverStep step)
    {
        (step._immortalInPath ? OnBecomeImmortal : OnBecomeNormal)?.Invoke();
        (step._canFreeAttack ? OnFreeAttack : OnFollowGroup)?.Invoke();
        Perform(step._actionOnStart);
    }

    protected void Perform(ActionEnemyBehaviour action)
    {
        if (action == ActionEnemyBehaviour.ATTACK)
            OnNeedAttack?.Invoke();
    }

    protected void Complete() => OnCompleted?.Invoke();
}
