/*
 * Registers boss 7 and offers his tutorial form as a public template for other code to use. Both
 * forms get their figure, clips and juggling balls from BuildView, and then a controller of their
 * own that holds templates for rabbits, balls, guns and laser. The trigger names come from
 * BunnyBossController, which ties the controllers to the clips added here. The main boss also has
 * extra guns that accompany some of those triggers. The other builders make the props, each with
 * its own controller.
 */
using static Vortelin.Content.BossGuns;
using static Vortelin.Game.BunnyBossController;

namespace Vortelin.Content;

/// <summary>Boss 7, a rabbit conjuror, his tutorial form, and their props.</summary>
public sealed class HocusLopus : IContentModule
{
    /// <summary>
    /// Used both for the number of balls the boss summons and for the places on the wheel, so that
    /// there is one place for each ball.
    /// </summary>
    private const int Holders = 7;
    /// <summary>
    /// Must be at least 2, because Juggle divides by one less than this. With 1, the only angle
    /// would come from 0 / 0 and not be a number.
    /// </summary>
    private const int JuggledBalls = 4;
    private const float WheelRadius = 1.5f;
    private const float RingBulletSize = 0.45f;
    /// <summary>
    /// Names the state in which the wands stay out between laser casts. BuildView adds it and also
    /// makes each cast return to it.
    /// </summary>
    private const string Aiming = "Aiming";

    /// <summary>Wands out, eyes on the target.</summary>
    private static readonly Gesture Aim = new(
        new()
        {
            Swell = 0.06f,
            Limbs = -0.7f,
            Squint = 0.4f,
            Tremble = 0.25f,
        },
        new()
        {
            Forward = -0.07f,
            Squash = 0.1f,
            Limbs = 1,
            Mouth = 1,
            Glow = 0.25f,
        }
    );

    private static readonly Template<Boss07MiniBunny_Controller> Bunny = BossBuilder.Template(
        "Boss07MiniBunny",
        BuildBunny
    );
    /// <summary>
    /// Built just like the other rabbit and told apart by its id alone.
    /// </summary>
    private static readonly Template<Boss07MiniBunny_Controller> TutorialBunny = BossBuilder.Template(
        "Boss07TutorialBunny",
        BuildBunny
    );
    private static readonly Template<Boss07Ball_Controller> Ball = BossBuilder.Template("Boss07Ball", BuildBall);
    private static readonly Template<Boss07SummoningBall_Controller> CrystalBall = BossBuilder.Template(
        "Boss07SummoningBall",
        BuildCrystalBall
    );
    private static readonly Template<Boss07Wheel_Controller> Wheel = new("Boss07Wheel", BuildWheel);
    private static readonly Template<Boss07Gun_Controller> Gun = new("Boss07Gun", BuildGun);
    private static readonly Template<Boss07Laser_Controller> Laser = new("Boss07Laser", BuildLaser);

    public static readonly Template<Boss07Tutorial_Controller> TutorialForm = BossBuilder.Template(
        "Boss07Tutorial",
        BuildTutorialForm
    );

    public void Register() => Catalog.Register(BossCatalog.Boss(7), BossBuilder.Template("Boss07", BuildBoss));

    private static Boss07_Controller BuildBoss(BossBuilder boss)
    {
        // The view comes first, as it adds the clips for the triggers that the guns below
        // accompany.
        var view = BuildView(boss);
        var cards = boss.Gun(Fan(5, 20, aimed: true), Bullet("diamond"), speed: 3.6f);
        // The cast has a wind-up of only 0.1, so the cards follow a quarter of a second after it.
        // The fan on the next line uses 0.3, the same as the wind-up of its gesture, and leaves
        // together with the throw.
        boss.Accompany(TriggerShootLaserCast, 0.35f, cards);
        boss.Accompany(TriggerShootBunny, 0.3f, boss.Gun(Fan(3, 24, aimed: true), Bullet("diamond"), speed: 3.4f));
        // One ring gun is shared by the three summoning triggers, so a change to it affects them
        // all.
        var stars = boss.Gun(Ring(11, aimed: true), Bullet("star", spin: 300), speed: 2.8f);
        foreach (var trigger in new[] { TriggerSummonBalls, TriggerSummonBunny1Side, TriggerSummonBunny2Sides })
            boss.Accompany(trigger, 0.5f, stars);
        return new()
        {
            viewObject = view,
            animationEvent = boss.Relay,
            prefabGunController = Gun,
            prefabMiniBunnyController = boss.Summons(Bunny, 24),
            prefabBallController = boss.Summons(Ball, Holders),
            prefabWheelController = Wheel,
            prefabLaserController = Laser,
            maxBunnyAmount = 6,
            minBunnySpeed = 4.5f,
            maxBunnySpeed = 7,
            moveDuration = 0.55f,
        };
    }

    /// <summary>
    /// Shares the view and the gun template with the main boss but adds no accompanying guns, so it
    /// fires no extra cards or stars.
    /// </summary>
    private static Boss07Tutorial_Controller BuildTutorialForm(BossBuilder boss) =>
        new()
        {
            viewObject = BuildView(boss),
            animationEvent = boss.Relay,
            prefabGunController = Gun,
            prefabMiniBunnyController = TutorialBunny,
            prefabSummoningBallController = CrystalBall,
            prefabBossAppearEffect = Spells.Appearance,
            prefabMagicEffect1 = Spells.Seal,
            prefabSummonBallEffect = Spells.Poof,
            prefabBossShieldEffect = Spells.Shield,
            prefabChargeEffect = Spells.Charge,
            prefabSphereEffect = Spells.Sphere,
            prefabEnchantEffect = Spells.Enchantment,
            prefabNovaEffect = Spells.Nova,
            bunnyFlyingSpeedInPhase1 = 3.6f,
            bunnyFlyingSpeedInPhase2 = 3.2f,
            bunnyRangeInPhase2 = 60,
            bunnyHealthPhase2Threshold = 0.3f,
        };

    /// <summary>
    /// Builds what both forms have in common. The view object is created early because the clip
    /// events below capture it, and it is attached to the figure last, once its holders and balls
    /// are in place.
    /// </summary>
    private static Boss07_Object BuildView(BossBuilder boss)
    {
        var rig = boss.Rig;
        var hat = rig.Piece("hat");
        rig.Animator.OnTrigger(TriggerIdle, CreatureRig.IdleState).OnTrigger(TriggerBossHited, rig.Flinch);
        // The places of the hat and the gem are multiplied by the boss's size, so the holders stay
        // on the drawn pieces when that size changes.
        var view = new Boss07_Object
        {
            holdBall = boss.Figure.AddChild("HoldBall", rig.PlaceOf("hat") * boss.Row.size),
            holdLaser = boss.Figure.AddChild("HoldLaser", rig.PlaceOf("gem") * boss.Row.size),
        };
        Juggle(view, boss.Figure);
        // The balls appear almost at once, at 0.02 seconds, and the glow at 0.4, just as the hat
        // starts to rise. The hat is 34 up at 0.6, balls and glow start to go at 0.78, and the hat
        // is back at zero at 0.9, so it is not left out of place.
        boss.Act(TriggerSummonBalls, Gesture.Cheer, recovery: 0.4f)
            .Event(0.02f, () => view.StartChangeBallVisible(true))
            .Event(0.4f, () => view.StartChangeBallGlowVisible(true))
            .Event(0.78f, () => view.StartChangeBallVisible(false))
            .Event(0.78f, () => view.StartChangeBallGlowVisible(false))
            .Track(
                () => hat.Offset,
                offset => hat.Offset = offset,
                (0.4f, Vector2.Zero),
                (0.6f, new Vector2(0, 34)),
                (0.9f, Vector2.Zero)
            );
        boss.Act(TriggerSummonBunny1Side, Gesture.ThrowLeft);
        boss.Act(TriggerSummonBunny2Sides, Gesture.Cast, windUp: 0.65f);
        boss.Act(TriggerShootBunny, Gesture.ThrowLeft, windUp: 0.3f, recovery: 0.18f);
        // The laser runs through four clips: the wands come out, stay out, fire, and are put away.
        // The first and last are uninterrupted and report their end through boss.Complete.
        rig.Hold(TriggerShootLaserBegin, Aim, boss.Complete, seconds: 0.5f).Uninterrupted();
        rig.Hold(Aiming, Aim);
        // Ends in the aiming state and not in idle, so several casts can follow each other with
        // the wands still out.
        boss.Act(TriggerShootLaserCast, Aim, windUp: 0.1f, recovery: 0.6f, then: Aiming);
        rig.Recover(TriggerShootLaserEnd, Gesture.Guard, boss.Complete, seconds: 0.45f).Uninterrupted();
        return boss.Figure.Attach(view);
    }

    /// <summary>Hangs an arc of balls round the head and a glow on the hat, hidden until balls are summoned.</summary>
    private static void Juggle(Boss07_Object view, Node figure)
    {
        for (var i = 0; i < JuggledBalls; i++)
        {
            // Spreads the balls evenly from 10 to 170 degrees, both ends included. Four balls
            // stand at 10, 63.3, 116.7 and 170, which leaves the same gap of 10 above the
            // horizontal on either side.
            var angle = 10 + i * 160f / (JuggledBalls - 1);
            var ball = figure.AddChild($"GroupBall{i + 1}", Vector2.FromAngle(angle) * 1.25f);
            ball.Scale = new(0.6f);
            Creature.Foe(ball, "Creatures/Bosses/JugglingBall").SortingOrder = 101;
            view.groupBalls.Add(ball.Hidden());
        }
        // With world space off, the glitter moves along with its node and does not trail behind
        // when the boss moves.
        var glow = Emitters.Glitter(12);
        glow.IsWorldSpace = false;
        // Needs holdBall to be set, so the view must have its holders before Juggle is called.
        view.holdBallGlow = view.holdBall.AddChild("Glow").Hidden();
        view.holdBallGlow.Attach(glow);
    }

    /// <summary>
    /// Rabbits are drawn in the layer of enemy bullets. The flight component is attached to the
    /// rabbit's node and also given to the controller, so both work with the same object.
    /// </summary>
    private static Boss07MiniBunny_Controller BuildBunny(BossBuilder bunny)
    {
        bunny.Rig.SortingLayer = SortingLayer.BulletOfEnemy;
        var flight = new HomingMissle
        {
            originVelocty = 1.2f,
            originAcceleration = 0.5f,
            originRotationSpeed = 1.2f,
        };
        return new() { homingMissle = bunny.Node.Attach(flight) };
    }

    private static Boss07Ball_Controller BuildBall(BossBuilder ball)
    {
        var (rig, controller) = (ball.Rig, new Boss07Ball_Controller());
        // A single glow value drives the whole pose: at its peak of 1, halfway through, the ball
        // is swollen by 0.4. It starts and ends at 0, so the loop has no visible seam and pulses
        // five times a second.
        var flashing = new Clip("Flashing", 0.2f).Track(
            () => 0,
            glow =>
                rig.Pose = new()
                {
                    Glow = glow,
                    Swell = 0.4f * glow,
                    Tremble = 1,
                },
            (0, 0),
            (0.1f, 1),
            (0.2f, 0)
        );
        rig.SortingOrder = 100;
        // The warning flag works both ways: true leads from idle to flashing, and false leads
        // back. Without the second rule the ball would go on flashing after the warning.
        rig.Animator.Add(flashing.Loop())
            .OnBool(controller.boolWarn, true, to: flashing.Name, from: CreatureRig.IdleState)
            .OnBool(controller.boolWarn, false, to: CreatureRig.IdleState, from: flashing.Name);
        return controller;
    }

    /// <summary>Its idle state passes straight on to its appearance, which never returns to it.</summary>
    private static Boss07SummoningBall_Controller BuildCrystalBall(BossBuilder ball)
    {
        // Serves as the clip's length and as the time of its last key, so the ball has reached
        // full size when the end of the clip calls ShootPlayer.
        const float seconds = 0.4f;
        var (animator, controller) = (ball.Rig.Animator, new Boss07SummoningBall_Controller());
        ball.Rig.SortingOrder = 100;
        animator.Add(
            new Clip("Appear", seconds)
                .Scale(ball.Figure, (0, 0), (seconds, 1, Ease.OutBack))
                .AtEnd(controller.ShootPlayer)
        );
        // Takes the first clip to be the idle one, so this relies on the idle clip staying at the
        // front of the list, ahead of the clip added above.
        animator.Clips.First().Event(0, () => animator.PlayNow("Appear"));
        return controller;
    }

    /// <summary>
    /// Place 0 is straight below the centre, and each next one is turned by a further -360 / 7,
    /// about -51.4 degrees, at a distance of 1.5.
    /// </summary>
    private static Boss07Wheel_Controller BuildWheel(Node node) =>
        node.Attach(
            new Boss07Wheel_Controller
            {
                listBallHolder =
                [
                    .. Enumerable
                        .Range(0, Holders)
                        .Select(i =>
                            node.AddChild($"HoldBall ({i})", Vector2.Down.Rotated(-360f * i / Holders) * WheelRadius)
                        ),
                ],
            }
        );

    private static Boss07Gun_Controller BuildGun(Node node) =>
        node.Attach(
            new Boss07Gun_Controller
            {
                bulletTrigger = BossParts.Barrel(node, Shot.Foe(size: RingBulletSize), speed: 4.6f, colliders: 70),
            }
        );

    private static Boss07Laser_Controller BuildLaser(Node node)
    {
        node.Attach(new Body());
        // The same collider goes to the view and to the bullet info below, so the line that the
        // view handles is also the one that hits. Its radius of 0.1 makes it about 0.2 thick,
        // thinner than the drawn beam.
        var edge = node.AddChild("HitLine").Attach(new EdgeCollider { Radius = 0.1f, Layer = Layers.BulletOfEnemy });
        edge.Node.Tag = Tags.BulletOfEnemy;
        // The caps are 0.4 and 0.5 wide to match the start and end widths of the laser line, so
        // change them together. The warning line is 0.4 wide along its whole length.
        var view = new Boss07Laser_Object
        {
            edgeCollider2d = edge,
            lineWarning = node.Attach(
                new LineRenderer_Controller { lineRenderer = Line("warning", 0.4f, 0.4f), cornerSize = 0.2f }
            ),
            lineRendererLaser = Line("laser", 0.4f, 0.5f),
            caps = (Cap(0.4f), Cap(0.5f)),
        };
        // The warning of 0.7 seconds and the delay of 0.1 after it add up to 0.8 seconds.
        return node.Attach(
            new Boss07Laser_Controller
            {
                viewObject = node.Attach(view),
                isBulletOfEnemy = true,
                warningDuration = 0.7f,
                delayAfterWarn = 0.1f,
                // The spark of a blast shows on its victim. A beam lies along the whole field.
                bulletInfo =
                {
                    mainCollider = edge,
                    canPenetrated = true,
                    style = IBulletInfo.BulletStyle.explosion,
                },
            }
        );

        SpriteRenderer Cap(float width)
        {
            // Order -1 puts the cap beneath pictures of order 0 in the same layer.
            var cap = WeaponParts.Picture(node, Spells.Sheet + "laserCap", width, SortingLayer.BulletOfEnemy);
            cap.SortingOrder = -1;
            return cap;
        }

        // The warning and the laser share tiling and scroll speed, and differ only in sprite and
        // widths. Both renderers hang on the same node.
        LineRenderer Line(string symbol, float startWidth, float endWidth) =>
            node.Attach(
                new LineRenderer
                {
                    Sprite = Sprite.Load(Spells.Sheet + symbol),
                    SortingLayer = SortingLayer.BulletOfEnemy,
                    StartWidth = startWidth,
                    EndWidth = endWidth,
                    TileLength = 0.5f,
                    ScrollSpeed = 4,
                }
            );
    }
}
