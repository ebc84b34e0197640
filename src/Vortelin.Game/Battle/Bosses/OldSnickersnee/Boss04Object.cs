namespace Vortelin.Game;

/// <summary>The crab boss's figure.</summary>
public sealed class Boss04Object : BossView
{
    public const string ShootTrigger = "Shoot";
    public const string HideTrigger = "Hide";
    public const string UnhideTrigger = "Unhide";

    /// <summary>The clip in which it falls apart.</summary>
    public string triggerDie = "TriggerDie";

    /// <summary>What it loses then, in this order.</summary>
    public List<Node> listDestroyPart = [];

    private Action<int>? callbackOnDestroyPart;

    /// <summary>Falls apart, and tells of each part that comes off. Nothing in its fight asks for it.</summary>
    public IEnumerator Die(Action<int>? newCallbackOnDestroyPart)
    {
        callbackOnDestroyPart = newCallbackOnDestroyPart;
        return Play(triggerDie);
    }

    /// <summary>For the events of that clip.</summary>
    public void OnDestroyPart(int index)
    {
        listDestroyPart.ElementAtOrDefault(index)?.SetActive(false);
        callbackOnDestroyPart?.Invoke(index);
    }

    /// <summary>Whole again, and out of its shell.</summary>
    public void StartReset()
    {
        listDestroyPart.ForEach(part => part.SetActive(true));
        animator.PlayNow(nameof(AnimatorConstants.Idle));
    }

    public IEnumerator Shoot() => Play(ShootTrigger);

    public IEnumerator Hide() => Play(HideTrigger);

    public IEnumerator Unhide() => Play(UnhideTrigger);
}
