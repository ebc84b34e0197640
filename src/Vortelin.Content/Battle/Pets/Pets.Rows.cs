/*
 * Pairs pet numbers with a string for the shot's look and a function that assembles the pet on the
 * builder it is handed. Inside such a function the calls nest, so they run from the inside out:
 * the shot or bullet template comes first, then the gun that fires it, then chained effects such
 * as Burning or Slowing, and last the builder's Is, which joins gun and controller. Some rows hand
 * the whole job to one builder method instead, as Fetchit does for pet 20. The functions share no
 * state through this class: what they work on comes in through their argument, beside constants
 * and static factories.
 */
namespace Vortelin.Content;

// How each kind fights. Its damage and rate of fire are in the pet table, and its description in the texts.
public sealed partial class Pets
{
    /// <summary>About fifteen degrees for each unit flown sideways.</summary>
    private const float TiltRate = 750;

    /// <summary>
    /// Look a pet up by the number in its row, not by its position: the numbers jump from 88 to 91,
    /// so pet 91 sits at index 89. Filling the array builds no pet, since the lambdas run only when
    /// called. Figures left out of a row come from the builder's defaults: pet 5's Fan(3, degrees:
    /// 9) fires three bullets a wave with dDegree 9, at size 0.46 and speed 8. A gun must exist
    /// before Is runs, because Is collects the pool needs from the node. Rows 50, 70, 71, 73 and 74
    /// pass no gun, so Is leaves gunController unset.
    /// </summary>
    private static readonly Row[] Rows =
    [
        new(0, "ember", pet => pet.Is<Pet00Controller>(pet.Straight())),
        new(1, "acorn", pet => pet.Is<Pet01Controller>(pet.Straight(pet.Sized(0.48f), speed: 7).KnockingBack(60))),
        new(2, "drop", pet => pet.Is(new Pet02Controller { rotSpeed = 540 }, pet.Straight(speed: 10))),
        new(3, "bolt?palette=water", pet => pet.Is<Pet03Controller>(pet.Lightning(new GunLightningController()))),
        new(4, "leaf", pet => pet.Is<Pet04Controller>(pet.Straight(speed: 10))),
        new(5, "flame", pet => pet.Is<Pet05Controller>(pet.Fan(3, degrees: 9).Burning(20))),
        new(6, "drop", pet => pet.Is<Pet06Controller>(pet.Straight(pet.Sized(0.6f), speed: 15).Slowing(20))),
        new(
            7,
            "bolt?palette=wood",
            pet => pet.Is<Pet07Controller>(pet.Lightning(new ChainLightningController { orientate = true }))
        ),
        new(8, "flame", pet => pet.Is<Pet08Controller>(pet.Straight(count: 2))),
        new(
            9,
            "burr",
            pet =>
                pet.Is<Pet09Controller>(
                    pet.Gun(
                        new GunSpreadType02Controller
                        {
                            numerOfBulletPerWave = 3,
                            dDegree = 10,
                            dRandomDegree = new(5, 14),
                        },
                        pet.Sized(0.36f, spin: 500)
                    )
                )
        ),
        new(
            10,
            "pearl",
            pet => pet.Is<Pet10Controller>(pet.Straight(pet.Piercing(enemies: 1, pet.Sized(0.5f)), speed: 5))
        ),
        new(11, "spark", pet => pet.Is<Pet11Controller>(pet.Chasing(pet.Shot))),
        new(12, "pod", pet => pet.Is<Pet12Controller>(pet.Straight(pet.Bomb(0.5f, radius: 0.9f), speed: 6, range: 5))),
        new(
            13,
            "snowflake",
            pet =>
                pet.Is<Pet13Controller>(
                    pet.Fan(3, degrees: 9, pet.Sized(0.38f, spin: 240), speed: 6.5f).Slowing(25).Freezing(30)
                )
        ),
        new(
            14,
            "seed?palette=fire",
            pet =>
                pet.Is<Pet14Controller>(
                    pet.Gun(
                        new GunSpreadRandomController
                        {
                            randomBullet = new(1, 1),
                            randomDegree = new(-9, 9),
                            randomSpeed = new(16, 22),
                        },
                        pet.Sized(0.45f)
                    )
                )
        ),
        new(15, "pollen", pet => pet.Is(new Pet15Controller { rotSpeed = 150 }, pet.Straight())),
        new(
            16,
            "rock",
            pet =>
                pet.Is<Pet16Controller>(
                    pet.Gun(
                        new GunPingPongController { maxCountPingPong = 3 },
                        Bullets.PingPong(pet.Sized(0.36f, spin: 600))
                    )
                )
        ),
        new(17, "steam", pet => pet.Is<Pet17Controller>(pet.Straight(pet.SteamBall(), speed: 7))),
        new(
            18,
            "flame",
            pet =>
                pet.Is<Pet18Controller>(
                    Guns.Particle(pet.Node, pet.Sized(0.55f) with { Pierces = true }, speed: 3.5f, range: 4.5f)
                        .Burning(8)
                )
        ),
        new(
            19,
            "toadstool",
            pet =>
                pet.Is<Pet19Controller>(
                    pet.Straight(Bullets.Toadstool(pet.Sized(0.75f) with { Pierces = true }), speed: 8, range: 4)
                        .Poisoning(100, damage: 4)
                )
        ),
        new(20, "orb", pet => pet.Fetchit()),
        new(21, "ember", pet => pet.Duskmane()),
        new(22, "bubble", pet => pet.Is<Pet22Controller>(pet.Straight(pet.Bomb(0.55f, radius: 0.9f), speed: 6.5f))),
        new(
            23,
            "samara",
            pet =>
                pet.Is<Pet23Controller>(
                    pet.Gun(
                        new GunBoomerangController { myCollider = pet.Mitt(), rangeShot = 3.5f },
                        Bullets.Boomerang(pet.Sized(0.6f, spin: 1000)),
                        speed: 7
                    )
                )
        ),
        new(
            24,
            "crystal",
            pet => pet.Is<Pet24Controller>(Guns.Particle(pet.Node, pet.Sized(0.38f), speed: 3.5f, range: 8).Slowing(15))
        ),
        new(
            25,
            "rocket",
            pet =>
                pet.Is<Pet25Controller>(
                    pet.Straight(
                        pet.Orb(
                            () =>
                                new FrozenOrbController { frozenRayPrefab = Bullets.Plain(pet.ShotOf("spark", 0.36f)) },
                            rays: 5,
                            degrees: 14
                        ),
                        speed: 5,
                        range: 3
                    )
                )
        ),
        new(26, "thorn", pet => pet.Quillow()),
        new(27, "drop", pet => pet.Antaba()),
        new(28, "pea", pet => pet.Is<Pet28Controller>(pet.Straight(Bullets.Splitting(pet.Shot), speed: 8))),
        new(
            29,
            "petal?palette=fire",
            pet =>
                pet.Is<Pet29Controller>(
                    pet.Gun(
                            new GunNormalAutoRotateController
                            {
                                degreeStart = 15,
                                angleZ = 30,
                                numBulletInARound = 6,
                                shotChangeStyleRotate = true,
                            }
                        )
                        .Burning(10)
                )
        ),
        new(30, "gift", pet => pet.Trinket()),
        new(31, "coin", pet => pet.Is<Pet31Controller>(pet.Straight(pet.CoinShot()))),
        new(
            32,
            "bubble",
            pet =>
                pet.Is<Pet32Controller>(
                    pet.Gun(
                        new GunBubbleController { HarmlessBulletPrefab = Bullets.BubbleSeed(pet.Shot) },
                        Bullets.ClingingBubble(pet.Bursting(0.5f, radius: 0.6f)),
                        speed: 7
                    )
                )
        ),
        new(
            33,
            "spore",
            pet =>
                pet.Is<Pet33Controller>(
                    pet.Straight(
                            Bullets.Of(
                                pet.Shot with
                                {
                                    Explosion = Explosions.Gas(),
                                },
                                _ => new BulletCreatePoisonGasController
                                {
                                    basicRadiusToxicSmoke = 1.1f,
                                    bulletInfo = { damagedBeforeExploding = true },
                                }
                            ),
                            speed: 7
                        )
                        .Poisoning(100, damage: 2)
                )
        ),
        new(34, "lava", pet => pet.Is<Pet34Controller>(pet.Straight(pet.Smouldering(0.6f), speed: 5))),
        new(35, "beam", pet => pet.Is<Pet35Controller>(Guns.Laser(pet.Node, "water", width: 0.28f))),
        new(36, "charge?palette=wood", pet => pet.Is<Pet36Controller>(pet.Ram(reach: 6).KnockingBack(100))),
        new(37, "charge?palette=water", pet => pet.Needlenose()),
        new(38, "spark", pet => pet.Is<Pet38Controller>(pet.Straight(Bullets.Ricochet(pet.Shot)).Facing(22))),
        new(
            39,
            "swirl",
            pet =>
                pet.Is<Pet39Controller>(pet.Straight(Bullets.DarkHole(pet.Sized(0.6f, spin: 400)), speed: 6, range: 5))
        ),
        new(
            40,
            "tuft",
            pet =>
                pet.Is<Pet40Controller>(
                    pet.Gun(
                        new GunSpreadAndPursueTypeTwoController
                        {
                            anchorPoints = Anchors(new(-0.35f, 0.4f), new(0.35f, 0.4f)),
                            timeDelayToPursue = 0.1f,
                            defaultRotation = 0,
                        },
                        pet.Shot with
                        {
                            Turn = 200,
                        },
                        speed: 4.5f
                    )
                )
        ),
        new(
            41,
            "popcorn",
            pet =>
                pet.Is<Pet41Controller>(
                    pet.Gun(
                        new GunNormalRandomRangeController { numerOfBulletPerWave = 2, rangeShotRandom = new(3.5f, 6) },
                        pet.Bomb(0.42f, radius: 0.6f),
                        speed: 5
                    )
                )
        ),
        new(42, "feather", pet => pet.Fantail()),
        new(43, "lava", pet => pet.Stokewell()),
        new(44, "ripple", pet => pet.Is<Pet44Controller>(pet.Burst(count: 3, degrees: 9, waves: 2))),
        new(45, "petal", pet => pet.Peekabloom()),
        new(
            46,
            "spark",
            pet =>
                pet.Is<Pet46Controller>(
                    pet.Gun(new GunNormalController { orientate = true }, pet.Sized(0.5f), speed: 16)
                )
        ),
        new(47, "buckler", pet => pet.Strawman()),
        new(
            48,
            "crystal",
            pet =>
                pet.Is(
                    new Pet48Controller
                    {
                        puppetPrefab = Guards.IceDecoy,
                        createPuppetRate = 0.3f,
                        timeLifeOfPuppet = 5,
                        hpOfPuppet = 2,
                    },
                    pet.Straight(speed: 10)
                )
        ),
        new(
            49,
            "bolt?palette=water",
            pet =>
                pet.Is<Pet49Controller>(
                    pet.Lightning(new GunLightningController { orientate = true, widthLightning = 0.4f })
                )
        ),
        new(
            50,
            "buckler",
            pet =>
                pet.Is(
                    new Pet50Controller
                    {
                        myShield = Guards.Shield(pet.Node),
                        baseTimeResumeShield = 14,
                        additionalTimeResumeShield = 0.14f,
                    }
                )
        ),
        new(51, "drop", pet => pet.Is<Pet51Controller>(pet.Straight(Bullets.Cancelling(pet.Sized(0.55f)), speed: 7))),
        new(
            52,
            "spark",
            pet =>
                pet.Is<Pet52Controller>(
                    pet.Gun(
                        new GunOrbitController
                        {
                            HarmlessBulletPrefab = Bullets.OrbitSeed(pet.Shot),
                            bulletRotationSpeed = 1.2f,
                        },
                        Bullets.Orbiter(pet.Sized(0.5f))
                    )
                )
        ),
        new(
            53,
            "boomerang",
            pet =>
                pet.Is<Pet53Controller>(
                    pet.Rally(
                        new GunBoomerangType02Controller { myCollider = pet.Mitt() },
                        Bullets.RallyBoomerang(pet.Sized(0.7f, spin: 900))
                    )
                )
        ),
        new(54, "charge", pet => pet.Is<Pet54Controller>(pet.Ram(reach: 7).Burning(100))),
        new(55, "slash", pet => pet.Snickersnip()),
        new(
            56,
            "cube",
            pet =>
                pet.Is<Pet56Controller>(
                    pet.Straight(pet.Sized(0.38f, spin: 120), speed: 5, count: 2, range: 7.5f).Slowing(25)
                )
        ),
        new(57, "bomb", pet => pet.Is<Pet57Controller>(pet.Marksman())),
        new(
            58,
            "dart?palette=wood",
            pet => pet.Is(new Pet58Controller { angleLimit = 30, unitToAngle = TiltRate }, pet.Straight(speed: 11))
        ),
        new(59, "anchor", pet => pet.Flailfin()),
        new(
            60,
            "drop?palette=amber",
            pet => pet.Is<Pet60Controller>(pet.Fan(3, degrees: 8, pet.Sized(0.34f), speed: 5, range: 7))
        ),
        new(
            61,
            "rock",
            pet => pet.Is(new Pet61Controller { bigGunDamageMultiplier = 3 }, pet.Pelting("rock?palette=rock"))
        ),
        new(62, "cube", pet => pet.Is(new Pet62Controller { bigGunDamageMultiplier = 3 }, pet.Pelting("iceberg"))),
        new(
            63,
            "rocket",
            pet =>
                pet.Is<Pet63Controller>(
                    pet.Gun(
                        new MissilesLauncher_Type00_Controller { numerOfBulletPerWave = 3 },
                        Bullets.Missile(pet.Sized(0.46f) with { Turn = 420 })
                    )
                )
        ),
        new(
            64,
            "thorn",
            pet => pet.Is<Pet64Controller>(pet.Straight(pet.Piercing(enemies: 3, pet.Sized(0.5f)), speed: 12))
        ),
        new(
            65,
            "blot",
            pet =>
                pet.Is<Pet65Controller>(
                    pet.Gun(
                            new GunSpreadRandomController
                            {
                                randomBullet = new(3, 4),
                                randomDegree = new(-13, 13),
                                randomSpeed = new(11, 17),
                            },
                            pet.Sized(0.36f, spin: 200)
                        )
                        .Slowing(35)
                )
        ),
        new(
            66,
            "bell",
            pet =>
                pet.Is<Pet66Controller>(
                    pet.Gun(
                        new GunSpreadController { numerOfBulletPerWave = 2, dDegree = 44 },
                        Bullets.Ricochet(pet.Shot)
                    )
                )
        ),
        new(67, "dart?palette=fire", pet => pet.Hawkspur()),
        new(
            68,
            "magnet",
            pet =>
                pet.Is<Pet68Controller>(
                    pet.Gun(new GunNormalController { orientate = true }, Bullets.Electrified(pet.Sized(0.55f)))
                )
        ),
        new(
            69,
            "gourd",
            pet =>
                pet.Is<Pet69Controller>(
                    pet.Straight(
                        Bullets.Plain(
                            pet.Sized(0.55f, spin: 200) with
                            {
                                Explosion = Explosions.Sowing(
                                    "wood",
                                    radius: 0.8f,
                                    Bullets.Patch(
                                        pet.ShotOf("burr", 0.6f) with
                                        {
                                            Pierces = true,
                                        },
                                        "Bullets/Pets/burr-round",
                                        "Bullets/Pets/burr-bloom"
                                    ),
                                    count: 5,
                                    range: 1.1f
                                ),
                            }
                        ),
                        speed: 6.5f
                    )
                )
        ),
        new(
            70,
            "drop",
            pet =>
                pet.Is(
                    new Pet70Controller
                    {
                        minionPrefab = pet.Minion("Duckling", "drop"),
                        myRendererProgressBar = pet.HatchingBar(),
                    }
                )
        ),
        new(
            71,
            "ember",
            pet =>
                pet.Is(
                    new Pet71Controller
                    {
                        minionPrefab = pet.Minion("Lantern", "ember"),
                        myRendererProgressBar = pet.HatchingBar(),
                    }
                )
        ),
        new(
            72,
            "orb?palette=teal",
            pet =>
                pet.Is<Pet72Controller>(
                    pet.Straight(
                        pet.Orb(
                            () =>
                                new FrozenOrbShootHomingBulletController
                                {
                                    frozenRayPrefab = Bullets.Of(
                                        pet.ShotOf("dart?palette=teal", 0.4f) with
                                        {
                                            Turn = 540,
                                        },
                                        _ => new BulletOfPet72HomingRayController()
                                    ),
                                },
                            rays: 4,
                            degrees: 90
                        ),
                        speed: 5,
                        range: 2.5f
                    )
                )
        ),
        new(73, "leaf", pet => pet.Is(new Pet73Controller { minionPrefab = pet.Minion("Segment", "leaf") })),
        new(74, "lava", pet => pet.Is(new Pet74Controller { minionPrefab = pet.Minion("Wagon", "lava") })),
        new(75, "drop?palette=wood", pet => pet.Is<Pet75Controller>(pet.Straight().Poisoning(25))),
        new(
            76,
            "ember",
            pet =>
                pet.Is<Pet76Controller>(
                    pet.Rally(
                        new GunBoomerangType03Controller { myCollider = pet.Mitt() },
                        Bullets.FireBoomerang(pet.Sized(0.65f), catchesToErupt: 4)
                    )
                )
        ),
        new(77, "dart", pet => pet.Is<Pet77Controller>(pet.Straight(pet.Sized(0.5f), speed: 11))),
        new(
            78,
            "bolt?palette=fire",
            pet =>
                pet.Is<Pet78Controller>(
                    pet.Lightning(new GunLightningType02Controller { orientate = true, widthLightning = 0.18f })
                )
        ),
        new(
            79,
            "bolt",
            pet =>
                pet.Is<Pet79Controller>(
                    pet.Lightning(new GunLightningController { orientate = true }, Beams.FadingLightning("water"))
                )
        ),
        new(
            80,
            "flame",
            pet => pet.Is(new Pet80Controller { angleLimit = 30, unitToAngle = TiltRate }, pet.Alternating())
        ),
        new(
            81,
            "drop",
            pet => pet.Is(new Pet81Controller { angleLimit = 30, unitToAngle = TiltRate }, pet.Fan(3, degrees: 7))
        ),
        new(
            82,
            "petal?palette=wood",
            pet =>
                pet.Is<Pet82Controller>(
                    pet.Gun(
                        new GunSpiralType02Controller
                        {
                            numerOfBulletPerWave = 3,
                            degreeStart = 45,
                            angleZ = 30,
                            dTimeRotate = 0.06f,
                            rotateSpeedOfBullet = 75,
                        },
                        Bullets.Of(pet.Shot with { Pierces = true }, _ => new BulletAutoRotateController()),
                        speed: 6.5f
                    )
                )
        ),
        new(
            83,
            "flame",
            pet =>
                pet.Is<Pet83Controller>(
                    pet.Gun(
                        new GunSpreadAndPursueController
                        {
                            anchorPoints = Anchors(
                                new(-0.5f, 0.1f),
                                new(-0.2f, 0.45f),
                                new(0.2f, 0.45f),
                                new(0.5f, 0.1f)
                            ),
                            timeDelayToPursue = 0.4f,
                            dTime = 0.08f,
                            defaultRotation = 0,
                            orientate = true,
                            isPursue = true,
                        },
                        speed: 10
                    )
                )
        ),
        new(84, "planet", pet => pet.Is<Pet84Controller>(pet.Straight(Bullets.Gravity(pet.Sized(0.5f)), speed: 3.5f))),
        new(
            85,
            "log",
            pet =>
                pet.Is<Pet85Controller>(
                    pet.Straight(
                            Bullets.Of(
                                pet.Sized(0.6f, spin: 540),
                                _ => new BulletCreatePuppetController
                                {
                                    puppetPrefab = Guards.StrawDecoy,
                                    createPuppetRate = 0.25f,
                                    timeLifeOfPuppet = 4,
                                    hpOfPuppet = 2,
                                }
                            )
                        )
                        .KnockingBack(50)
                )
        ),
        new(86, "shell", pet => pet.Is<Pet86Controller>(pet.Straight(Bullets.Flak(pet.Bursting(0.44f, radius: 0.6f))))),
        new(
            87,
            "reed",
            pet =>
                pet.Is<Pet87Controller>(
                    pet.WithSightLine().Straight(pet.Sized(0.75f) with { Pierces = true }, speed: 11)
                )
        ),
        new(88, "orb", pet => pet.Beaconet()),
        new(
            91,
            "star",
            pet =>
                pet.Is<Pet91Controller>(
                    pet.Straight(
                        pet.Orb(
                            () =>
                                new FrozenOrbController
                                {
                                    frozenRayPrefab = Bullets.Of(
                                        pet.ShotOf("ember", 0.4f),
                                        _ => new FrozenRayController { deltaRot = 100, rotSpeed = 220 }
                                    ),
                                },
                            rays: 10,
                            degrees: 36,
                            size: 0.8f
                        ),
                        speed: 4.5f,
                        range: 4
                    )
                )
        ),
        new(
            92,
            "leaf",
            pet =>
                pet.Is<Pet92Controller>(
                    Guns.Spray(pet.Node, pet.Sized(0.55f, spin: 500), range: 6).Poisoning(10, damage: 1)
                )
        ),
        new(
            93,
            "orb",
            pet =>
                pet.Is<Pet93Controller>(
                    pet.Straight(
                            pet.Orb(
                                () =>
                                    new HomingOrbController
                                    {
                                        frozenRayPrefab = Bullets.Plain(pet.ShotOf("crystal", 0.38f)),
                                    },
                                rays: 12,
                                degrees: 30,
                                size: 0.8f
                            ),
                            speed: 4.5f,
                            range: 4
                        )
                        .Slowing(40)
                        .Freezing(40)
                )
        ),
        new(94, "beam?palette=fire", pet => pet.Prismeleon()),
    ];

    /// <summary>
    /// Makes one anchor for each spot and keeps the order of the arguments: pet 83's four spots
    /// give four anchors, from x = -0.5 through -0.2 and 0.2 to 0.5. The Vector2 parameter type is
    /// what lets the rows write a bare new(-0.35f, 0.4f). Both callers stand inside row lambdas, so
    /// each pet built gets a list of its own, and changing one gun's list leaves the others as they
    /// were. With no spots the list is empty, not null.
    /// </summary>
    private static List<AnchorPointToStartPursue> Anchors(params Vector2[] spots) =>
        [.. spots.Select(spot => new AnchorPointToStartPursue { point = spot })];
}
