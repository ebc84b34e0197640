namespace Vortelin.Game;

/// <summary>A pet kind's attack.</summary>
public sealed class PetStat
{
    public string spritePath = "Sprites/PetMainStat/AttackDamge";
    public string myNameTerm = "PetInfo/Stat_AtkPower";
    public float basicDamage;

    /// <summary>Percent of the basic damage added per level, by evolution level from 1.</summary>
    public List<float> grownRate = [50, 60, 70, 80, 90, 100];

    /// <summary>Attacks per second.</summary>
    public float basicAtkSpeed;
    public float basicArmorPierceDamage = 1;

    /// <summary>Damage per level; set on the copies that <see cref="IPetInfo.MainStat"/> gives.</summary>
    public float additionalDamage { get; private set; }

    /// <summary>The damage as shown; set on the same copies.</summary>
    public string value { get; private set; } = "";
    public string myName => Loc.Get(myNameTerm);

    public float GetValue(int levelEvolution, int level) =>
        Math.Max(0, basicDamage + DamagePerLevel(levelEvolution) * (level - 1));

    internal PetStat At(int levelEvolution, int level)
    {
        var stat = (PetStat)MemberwiseClone();
        stat.additionalDamage = DamagePerLevel(levelEvolution);
        stat.value = $"{MathF.Ceiling(GetValue(levelEvolution, level)):N0}";
        return stat;
    }

    private float DamagePerLevel(int levelEvolution) => basicDamage * grownRate[levelEvolution - 1] / 100;
}
