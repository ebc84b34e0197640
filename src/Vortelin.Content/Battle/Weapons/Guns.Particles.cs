/*
 * Builds the player's guns whose bullets are particles of an emitter instead of pooled nodes.
 * Particle and NonStop first attach the gun with AddParticleGun, then add for each heading a
 * Stream and a trigger through AddEmitter, which lists the pair in gun.guns. Mount starts from
 * Particle and then changes the gun for a mount. The order matters, since AddEmitter hangs its
 * nodes below the gun's own node.
 */
namespace Vortelin.Content;

public static partial class Guns
{
    /// <summary>
    /// At this speed a bullet needs about 1.26 seconds for the full range of 12, and that becomes
    /// its lifetime.
    /// </summary>
    private const float MountBulletSpeed = 9.5f;
    private const float MountBulletSize = 0.7f;

    private static readonly ColorElementBullet ElementTints = new(
        Color.Hex("#ff8a3c"),
        Color.Hex("#a4f05a"),
        Color.Hex("#7fe3ff")
    );

    /// <summary>
    /// The gun that fires a mount's own bullets, as its main gun or as a copy beside that. The mount's table gives the
    /// look and the values.
    /// </summary>
    /// <param name="host">Who carries it.</param>
    /// <param name="kind">The mount; its number sets how the bullets turn and whether the element tints them.</param>
    /// <param name="at">The muzzle's place on the host.</param>
    /// <param name="isMain">Only the main gun grows with the team's power-ups.</param>
    public static GunParticleController Mount(
        Node host,
        IMountInfo.MountType? kind = null,
        Vector2 at = default,
        bool isMain = true
    )
    {
        // Without a kind the bullets do not spin, as with the mounts not named here.
        var shot = new Shot("dart", "fire", MountBulletSize)
        {
            Spin = kind switch
            {
                IMountInfo.MountType.Brivel_01 or IMountInfo.MountType.Brivel_09 => 900,
                IMountInfo.MountType.Brivel_07 => 500,
                _ => 0,
            },
        };
        // Two emitters are made at the same heading, and Particle counts both as active. The next
        // line sets the count back to 1, so the second is there but held back at the start.
        var gun = Particle(host, shot, MountBulletSpeed, at: at, headings: [0, 0]);
        (gun.numGunActive, gun.isMainPlayerGun, gun.sizeIncreasePerLevelPowerUp) = (1, isMain, 0.025f);
        gun.canSwitchElementBullet = true;
        if (kind == IMountInfo.MountType.Brivel_09)
            gun.colorElementBullet = ElementTints;
        // Runs after Particle has filled gun.guns, and covers the inactive emitter too, so both
        // have hit effects for each element the bullets can switch to.
        foreach (var trigger in gun.guns.Select(emitter => emitter.myParticleSystemTrigger))
        {
            (trigger.effBulletHitFire, trigger.effBulletCriticalFire) = (Effects.Hit("fire"), Effects.Critical("fire"));
            (trigger.effBulletHitWood, trigger.effBulletCriticalWood) = (Effects.Hit("wood"), Effects.Critical("wood"));
            (trigger.effBulletHitWater, trigger.effBulletCriticalWater) = (
                Effects.Hit("water"),
                Effects.Critical("water")
            );
        }
        return gun;
    }

    /// <summary>A gun of particle bullets, with an emitter for each heading (one straight up by default).</summary>
    public static GunParticleController Particle(
        Node host,
        Shot shot,
        float speed = 10,
        float shotsPerSecond = 4,
        float range = FullRange,
        Vector2 at = default,
        float[]? headings = null
    )
    {
        // One heading of 0, straight up, stands in for null. An empty array is kept and gives a
        // gun with no emitters.
        headings ??= [0];
        var gun = new GunParticleController { basicSizeBullet = shot.Size, numGunActive = headings.Length };
        AddParticleGun(host.AddChild("Gun", at), gun, shot, shotsPerSecond);
        foreach (var heading in headings)
        {
            // Each heading needs a stream of its own, because the stream is attached to that
            // heading's node.
            var stream = Stream(shot, speed, range);
            AddEmitter(gun, shot, heading, new PlayerParticleSystemTrigger { myGun = gun, particleSystem = stream });
        }
        return gun;
    }

    /// <summary>A gun whose emitters, one for each heading, pour out so many bullets a second each.</summary>
    public static GunParticleNonStopController NonStop(
        Node host,
        Shot shot,
        float speed,
        float perSecond,
        params float[] headings
    )
    {
        // Goes in as the gun's attack speed, but here it paces the sound; the flow of bullets
        // comes from the stream's Rate.
        const float soundsPerSecond = 3;
        var gun = new GunParticleNonStopController();
        AddParticleGun(host.AddChild("Gun"), gun, shot, soundsPerSecond);
        foreach (var heading in headings)
        {
            var stream = Stream(shot, speed, FullRange);
            // The rate is for each emitter: three headings at 10 a second make 30 bullets.
            stream.Rate = perSecond;
            // The hit box is 70 percent of the drawing, so a bullet of size 0.5 hits with 0.35.
            // The check for leaving the camera uses the full size, so a bullet counts as gone only
            // when none of it shows.
            AddEmitter(
                gun,
                shot,
                heading,
                new PlayerParticleSystemNonStopTrigger
                {
                    myGun = gun,
                    particleSystem = stream,
                    sizeColliderOfBullet = new Vector2(shot.Size * 0.7f),
                    sizeBulletNeedToCheckOutOfCamera = new Vector2(shot.Size),
                }
            );
        }
        return gun;
    }

    /// <summary>
    /// The values hold no bullet template, since the emitter draws the bullets; PoolNeeds therefore
    /// finds nothing to make ahead for these guns. Attaching the gun comes last here but before any
    /// AddEmitter.
    /// </summary>
    private static void AddParticleGun(Node node, ParticleGun gun, Shot shot, float shotsPerSecond)
    {
        gun.gunValueDetail = FriendValues(null, Paints.ElementOf(shot.Palette), shotsPerSecond);
        gun.myBulletInfo.canPenetrated = shot.Pierces;
        gun.myBulletInfo.canExplode = shot.Explosion != null;
        node.Attach(gun);
    }

    private static void AddEmitter(ParticleGun gun, Shot shot, float heading, PlayerParticleSystemTrigger trigger)
    {
        var node = gun.Node.AddChild("Emitter");
        (node.LocalRotation, node.Tag) = (heading, Tags.BulletOfPlayer);
        (trigger.effectHit, trigger.effectCritical) = (Effects.Hit(shot.Palette), Effects.Critical(shot.Palette));
        // Null for a shot without an explosion, in line with the canExplode set in AddParticleGun.
        trigger.explosionBonus = shot.Explosion;
        // Emitter and trigger share one node, which carries the heading and the bullet tag. The
        // list keeps the order of the headings.
        gun.guns.Add(
            new GunParticleInfo
            {
                gunDetail = node.Attach(trigger.particleSystem),
                myParticleSystemTrigger = node.Attach(trigger),
            }
        );
    }

    /// <summary>
    /// Range is kept through the lifetime: 12 units at speed 10 last 1.2 seconds. Speed must be
    /// above zero, as it divides the range. The stream does not play when enabled, so it stays
    /// still until its gun starts it. Spray uses it too and then changes the rate, spread and
    /// gameplay flag.
    /// </summary>
    private static ParticleEmitter Stream(Shot shot, float speed, float range) =>
        new()
        {
            Sprite = Sprite.Load(shot.SpritePath),
            SortingLayer = SortingLayer.BulletOfPlayer,
            IsGameplay = true,
            PlaysOnEnable = false,
            FacesTravel = true,
            Spin = shot.Spin,
            StartSize = shot.Size,
            StartSpeed = speed,
            StartLifetime = range / speed,
        };
}
