namespace Vortelin.Game;

public abstract partial class IPetController
{
    public IGunController gunController
    {
        get => field ?? throw new InvalidOperationException($"{Node.Name} has no gun.");
        set;
    }

    /// <summary>Call after the passive skills and the mount's gifts, since the gun reads their bonuses.</summary>
    public virtual void InstallGun()
    {
        if (isInstalled)
            Arm(gunController);
    }

    /// <summary>Installs a gun with the attack of the pet's kind at the pet's level.</summary>
    protected void Arm(IGunController gun, float damageShare = 1)
    {
        gun.SetParameterBonusFromHost(parameterBonus);
        gun.Install(this, currentLevel);
        if (RateDamage(gun, damageShare) is { } stat)
        {
            gun.basicAttackSpeed = gun.gunValueDetail.atkSpeed = stat.basicAtkSpeed;
            gun.SetInfoAgain();
            gun.ApplyAttackSpeedMultiplier();
        }

        gun.canAddParameterBonus = true;
    }

    /// <summary>Brings a gun up to the level that the pet has just reached.</summary>
    protected void RaiseLevelOf(IGunController gun, float damageShare = 1)
    {
        gun.InstallAgain(this, currentLevel);
        RateDamage(gun, damageShare);
        gun.SetInfoAgain();
    }

    /// <summary>Returns the stat that it used; a pet without a record keeps its template's values.</summary>
    private PetStat? RateDamage(IGunController gun, float share)
    {
        if (petDetail?.myInfo.MainStat(currentLevelEvolution, currentLevel) is not { } stat)
            return null;

        gun.InitStatusEffectInfoAgain(currentLevelEvolution, currentLevel);
        gun.basicDamage = LevelRowOf(gun).damage = share * stat.GetValue(currentLevelEvolution, currentLevel);
        gun.basicArmorPierceDamage = LevelRowOf(gun).armorPierceDamage = stat.basicArmorPierceDamage;
        return stat;
    }

    /// <summary>Lent pets pass their levels on and take further power-ups, so a level can lie past the table's end.</summary>
    private GunLevelDetail LevelRowOf(IGunController gun)
    {
        var rows = gun.gunValueDetail.gunsLevelDetail;
        while (rows.Count < currentLevel)
            rows.Add(rows[^1].Clone());
        return rows[currentLevel - 1];
    }
}
