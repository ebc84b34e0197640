/*
 * Holds the data of one boss script and turns it into the behavior controller that runs it.
 * BossBuilder.AddScript loads the table, calls Drive, and then attaches the result to the boss's
 * node.
 */
namespace Vortelin.Content;

/// <summary>A table of "bosses/scripts": all that a scripted boss does. The members are those of its controller.</summary>
public sealed class BossScript
{
    public required BossActionSequenceSO bossActionSequence;
    public List<int> hpSegments = [];
    public string? cancelAnimationName;
    public IBossActionSO? cancelBehavior;
    public float cancelWaitTime = 1;
    public List<BossBehaviorController.BossVariable> variables = [];
    public IBossActionSO? initUnderlingAction;
    public IBossActionSO? cancelUnderlingAction;
    public List<BossActionSequenceSO> underlingBehaviors = [];
    public BossSegmentDropData? segmentDropData;
    public float rewardBonusMultiplier;

    /// <summary>Named pieces for the rest of the table to refer to.</summary>
    public List<IBossActionSO> pieces = [];

    /// <summary>
    /// Also sets the controller on the boss, but leaves attaching it to the caller. The variables
    /// are copied, so a fight that changes them leaves this table's values alone; the lists and
    /// actions are handed over as they are, so a change to them would show here too. The pieces
    /// aren't passed on.
    /// </summary>
    public BossBehaviorController Drive(IBossController boss) =>
        boss.bossBehaviorController = new()
        {
            bossController = boss,
            bossActionSequence = bossActionSequence,
            hpSegments = hpSegments,
            cancelAnimationName = cancelAnimationName,
            cancelBehavior = cancelBehavior,
            cancelWaitTime = cancelWaitTime,
            variables = variables.ConvertAll(variable => variable.Copy()),
            initUnderlingAction = initUnderlingAction,
            cancelUnderlingAction = cancelUnderlingAction,
            underlingBehaviors = underlingBehaviors,
            segmentDropData = segmentDropData,
            rewardBonusMultiplier = rewardBonusMultiplier,
        };
}
