/*
 * Builds player-side guns by name and puts a single gun into a running battle. Each entry of
 * Samples is a recipe that makes a gun and its ammunition on a node only when it is called, mostly
 * through Guns.Friend with a controller and a template. Stand supplies that node, runs a recipe on
 * it, adds the node to the scene and installs the gun for the battle's mount. It therefore needs a
 * battle whose GamePlayManager.instance is set. The Shot fields are shared between recipes, which
 * vary them through with-copies and leave the originals as they are.
 */
using Vortelin.Content;

namespace Vortelin.Playtest;

/// <summary>
/// A sample of every kind of gun and bullet that can fight for the player, and the means to set one up alone.
/// </summary>
public static class Armoury
{
    /// <summary>
    /// The only shared shot with a Spin, so every recipe that takes Leaf gets the spin too, from
    /// the ragged fan to the sowing gun. A change here reaches all of them; use a with-expression
    /// in the recipe to alter just one.
    /// </summary>
    private static readonly Shot Leaf = new("leaf", "wood") { Spin = 600 };
    /// <summary>
    /// Recipes that need a trail or an explosion take a copy, such as Bolt with { HasTrail = true }
    /// for "pursue". The copy keeps the name and element and leaves this instance alone, so
    /// "straight" still fires it without a trail.
    /// </summary>
    private static readonly Shot Bolt = new("bolt", "fire");
    /// <summary>
    /// Serves both as a gun's own shot, in "anchors" and "particles", and as the secondary ray that
    /// the two orb recipes release, so a change here shows in both roles.
    /// </summary>
    private static readonly Shot Ice = new("icicle", "water");
    /// <summary>
    /// A water shot. "fire-rally" needs the orb in fire and so builds a new Shot under the same
    /// name instead of taking this one, and "bubbles" adds its blast to a copy, which keeps
    /// "ping-pong", "ricochet" and the others free of it.
    /// </summary>
    private static readonly Shot Orb = new("orb", "water", 0.5f);
    /// <summary>
    /// Explosions.Blast runs once here, when the class is initialised, so "bomb" and "flak" are
    /// given the same Explosion value. The recipes that add an explosion to a copy call their
    /// builder again each time they run.
    /// </summary>
    private static readonly Shot Bomb = new("acorn", "fire") { Explosion = Explosions.Blast("fire") };

    /// <summary>
    /// Look-up is by exact, case-sensitive name, and a name that is not listed throws. Entries are
    /// set through the indexer, so a repeated name would silently replace the earlier recipe. The
    /// host is passed in because some recipes also build parts on it, such as the TouchBox of the
    /// three boomerang guns. What goes in as ammunition need not be a bullet: "launcher" takes an
    /// explosion and the lightning guns take a beam. Where rays are released, count and step belong
    /// together: 4 × 90, 9 × 40 and 5 × 72 each make 360, so change both.
    /// </summary>
    public static readonly Dictionary<string, Func<Node, IGunController>> Samples = new()
    {
        ["straight"] = host => Straight(host, Bullets.Plain(Bolt)),
        ["ragged-fan"] = host =>
            Guns.Friend(
                host,
                new GunSpreadType02Controller
                {
                    numerOfBulletPerWave = 3,
                    dDegree = 9,
                    dRandomDegree = new(-3, 3),
                },
                Bullets.Plain(Leaf)
            ),
        ["random-range"] = host =>
            Guns.Friend(host, new GunNormalRandomRangeController { rangeShotRandom = new(3, 6) }, Bullets.Plain(Bolt)),
        ["random-spray"] = host =>
            Guns.Friend(
                host,
                new GunSpreadRandomController
                {
                    randomBullet = new(2, 4),
                    randomDegree = new(-15, 15),
                    randomSpeed = new(12, 20),
                },
                Bullets.Plain(Bolt)
            ),
        ["curling-spiral"] = host =>
            Guns.Friend(
                host,
                new GunSpiralType02Controller
                {
                    numerOfBulletPerWave = 12,
                    angleZ = 330,
                    rotateSpeedOfBullet = 60,
                },
                Bullets.Of(Leaf, _ => new BulletAutoRotateController()),
                speed: 5
            ),
        ["pursue"] = host => Guns.Friend(host, new GunPursueController(), Bullets.Plain(Bolt with { HasTrail = true })),
        ["rays"] = host =>
            Guns.Friend(
                host,
                new GunShootAndExplodeController(),
                Bullets.Of(
                    Bolt,
                    _ => new BulletController
                    {
                        shootRay = true,
                        rayPrefab = Bullets.Of(Bolt, _ => new Pet67BulletHomingController()),
                        numberOfRays = 4,
                        rayDegree = 90,
                        raySpeed = 7,
                    }
                )
            ),
        ["anchors"] = host =>
            Guns.Friend(
                host,
                new GunSpreadAndPursueTypeTwoController
                {
                    anchorPoints = [new() { point = new(-1, 0) }, new() { point = new(1, 0) }],
                    timeDelayToPursue = 0.2f,
                },
                Bullets.Plain(Ice)
            ),
        ["missiles"] = host =>
            Guns.Friend(
                host,
                new MissilesLauncher_Type00_Controller { numerOfBulletPerWave = 3 },
                Bullets.Missile(Bolt with { HasTrail = true })
            ),
        ["boomerang"] = host =>
            Guns.Friend(
                host,
                new GunBoomerangController { myCollider = WeaponParts.TouchBox(host, 1), rangeShot = 4 },
                Bullets.Boomerang(Leaf),
                speed: 6
            ),
        ["rally"] = host =>
            Guns.Friend(
                host,
                new GunBoomerangType02Controller { myCollider = WeaponParts.TouchBox(host, 1), rangeShot = 4 },
                Bullets.RallyBoomerang(Leaf),
                speed: 6
            ),
        ["fire-rally"] = host =>
            Guns.Friend(
                host,
                new GunBoomerangType03Controller { myCollider = WeaponParts.TouchBox(host, 1) },
                Bullets.FireBoomerang(new Shot("orb", "fire"), catchesToErupt: 0)
            ),
        ["ping-pong"] = host =>
            Guns.Friend(host, new GunPingPongController { maxCountPingPong = 2 }, Bullets.PingPong(Orb)),
        ["ricochet"] = host =>
            Guns.Friend(
                host,
                new GunSpreadController { numerOfBulletPerWave = 3, dDegree = 50 },
                Bullets.Ricochet(Orb)
            ),
        ["splitting"] = host => Straight(host, Bullets.Splitting(Leaf)),
        ["orbit"] = host =>
            Guns.Friend(
                host,
                new GunOrbitController { HarmlessBulletPrefab = Bullets.OrbitSeed(Bolt), bulletRotationSpeed = 1 },
                Bullets.Orbiter(Orb)
            ),
        ["bubbles"] = host =>
            Guns.Friend(
                host,
                new GunBubbleController { HarmlessBulletPrefab = Bullets.BubbleSeed(Orb) },
                Bullets.ClingingBubble(Orb with { Explosion = Explosions.Blast("water") })
            ),
        ["gravity"] = host =>
            Guns.Friend(host, new GunNormalController(), Bullets.Gravity(Leaf), speed: 4, shotsPerSecond: 0.5f),
        ["electrified"] = host => Straight(host, Bullets.Electrified(new Shot("spark", "water"))),
        ["dark-hole"] = host =>
            Guns.Friend(host, new GunNormalController(), Bullets.DarkHole(Orb), shotsPerSecond: 0.8f),
        ["bomb"] = host =>
            Guns.Friend(
                host,
                new GunNormalController { rangeShot = 4 },
                Bullets.Of(Bomb, _ => new BulletBombController())
            ),
        ["zone"] = host =>
            Straight(host, Bullets.Plain(Bolt with { Explosion = Explosions.Zone("fire", 0.9f, 0.6f, follows: true) })),
        ["gas"] = host =>
            Straight(
                    host,
                    Bullets.Of(Leaf with { Explosion = Explosions.Gas(1) }, _ => new BulletCreatePoisonGasController())
                )
                .Poisoning(100, seconds: 1),
        ["sowing"] = host =>
            Straight(
                host,
                Bullets.Plain(
                    Leaf with
                    {
                        Explosion = Explosions.Sowing("wood", 0.6f, Bullets.Patch(new Shot("thorn", "wood")), 6, 1),
                    }
                )
            ),
        ["toadstools"] = host =>
            Guns.Friend(
                host,
                new GunNormalController { rangeShot = 4 },
                Bullets.Toadstool(new Shot("acorn", "wood", 0.7f), 1)
            ),
        ["cancelling"] = host => Straight(host, Bullets.Cancelling(Orb)),
        ["flak"] = host => Straight(host, Bullets.Flak(Bomb)),
        ["frozen-orb"] = host =>
            Guns.Friend(
                    host,
                    new GunNormalController { rangeShot = 3 },
                    Bullets.Of(
                        Orb,
                        _ => new FrozenOrbController
                        {
                            frozenRayPrefab = Bullets.Of(
                                Ice,
                                _ => new FrozenRayController { deltaRot = 40, rotSpeed = 120 }
                            ),
                            numFrozenRay = 9,
                            dDegree = 40,
                            speedOfFrozenRay = 6,
                        }
                    ),
                    speed: 4,
                    shotsPerSecond: 1
                )
                .Slowing(100)
                .Freezing(100),
        ["homing-orb"] = host =>
            Guns.Friend(
                host,
                new GunNormalController { rangeShot = 2 },
                Bullets.Of(
                    Orb,
                    _ => new FrozenOrbShootHomingBulletController
                    {
                        frozenRayPrefab = Bullets.Of(
                            Ice,
                            _ => new BulletOfPet72HomingRayController { numHitToTransform = 0 }
                        ),
                        numFrozenRay = 5,
                        dDegree = 72,
                        speedOfFrozenRay = 6,
                    }
                ),
                speed: 4,
                shotsPerSecond: 1
            ),
        ["launcher"] = host =>
            Guns.Friend(host, new ExplosionLauncherController { explodeAtTarget = true }, Explosions.Blast("wood")),
        ["lightning"] = host =>
            Guns.Friend(host, new GunLightningController(), Beams.Lightning("water"), shotsPerSecond: 5),
        ["fading-lightning"] = host =>
            Guns.Friend(
                host,
                new GunLightningController { orientate = true },
                Beams.FadingLightning("gold"),
                shotsPerSecond: 5
            ),
        ["chain"] = host =>
            Guns.Friend(host, new ChainLightningController(), Beams.Lightning("wood"), shotsPerSecond: 5),
        ["laser"] = host => Guns.Laser(host, "water"),
        ["spray"] = host => Guns.Spray(host, new Shot("flame", "fire"), range: 4.5f),
        ["particles"] = host => Guns.Particle(host, Ice, headings: [-10, 0, 10]),
    };

    /// <summary>
    /// Stands a gun in the battle on a node of its own, installed and doing 100 damage without criticals.
    /// </summary>
    public static T Stand<T>(Func<Node, T> build, Vector2 place, CharactorParameterBonus? bonus = null)
        where T : IGunController
    {
        // Every call makes a new host, so several guns can stand side by side without sharing
        // components. The position is set before the node joins the scene root, so the gun is
        // never in the scene at another place.
        var host = new Node("Stand") { LocalPosition = place };
        // T is whatever the recipe returns: a caller that passes its own recipe gets the concrete
        // controller back without a cast, while an entry of Samples yields an IGunController.
        var gun = build(host);
        // The gun is already built on the host by now, so the node enters the scene complete and
        // not piece by piece.
        Scenes.Root.Add(host);
        // The bonus is handed over before Install, so it is in place when the gun is set up.
        // Without one, null is passed on.
        gun.SetParameterBonusFromHost(bonus);
        // The battle's mount becomes the gun's owner, which is why a battle has to be running.
        // Damage and critical chance are assigned only after this call, so that no value Install
        // may give them survives and results can be compared between guns.
        gun.Install(GamePlayManager.instance.Mount, 1);
        (gun.basicDamage, gun.basicCriticalChance) = (100, 0);
        return gun;
    }

    /// <summary>
    /// For recipes that differ only in their bullet: it leaves the controller's fields, the speed
    /// and the rate of fire at their defaults. Recipes that need a rangeShot or another speed, such
    /// as "bomb" and "gravity", create the GunNormalController themselves.
    /// </summary>
    private static GunNormalController Straight(Node host, Template bullet) =>
        Guns.Friend(host, new GunNormalController(), bullet);
}
