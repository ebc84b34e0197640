/*
 * Defines the bullet kinds that need more than a plain controller, nearly all by handing Kind a
 * factory. Kind builds the picture, hit area, halo and trail, passes the first two and the node to
 * the factory, and then runs Fit and attaches the bullet. A factory can therefore alter the parts,
 * and its explosion, turn rate and hit effects survive, but Fit overwrites fields such as the main
 * collider and chase time. Anything a factory captures besides the shot must also go into the
 * settings argument, or different bullets would share a template. Carrying bypasses Kind and gets
 * none of these parts.
 */
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

// The kinds that need links, a body or special tags. The others are one call of Of.
public static partial class Bullets
{
    /// <summary>
    /// Serves as both the shot's size and the base of the collider's radius, so drawing and contact
    /// area change together.
    /// </summary>
    private const float TrapSize = 0.8f;
    /// <summary>
    /// Sets the reach of the pulling field, and the field's drawing and both blasts are scaled from
    /// it.
    /// </summary>
    private const float MagnetRadius = 1.5f;

    /// <summary>Speeds up as it homes in. Its gun's bullet speed is not used.</summary>
    public static Template<HomingBulletController> Missile(Shot shot) =>
        Kind(
            "Missile",
            shot,
            null,
            _ => new HomingBulletController
            {
                originVelocty = 3,
                originAcceleration = 10,
                rotSpeed = shot.Turn * Maths.DegreesToRadians,
            }
        );

    /// <summary>For a <see cref="GunBoomerangController"/>.</summary>
    public static Template<BoomerangController> Boomerang(Shot shot) =>
        Kind(
            "Boomerang",
            shot with
            {
                Pierces = true,
            },
            null,
            parts => new BoomerangController { myCollider = TouchBox(parts.Node, shot.Size) }
        );

    /// <summary>For a <see cref="GunBoomerangType02Controller"/>.</summary>
    public static Template<BoomerangType02Controller> RallyBoomerang(Shot shot) =>
        Kind(
            "RallyBoomerang",
            shot with
            {
                Pierces = true,
            },
            null,
            parts => new BoomerangType02Controller { myCollider = TouchBox(parts.Node, shot.Size) }
        );

    /// <summary>For a <see cref="GunBoomerangType03Controller"/>.</summary>
    public static Template<BoomerangType03Controller> FireBoomerang(Shot shot, int catchesToErupt = 10) =>
        Kind(
            "FireBoomerang",
            shot with
            {
                Pierces = true,
            },
            catchesToErupt,
            parts =>
            {
                // The colours run from yellow towards red, one for each catch. With 10 catches,
                // entry 0 is pure yellow and entry 9 is 90% of the way to red, so pure red is not
                // in the list. The cast to float matters: integer division would give 0 for every
                // entry.
                var (cool, hot) = (Color.Yellow, Paints.ColorOf("red"));
                return new BoomerangType03Controller
                {
                    myCollider = TouchBox(parts.Node, shot.Size),
                    myFireHole = Explosions.FireHole(parts.Node),
                    countToCastSkill = catchesToErupt,
                    normalColor = cool,
                    colors =
                    [
                        .. Enumerable
                            .Range(0, catchesToErupt)
                            .Select(i => Color.Lerp(cool, hot, (float)i / catchesToErupt)),
                    ],
                    particlesTrail = parts.Node.Attach(Motes(cool, shot.Size * 0.8f)),
                    auraParticle = Particles(parts.Node, shot.Size * 2, Emitters.Twinkles(Color.White, 30)),
                };
            }
        );

    /// <summary>The harmless shot of a <see cref="GunOrbitController"/>.</summary>
    public static Template<BulletCreateOrbitBulletController> OrbitSeed(Shot shot) =>
        Kind("OrbitSeed", shot, null, parts => Harmless(parts, new BulletCreateOrbitBulletController()));

    /// <summary>
    /// Loses its tag, so that enemies ignore the collider, but gains a body, so that the bullet
    /// itself still hears of its contacts. The two wrappers touch different nodes' settings, so
    /// their order makes no difference.
    /// </summary>
    public static Template<BulletOrbitController> Orbiter(Shot shot) =>
        Kind(
            "Orbiter",
            shot,
            null,
            parts => WithBody(parts, Harmless(parts, new BulletOrbitController { lifeTime = 3 }))
        );

    /// <summary>The harmless shot of a <see cref="GunBubbleController"/>.</summary>
    public static Template<BulletCreateBubbleBulletController> BubbleSeed(Shot shot) =>
        Kind("BubbleSeed", shot, null, parts => Harmless(parts, new BulletCreateBubbleBulletController()));

    /// <summary>Does its damage with the shot's explosion.</summary>
    public static Template<BulletBubbleController> ClingingBubble(Shot shot) =>
        Kind(
            "ClingingBubble",
            shot,
            null,
            parts =>
                Harmless(
                    parts,
                    new BulletBubbleController
                    {
                        lifeTime = 1.2f,
                        scaleInc = 0.35f,
                        explosionScaleInc = 0.2f,
                    }
                )
        );

    /// <summary>An enemy's bubble that slows the mount's fire.</summary>
    public static Template<BubbleController> TrappingBubble() =>
        Kind(
            "TrappingBubble",
            Shot.Foe("bubble", TrapSize),
            null,
            parts =>
            {
                // The bubble has to exist before its clips, because the end of "Disappear" calls
                // this bubble's own SelfDestruction.
                var bubble = new BubbleController { myAnimator = parts.Node.Attach(new Animator()) };
                // Kind has given the area an enemy bullet's small core, 0.8 * 0.22 = 0.176. This
                // widens it to a friendly bullet's share, 0.8 * 0.38 = 0.304, so that the bubble
                // catches with more than its centre. Fit keeps the same collider, so the new
                // radius stays.
                parts.HitArea.Radius = TrapSize * FriendRadius;
                // "Idle" swells to 1.1 and returns to 1 at 0.8 seconds, the scale it started from,
                // so the loop has no visible jump. "Disappear" swells to 1.5 while it fades, and
                // only then destroys the bubble.
                bubble
                    .myAnimator.Add(new Clip("Idle", 0.8f).Scale(parts.Picture, (0, 1), (0.4f, 1.1f), (0.8f, 1)).Loop())
                    .Add(
                        new Clip("Disappear", 0.2f)
                            .Scale(parts.Picture, (0, 1), (0.2f, 1.5f))
                            .Fade(parts.Picture, (0, 1), (0.2f, 0))
                            .AtEnd(bubble.SelfDestruction)
                    );
                return bubble;
            }
        );

    /// <summary>For a <see cref="GunPingPongController"/>.</summary>
    public static Template<BulletPingPongController> PingPong(Shot shot) =>
        Kind("PingPong", shot with { Pierces = true }, null, _ => new BulletPingPongController());

    /// <summary>Bounces off the sides of the view.</summary>
    public static Template<BulletPingPongType02Controller> Ricochet(Shot shot) =>
        Kind(
            "Ricochet",
            shot,
            null,
            parts => new BulletPingPongType02Controller
            {
                spriteRenderer = parts.Picture,
                trailRenderer = parts.Node.Get<TrailRenderer>(),
                particle = parts.Node.Attach(Motes(Paints.ColorOf(shot.Palette), shot.Size)),
                effectStartSize = shot.Size * 0.4f,
                speedMultiplierPerBouncing = 1.1f,
            }
        );

    /// <summary>
    /// The split settings are constants, so the shot alone tells one template from another and no
    /// extra settings are passed. The body lets the bullet hear when contacts begin and end.
    /// </summary>
    public static Template<BulletAutoSunderController> Splitting(Shot shot) =>
        Kind(
            "Splitting",
            shot,
            null,
            parts =>
                WithBody(
                    parts,
                    new BulletAutoSunderController
                    {
                        numBulletClone = 3,
                        dDegreeSunder = 30,
                        maxTimeSunder = 1,
                    }
                )
        );

    /// <summary>Grows, and drags along what it touches.</summary>
    public static Template<GravityBulletController> Gravity(Shot shot) =>
        Kind(
            "Gravity",
            shot with
            {
                Pierces = true,
            },
            null,
            parts => new GravityBulletController
            {
                gravityInfo = parts.Node.Attach(
                    new GravityInfo
                    {
                        hasDraggedOn = true,
                        letEnemyOut = true,
                        rangeTimeGetOut = new(0.6f, 1.2f),
                    }
                ),
                effDestroy = Effects.Burst(shot.Palette),
            }
        );

    /// <summary>Sticks to an enemy, pulls in those nearby, and bursts.</summary>
    public static Template<ElectrifiedBulletController> Electrified(Shot shot) =>
        Kind(
            "Electrified",
            shot,
            null,
            parts =>
            {
                // Replaces the tag that HitArea gave the small circle, so that it and the wide
                // field below carry the same one.
                parts.HitArea.Node.Tag = Tags.ElectrifiedBullet;
                // A second, wider circle for the pull. Kind links only the small area to the
                // bullet and makes it the main collider, so the controller gets this one through
                // myMagnetCollider.
                var field = HitArea(parts.Node, MagnetRadius, tag: Tags.ElectrifiedBullet);
                // A radius of 1.5 needs a drawing 3 across, hence the doubling. It hangs under the
                // field, so the two move together.
                Picture(
                    field,
                    $"Effects/Blasts/zone?palette={shot.Palette}",
                    2 * MagnetRadius,
                    SortingLayer.Default,
                    spin: -200
                );
                // The blasts take their sizes from the field: 0.25 * 1.5 = 0.375 for the start and
                // 0.7 * 1.5 = 1.05 for the end.
                return WithBody(
                    parts,
                    new ElectrifiedBulletController
                    {
                        gravityInfo = parts.Node.Attach(new GravityInfo()),
                        myNormalCollider = parts.HitArea,
                        myMagnetCollider = field,
                        selfDestructionTime = 1.5f,
                        magneticEffectStartPrefab = Explosions.Blast(shot.Palette, 0.25f * MagnetRadius),
                        magneticEffectEndPrefab = Explosions.Blast(shot.Palette, 0.7f * MagnetRadius),
                    }
                );
            }
        );

    /// <summary>Opens a dark hole wherever it ends.</summary>
    public static Template<BulletDarkHoleController> DarkHole(Shot shot) =>
        Kind(
            "DarkHole",
            shot with
            {
                Explosion = shot.Explosion ?? Explosions.DarkHole(shot.Palette),
            },
            null,
            parts => new BulletDarkHoleController { bodySpriteRenderer = parts.Picture }
        );

    /// <summary>Puts out the enemy bullets that it meets.</summary>
    public static Template<BulletDestroyBulletController> Cancelling(Shot shot) =>
        Kind("Cancelling", shot, null, parts => MeetingBullets(parts, new BulletDestroyBulletController()));

    /// <summary>Sets off the shot's explosion when it meets an enemy bullet.</summary>
    public static Template<BulletHitByBulletController> Flak(Shot shot) =>
        Kind("Flak", shot, null, parts => MeetingBullets(parts, new BulletHitByBulletController()));

    /// <summary>Lands a little astray, and stays for a time.</summary>
    public static Template<PoisonuosMushroomController> Toadstool(Shot shot, float seconds = 3) =>
        Kind(
            "Toadstool",
            shot,
            seconds,
            parts => new PoisonuosMushroomController { animator = Sprouting(parts), selfDestructionTime = seconds }
        );

    /// <summary>A piece for <see cref="Explosions.Sowing"/>.</summary>
    /// <param name="otherLooks">The paths of drawings that it has as often as the shot's own.</param>
    public static Template<Pet69BulletPieceController> Patch(Shot shot, params ReadOnlySpan<string> otherLooks)
    {
        // The span is copied to a list because a lambda cannot capture a span, and the factory
        // below needs the looks when it runs. The shot's own path comes first and counts once, so
        // with two other looks it is one of three.
        IReadOnlyList<string> looks = [shot.SpritePath, .. otherLooks];
        // The looks are joined into one string because strings compare by their text, whereas a
        // new list would differ on each call and defeat the sharing of templates. Order counts:
        // the same looks in another order make another template.
        return Kind(
            "Patch",
            shot,
            string.Join(' ', looks),
            parts => new Pet69BulletPieceController
            {
                animator = Sprouting(parts),
                selfDestructionTime = 2,
                spriteRenderer = parts.Picture,
                spriteRendererGlow = Glow(parts.Picture, shot),
                variations = looks.Select(Sprite.Load).ToList(),
            }
        );

        static SpriteRenderer Glow(SpriteRenderer picture, Shot shot)
        {
            // The glow repeats the shot's own sprite at 1.7 times its size. It shares the
            // picture's sorting layer, where order -1 puts it behind, and hangs under the
            // picture's node. The controller gets it as a separate link, next to the variations.
            var glow = Picture(picture.Node, shot.SpritePath, 1.7f * shot.Size, picture.SortingLayer);
            (glow.Color, glow.Additive, glow.SortingOrder) = (Paints.ColorOf(shot.Palette).SetAlpha(0.5f), true, -1);
            return glow;
        }
    }

    /// <summary>For a <see cref="SlashLauncher"/>.</summary>
    public static Template<SlashController> Slash(Shot shot) =>
        Kind(
            "Slash",
            shot with
            {
                Pierces = true,
                Shines = false,
                HasTrail = false,
            },
            null,
            parts =>
            {
                // One duration drives the swing, the fade and the controller's self-destruction,
                // so the slash goes just as its animation ends.
                const float seconds = 0.25f;
                // Sweeps through 120, from 70 to -50, fast at first and slowing towards the end.
                var swing = new Clip("Idle", seconds).Rotate(parts.Picture, (0, 70), (seconds, -50, Ease.OutCubic));
                // The fade has its first key at 0.125 seconds, halfway through the swing, and
                // reaches zero at 0.25.
                parts.Node.Attach(new Animator()).Add(swing.Fade(parts.Picture, (seconds / 2, 1), (seconds, 0)));
                return new SlashController { selfDestructionTime = seconds };
            }
        );

    /// <summary>Fires a monster in place of a bullet.</summary>
    public static Template<BulletContainMonsterController> Carrying(Template monster, bool turnsMonster = false) =>
        SharedTemplates.Of(
            $"Carrying {monster.Name}",
            (monster, turnsMonster),
            node =>
                node.Attach(
                    new BulletContainMonsterController
                    {
                        monsterPrefab = monster,
                        rotateMonsterToMatchBulletRotation = turnsMonster,
                    }
                )
        );

    /// <summary>The hit of a <see cref="SprayGunController"/>.</summary>
    public static Template<BulletController> Unseen(Shot shot) =>
        Kind(
            "Unseen",
            shot with
            {
                Shines = false,
                HasTrail = false,
            },
            null,
            parts =>
            {
                // Kind makes a picture for every shot, so it is switched off here while the hit
                // area goes on working. The halo and trail are renderers of their own that this
                // line would not hide, which is why the shot turns them off above.
                parts.Picture.Enabled = false;
                return new BulletController();
            }
        );

    /// <summary>Enemies ignore an untagged collider.</summary>
    private static T Harmless<T>(BulletParts parts, T bullet)
    {
        // The tag sits on the hit area's node, not the bullet's. Kind does not set it again after
        // the factory, so the change lasts.
        parts.HitArea.Node.Tag = Tags.Untagged;
        return bullet;
    }

    /// <summary>A body makes the engine tell the bullet when each contact begins and ends.</summary>
    private static T WithBody<T>(BulletParts parts, T bullet)
    {
        // Goes on the bullet's own node, before Kind attaches the bullet there.
        parts.Node.Attach(new Body());
        return bullet;
    }

    private static T MeetingBullets<T>(BulletParts parts, T bullet)
    {
        // Changes the layer only. The tag stays as HitArea set it, unlike in Harmless.
        parts.HitArea.Layer = Layers.Skill;
        return bullet;
    }

    /// <summary>
    /// Makes the three clips that the landing bullets share. They scale the picture and leave the
    /// hit area's radius alone.
    /// </summary>
    private static Animator Sprouting(BulletParts parts)
    {
        // "Seed" holds this scale and "Grow" starts from it, so the change from one to the other
        // does not jump.
        const float seed = 0.4f;
        // Taken from the controller's constant, so the length of "Destroy" follows any change made
        // there.
        const float wither = LandingBulletController.WitherSeconds;
        // OutBack overshoots full size before it settles, and InBack swells a little before it
        // shrinks to nothing.
        return parts
            .Node.Attach(new Animator())
            .Add(new Clip("Seed", 0.1f).Scale(parts.Picture, (0, seed)))
            .Add(new Clip("Grow", 0.25f).Scale(parts.Picture, (0, seed), (0.25f, 1, Ease.OutBack)))
            .Add(new Clip("Destroy", wither).Scale(parts.Picture, (0, 1), (wither, 0, Ease.InBack)));
    }
}
