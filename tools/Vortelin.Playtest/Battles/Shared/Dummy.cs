/*
 * Provides a target for measuring weapons. Place spawns one from the monster pool, installs it and
 * then overwrites its state, health and element. From then on each hit arrives in SetDamaged,
 * which records it before the base class handles it.
 */
using Vortelin.Content;

namespace Vortelin.Playtest;

/// <summary>A monster that holds still and counts its hits, for trying weapons on.</summary>
public sealed class Dummy : IMonsterController
{
    private static readonly Template<Dummy> Template = new(
        "Dummy",
        node =>
        {
            var rig = Creature.Foe(node, "Creatures/Monsters/Bat");
            var area = node.AddChild("HitArea");
            area.Tag = node.Tag = Tags.Enemy;
            area.Attach(new CircleCollider { Radius = 0.3f, Layer = Layers.Enemy });
            node.Attach(new Body());
            return node.Attach(
                new Dummy
                {
                    monsterData = new(),
                    myBodyPartRenderers = [rig],
                    hp = 1,
                }
            );
        }
    );

    public int Hits { get; private set; }

    /// <summary>The damage of the last shot, before any bonus or critical.</summary>
    public float LastBasicDamage { get; private set; }

    public bool PosesAsBoss { get; set; }
    public override bool isBoss => PosesAsBoss;
    /// <summary>
    /// Worked out from the health lost: with 1,000,000 at the start and 999,900 left, it is 100.
    /// </summary>
    public float Damage => maxHp - hp;

    public static Dummy Place(float x, float y, Element element = Element.unknown, float hp = 1_000_000)
    {
        var dummy = Pools.Monsters.Spawn(Template, new Vector2(x, y));
        // Has to come before the assignments below, which replace what it sets up and clear the
        // hit count of an earlier use.
        dummy.Install(0, 0, 0);
        (dummy.state, dummy.canBeDamaged, dummy.element) = (State.attack, true, element);
        (dummy.hp, dummy.maxHp, dummy.Hits) = (hp, hp, 0);
        return dummy;
    }

    public override void SetDamaged(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        // Counted before the base class runs, whatever that then does with the hit.
        Hits++;
        LastBasicDamage = bulletInfo.valueDetail.damageBasic;
        base.SetDamaged(bulletInfo, posOfHit);
    }
}
