/*
 * Registers a launcher template for each active skill. Add prepares one wave template per level,
 * then a launcher that gives its controller those waves, an aura and, for timed skills, a lasting
 * effect. Each wave runs on a clip: at 0.14 seconds it calls OnExplode and switches on a box over
 * the camera's view, and at 0.24 it switches the box off. The end of the clip calls OnFinished,
 * and the bullet's self-destruction is subscribed to the same animation object.
 */
using Kind = Vortelin.Game.IActiveSkillInfo.Type;

namespace Vortelin.Content;

/// <summary>The launcher of each mount's special skill, with a wave for each of the skill's levels.</summary>
public sealed class ActiveSkills : IContentModule
{
    private const int Levels = 5;
    /// <summary>
    /// Level 1 is drawn at scale 1 and level 5 at 1 + 0.04 * 4 = 1.16. This is for the picture, as
    /// CoverView sizes the hit box from the camera.
    /// </summary>
    private const float GrowthPerLevel = 0.04f;
    private const float WaveSeconds = 0.75f;

    /// <summary>When, in a wave's animation, everything in view is hit.</summary>
    private const float StrikeTime = 0.14f;
    /// <summary>
    /// The box is on from 0.14 to 0.24 seconds, well within the 0.75 of a wave.
    /// </summary>
    private const float StrikeSeconds = 0.1f;

    public void Register()
    {
        // The skills from here to SuperCrunch set a delay and pass no effect. Those from TriBlast
        // on set a duration and pass an effect, which Add uses only if the controller is a
        // TimedWaveSkill.
        Add(Kind.BlazingClaw, "fire", SkillLooks.Claws, () => new SkillBlazingClawController { delay = 0.22f }, Claw);
        Add(Kind.WindSlashs, "wood", SkillLooks.WindBlade, () => new SkillWindSlashsController { delay = 0.17f });
        Add(
            Kind.FrostBlast,
            "water",
            SkillLooks.IceField,
            () => new SkillFrostBlastController { delay = 0.16f, posRange = new(0.5f, 0) },
            _ => new FrostBallController()
        );
        Add(Kind.LovelyKiss, "rose", SkillLooks.Kiss, () => new SkillLovelyKissController { delay = 0.18f });
        Add(Kind.PsychoStorm, "violet", SkillLooks.Whirl, () => new SkillPsychoStormController { delay = 0.15f });
        Add(
            Kind.SuperCrunch,
            "red",
            SkillLooks.Jaws,
            () => new SkillSuperCrunchController { delay = 0.42f, posRange = new(0.3f, 2) },
            Claw
        );
        // Naming the effect argument skips createBullet, so these waves carry a plain
        // BulletController.
        Add(
            Kind.TriBlast,
            "ice",
            SkillLooks.ThreeElements,
            () => new SkillTriBlastController { duration = 1.6f },
            effect: SkillLooks.Convergence
        );
        Add(
            Kind.FireWhale,
            "fire",
            SkillLooks.Flames,
            () => new SkillFireWhaleController { duration = 1.8f },
            _ => new FireWhaleController(),
            SkillLooks.Whale
        );
        Add(
            Kind.AlchemyBang,
            "gold",
            SkillLooks.Gold,
            () => new SkillAlchemyBangController { duration = 1.5f },
            _ => Alchemy(),
            SkillLooks.Brew
        );
        Add(
            Kind.MarchOfTheSheeps,
            "water",
            SkillLooks.Thunder,
            () => new SkillMarchOfTheSheepsController { duration = 2 },
            _ => new MarchOfSheepController(),
            SkillLooks.Flock
        );
    }

    private static void Add(
        Kind kind,
        string palette,
        Action<SkillScene> look,
        Func<WaveSkillController> create,
        Func<SkillAnimationEvent, BulletController>? createBullet = null,
        Action<SkillScene>? effect = null
    )
    {
        // Ordered by level, so level 1 is at index 0. The list is made once per skill and shared
        // by all launchers built from its template, so a change made through one would show in the
        // others.
        List<BulletPrefab> waves =
        [
            .. Enumerable.Range(1, Levels).Select(level => new BulletPrefab(Wave(kind, level, look, createBullet))),
        ];
        var launcher = new Template<WaveSkillController>(
            $"{kind}",
            node =>
            {
                // Calling create inside the build function gives every launcher a controller of
                // its own.
                var skill = node.Attach(create());
                (skill.bulletPrefabs, skill.aura) = (waves, Aura(node, palette));
                // The last wave is still striking when its turn is over.
                skill.delayAfterShot = Math.Max(skill.delayAfterShot, 0.3f);
                // The effect's length adds up fields of the controller, so delayAfterShot must
                // have its final value by now. For TriBlast, with that delay at its minimum of
                // 0.3, the sum is 1.6 + 0.3 + 0.3 = 2.2 seconds.
                if (skill is TimedWaveSkill timed)
                {
                    (timed.effect, timed.delayHideEffectAfterEnd) = (node.AddChild("Effect"), 0.3f);
                    effect?.Invoke(
                        new SkillScene(
                            timed.effect,
                            timed.duration + timed.delayAfterShot + timed.delayHideEffectAfterEnd
                        )
                    );
                }
                return skill;
            }
        );
        Catalog.Register($"Prefabs/Gameplay/Skills/Active/{kind}", launcher);
    }

    private static Template<BulletController> Wave(
        Kind kind,
        int level,
        Action<SkillScene> look,
        Func<SkillAnimationEvent, BulletController>? createBullet
    ) =>
        new(
            $"{kind}Wave{level}",
            node =>
            {
                var scene = new SkillScene(node, WaveSeconds);
                scene.Stage.Scale = new(1 + GrowthPerLevel * (level - 1));
                look(scene);

                var reach = node.AddChild("Reach");
                reach.Tag = Tags.Skill;
                // Off until the strike, so that the box can't hit anything before CoverView has
                // given it a place and size.
                reach.SetActive(false);
                reach.Attach(new Body());
                var box = reach.Attach(new BoxCollider { Layer = Layers.Skill });

                // Made before the bullet, because createBullet may subscribe to its events, as
                // Claw does.
                var animation = node.Attach(new SkillAnimationEvent());
                var bullet = node.Attach(createBullet?.Invoke(animation) ?? new BulletController());
                // Nothing else here removes the wave, so without this subscription it would
                // outlast its clip.
                animation.onFnished += bullet.SelfDestruction;
                (bullet.bulletInfo.style, bullet.bulletInfo.mainCollider) = (IBulletInfo.BulletStyle.skill, box);
                // The box goes off at 0.24 seconds whether or not it hit something, so whatever
                // comes into view later is spared.
                scene
                    .Clip.Event(StrikeTime, animation.OnExplode)
                    .Event(StrikeTime, () => CoverView(box))
                    .Event(StrikeTime + StrikeSeconds, () => reach.SetActive(false))
                    .AtEnd(animation.OnFinished);
                return bullet;
            }
        );

    /// <summary>
    /// Reads the camera at the moment of the strike, since the view may have changed after the
    /// launch. The box is placed before its node is switched on, so that contacts start from the
    /// right area.
    /// </summary>
    private static void CoverView(BoxCollider box)
    {
        (box.Position, box.Size) = (CameraController.CameraPosition, Constant.SizeOfCamera());
        box.Node.SetActive(true);
    }

    /// <summary>
    /// ClawController has to hear of the strike, so it is subscribed to explode here. A skill that
    /// creates the controller directly would miss that call.
    /// </summary>
    private static BulletController Claw(SkillAnimationEvent animation)
    {
        var claw = new ClawController();
        animation.explode += claw.OnExplode;
        return claw;
    }

    /// <summary>
    /// The gold holder brings the drop table "battle/gold-drops", and the glint is the one that
    /// collected coins show.
    /// </summary>
    private static BulletController Alchemy() =>
        new AlchemyBangController
        {
            itemGoldHolder = Items.GoldHolder.Prototype,
            effCreateGold = Collectible.CoinGlint,
        };

    /// <summary>A circle of signs that turns under the mount.</summary>
    private static Follow Aura(Node launcher, string palette)
    {
        var aura = launcher.AddChild("Aura");
        // Starts hidden. Add hands it to the skill as its aura, and nothing here switches it on.
        aura.SetActive(false);
        var scene = new SkillScene(aura, seconds: 4);
        var circle = scene.Picture($"circle?palette={palette}");
        (circle.SortingLayer, circle.SortingOrder) = (SortingLayer.Player, -6);
        // The circle reaches its size within 0.3 seconds, while linear easing keeps its turn even
        // up to the end of the scene.
        scene
            .Clip.Scale(circle, (0, 0), (0.3f, 0.75f, Ease.OutBack))
            .Rotate(circle, (0, 0), (scene.End, 480, Ease.Linear));
        scene.Burst(0, 2.4f, Emitters.Flash(Color.White), Emitters.Twinkles(Color.White, perSecond: 20));
        return aura.Attach(new Follow());
    }
}
