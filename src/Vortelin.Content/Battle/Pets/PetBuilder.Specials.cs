/*
 * Assembles the pets, guns and shots whose controllers need extra nodes or components. A pet
 * method typically fills a controller, hangs its helpers on Node or on children of it, and passes
 * it to Is together with a weapon. Some methods return only a weapon or the template of a shot,
 * for use in a larger assembly. They share the builder's Node, Rig, Body, Shot and Paint, and they
 * change the node while they run, so calling one twice on the same builder would add its parts
 * twice. The small private helpers at the end make the emitters, lines and sights that several
 * pets have in common.
 */
namespace Vortelin.Content;

// The pets and guns that need parts of their own.
internal sealed partial class PetBuilder
{
    /// <summary>
    /// Shared by Fetchit and Duskmane, so a change here alters how fast both of them collect
    /// power-ups.
    /// </summary>
    private const float FetchSpeed = 22;

    /// <summary>
    /// Looked up from Paint at every read, so lines, emitters and sights made here take the colour
    /// of the pet's own paint unless the caller overrides it.
    /// </summary>
    private Color Tint => Paints.ColorOf(Paint);

    public IPetController Fetchit() =>
        Is(
            new Pet20Controller
            {
                myCollider = WeaponParts.TouchBox(Node, 0.7f),
                findTargetController = PowerUpFinder(),
                speedCollectPowerUp = FetchSpeed,
            },
            Straight(Sized(0.65f), speed: 10)
        );

    public IPetController Duskmane() =>
        Is(
            new Pet21Controller
            {
                myCollider = WeaponParts.TouchBox(Node, 0.7f),
                findTargetController = PowerUpFinder(),
                speedCollectPowerUp = FetchSpeed,
                myFireHole = Explosions.FireHole(Node, width: 3.2f),
                basicDurationOfFireHole = 2.5f,
                additionalDurationOfFireHole = 0.25f,
            },
            Straight(count: 2).Burning(20)
        );

    /// <summary>A ball of steam, which keeps upright and leaves a scalding cloud on the enemy that it hits.</summary>
    public Template SteamBall() =>
        Bullets.Of(
            Sized(0.5f) with
            {
                Explosion = Explosions.Zone(Paint, radius: 0.8f, seconds: 0.55f, follows: true),
            },
            parts =>
            {
                // Goes on the picture's node and not on the bullet's, so only the picture is held
                // upright while the bullet itself may still turn with its flight.
                parts.Picture.Node.Attach(new MaintainGlobalRotation());
                return new BulletController();
            }
        );

    /// <summary>
    /// The charging aura is made with a rate of 0 per second, so it gives off nothing until
    /// something raises that rate, while the idle aura starts at 5. The shot pierces, so one enemy
    /// does not use it up.
    /// </summary>
    public IPetController Quillow() =>
        Is(
            new Pet26Controller
            {
                myChargeAura = Aura(0),
                myChargeFinishAura = Pulse(),
                myIdleAura = Aura(5),
                effHit = MountEffects.Blocked,
                basicTimeCharge = 1.5f,
            },
            Gun(
                new GunSpiralController
                {
                    numberOfShot = 1,
                    numerOfBulletPerWave = 24,
                    degreeStart = 75,
                    angleZ = 690,
                    dTimeRotate = 0.02f,
                },
                Shot with
                {
                    Pierces = true,
                }
            )
        );

    /// <summary>
    /// Has the same charging parts and charge time as Quillow, set separately here; a change meant
    /// for both has to be made twice. Only the weapon differs, a burst in place of a spiral.
    /// </summary>
    public IPetController Antaba() =>
        Is(
            new Pet27Controller
            {
                myChargeAura = Aura(0),
                myChargeFinishAura = Pulse(),
                myIdleAura = Aura(5),
                effHit = MountEffects.Blocked,
                basicTimeCharge = 1.5f,
            },
            Burst(count: 5, degrees: 7, waves: 3)
        );

    /// <summary>
    /// The weights add up to 100, so each reads as a percentage: gold makes up 58 + 30 = 88 and the
    /// three power-ups share the other 12. Raising one entry alone lowers the share of all the
    /// others. No weapon is passed to Is.
    /// </summary>
    public IPetController Trinket() =>
        Is(
            new Pet30Controller
            {
                totalEnemiesToKill = 4,
                listItem =
                [
                    new() { item = Items.Gold02, weight = 58 },
                    new() { item = Items.Gold03, weight = 30 },
                    new() { item = PowerUps.DualGun, weight = 6 },
                    new() { item = PowerUps.DoubleScore, weight = 4 },
                    new() { item = PowerUps.TeamLevelUp, weight = 2 },
                ],
            }
        );

    /// <summary>
    /// With a single entry in the list, its weight has nothing to compete with; it starts to matter
    /// once a second item is added.
    /// </summary>
    public Template CoinShot() =>
        Bullets.Of(
            Sized(0.42f, spin: 500),
            _ => new BulletCreateItemController
            {
                itemDropRate = 0.6f,
                numItemCanDrop = new(1, 3),
                listItemCanDrop = [new() { item = Items.Gold01, weight = 1 }],
            }
        );

    /// <summary>
    /// Turns the pet's own body into the weapon, which is why it works on Node and Body and makes
    /// no template of a bullet. The caller chooses only how far the push goes; Needlenose asks for
    /// 7.
    /// </summary>
    public ButtController Ram(float reach)
    {
        // Set before Body is handed to Guns.Ram below, so that the ram is built with this radius.
        Body.Radius = 0.5f;
        var ram = new ButtController
        {
            rangePush = reach,
            speedPush = 15,
            speedComeback = 18,
        };
        // The ram is the pet itself and has to outlast its first hit, so it must count as a bullet
        // that goes through enemies.
        ram.myBulletInfo.canPenetrated = true;
        return Guns.Ram(Node, ram, Paint, Body);
    }

    /// <summary>
    /// The needle hangs on the compass node and the dial on a sibling of it, so the compass can be
    /// turned without turning the dial.
    /// </summary>
    public IPetController Needlenose()
    {
        var compass = Node.AddChild("Compass");
        var needle = compass.Attach(new SpriteRenderer("Effects/Player/needle", SortingLayer.Player));
        var dial = Node.AddChild("Dial").Attach(new SpriteRenderer("Effects/Player/dial", SortingLayer.Player));
        return Is(
            new Pet37Controller
            {
                myCompass = compass,
                mySpriteCompass = needle,
                myBoderOfCompass = dial,
            },
            Ram(reach: 7)
        );
    }

    public IPetController Fantail()
    {
        var tail = Rig.Piece("tail");
        // A speed of 0 keeps the clip from running by itself; the pose changes only when something
        // moves the animator's time. The clip serves as a scale from folded to spread, not as a
        // looping animation.
        var fan = Node.AddChild("Fan").Attach(new Animator { Speed = 0 });
        // Over its length of 1 the tail's scale goes from 0.6 to 1.2, so time 0 is the smallest
        // tail and time 1 one of twice that size.
        fan.Add(new Clip("Idle", 1).Track(scale => tail.Scale = scale, (0, 0.6f), (1, 1.2f)));
        return Is(new Pet42Controller { fanAnimator = fan }, Fan(5, degrees: 40, Sized(0.62f)));
    }

    /// <summary>
    /// Two separate emitters mark the charge, both with a rate of 0 at the start: one in the pet's
    /// tint and one in white, so that a full charge can be told from a partial one.
    /// </summary>
    public IPetController Stokewell()
    {
        AddDucking();
        var full = Aura(0);
        full.StartColor = Color.White;
        return Is(
            new Pet43Controller
            {
                myChargeAura = Aura(0),
                myFullAura = full,
                maxBulletCanBeShot = 10,
                timeDelayToNextShot = 0.4f,
            },
            Burst(count: 3, degrees: 8, waves: 0)
        );
    }

    /// <summary>
    /// Uses the same ducking clips as Stokewell, so a change in AddDucking shows on both pets.
    /// </summary>
    public IPetController Peekabloom()
    {
        AddDucking();
        return Is(new Pet45Controller { timeDelayToNextShot = 0.2f }, Burst(count: 7, degrees: 11, waves: 2));
    }

    public IPetController Strawman() =>
        Is(
            new Pet47Controller { puppetPrefab = Guards.StrawDecoy },
            Gun(new ExplosionLauncherController(), Explosions.Blast(Paint))
        );

    /// <summary>
    /// Writes its range and angle multiplier into the gun it is given, so values that the caller
    /// set for these two are lost. Other settings of the gun are left alone here.
    /// </summary>
    public GunRallyController Rally(GunRallyController gun, Template boomerang)
    {
        (gun.rangeShot, gun.angleMultiplier) = (4.5f, 0.4f);
        return Gun(gun, boomerang, speed: 7);
    }

    /// <summary>Where a returning shot is caught.</summary>
    public MyCollider2D Mitt() => WeaponParts.TouchBox(Node, 1);

    /// <summary>
    /// The controller is made before the animation because Rig.Act takes two of its methods as
    /// callbacks: one for the moment the blow lands and one for the end. Without them the attack
    /// would play without telling the controller.
    /// </summary>
    public IPetController Snickersnip()
    {
        var pet = new Pet55Controller
        {
            findTargetController = Bullets.Finder(Node, isFoe: false),
            myColliderCheckToAttack = WeaponParts.TouchBox(Node, 1.2f),
            animator = Rig.Animator,
            compass = Node.AddChild("Compass"),
            speedPush = 10,
            speedComeback = 12,
        };
        // The wind-up and the recovery add up to 0.1 + 0.15 = 0.25 seconds, with the damage
        // callback between them.
        Rig.Act(
            "Attack",
            Gesture.Lunge,
            pet.OnAnimationAttackDamagePointReached,
            pet.OnAnimationAttackFinished,
            windUp: 0.1f,
            recovery: 0.15f
        );
        return Is(pet, Guns.Slasher(Node, Sized(1.65f)));
    }

    /// <summary>
    /// The head, the body and the base of the aiming line all hang on one child node, apart from
    /// the pet's figure. The same controller is then given to the launcher, which explodes its shot
    /// at the target.
    /// </summary>
    public IGunController Marksman()
    {
        var line = Node.AddChild("AimLine");
        var aim = line.Attach(
            new Pet57AimLineController
            {
                head = WeaponParts.Picture(line, "Effects/Player/target", 0.9f, SortingLayer.Effect, spin: 400),
                body = Line(line, 0.04f),
                baseTransform = WeaponParts.Picture(line, Shot.SpritePath, 0.3f, SortingLayer.Effect),
            }
        );
        return Gun(
            new Pet57ExplosionLauncherController { aimLineController = aim, explodeAtTarget = true },
            Explosions.Blast(Paint, 1.15f)
        );
    }

    /// <summary>
    /// Builds a weight on a chain beside an ordinary straight gun. The weight's node carries the
    /// physics, the chain and the tail controller; a child of it carries the bullet that does the
    /// damage.
    /// </summary>
    public IPetController Flailfin()
    {
        // Sizes both the picture and the hit area, so the two grow together: the hit area gets 0.6
        // * 0.75 = 0.45.
        const float size = 0.75f;
        // Starts 0.6 below the pet, well within the rope's length of 1.45, so the rope is slack at
        // first.
        var weight = Node.AddChild("Tail", new(0, -0.6f));
        // Line gives the effect layer and the pet's tint; the assignments that follow replace
        // both, so that the chain shows in its own colours on the bullets' layer.
        var chain = Line(weight, 0.11f);
        (chain.Sprite, chain.TileLength, chain.Color) = (Sprite.Load("Effects/Player/chain"), 0.18f, Color.White);
        (chain.SortingLayer, chain.SortingOrder) = (SortingLayer.BulletOfPlayer, 10);
        // Order 11 puts the weight in front of the chain, which has order 10 on the same layer.
        WeaponParts.Picture(weight, Shot.SpritePath, size, SortingLayer.BulletOfPlayer).SortingOrder = 11;
        var compass = weight.AddChild("Compass");
        var wake = new TrailRenderer
        {
            SortingLayer = SortingLayer.BulletOfPlayer,
            StartWidth = 0.4f,
            Lifetime = 0.2f,
            Color = Tint,
        };
        // Created here but attached only after the tail controller, which needs the reference
        // first. Its anchor is the pet's node, so the weight is tied to the pet and not to a fixed
        // point.
        var rope = new RopeJoint
        {
            Body = weight.Attach(new Body { GravityScale = 0.05f, Drag = 0.3f }),
            Anchor = Node,
            Length = 1.45f,
        };
        var tail = weight.Attach(
            new TailOfPet59Controller
            {
                joint2DController = rope,
                mylLine = chain,
                trailRenderer = compass.Attach(wake),
                compassTransform = compass,
            }
        );
        // After the tail, which first has to go along with the view.
        weight.Attach(rope);
        Guards.Stone(weight, radius: 0.3f);

        // A node of its own keeps the bullet and its collider apart from the tail controller and
        // the stone guard on the weight. The bullet goes through enemies because the weight must
        // stay after a hit.
        var hitter = weight.AddChild("Hitter");
        var bullet = new BulletController
        {
            effectHit = Effects.Hit(Paint),
            effectCritical = Effects.Critical(Paint),
            bulletInfo = { canPenetrated = true, mainCollider = WeaponParts.HitArea(hitter, 0.6f * size) },
        };
        return Is(new Pet59Controller { tailController = tail, bullet = hitter.Attach(bullet) }, Straight());
    }

    /// <summary>A stream of small shots, every sixth of which is a big one that pierces.</summary>
    public IGunController Pelting(string bigLook)
    {
        // A complete gun with its own look, speed and knock-back, nested in the normal one, so
        // changes to the small shot below do not reach it.
        var big = Straight(ShotOf(bigLook, 0.85f) with { Spin = 200, Pierces = true }, speed: 6.5f).KnockingBack(100);
        return Gun(
            new GunNormalSometimeShootBigBulletController { gunWithBigBullet = big, shootBigBulletAt = 6 },
            Sized(0.3f)
        );
    }

    public IPetController Hawkspur()
    {
        // Made first, since the bursting shot refers to it as its ray. Four rays at 90 degrees
        // apart go once round the circle: 4 * 90 = 360.
        var ray = Bullets.Of(Shot with { Turn = 620 }, _ => new Pet67BulletHomingController());
        var burst = Bullets.Of(
            Shot,
            _ => new BulletController
            {
                shootRay = true,
                rayPrefab = ray,
                numberOfRays = 4,
                rayDegree = 90,
                raySpeed = 10,
                rayRange = Guns.FullRange,
            }
        );
        var gun = new GunShootAndExplodeController { numberOfShot = 1 };
        return Is(new Pet67Controller { lazerController = Sight() }, Gun(gun, burst));
    }

    public IPetController Beaconet() => Is(new Pet88Controller { lazerController = Sight() }, Chasing(Shot, speed: 8));

    /// <summary>An orb that stops ahead and bursts into rays.</summary>
    public Template Orb<T>(Func<T> create, int rays, float degrees, float size = 0.6f)
        where T : BurstingOrbController =>
        Bullets.Of(
            Sized(size) with
            {
                // Lets the orb pass through enemies on its way, so that it is not used up before
                // it reaches the place where it bursts.
                Pierces = true,
            },
            _ =>
            {
                // Called inside the build step, so the controller is made along with the shot's
                // node. The four values below overwrite whatever create set for them.
                var orb = create();
                (orb.numFrozenRay, orb.dDegree, orb.speedOfFrozenRay, orb.rangeShot) = (rays, degrees, 7, 5);
                return orb;
            }
        );

    /// <summary>The template of the links of a chain, which fire this pet's shot.</summary>
    public Template<PetMinionController> Minion(string name, string look)
    {
        // Copied to a local, so the build step holds just this value and not the whole builder of
        // the parent pet.
        var element = Element;
        return SharedTemplates.Of(
            name,
            null,
            node =>
            {
                // A second builder for the minion's own node. What follows has to go through it: a
                // call without "minion." would put the figure or the gun on the parent pet.
                var minion = new PetBuilder(node, $"Creatures/Minions/{name}", element, look);
                minion.Figure.Scale = Vector2.One;
                return minion.Is(
                    new PetMinionController { figure = minion.Figure, effDiePrefab = MountEffects.Puff },
                    minion.Straight(minion.Sized(0.4f))
                );
            }
        );
    }

    /// <summary>Fills as the next minion comes nearer.</summary>
    public SpriteRenderer HatchingBar() =>
        Node.AddChild("Bar", new(0, 0.5f))
            .Attach(new SpriteRenderer($"Effects/Player/bar?palette={Paint}", SortingLayer.Player));

    /// <summary>A faint line to where the next shot would hit.</summary>
    public PetBuilder WithSightLine()
    {
        // Adds a new node at the muzzle at every call, so call it once per pet. It returns the
        // builder so that a pet method can be chained after it.
        var node = Node.AddChild("SightLine", Muzzle);
        var line = Line(node, 0.025f);
        line.Alpha = 0.35f;
        node.Attach(new Laser { lineLaser = line, maxDistance = 4 });
        return this;
    }

    /// <summary>
    /// The laser is built first because its particle system goes into the list of those that change
    /// with the element. Chances for burn, freeze and poison are all filled in, since the pet moves
    /// between three elements.
    /// </summary>
    public IPetController Prismeleon()
    {
        var laser = Guns.Laser(Node, Paint, width: 0.5f, Muzzle);
        // Reaches for the second line of the laser, so Guns.Laser has to keep giving it at least
        // two.
        laser.lineRendererOfBullets[1].Additive = true;
        var charge = Aura(40);
        // Keeps the charge from showing as soon as the pet appears; it has to be started
        // explicitly.
        charge.PlaysOnEnable = false;
        var pet = new Pet94Controller
        {
            energyAura = charge,
            listParticleSystemNeedToChange = [charge, laser.myParticleSystem],
            timeShowEnergy = 0.5f,
            timeShotDuration = 1.6f,
            timeShotToChangeElement = 2,
            looks = new[]
            {
                ICharacterController.Element.fire,
                ICharacterController.Element.water,
                ICharacterController.Element.wood,
            }.ToDictionary(
                element => element,
                element => new Pet94Controller.Look(
                    Effects.Hit($"{element}"),
                    Effects.Critical($"{element}"),
                    Paints.ColorOf($"{element}")
                )
            ),
            myBurnStatusEffectInfo = new()
            {
                basicBurnChance = 20,
                basicTimeBurn = 2,
                basicPercentDamageBonusWhenBurn = 10,
            },
            myFreezeStatusEffectInfo = new()
            {
                basicSlowChance = 20,
                basicTimeSlow = 2,
                basicPercentSpeedSlow = 35,
            },
            myPoisonStatusEffectInfo = new()
            {
                basicPoisonChance = 20,
                basicTimePoison = 3,
                basicDamagePoison = 2,
            },
        };
        return Is(pet, laser);
    }

    /// <summary>
    /// The beam starts with a length of 0 and is given to the controller together with the glow for
    /// its end. Both hang on a node at the muzzle, and only enemies are in the layer mask.
    /// </summary>
    private LazerController Sight()
    {
        var node = Node.AddChild("Sight", Muzzle);
        var end = WeaponParts.Picture(node, "Effects/Particles/glow", 0.5f, SortingLayer.Effect);
        end.Color = Tint;
        var beam = Beams.Band(node.AddChild("Beam"), Tint.SetAlpha(0.6f), width: 0.04f, length: 0, flow: 5);
        return node.Attach(
            new LazerController
            {
                lineRenderer = beam,
                endAnchor = end,
                layerMaskOfTarget = Layers.EnemyMask,
            }
        );
    }

    /// <summary>
    /// Gives the line one width from end to end and attaches it to the given node itself, not to a
    /// child. Callers restyle the result afterwards.
    /// </summary>
    private LineRenderer Line(Node node, float width) =>
        node.Attach(
            new LineRenderer
            {
                SortingLayer = SortingLayer.Effect,
                StartWidth = width,
                EndWidth = width,
                Color = Tint,
            }
        );

    /// <summary>
    /// Makes a new child at every call. Stokewell thus has two children named "Aura", so keep the
    /// returned emitter and do not look it up by name.
    /// </summary>
    private ParticleEmitter Aura(float perSecond) => Node.AddChild("Aura").Attach(Emitters.Twinkles(Tint, perSecond));

    private ParticleEmitter Pulse() => Node.AddChild("Pulse").Attach(Emitters.Ring(Tint));

    /// <summary>
    /// Sits on the pet's own node, so the search moves along with the pet.
    /// </summary>
    private FindTargetController PowerUpFinder() =>
        Node.Attach(new FindTargetController { targetType = FindTargetController.TargetType.powerUp });

    /// <summary>
    /// Both clips use the guard gesture, so "Show" undoes the pose that "Hide" holds. Change the
    /// gesture in both together, or the pet would recover from a pose it never took.
    /// </summary>
    private void AddDucking()
    {
        Rig.Hold("Hide", Gesture.Guard, seconds: 0.12f);
        Rig.Recover("Show", Gesture.Guard);
    }
}
