namespace Vortelin.Content;

// What is an enemy in name only: chests, meteors, bombs and living bullets.
internal sealed partial class MonsterBuilder
{
    private const float FuseSeconds = 3;

    private IMonsterController? CreateCargo() =>
        row.id switch
        {
            "MagicChest" => Chest(
                new MagicChestController
                {
                    splineMove = Mover(),
                    headRenderer = rig,
                    eyeRenderer = Eyes(),
                }
            ),
            "MagicChest_New" => Chest(
                new MagicChestNew_Controller
                {
                    splineMove = Mover(),
                    headRenderer = rig,
                    eyeRenderer = Eyes(),
                }
            ),
            "ChestPet" => Cage(),
            "Meteor" => Meteor(),
            "Monster21Bomb" => Bomb(),
            "Tadpole" => new MonsterBulletController { movementController = Flight(Compass()) },
            "Minnow" => new MonsterBulletShootOnDieController
            {
                movementController = Flight(Compass()),
                gunController = guns[0],
            },
            "SpiderEgg" => new MonsterBulletShootOnDestroyController
            {
                movementController = Flight(node.AddChild("Compass")),
                gunController = guns[0],
            },
            _ => null,
        };

    private SpriteRenderer Eyes()
    {
        var eyes = AddProp("peek", order: 1);
        eyes.Node.LocalPosition = new(0, 0.04f);
        return eyes;
    }

    /// <summary>Shots hit a chest, but touching it is harmless.</summary>
    private T Chest<T>(T chest)
        where T : ChestMonster
    {
        chest.listItemCanDrop = Tables.Load<List<ItemTypeDrop>>("waves/chest-drops");
        chest.textHp = node.AddChild("Hp", new(0, -0.52f))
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
        node.Attach(Emitters.Twinkles(Color.Yellow));
        return chest;
    }

    private ChestPetController Cage()
    {
        var pet = AddProp("peek", order: -1);
        (pet.Size, pet.Node.LocalPosition) = (new(0.56f), new(0, 0.03f));

        // A cage has no eyes to hide, so both links name the same part.
        var cage = Chest(
            new ChestPetController
            {
                splineMove = Mover(),
                headRenderer = rig,
                eyeRenderer = rig,
                imgPetIcon = pet,
                isPriority = true,
            }
        );
        cage.listItemCanDrop = [new() { item = PowerUps.Pet, weight = 1 }];
        return cage;
    }

    private MeteorController Meteor()
    {
        node.Attach(WeaponParts.Motes(Paints.ColorOf("fire"), 0.4f)).SortingLayer = SortingLayer.Default;
        return new() { baseSpeed = row.speed };
    }

    private Monster21BombController Bomb()
    {
        var bomb = new Monster21BombController
        {
            velocity = new(0.6f, 1),
            acceleration = new(0, -2.6f),
            knockBackMagnitudeOnHit = 2.2f,
            explosionPrefab = Explosions.Blast("amber", radius: 2),
            explosionDamage = 2 * BlastDamage,
        };
        rig.Animator.Add(new Clip("Fuse", FuseSeconds - 1), then: "Explode");
        rig.Sustain("Explode", Gesture.Perish, bomb.Explode, seconds: 0.9f);
        IdleClip.Event(0.1f, () => rig.Animator.SetTrigger("Fuse"));
        return bomb;
    }

    /// <summary>A living bullet is drawn with the other bullets, above everything else.</summary>
    private MonsterBulletMovementController Flight(Node compass)
    {
        rig.SortingLayer = SortingLayer.BulletOfEnemy;
        return node.Attach(
            new MonsterBulletMovementController
            {
                compass = compass,
                findTargetController = Finder(),
                autoDestroyWhenOutOfCamera = true,
                rotSpeed = 70,
                timeFollowTarget = 2,
            }
        );
    }
}
