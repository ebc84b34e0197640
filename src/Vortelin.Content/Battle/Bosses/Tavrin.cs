/*
 * Builds boss 8 with his boomerang and his four-barrelled gun. The view comes first, as it holds
 * the animator, the points on the body and the effects, and the clips call back into it. Each
 * attack clip is registered under a trigger of Boss08Object and ends in view.Finishing with that
 * same trigger, which is how the view learns what has ended. The controller is made last and gets
 * the view and the two weapon templates.
 */
using static Vortelin.Game.Boss08Object;

namespace Vortelin.Content;

/// <summary>Boss 8, an ox with a gun and a boomerang.</summary>
public sealed class Tavrin : IContentModule
{
    /// <summary>How often a zigzag bullet swings from side to side on its way.</summary>
    private const int Swings = 7;
    /// <summary>
    /// The sideways speed at the peak of a swing; its sign changes from one key of the weave to the
    /// next.
    /// </summary>
    private const float SwingSpeed = 4;

    /// <summary>Lowers its horns and paws the air.</summary>
    private static readonly Gesture Snort = new(
        new()
        {
            Forward = -0.06f,
            Squash = 0.14f,
            Limbs = 0.9f,
            Squint = 0.4f,
            Mouth = 0.6f,
            Tremble = 1,
        },
        default
    );

    private static readonly Template<Boss08GunController> Gun = new("Boss08Gun", BuildGun);
    private static readonly Template<Boss08BoomerangController> Boomerang = Bullets.Of(
        Shot.Foe("crescent", 1.4f),
        parts =>
        {
            // The ghosts take the boomerang's own sprite, so a new picture there changes the trail
            // too. At 24 a second, each living 0.22 seconds, about five are seen at once. The
            // trail controller needs both the emitter and the node, to turn each ghost as the
            // boomerang was.
            var ghosts = parts.Node.Attach(Ghosts(parts.Picture.Sprite));
            parts.Node.Attach(new TrailParticleOfBulletController { myTrail = ghosts, parent = parts.Node });
            return new Boss08BoomerangController
            {
                shorDistance = new(1.8f, 0),
                duration = 1.3f,
                rotSpeed = 720,
            };
        }
    );

    public void Register() => Catalog.Register(BossCatalog.Boss(8), BossBuilder.Template("Boss08", BuildOx));

    /// <summary>The pale crescents that the boomerang leaves behind, each turned as it was there.</summary>
    private static ParticleEmitter Ghosts(Sprite? crescent) =>
        new()
        {
            Sprite = crescent,
            SortingLayer = SortingLayer.BulletOfEnemy,
            SortingOrder = -1,
            Rate = 24,
            StartSpeed = 0,
            StartSize = 1.3f,
            StartLifetime = 0.22f,
            StartColor = Color.White.SetAlpha(0.45f),
            ColorOverLife = new((0, Color.White), (1, Color.White.SetAlpha(0))),
        };

    private static Boss08Controller BuildOx(BossBuilder boss)
    {
        var rig = boss.Rig;
        // One point serves as both the charge transform and the place where the particles gather,
        // so the two cannot drift apart.
        var star = boss.Point("Star", 0, -0.6f);
        var view = boss.Figure.Attach(
            new Boss08Object
            {
                animator = rig.Animator,
                transformHead = boss.Point("Head", 0, 0.8f),
                transformHandA = boss.Point("HandA", -1.25f, -0.7f),
                transformHandB = boss.Point("HandB", 1.25f, -0.7f),
                transformCharge = star,
                particleCharge = BossParts.Gathering(star, "violet", radius: 2),
                particleDash = AddWake(boss.Figure),
                warningLane = boss.DashLane(),
                bodyCollider = boss.HitArea,
            }
        );

        // The idle trigger leads to the rig's existing idle state and gets no clip or ending of
        // its own.
        rig.Animator.OnTrigger(triggerIdle, CreatureRig.IdleState);
        // The trigger is written twice in each of these calls, once to start the clip and once to
        // report its end. The two must agree, or the view would be told that a different attack
        // had finished.
        rig.Hold(triggerSingleShoot, Gesture.ThrowRight, view.Finishing(triggerSingleShoot), 0.3f).Uninterrupted();
        rig.Hold(triggerDoubleShoot, Gesture.Shoot, view.Finishing(triggerDoubleShoot), 0.4f).Uninterrupted();
        rig.Sustain(triggerChargeShoot, Gesture.Cast, view.Finishing(triggerChargeShoot), 0.9f).Uninterrupted();
        rig.Hold(triggerReadyChargeAttack, Snort, view.Finishing(triggerReadyChargeAttack), 0.3f).Uninterrupted();
        rig.Sustain(triggerCastChargeAttack, Gesture.Lunge, view.Finishing(triggerCastChargeAttack)).Uninterrupted();
        // The two melee clips also call view.OnCast, which the held ones above do not, so the blow
        // is timed by the clip and a longer wind-up delays it.
        rig.Act(triggerHeadAttack, Gesture.Lunge, view.OnCast, view.Finishing(triggerHeadAttack), windUp: 0.55f);
        rig.Act(triggerSwingHand, Gesture.ThrowRight, view.OnCast, view.Finishing(triggerSwingHand), windUp: 0.5f);
        return new()
        {
            viewObject = view,
            prefabBoomerangController = Boomerang,
            prefabGunController = Gun,
            moveDuration = 0.8f,
            maxChargeAttackDuration = 1.5f,
            minChargeAttackDuration = 0.9f,
            maxChargeAttackCount = 3,
        };
    }

    private static ParticleEmitter AddWake(Node figure)
    {
        // No burst and no play on enable: the wake lies still until something starts it for a
        // dash. World space leaves the puffs where they were born while the ox runs on, though
        // their source moves with his figure.
        var wake = Emitters.Puffs(Paints.ColorOf("violet"), count: 0);
        (wake.Rate, wake.Area, wake.StartSize) = (45, new(1.6f), (0.5f, 0.9f));
        (wake.IsWorldSpace, wake.PlaysOnEnable, wake.SortingLayer) = (true, false, SortingLayer.Default);
        return figure.AddChild("Wake").Attach(wake);
    }

    /// <summary>
    /// Zigzag is called twice so that each field has a barrel and particle system of its own, and
    /// one can fire without disturbing the other.
    /// </summary>
    private static Boss08GunController BuildGun(Node node) =>
        node.Attach(
            new Boss08GunController
            {
                bulletTriggerZigzag = Zigzag(node),
                bulletTriggerZigzag2 = Zigzag(node),

                // The patterns set the speeds; these are their slowest, so that no bullet ends in view.
                bulletTriggerStraight = BossParts.Barrel(node, Shot.Foe("needle", 0.55f), speed: 7, colliders: 40),
                bulletTriggerSpread = BossParts.Barrel(node, Shot.Foe("orb", 0.45f), speed: 2.5f, colliders: 100),
            }
        );

    private static BossParticleBulletTrigger Zigzag(Node gun)
    {
        var barrel = BossParts.Barrel(gun, Shot.Foe("star", 0.95f) with { Spin = 360 }, speed: 5, colliders: 4);
        // Seven swings need eight keys, at 0, 1/7, 2/7 and so on up to 1. Even keys get 4 and odd
        // ones -4, so a bullet starts to one side and ends its life swinging to the other. The
        // cast to float matters: whole-number division would put the first seven keys at 0.
        barrel.particleSystem.Weave = Curve.Smooth([
            .. Enumerable
                .Range(0, Swings + 1)
                .Select(i => ((float)i / Swings, int.IsEvenInteger(i) ? SwingSpeed : -SwingSpeed)),
        ]);
        return barrel;
    }
}
