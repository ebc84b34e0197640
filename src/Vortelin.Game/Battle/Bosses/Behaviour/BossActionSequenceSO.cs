namespace Vortelin.Game;

/// <summary>A branch of a boss's script, which decides which of its children run and in what order.</summary>
public sealed class BossActionSequenceSO : IBossActionSO
{
    public enum ExecuteMode
    {
        Sequential = 0,
        Random = 1,
        RandomWithPriority = 2,
    }

    public ExecuteMode executeMode;

    /// <summary>In the random modes, only the first child drawn runs.</summary>
    public bool randomOneTime;
    public IBossActionSeqCondition? condition;
    public List<IBossActionSO?> actions = [];

    /// <summary>The children of one run, drawn afresh.</summary>
    public IEnumerable<IBossActionSO?> ChooseChildren() =>
        executeMode switch
        {
            ExecuteMode.Sequential => actions,
            ExecuteMode.Random => Draw(_ => 1),
            ExecuteMode.RandomWithPriority => Draw(child => (int)(child?.priority ?? 0)),
            _ => [],
        };

    private IEnumerable<IBossActionSO?> Draw(Func<IBossActionSO?, int> weightOf) =>
        actions
            .SelectMany((child, index) => Enumerable.Repeat(index, weightOf(child)))
            .Shuffled()
            .Distinct()
            .Take(randomOneTime ? 1 : actions.Count)
            .Select(index => actions[index]);
}
