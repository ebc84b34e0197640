namespace Vortelin.Game;

// The limbs of a boss that has several.
public sealed partial class BossBehaviorController
{
    public List<IMegaBossUnderlingController> underlings = [];

    /// <summary>Runs on every limb whenever the behaviour starts.</summary>
    public IBossActionSO? initUnderlingAction;

    /// <summary>Runs on every limb at the end of a segment.</summary>
    public IBossActionSO? cancelUnderlingAction;

    /// <summary>What the script can have a limb do, by index.</summary>
    public List<BossActionSequenceSO> underlingBehaviors = [];

    public IEnumerator ExecuteUnderlingAction(int underlingIndex, int actionIndex)
    {
        if (underlings.ElementAtOrDefault(underlingIndex) is not { } underling)
            Log.Warning($"Underling index out of range: {underlingIndex}");
        else if (underlingBehaviors.ElementAtOrDefault(actionIndex) is not { } action)
            Log.Warning($"Action index out of range: {actionIndex}");
        else
            yield return ControllerOf(underling).DoActionSequence(action);
    }

    /// <summary>Takes the limbs out of the battle along with their boss, ready for its next life.</summary>
    public void RemoveUnderlings()
    {
        foreach (var underling in underlings)
        {
            underling.DestroyEnemy();
            underling.ResetData();
        }
    }

    private static BossBehaviorController ControllerOf(IMegaBossUnderlingController underling) =>
        underling.bossBehaviorController ??= underling.Node.Attach(
            new BossBehaviorController { bossController = underling }
        );

    private void InstallUnderling(IMegaBossUnderlingController underling)
    {
        underling.Install(bossController.hpLevel, bossController.atkLevel, 0);
        ControllerOf(underling)._coroutineOwner = underling.useParentBossBehavior ? ownTag : null;
        underling.parentBoss = bossController;
        underling.Run();
        KeepBulletsOf(underling);
    }

    private void RunOnUnderlings(IEnumerable<IMegaBossUnderlingController> chosen, IBossActionSO? action)
    {
        foreach (var underling in chosen)
            Run(ControllerOf(underling).DoActionSequence(action));
    }

    private void DetachUnderlings()
    {
        foreach (var underling in underlings.Where(underling => underling is { DetachFromParent: true, IsAlive: true }))
        {
            underling.Node.SetActive(true);
            underling.Node.SetParent(bossController.Node.Parent);
        }
    }

    /// <summary>Their boss is hidden when they are run, and each of its segments stops them.</summary>
    private void StartFreeUnderlings()
    {
        foreach (
            var underling in underlings.Where(underling =>
                underling is { FreeMode: true, IsAlive: true, Node.IsActive: true }
            )
        )
        {
            if (!ControllerOf(underling)._isStarted)
                ControllerOf(underling).StartBehavior();
        }
    }

    private void RecallUnderlings()
    {
        foreach (var underling in underlings.Where(underling => underling.DetachFromParent))
        {
            underling.Node.SetActive(false);
            underling.Node.SetParent(bossController.Node);
        }
    }

    private void HaltUnderlings()
    {
        foreach (var underling in underlings)
        {
            underling.canBeDamaged = ControllerOf(underling)._isStarted = false;
            underling.RefreshState();
            Scheduler.Stop(ControllerOf(underling).ownTag);
        }
    }
}
