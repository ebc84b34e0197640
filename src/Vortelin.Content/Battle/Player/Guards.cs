namespace Vortelin.Content;

/// <summary>Decoys and shields.</summary>
public static class Guards
{
    public static readonly Template<PuppetController> StrawDecoy = Decoy("StrawDecoy");
    public static readonly Template<PuppetController> IceDecoy = Decoy("IceDecoy");

    /// <summary>A shield that breaks on the first bullet, on a new child of the node. It is down until it is installed.</summary>
    public static BulletproofShieldController Shield(Node parent)
    {
        var node = parent.AddChild("Shield");
        var sprite = node.Attach(
            new SpriteRenderer("Effects/Player/shield", SortingLayer.Player, order: 6) { Enabled = false }
        );
        var collider = AddBody(node, Layers.Shield, radius: 0.72f);
        collider.Enabled = false;
        return node.Attach(
            new BulletproofShieldController
            {
                mainCoillider = collider,
                mySpire = sprite,
                effHitPrefab = MountEffects.Blocked,
                rotSpeed = 540,
            }
        );
    }

    /// <summary>Makes a node stop every bullet that meets it.</summary>
    public static StoneBulletproofController Stone(Node parent, float radius)
    {
        var node = parent.AddChild("Stone");
        AddBody(node, Layers.Player, radius);
        return node.Attach(new StoneBulletproofController { effHitPrefab = MountEffects.Blocked });
    }

    /// <summary>Gives a node a body of its own, so that its contacts don't count as those of a parent.</summary>
    public static CircleCollider AddBody(Node node, int layer, float radius, string tag = Tags.Untagged)
    {
        node.Attach(new Body());
        var area = node.AddChild("Collider");
        area.Tag = tag;
        return area.Attach(new CircleCollider { Radius = radius, Layer = layer });
    }

    private static Template<PuppetController> Decoy(string drawing) =>
        new(
            drawing,
            node =>
            {
                var rig = Creature.Friend(node, $"Creatures/Minions/{drawing}");
                rig.SortingOrder = -10;
                node.Attach(new EventCollisionTrigger()).myTriggerEnterEvent += other =>
                {
                    if (other.Tag is Tags.Enemy or Tags.BulletOfEnemy)
                        rig.Flinch();
                };
                AddBody(node, Layers.Player, radius: 0.36f);
                return node.Attach(
                    new PuppetController { effHitPrefab = MountEffects.Blocked, effDiePrefab = MountEffects.Puff }
                );
            }
        );
}
