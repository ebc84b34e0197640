/*
 * Defines one shared template for each side weapon, and with it the weapon's balance: speeds,
 * rates, headings and bullet looks. A template's build function receives a node, has Guns put one
 * or more guns on it, and returns a controller that refers to them. The Weapon helper wraps that
 * function, stamps the controller with its kind and pool needs, and attaches it last. Weaving,
 * Gathering and Thunderer hold the setups that are too long to repeat inside a field.
 */
using Kind = Vortelin.Game.IWeaponXController.Type;

namespace Vortelin.Content;

/// <summary>
/// The weapons that a mount carries beside its main gun: from power-ups, from items and from equipment.
/// </summary>
public static class Weapons
{
    /// <summary>
    /// Handed to the laser of FireAir and the fan of SpreadShot. Thunderer works out its own
    /// offsets, and the other weapons pass none.
    /// </summary>
    private static readonly Vector2 Muzzle = new(0, 0.45f);

    public static readonly Template<WeaponFireAirController> FireAir = Weapon(
        Kind.FireAir,
        node => new WeaponFireAirController { gunController = Guns.Laser(node, "fire", width: 0.85f, Muzzle) }
    );

    public static readonly Template<WeaponFireStormController> FireStorm = Weapon(
        Kind.FireStorm,
        node =>
        {
            var gun = Guns.NonStop(node, new Shot("flame", "fire", 0.62f), speed: 10, perSecond: 13, -9, 9);
            // Spread and growth are set on each emitter once the gun exists. The curve starts a
            // flame at half size, reaches full size a fifth of the way through and ends at 1.3
            // times.
            foreach (var emitter in gun.guns)
                (emitter.gunDetail.Spread, emitter.gunDetail.SizeOverLife) = (
                    13,
                    Curve.Linear((0, 0.5f), (0.2f, 1), (1, 1.3f))
                );
            return new WeaponFireStormController { gunController = gun };
        }
    );

    /// <summary>
    /// Both streams have heading 0, so only the weave parts them: Weaving gives the first a side
    /// speed of 8 and the second -8, and they cross over and over.
    /// </summary>
    public static readonly Template<WeaponFlyingLeafController> FlyingLeaf = Weapon(
        Kind.FlyingLeaf,
        node => new WeaponFlyingLeafController
        {
            gunController = Weaving(
                Guns.NonStop(node, new Shot("leaf", "wood", 0.5f), speed: 9, perSecond: 9, 0, 0),
                8
            ),
        }
    );

    public static readonly Template<WeaponSchoolFishController> SchoolFish = Weapon(
        Kind.SchoolFish,
        node =>
        {
            var gun = Weaving(
                Guns.NonStop(node, new Shot("fish", "fire", 0.62f), speed: 8, perSecond: 11, 3, -3),
                1.6f
            );
            // Fish start scattered over an area four times as wide as it is high, which with the
            // slight weave of 1.6 makes a loose shoal instead of two thin lines.
            foreach (var emitter in gun.guns)
                emitter.gunDetail.Area = new Vector2(1.6f, 0.4f);
            return new WeaponSchoolFishController { gunController = gun };
        }
    );

    public static readonly Template<WeaponTanukiController> Tanuki = Weapon(
        Kind.Tanuki,
        node =>
        {
            var gun = Guns.NonStop(
                node,
                new Shot("tanuki", "wood", 0.62f) { Spin = 420 },
                speed: 8,
                perSecond: 6,
                -11,
                0,
                11
            );
            // The headings are 11 degrees apart, and this spread blurs each of them a little.
            foreach (var emitter in gun.guns)
                emitter.gunDetail.Spread = 5;
            return new WeaponTanukiController { gunController = gun };
        }
    );

    /// <summary>
    /// The six headings mirror each other around straight ahead, and none is 0: the middle pair
    /// leaves a gap of 8 degrees between -4 and 4.
    /// </summary>
    public static readonly Template<WeaponThornController> Thorn = Weapon(
        Kind.Thorn,
        node => new WeaponThornController
        {
            gunController = Guns.NonStop(
                node,
                new Shot("thorn", "wood", 0.55f),
                speed: 13,
                perSecond: 5,
                -22,
                -12,
                -4,
                4,
                12,
                22
            ),
        }
    );

    public static readonly Template<WeaponHomingLeafController> HomingLeaf = Weapon(
        Kind.HomingLeaf,
        node =>
        {
            // Turn and ChaseSeconds replace the defaults of Shot, 360 degrees a second and an
            // endless chase, so a leaf turns harder but gives up after 1.5 seconds.
            var leaf = Bullets.Plain(
                new Shot("leaf", "wood", 0.46f)
                {
                    HasTrail = true,
                    Turn = 620,
                    ChaseSeconds = 1.5f,
                }
            );
            // Gathering spreads its anchor points over 170 degrees whatever their number: six
            // points are 170 / 5 = 34 degrees apart. It divides by the count less one, so a count
            // must be at least 2.
            return new WeaponHomingLeafController
            {
                gunController = Guns.Friend(node, Gathering(6, pursues: true), leaf, speed: 10, shotsPerSecond: 2.4f),
            };
        }
    );

    /// <summary>
    /// Uses the same arc as HomingLeaf, with four points about 56.7 degrees apart, but pursues
    /// nothing. The snowball therefore leaves Turn and ChaseSeconds alone.
    /// </summary>
    public static readonly Template<WeaponIceBallController> IceBall = Weapon(
        Kind.IceBall,
        node =>
        {
            var ball = Bullets.Plain(new Shot("snowball", "water", 0.6f) { HasTrail = true, Spin = 360 });
            return new WeaponIceBallController
            {
                gunController = Guns.Friend(node, Gathering(4, pursues: false), ball, speed: 14, shotsPerSecond: 2.8f)
                    .Slowing(30),
            };
        }
    );

    public static readonly Template<WeaponIcePierceController> IcePierce = Weapon(
        Kind.IcePierce,
        node =>
        {
            var lance = new Shot("icicle", "water", 0.85f) { Pierces = true };
            var gun = Guns.Particle(node, lance, speed: 16, shotsPerSecond: 5.5f, headings: [4, 0, 0, -4]);
            // Two lances share heading 0, so heading alone can't tell their lanes apart. The count
            // is read from the gun, so that a change to the headings needs no second edit here.
            gun.ArrangeEmitters(gun.guns.Count, 0.5f);
            return new WeaponIcePierceController { gunController = gun };
        }
    );

    /// <summary>
    /// The sides differ in more than place: Thunderer gives the left gun 1.7 shots a second and the
    /// right one 2.1, so they drift out of step.
    /// </summary>
    public static readonly Template<WeaponThunderBallController> ThunderBall = Weapon(
        Kind.ThunderBall,
        node => new WeaponThunderBallController { guns = [Thunderer(node, -1), Thunderer(node, 1)] }
    );

    /// <summary>
    /// The template's name comes from the kind and not from this field, so it is "WeaponWeaponX00".
    /// As with FlyingLeaf, two equal headings rely on the weave to separate them.
    /// </summary>
    public static readonly Template<WeaponX00Controller> DancingSabre = Weapon(
        Kind.WeaponX00,
        node =>
        {
            var sabre = new Shot("sabre", "steel", 0.6f) { Spin = 900 };
            return new WeaponX00Controller
            {
                gun = Weaving(Guns.Particle(node, sabre, speed: 7, shotsPerSecond: 1.5f, headings: [0, 0]), 4),
            };
        }
    );

    public static readonly Template<WeaponX01Controller> MagicalBolts = Weapon(
        Kind.WeaponX01,
        node => new WeaponX01Controller
        {
            gun = Guns.Particle(
                node,
                new Shot("bolt", "teal"),
                speed: 9,
                shotsPerSecond: 1.2f,
                headings: [-14, -5, 5, 14]
            ),
        }
    );

    public static readonly Template<WeaponX02Controller> PiercingSword = Weapon(
        Kind.WeaponX02,
        node => new WeaponX02Controller
        {
            gun = Guns.Particle(
                node,
                new Shot("sword", "gold", 0.9f) { Pierces = true },
                speed: 9,
                shotsPerSecond: 1.5f
            ),
        }
    );

    /// <summary>
    /// Shares its controller class with HomingShot, so the kind given here is what tells the two
    /// apart. No rate is passed to the gun; percentAttackSpeedFromHost is set instead.
    /// </summary>
    public static readonly Template<WeaponSpreadController> SpreadShot = Weapon(
        Kind.SpreadShot,
        node =>
        {
            var fan = new GunSpreadAlternateController { dDegree = 6, forbiddenAngle = 3 };
            var gun = Guns.Friend(node, fan, Bullets.Plain(new Shot("bolt", "gold")), speed: 12, at: Muzzle);
            return new WeaponSpreadController
            {
                gun = gun,
                configNumberGunActive = [2, 2, 4, 4, 6, 6],
                percentAttackSpeedFromHost = 50,
            };
        }
    );

    public static readonly Template<WeaponSpreadController> HomingShot = Weapon(
        Kind.HomingShot,
        node =>
        {
            // A much wider fan than SpreadShot's, 20 degrees a step against 6, because these
            // bullets pursue and needn't start out on target.
            var fan = new GunSpreadAlternateController
            {
                dDegree = 20,
                forbiddenAngle = 25,
                isPursue = true,
            };
            // Turns less sharply than a homing leaf, 480 degrees a second against 620, but chases
            // for the same 1.5 seconds.
            var star = Bullets.Plain(
                new Shot("star", "teal", 0.38f)
                {
                    HasTrail = true,
                    Spin = 500,
                    Turn = 480,
                    ChaseSeconds = 1.5f,
                }
            );
            return new WeaponSpreadController
            {
                gun = Guns.Friend(node, fan, star, speed: 9),
                configNumberGunActive = [2, 2, 2, 4, 4, 6],
            };
        }
    );

    /// <summary>
    /// Every weapon field goes through here, so whatever all of them need belongs in this function
    /// and not in the single builders.
    /// </summary>
    private static Template<T> Weapon<T>(Kind kind, Func<Node, T> make)
        where T : IWeaponXController =>
        new(
            $"Weapon{kind}",
            node =>
            {
                var weapon = make(node);
                weapon.type = kind;
                // Has to follow make, since the pool needs are gathered from the node and the guns
                // are only there once make has run. Kind and needs are both filled in before
                // Attach, so the component is complete when it joins the node.
                weapon.listPrefabNeedToCreateInPool = Guns.PoolNeeds(node, 16);
                return node.Attach(weapon);
            }
        );

    /// <summary>Lets the emitters' streams snake, each the mirror image of the last.</summary>
    private static T Weaving<T>(T gun, float sideSpeed)
        where T : ParticleGun
    {
        foreach (var (index, emitter) in gun.guns.Index())
        {
            // Two full swings from one side to the other and back. The curve ends at the value it
            // began with, and its swings to either side match.
            emitter.gunDetail.Weave = Curve.Smooth((0, 1), (0.25f, -1), (0.5f, 1), (0.75f, -1), (1, 1));
            // Even emitters get the speed as it is and odd ones its negative, so a pair such as 8
            // and -8 moves in mirror image.
            emitter.gunDetail.WeaveScale = index % 2 == 0 ? sideSpeed : -sideSpeed;
        }
        // The same gun comes back, changed in place, so that a call can wrap the gun's creation
        // inside an initializer.
        return gun;
    }

    /// <summary>A gun whose bullets first form an arc over the mount.</summary>
    private static GunSpreadAndPursueController Gathering(int count, bool pursues) =>
        new()
        {
            anchorPoints =
            [
                .. Enumerable
                    .Range(0, count)
                    .Select(index => new AnchorPointToStartPursue
                    {
                        point = Heading.Ahead(Heading.InFan(0, 170f / (count - 1), index, count), 1.05f),
                    }),
            ],
            timeDelayToPursue = 0.18f,
            dTime = 0.03f,
            defaultRotation = 0,
            orientate = true,
            isPursue = pursues,
        };

    /// <summary>
    /// Side must be -1 for left or 1 for right, as it scales both the offset and the rate: x is
    /// -0.7 or 0.7, and shots a second are 1.9 - 0.2 = 1.7 or 1.9 + 0.2 = 2.1.
    /// </summary>
    private static GunLightningController Thunderer(Node weapon, int side)
    {
        var gun = new GunLightningController { orientate = true };
        Guns.Friend(
            weapon,
            gun,
            Beams.Lightning("gold", 0.11f),
            shotsPerSecond: 1.9f + 0.2f * side,
            at: new Vector2(side * 0.7f, 0.75f)
        );
        // The spinning spark hangs from the gun itself and so marks where the lightning starts. It
        // comes after Friend, which gives the gun its place on the weapon.
        WeaponParts.Picture(gun, "Bullets/Friend/spark?palette=amber", 0.75f, SortingLayer.Effect, spin: 400);
        return gun.Paralysing();
    }
}
