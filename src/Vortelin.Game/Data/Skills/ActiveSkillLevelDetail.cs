namespace Vortelin.Game;

/// <summary>One level of a special skill.</summary>
public abstract class ActiveSkillLevelDetail
{
    public float cooldown;

    /// <summary>Waves in one firing.</summary>
    public int numShotLoop;

    /// <summary>Damage of one hit for a level 1 mount.</summary>
    public float basicDamagePerHit;

    /// <summary>Percent added for each mount level above 1.</summary>
    public float percentDamageBonus;

    public int GetTotalDamagePerHit(int _levelOfMount) =>
        (int)(basicDamagePerHit * (percentDamageBonus * (_levelOfMount - 1) / 100 + 1));
}
