namespace Vortelin.Game;

/// <summary>How strongly shots apply a status effect at their owner's level. Chances are in percent.</summary>
public abstract class IStatusEffectInfo
{
    public int level = 1;
    public int levelEvolution = 1;

    public void Init(int _level) => level = _level;

    public void Init(int _levelEvolution, int _level)
    {
        levelEvolution = _levelEvolution;
        level = _level;
    }

    protected float AtLevel(float basic, float additional) => basic + additional * (level - 1);
}
