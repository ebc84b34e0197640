namespace Vortelin.Game;

/// <summary>The values that a gun fires with, by bullet level.</summary>
public sealed class GunValueDetail
{
    public ICharacterController.Element element;
    public Ease bulletMovingStyle = Ease.Linear;
    public List<GunLevelDetail> gunsLevelDetail = [];
    public float atkSpeed;
    public float criticalChance;
    public FreezeStatusEffectInfo freezeStatusEffect = new();
    public PoisonStatusEffectInfo poisonStatusEffect = new();
    public BurnStatusEffectInfo burnStatusEffect = new();
    public KnockBackInfo knockBackInfo = new();
    public bool canParalyzed;

    public GunValueDetail() { }

    /// <summary>Builds the table, loading bullets only for the levels that this battle can reach.</summary>
    public GunValueDetail(GunInfo gun, int level)
    {
        element = gun.element;
        atkSpeed = gun.atkSpeed;
        criticalChance = gun.criticalChance;
        knockBackInfo = gun.knockBackInfo;

        // Guns write their level into these records, so two guns of one kind must not share them.
        freezeStatusEffect.Init(gun.freezeStatusEffect, 1, 1);
        poisonStatusEffect.Init(gun.poisonStatusEffect, 1, 1);
        burnStatusEffect.Init(gun.burnStatusEffect, 1, 1);

        var loadsAll = GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial;
        for (var index = 0; index < gun.bulletsInfo.Count; index++)
        {
            var isInReach = index >= level - 1 && index < level + GunInfo.PowerUpLevels;
            var look = loadsAll || isInReach ? gun.bulletsInfo[index] : null;
            gunsLevelDetail.Add(
                new GunLevelDetail
                {
                    bulletSprite = look?.bulletSprite,
                    bulletPrefab = look?.bulletPrefab,
                    damage = gun.basicDamage + gun.additionalDamage * index,
                    sizeOfBulletIncrease = gun.basicSizeOfBulletIncrease + gun.additionalSizeOfBulletIncrease * index,
                    armorPierceDamage = gun.basicArmorPierceDamage + gun.additionalArmorPierceDamage * index,
                }
            );
        }
    }
}

/// <summary>A gun's bullet at one level.</summary>
public sealed class GunLevelDetail
{
    public Sprite? bulletSprite;
    public ITemplate? bulletPrefab;
    public float damage;
    public float sizeOfBulletIncrease;
    public float armorPierceDamage = 1;

    public GunLevelDetail Clone() => (GunLevelDetail)MemberwiseClone();
}
