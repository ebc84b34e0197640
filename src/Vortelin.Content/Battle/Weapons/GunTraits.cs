namespace Vortelin.Content;

/// <summary>
/// What a gun's hits do besides damage; each call chains on to a builder of <see cref="Guns"/>. Chances are in percent.
/// </summary>
public static class GunTraits
{
    private const float BurnSeconds = 2;
    private const float BurnPercent = 10;
    private const float SlowSeconds = 2;
    private const float SlowPercent = 35;
    private const float FreezeSeconds = 1.2f;

    extension<T>(T gun)
        where T : IGunController
    {
        /// <summary>A burning enemy takes more damage.</summary>
        public T Burning(float chance)
        {
            var burn = gun.gunValueDetail.burnStatusEffect;
            (burn.basicBurnChance, burn.basicTimeBurn, burn.basicPercentDamageBonusWhenBurn) = (
                chance,
                BurnSeconds,
                BurnPercent
            );
            return gun;
        }

        /// <summary>The damage is that of level 1, and grows with the level by itself.</summary>
        public T Poisoning(float chance, float seconds = 3, float damage = 10)
        {
            var poison = gun.gunValueDetail.poisonStatusEffect;
            (poison.basicPoisonChance, poison.basicTimePoison, poison.basicDamagePoison) = (chance, seconds, damage);
            return gun;
        }

        public T Slowing(float chance)
        {
            var cold = gun.gunValueDetail.freezeStatusEffect;
            (cold.basicSlowChance, cold.basicTimeSlow, cold.basicPercentSpeedSlow) = (chance, SlowSeconds, SlowPercent);
            return gun;
        }

        /// <summary>
        /// Follows <c>Slowing</c>: only a hit that slows can freeze, with this chance times that one.
        /// </summary>
        public T Freezing(float chance)
        {
            var cold = gun.gunValueDetail.freezeStatusEffect;
            (cold.basicFreezingChance, cold.basicTimeFreezing) = (chance, FreezeSeconds);
            return gun;
        }

        public T KnockingBack(float chance)
        {
            gun.gunValueDetail.knockBackInfo = new KnockBackInfo
            {
                knockBackChance = chance,
                knockBackRange = 0.5f,
                timeKnockBack = 0.15f,
            };
            return gun;
        }

        public T Paralysing()
        {
            gun.gunValueDetail.canParalyzed = true;
            return gun;
        }

        /// <summary>Turns the gun; 0 is up, 180 down.</summary>
        public T Facing(float heading)
        {
            gun.Node.LocalRotation = heading;
            return gun;
        }
    }
}
