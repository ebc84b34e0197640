/*
 * Builds the templates of things that hurt an area: single blasts, lasting zones, gas and dark
 * holes, and adds fire patches straight to a caster. Each method makes a hit area, draws emitters
 * or pictures scaled to match it, and hands the collider to a controller through its bulletInfo.
 * Blast and Sowing share the private Blast, which sets up the collider, timing and element of an
 * explosion controller. Sizes are given as a radius except in FireHole, so the drawings are scaled
 * by about twice that number.
 */
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>Templates of explosions and lingering areas, for a <see cref="Shot"/> or an explosion launcher.</summary>
public static class Explosions
{
    /// <summary>
    /// The whole life of a plain blast, smoke included. Sowing shortens it after the shared set-up.
    /// </summary>
    private const float BlastSeconds = 0.65f;

    /// <summary>A blast hurts only while its fireball is large, not while its smoke clears.</summary>
    private const float HurtSeconds = 0.2f;

    /// <summary>
    /// Hits everything within a radius once. In the palette <see cref="Paints.Foe"/> it hits the player.
    /// </summary>
    public static Template<ExplosionController> Blast(string palette, float radius = 0.8f) =>
        SharedTemplates.Of($"Blast {palette}", radius, node => Blast(node, new ExplosionController(), palette, radius));

    /// <summary>A blast that throws landing pieces all round as it ends.</summary>
    public static Template<Pet69ExplosionController> Sowing(
        string palette,
        float radius,
        Template piece,
        int count,
        float range
    ) =>
        SharedTemplates.Of(
            $"Sowing {palette}",
            (radius, piece, count, range),
            node =>
            {
                // The pieces are spread evenly over the circle: a count of 6 gives steps of 60
                // degrees. The count must be above zero, as it divides the circle.
                var explosion = new Pet69ExplosionController
                {
                    prefabPoisonFruit = piece,
                    prefabPoisonPit = Pit(palette),
                    numberOfBullet = count,
                    dDegree = 360f / count,
                    rangeShot = range,
                    speedOfBullet = 4,
                };
                // This has to follow the call, because Blast sets the time to BlastSeconds. 0.35
                // still leaves the full HurtSeconds of 0.2 before the pieces are thrown.
                Blast(node, explosion, palette, radius).timeToSelfDestruction = 0.35f;
                return explosion;
            }
        );

    /// <summary>
    /// Hurts what is inside it ten times a second. With <see cref="ExplosionType02Controller.UntilArrival"/> for its
    /// seconds it lasts as long as a launcher moves it.
    /// </summary>
    public static Template<ExplosionType02Controller> Zone(
        string palette,
        float radius,
        float seconds,
        bool follows = false
    ) =>
        SharedTemplates.Of(
            $"Zone {palette}",
            (radius, seconds, follows),
            node =>
            {
                node.Attach(new Body());
                var area = HitArea(node, radius, tag: Tags.Untagged);
                // The swirl takes its time from the controller's own FadeSeconds, so the picture
                // keeps in step if that constant changes.
                var swirl = Pop($"Effects/Blasts/zone?palette={palette}", 1, ExplosionType02Controller.FadeSeconds);
                (swirl.Rate, swirl.Spin, swirl.Alpha) = (6, 300, 0.7f);
                var stars = Emitters.Twinkles(Paints.ColorOf(palette), 16);
                // The drawing is scaled to the diameter of the hit area: a radius of 1.5 gives a
                // width of 3.
                Particles(node, 2 * radius, swirl, stars);
                // The controller gets the same two emitters that were attached above, so it can
                // end them before the node itself goes.
                return node.Attach(
                    new ExplosionType02Controller
                    {
                        bulletInfo = { mainCollider = area },
                        effectHit = Effects.Hit(palette),
                        timeToSelfDestruction = seconds,
                        followTarget = follows,
                        destroyParticleBeforeSelfDestruction = true,
                        myParticleSystem = [swirl, stars],
                    }
                );
            }
        );

    /// <summary>The cloud of a <see cref="BulletCreatePoisonGasController"/>, whose gun must poison.</summary>
    public static Template<PoisonGasController> Gas(float seconds = 2.5f) =>
        SharedTemplates.Of(
            "Gas",
            seconds,
            node =>
            {
                node.Attach(new Body());
                // The radius is fixed at 1, so only the seconds are in the key. The one collider
                // goes to the controller twice below, as its own and as that of its bulletInfo,
                // and the two must stay the same.
                var area = HitArea(node, 1, tag: Tags.PoisonGas);
                var puffs = node.Attach(Emitters.Puffs(Color.Hex("#9fe05a88"), count: 6));
                (puffs.StartSpeed, puffs.StartSize, puffs.StartLifetime) = (0.2f, (0.5f, 0.85f), 0.9f);
                (puffs.SizeOverLife, puffs.SpreadsEvenly) = (Curve.Smooth((0, 0.2f), (0.4f, 1), (1, 0)), false);
                return node.Attach(
                    new PoisonGasController
                    {
                        bulletInfo = { mainCollider = area },
                        myCollider = area,
                        myParticleSystem = puffs,
                        timeDuration = seconds,
                    }
                );
            }
        );

    /// <summary>Pulls in what is near, and then blasts the middle.</summary>
    public static Template<DarkHoleController> DarkHole(string palette) =>
        SharedTemplates.Of(
            $"DarkHole {palette}",
            null,
            node =>
            {
                const float radius = 1.5f;
                const float pullSeconds = 0.7f;
                // Pull and blast are separate hit areas with nodes of their own, so that the
                // controller can handle each by itself. The pull keeps the full radius of 1.5, the
                // blast only 0.9.
                var pull = HitArea(node, radius, tag: Tags.DarkHoleAura);
                var whirl = Picture(
                    pull,
                    $"Effects/Blasts/whirl?palette={palette}",
                    1.7f * radius,
                    SortingLayer.Default,
                    spin: 540
                );
                // The clip lasts 1 second: the whirl springs open by 0.2, shrinks to 85 percent by
                // the end of the pull at 0.7, and closes to nothing in the last 0.3.
                var grow = new Clip("Idle", pullSeconds + 0.3f);
                grow.Scale(whirl, (0, 0), (0.2f, 1, Ease.OutBack), (pullSeconds, 0.85f), (grow.Length, 0));
                pull.Node.Attach(new Animator()).Add(grow);
                var blast = HitArea(node, 0.6f * radius);
                // The fireball is 1.8 wide, just the diameter of its hit area, and hangs on that
                // area's node so that it shows and hides with it.
                Particles(blast, 1.2f * radius, Effects.Blast(palette));
                return node.Attach(
                    new DarkHoleController
                    {
                        bulletInfo = { mainCollider = blast },
                        darkHoleAuraDetail = pull,
                        explosionOfDarkHoleDetail = blast,
                        gravityInfo = node.Attach(new GravityInfo { timeMagnet = pullSeconds }),
                        soundSfx = "explosionBomb",
                    }
                );
            }
        );

    /// <summary>Adds a burning patch of this width to its caster.</summary>
    public static FireHoleController FireHole(Node owner, float width = 2.4f)
    {
        // Unlike the other methods this makes no template; the patch becomes a child of the caster
        // and is built along with it.
        var node = owner.AddChild("FireHole");
        node.Attach(new Body());
        // The area is built one unit wide, with picture and flames on its node to share its scale.
        // The width is then passed on in the controller's radius field, so that field holds a full
        // width here, 2.4 by default.
        var area = HitArea(node, 0.5f, tag: Tags.Untagged);
        Picture(area, "Effects/Blasts/zone?palette=fire", 1.05f, SortingLayer.BulletOfPlayer, spin: 240);
        var flames = area.Node.Attach(Emitters.Twinkles(Color.White, 40));
        flames.Sprite = Sprite.Load("Bullets/Friend/flame");
        (flames.Radius, flames.StartSize, flames.StartRotation) = ((0.3f, 0.48f), (0.14f, 0.22f), 180);
        return node.Attach(
            new FireHoleController
            {
                bulletInfo = { mainCollider = area },
                myCollider = area,
                radius = width,
                deltaTimeDamaged = 0.1f,
                soundSfx = "usingPowerUpFireAir",
            }
        );
    }

    /// <summary>The mark where a piece is about to land.</summary>
    private static Template<ExplosionController> Pit(string palette) =>
        SharedTemplates.Of(
            $"Pit {palette}",
            null,
            node =>
            {
                // Only a picture and a sound: the pit has no hit area, so it hurts nobody.
                Picture(node, $"Effects/Blasts/pit?palette={palette}", 0.6f, SortingLayer.Default);
                return node.Attach(new ExplosionController { soundSfx = "throwItem" });
            }
        );

    /// <summary>
    /// Sets up any kind of explosion controller and returns it attached. A caller with its own kind
    /// fills in the extra fields before, and overrides shared ones after.
    /// </summary>
    private static T Blast<T>(Node node, T explosion, string palette, float radius)
        where T : ExplosionController
    {
        // The palette alone decides the side: Foe makes the area hit the player, any other the
        // enemies.
        var area = HitArea(node, radius, isFoe: palette == Paints.Foe);
        Particles(node, 1.8f * radius, Effects.Blast(palette));
        // Switches off the collider, not the node, so the smoke goes on while late arrivals are no
        // longer hit.
        node.Attach(new AutoDisableCollider { mainCollider = area, timeToDisableCollider = HurtSeconds });
        explosion.timeToSelfDestruction = BlastSeconds;
        // A foe's blast keeps the controller's own hit effect.
        if (palette != Paints.Foe)
            explosion.effectHit = Effects.Hit(palette);
        explosion.bulletInfo.mainCollider = area;
        explosion.bulletInfo.style = IBulletInfo.BulletStyle.explosion;
        explosion.bulletInfo.valueDetail.element = Paints.ElementOf(palette);
        explosion.bulletInfo.BecomeArea();
        return node.Attach(explosion);
    }
}
