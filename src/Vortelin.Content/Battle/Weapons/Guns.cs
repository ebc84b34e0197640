using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>Adds guns to the templates of those who carry them. Each gun gets a child node of its own.</summary>
public static partial class Guns
{
    /// <summary>Far enough to cross the field from any corner.</summary>
    public const float FullRange = 12;

    /// <summary>A pet's highest level and all its power-ups.</summary>
    private const int FriendLevels = 70;
    private const float FriendCriticalChance = 5;

    /// <summary>A gun of the player's side, pointing up. Its host sets the damage.</summary>
    /// <param name="host">Who carries it.</param>
    /// <param name="gun">The gun, with the settings of its pattern. Without a range it reaches across the field.</param>
    /// <param name="bullet">A bullet, a beam or an explosion, as its kind needs.</param>
    /// <param name="speed">How fast the bullets really fly, in units a second.</param>
    /// <param name="shotsPerSecond">Unless the host sets its own.</param>
    /// <param name="at">The muzzle's place on the host.</param>
    public static T Friend<T>(
        Node host,
        T gun,
        Template bullet,
        float speed = 10,
        float shotsPerSecond = 2,
        Vector2 at = default
    )
        where T : GunController
    {
        gun.speedOfBullet = speed / GunController.PlayerBulletSpeedMultiplier;
        gun.gunValueDetail = FriendValues(bullet, ElementOf(bullet), shotsPerSecond);
        return Mounted(host.AddChild("Gun", at), gun, bullet);
    }

    /// <summary>An enemy's gun, pointing down. With <c>orientate</c> it aims at the player.</summary>
    /// <param name="host">Who carries it.</param>
    /// <param name="gun">The gun, with the settings of its pattern. Without a range it reaches across the field.</param>
    /// <param name="bullet">By default the round one.</param>
    /// <param name="speed">How fast the bullets really fly at level 1, in units a second.</param>
    /// <param name="interval">The real seconds between shots at level 1, when a shot is a single wave.</param>
    /// <param name="at">The muzzle's place on the host.</param>
    /// <param name="rank">Whose bullet speed the remote settings tune it with.</param>
    public static T Foe<T>(
        Node host,
        T gun,
        Template? bullet = null,
        float speed = 3,
        float interval = 2.5f,
        Vector2 at = default,
        IGunController.EnemyType rank = IGunController.EnemyType.normal
    )
        where T : GunController
    {
        bullet ??= Bullets.FoeOrb;
        (gun.isGunOfEnemy, gun.enemyType) = (true, rank);
        gun.speedOfBullet = speed / StandardSpeedMultiplier(rank);
        gun.gunValueDetail = Values(
            bullet,
            default,
            1 / (interval * GunController.EnemyAttackSpeedMultiplier),
            levels: 1
        );
        var node = host.AddChild("Gun", at);
        node.LocalRotation = 180;
        return Mounted(node, gun, bullet);
    }

    /// <summary>A steady beam straight ahead. Its first line is the coloured one, its second the white core.</summary>
    public static GunLaserController Laser(Node host, string palette, float width = 0.4f, Vector2 at = default)
    {
        const int pulses = 2;
        const float pulseLength = FullRange / pulses;
        var node = host.AddChild("Laser", at);
        var color = Paints.ColorOf(palette);
        var flare = Emitters.Flash(color);
        (flare.Rate, flare.PlaysOnEnable, flare.StartSize, flare.Additive) = (20, false, width * 2, false);
        flare.SortingLayer = SortingLayer.BulletOfPlayer;
        return node.Attach(
            new GunLaserController
            {
                gunValueDetail = FriendValues(null, Paints.ElementOf(palette), 1),
                myParticleSystem = node.Attach(flare),
                lineRendererOfBullets =
                [
                    Beams.Band(node, color, width * 1.3f, FullRange, 5),
                    Beams.Band(node, Color.White, width * 0.6f, FullRange, 8),
                ],
                listBullets = [.. Enumerable.Range(0, pulses).Select(Pulse)],
            }
        );

        PulseAmmoController Pulse(int index)
        {
            var pulse = node.AddChild("Pulse", new Vector2(0, (index + 0.5f) * pulseLength));
            pulse.Attach(new Body());
            var area = new BoxCollider { Size = new Vector2(width, pulseLength), Layer = Layers.BulletOfPlayer };
            return pulse.Attach(
                new PulseAmmoController
                {
                    bulletInfo = { mainCollider = pulse.AddChild("HitArea").Attach(area) },
                    effectHit = Effects.Hit(palette),
                    effectCritical = Effects.Critical(palette),
                }
            );
        }
    }

    /// <summary>An endless spray of a shot's drawing, which pierces.</summary>
    public static SprayGunController Spray(Node host, Shot shot, float range = 3.5f)
    {
        const float lifetime = 0.45f;
        var node = host.AddChild("Spray");
        var spray = Stream(shot, range / lifetime, range);
        (spray.Rate, spray.Spread, spray.IsGameplay) = (30, 7, false);
        spray.SizeOverLife = Curve.Smooth((0, 0.4f), (0.7f, 1.3f), (1, 0.3f));
        return node.Attach(
            new SprayGunController
            {
                gunValueDetail = FriendValues(
                    Bullets.Unseen(shot with { Size = 2 * shot.Size }),
                    Paints.ElementOf(shot.Palette),
                    1
                ),
                myParticleSystem = node.Attach(spray),
                rangeSpray = range,
                timePerHit = 0.2f,
            }
        );
    }

    public static SlashLauncher Slasher(Node host, Shot shot) =>
        host.AddChild("Slasher")
            .Attach(
                new SlashLauncher
                {
                    gunValueDetail = FriendValues(Bullets.Slash(shot), Paints.ElementOf(shot.Palette), 1),
                }
            );

    /// <summary>Makes a pet ram. The ram goes on the pet's own node, with the pet's hit area on a child.</summary>
    public static ButtController Ram(Node pet, ButtController ram, string palette, Collider hitArea)
    {
        ram.gunValueDetail = FriendValues(null, Paints.ElementOf(palette), 1);
        ram.myBulletInfo.mainCollider = hitArea;
        ram.myBulletInfo.canExplode = ram.explosionBonus != null;
        (ram.effectHit, ram.effectCritical) = (Effects.Hit(palette), Effects.Critical(palette));
        ram.findTargetController ??= Bullets.Finder(pet, isFoe: false);
        ram.trail ??= pet.AddChild("Trail").Attach(Motes(Paints.ColorOf(palette), 0.6f, perSecond: 60));
        ram.trail.PlaysOnEnable = false;
        ram.auraAttack ??= Picture(
            pet,
            $"Effects/Blasts/zone?palette={palette}",
            1.2f,
            SortingLayer.BulletOfPlayer,
            spin: 720
        );
        return pet.Attach(ram);
    }

    /// <summary>What the guns on and below a node fire, for a list of what to make ahead of the battle.</summary>
    public static List<PrefabNeedToCreateInPool> PoolNeeds(Node host, int bulletsPerGun = 8)
    {
        var templates = host.GetAllInChildren<IGunController>(includeInactive: true)
            .Select(gun => gun.gunValueDetail.gunsLevelDetail.FirstOrDefault()?.bulletPrefab)
            .OfType<Template>()
            .Distinct();
        return
        [
            .. templates.Select(template => new PrefabNeedToCreateInPool
            {
                prefab = template,
                quantity = bulletsPerGun,
                myType =
                    template is ITemplate<ExplosionController>
                        ? PrefabNeedToCreateInPool.Type.Explosion
                        : PrefabNeedToCreateInPool.Type.Bullet,
            }),
        ];
    }

    private static T Mounted<T>(Node node, T gun, Template bullet)
        where T : GunController
    {
        gun.bulletPrefab = bullet;
        gun.findTargetController ??= Bullets.Finder(node, gun.isGunOfEnemy);
        if (gun.rangeShot == 0)
            gun.rangeShot = FullRange;
        if (gun is LightningGun { layerMaskOfTarget: 0 } lightning)
            lightning.layerMaskOfTarget = Physics.Mask(gun.isGunOfEnemy ? Layers.Player : Layers.Enemy);
        return node.Attach(gun);
    }

    /// <summary>What the remote settings slow each rank's bullets to, unless they are changed.</summary>
    private static float StandardSpeedMultiplier(IGunController.EnemyType rank) =>
        rank switch
        {
            IGunController.EnemyType.boss => 0.75f,
            IGunController.EnemyType.megaBoss => 0.5f,
            _ => 1,
        };

    private static ICharacterController.Element ElementOf(Template bullet) =>
        bullet.PrototypeNode.Require<IBulletController>().bulletInfo.valueDetail.element;

    private static GunValueDetail FriendValues(
        Template? bullet,
        ICharacterController.Element element,
        float shotsPerSecond
    )
    {
        var values = Values(bullet, element, shotsPerSecond, FriendLevels);
        values.criticalChance = FriendCriticalChance;
        return values;
    }

    private static GunValueDetail Values(
        Template? bullet,
        ICharacterController.Element element,
        float atkSpeed,
        int levels
    ) =>
        new()
        {
            element = element,
            atkSpeed = atkSpeed,
            gunsLevelDetail =
            [
                .. Enumerable.Range(0, levels).Select(_ => new GunLevelDetail { bulletPrefab = bullet, damage = 1 }),
            ],
        };
}
