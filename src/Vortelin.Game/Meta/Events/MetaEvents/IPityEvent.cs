namespace Vortelin.Game;

/// <summary>An event whose featured prizes grow likelier with every roll that misses them.</summary>
public interface IPityEvent
{
    /// <summary>Whether a roll made now is one of the event's.</summary>
    bool TakesRolls { get; }

    void ApplyWeightModifier();

    void LoadWeightData(RewardCollectInfo pool);
}
