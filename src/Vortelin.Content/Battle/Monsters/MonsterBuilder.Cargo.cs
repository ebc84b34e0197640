namespace Vortelin.Content;

// What is an enemy in name only: chests, meteors, bombs and living bullets.
internal sealed partial class MonsterBuilder
{
    private const float FuseSeconds = 3;

    public SpriteRenderer Eyes()
    {
        var eyes = AddProp("peek", order: 1);
        eyes.Node.LocalPosition = new(0, 0.04f);
        return eyes;
    }

    /// <summary>Shots hit a chest, but touching it is harmless.</summary>
    public T Chest<T>(T chest)
        where T : ChestMonster
    {
        chest.listItemCanDrop = Tables.Load<List<ItemTypeDrop>>("waves/chest-drops");
        chest.textHp = Node.AddChild("Hp", new(0, -0.52f))
            .Attach(
                new WorldText
                {
                    Style = new()
                    {
                        Size = 26,
                        Weight = FontWeight.Heavy,
                        Outline = Palette.Ink,
                    },
                    SortingLayer = SortingLayer.Item,
                }
            );
        Node.Attach(Emitters.Twinkles(Color.Yellow));
        return chest;
    }

    public ChestPetController PetCage()
    {
        var pet = AddProp("peek", order: -1);
        (pet.Size, pet.Node.LocalPosition) = (new(0.56f), new(0, 0.03f));

        // A cage has no eyes to hide, so both links name the same part.
        var cage = Chest(
            new ChestPetController
            {
                headRenderer = Rig,
                eyeRenderer = Rig,
                imgPetIcon = pet,
                isPriority = true,
            }
        );
        cage.listItemCanDrop = [new() { item = PowerUps.Pet, weight = 1 }];
        return cage;
    }

    public MeteorController Meteor()
    {
        Node.Attach(WeaponParts.Motes(Paints.ColorOf("fire"), 0.4f)).SortingLayer = SortingLayer.Default;
        return new() { baseSpeed = row.speed };
    }

    public Monster21BombController Bomb()
    {
        var bomb = new Monster21BombController
        {
            velocity = new(0.6f, 1),
            acceleration = new(0, -2.6f),
            knockBackMagnitudeOnHit = 2.2f,
            explosionPrefab = Explosions.Blast("amber", radius: 2),
            explosionDamage = 2 * BlastDamage,
        };
        Rig.Animator.Add(new Clip("Fuse", FuseSeconds - 1), then: "Explode");
        Rig.Sustain("Explode", Gesture.Perish, bomb.Explode, seconds: 0.9f);
        IdleClip.Event(0.1f, () => Rig.Animator.SetTrigger("Fuse"));
        return bomb;
    }

    /// <summary>The flight of a living bullet, which is drawn with the other bullets, above everything else.</summary>
    /// <param name="turns">Whether the drawing turns with it.</param>
    public MonsterBulletMovementController Homing(bool turns = true)
    {
        Rig.SortingLayer = SortingLayer.BulletOfEnemy;
        return Node.Attach(
            new MonsterBulletMovementController
            {
                compass = turns ? Compass() : Node.AddChild("Compass"),
                findTargetController = Finder(),
                autoDestroyWhenOutOfCamera = true,
                rotSpeed = 70,
                timeFollowTarget = 2,
            }
        );
    }
}
