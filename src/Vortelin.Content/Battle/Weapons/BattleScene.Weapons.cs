/*
 * Creates the managers that handle effects, explosions and pooled objects in a battle scene. Each
 * builder attaches one manager to the node that it is given and returns the result of Attach. The
 * pool manager is filled in before it is attached, with a list of templates and quantities from
 * Warm and with default effects, some of them made by Badge.
 */
namespace Vortelin.Content;

public sealed partial class BattleScene
{
    private static EffectManager BuildEffectManager(Node node) => node.Attach(new EffectManager());

    private static ExplosionManager BuildExplosionManager(Node node) => node.Attach(new ExplosionManager());

    /// <summary>
    /// The list comes to seven entries: the small death effect, then a hit and a critical for each
    /// of three elements. Their quantities add up to 8 + 3 * (8 + 2) = 38.
    /// </summary>
    private static PoolManagerForGamePlay BuildPoolManager(Node node) =>
        node.Attach(
            new PoolManagerForGamePlay
            {
                listPrefabOfWeaponPowerUp =
                [
                    Warm(Effects.MonsterDieSmall, 8),
                    .. new[] { "fire", "water", "wood" }.SelectMany(element =>
                        new[] { Warm(Effects.Hit(element), 8), Warm(Effects.Critical(element), 2) }
                    ),
                ],
                effectArmoredDefault = Effects.Mark("armour", 0.85f, 1),
                effectResistanceColdDefault = Badge("coldProof"),
                effectResistancePoisonDefault = Badge("poisonProof"),
                effectInscreaseElementalFireDefault = Badge("fireUp"),
                effectDescreaseElementalFireDefault = Badge("fireDown"),
                effectInscreaseElementalWaterDefault = Badge("waterUp"),
                effectDescreaseElementalWaterDefault = Badge("waterDown"),
                effectInscreaseElementalWoodDefault = Badge("woodUp"),
                effectDescreaseElementalWoodDefault = Badge("woodDown"),
                effectFreezeDefault = Effects.Freeze,
                effectMonsterDieSmallDefault = Effects.MonsterDieSmall,
                effectMonsterDieLargeDefault = Effects.MonsterDieLarge,
            }
        );

    /// <summary>
    /// One pair of numbers serves all the status badges; the armour mark passes its own.
    /// </summary>
    private static Template Badge(string symbol) => Effects.Mark(symbol, 0.5f, 0.8f);

    private static PrefabNeedToCreateInPool Warm(Template effect, int count) =>
        new()
        {
            myType = PrefabNeedToCreateInPool.Type.Effect,
            prefab = effect,
            quantity = count,
        };
}
