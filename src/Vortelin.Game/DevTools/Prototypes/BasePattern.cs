using Vortelin.Game;

namespace Tallowfern.Test;

/// <summary>A group of monsters in a prototype wave.</summary>
public abstract class BasePattern
{
    public float _delayAfterPattern;

    public abstract void Spawn(int hpLevel, int atkLevel);
}

/// <summary>One of the game's own wave patterns, in a prototype wave.</summary>
public sealed class PatternOldStyle : BasePattern
{
    public required ITemplate _patternOld;

    public override void Spawn(int hpLevel, int atkLevel)
    {
        var wave = Pools.Waves.SpawnNode(_patternOld).Require<IWaveController>();
        wave.Install(hpLevel, atkLevel, index: 0);
        wave.Run();
    }
}
