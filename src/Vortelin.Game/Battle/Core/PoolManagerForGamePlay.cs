/*
 * Prepares pooled instances ahead of a battle, starting from CreatePrefabInPoolFirst. That method
 * first passes the configured list to WarmUp, then chooses shared effects by the flags of the
 * current mode, so GamePlayManager must already hold its currentGamePlayInfo. New pools are filled
 * over several frames, so they may still be growing after the call returns.
 */
namespace Vortelin.Game;

/// <summary>Holds the effects that all enemies share, and fills the pools before a battle so that no frame stalls.</summary>
public sealed class PoolManagerForGamePlay : Component
{
    private const int ManyEffects = 20;
    private const int FewEffects = 10;

    public List<PrefabNeedToCreateInPool> listPrefabOfWeaponPowerUp = [];
    public required Template effectArmoredDefault;
    public required Template effectResistanceColdDefault;
    public required Template effectResistancePoisonDefault;
    public required Template effectInscreaseElementalFireDefault;
    public required Template effectDescreaseElementalFireDefault;
    public required Template effectInscreaseElementalWaterDefault;
    public required Template effectDescreaseElementalWaterDefault;
    public required Template effectInscreaseElementalWoodDefault;
    public required Template effectDescreaseElementalWoodDefault;
    public required Template effectFreezeDefault;
    public required Template effectMonsterDieSmallDefault;
    public required Template effectMonsterDieLargeDefault;

    public void CreatePrefabInPoolFirst()
    {
        WarmUp(listPrefabOfWeaponPowerUp);
        CreatePrefabOfEnemiesInPoolFirst(GamePlayManager.instance.currentGamePlayInfo);
    }

    /// <summary>Adds the listed instances to their pools; a template that is new to its pool takes a frame for each.</summary>
    public static void WarmUp(List<PrefabNeedToCreateInPool> entries)
    {
        foreach (var entry in entries)
        {
            // An entry without a prefab or a pool is skipped, and the rest of the list still
            // loads.
            if (entry.prefab == null || entry.PlayerPool is not { } pool)
                continue;
            // The quantity comes on top of what the pool has: with 10 instances and a quantity of
            // 5, Preload is asked for 15. Passing the same list twice therefore adds twice.
            if (pool.FindSubPool(entry.prefab) is { } existing)
                existing.Preload(existing.Count + entry.quantity);
            else
                pool.For(entry.prefab).PreloadOverTime(entry.quantity);
        }
    }

    private void CreatePrefabOfEnemiesInPoolFirst(GamePlayModeInfo mode)
    {
        // The armour effect is warmed in either case, with 20 instances if the enemies have armour
        // and 10 otherwise. The effects below depend wholly on their flags.
        WarmEffects(mode.enemiesHaveArmor ? ManyEffects : FewEffects, effectArmoredDefault);
        if (mode.enemiesCanIncreaseColdResistance)
            WarmEffects(ManyEffects, effectResistanceColdDefault);
        if (mode.enemiesCanIncreasePoisonResistance)
            WarmEffects(ManyEffects, effectResistancePoisonDefault);
        // Whatever is added below this return is warmed only in modes with elemental boosts.
        if (!mode.enemiesCanBoostElemental)
            return;
        WarmEffects(ManyEffects, effectInscreaseElementalFireDefault, effectDescreaseElementalFireDefault);
        WarmEffects(ManyEffects, effectInscreaseElementalWaterDefault, effectDescreaseElementalWaterDefault);
        WarmEffects(ManyEffects, effectInscreaseElementalWoodDefault, effectDescreaseElementalWoodDefault);
    }

    private static void WarmEffects(int count, params ReadOnlySpan<Template> effects)
    {
        foreach (var effect in effects)
        {
            // Unlike WarmUp, this leaves an effect that already has a pool alone, so repeated
            // calls do not enlarge it.
            if (Pools.Effects.FindSubPool(effect) == null)
                Pools.Effects.For(effect).PreloadOverTime(count);
        }
    }
}
