namespace Vortelin.Game;

/// <summary>A wave, or anything that a wave can hold: an enemy, another wave, a conversation.</summary>
public interface IWaveController
{
    /// <summary>Called once, when it is over.</summary>
    Action<IWaveController>? OnFinished { set; }

    /// <param name="hpLevel">The hit-point level.</param>
    /// <param name="atkLevel">The attack level.</param>
    /// <param name="index">The base of its drawing order.</param>
    void Install(int hpLevel, int atkLevel, int index);

    void Run();

    void Retreat();
}
