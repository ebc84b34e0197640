namespace Vortelin.Content;

/// <summary>One gun of a monster, as its table row describes it.</summary>
public sealed class MonsterGun
{
    public enum Pattern
    {
        /// <summary>Bullets at once, <see cref="spread"/> apart: one, a fan or a ring.</summary>
        Fan,

        /// <summary>Bullets at once, at random headings within the spread and at random speeds.</summary>
        Rain,

        /// <summary>Bullets one after another through the spread.</summary>
        Spiral,

        /// <summary>A spiral whose bullets curve.</summary>
        Curl,

        /// <summary>One bullet a shot, each a step further back and forth. Its bullets take the gun's scale.</summary>
        Sweep,
        Pursue,
        Boomerang,

        /// <summary>One barrel of a gun group. It keeps its heading however the monster turns.</summary>
        Barrel,
    }

    private const string BubbleShape = "bubble";
    private const float BoomerangRange = 6;
    private const float CurlDegreesPerSecond = 14;
    private const float GutterSeconds = 0.25f;

    /// <summary>The degrees between a single bullet and those that a higher grade adds to it.</summary>
    private const float FlankerStep = 20;
    private const float FullTurn = 360;

    public Pattern pattern;
    public int count = 1;

    /// <summary>Degrees.</summary>
    public float spread;
    public int waves = 1;

    /// <summary>Seconds between waves, or between the bullets of a spiral.</summary>
    public float pause;
    public bool aimed;

    /// <summary>Once started it keeps firing, rather than once for each order.</summary>
    public bool repeats;
    public float heading = 180;

    /// <summary>Limits the grades' <see cref="MonsterGrade.flankers"/>, where more would close the field.</summary>
    public int mostFlankers = int.MaxValue;

    /// <summary>A symbol of "Bullets/Foe".</summary>
    public string shape = "orb";
    public float size = 0.5f;

    /// <summary>The kind of monster that it fires instead of bullets.</summary>
    public string? carries;
    public float speed = 3.6f;
    public float range;

    /// <summary>Seconds after which its bullets burn out; 0 for never.</summary>
    public float life;
    public Vector2 at = new(0, -0.2f);

    /// <param name="host">The monster's node.</param>
    /// <param name="interval">The seconds between shots.</param>
    /// <param name="scale">The size of the monster's drawing.</param>
    /// <param name="flankers">See <see cref="MonsterGrade.flankers"/>.</param>
    public GunController AddTo(Node host, float interval, float scale, int flankers = 0) =>
        flankers > 0 && carries == null ? Widened(flankers).AddTo(host, interval, scale) : Build(host, interval, scale);

    private MonsterGun Widened(int flankers)
    {
        flankers = Math.Min(flankers, mostFlankers);
        var gun = (MonsterGun)MemberwiseClone();
        if (pattern is Pattern.Spiral or Pattern.Curl)
            (gun.count, gun.pause) = (count + 2 * flankers, pause * count / (count + 2 * flankers));
        else if (pattern == Pattern.Rain)
            gun.count += flankers;
        else if (pattern == Pattern.Fan)
            (gun.count, gun.spread) = WidenedFan(flankers);
        return gun;
    }

    private (int Count, float Spread) WidenedFan(int flankers)
    {
        var wider = count + 2 * flankers;
        return count * spread >= FullTurn ? (wider, FullTurn / wider)
            : count == 1 ? (wider, FlankerStep)
            : (wider, Math.Min(spread, FullTurn / wider));
    }

    private GunController Build(Node host, float interval, float scale)
    {
        var gun = Create(host);
        (gun.numerOfBulletPerWave, gun.numWavePerShot, gun.timeDelayForEachWave) = (count, waves, pause);
        (gun.orientate, gun.numberOfShot) = (aimed, repeats ? GunController.Endless : 1);
        gun.rangeShot = pattern == Pattern.Boomerang ? BoomerangRange : range;

        // A monster that paces itself by its gun reads the nominal gap, which the enemies' factor doesn't stretch.
        var gap = repeats ? interval : interval / GunController.EnemyAttackSpeedMultiplier;
        Guns.Foe(host, gun, Bullet(), speed, gap, at * scale).Facing(heading);
        if (pattern == Pattern.Spiral)
            gun.Node.Attach(new GunSpiralRandomRotation { gun = (GunSpiralController)gun });
        return gun;
    }

    private GunController Create(Node host) =>
        pattern switch
        {
            Pattern.Rain => new GunSpreadRandomController
            {
                useGunRotation = true,
                randomBullet = new(count, count),
                randomDegree = new(-spread / 2, spread / 2),
                randomSpeed = new(speed * 0.75f, speed * 1.25f),
            },
            Pattern.Spiral => Spiral(new GunSpiralController()),
            Pattern.Curl => Spiral(new GunSpiralType02Controller { rotateSpeedOfBullet = CurlDegreesPerSecond }),
            Pattern.Sweep => new GunNormalAutoRotateController
            {
                degreeStart = heading + spread / 2,
                angleZ = spread,
                numBulletInARound = count,
                shotChangeStyleRotate = true,
            },
            Pattern.Pursue => new GunPursueController(),
            Pattern.Boomerang => new GunBoomerangController { myCollider = WeaponParts.TouchBox(host, 0.6f) },
            Pattern.Barrel => new GunGroupController
            {
                _targetType = NC_Shoot.TargetType.Direction,
                _targetAngle = heading + 90,
            },
            _ => new GunSpreadController { dDegree = spread },
        };

    private GunSpiralController Spiral(GunSpiralController gun)
    {
        (gun.degreeStart, gun.angleZ, gun.dTimeRotate) = (heading + spread / 2, spread, pause);
        return gun;
    }

    private Template Bullet()
    {
        if (carries != null)
            return Bullets.Carrying(Monsters.Of(carries), turnsMonster: aimed || pattern == Pattern.Pursue);
        if (shape == BubbleShape)
            return Bullets.TrappingBubble();

        var shot = Shot.Foe(shape, size) with { Spin = shape is "star" or "blade" or "crescent" ? 540 : 0 };
        return pattern switch
        {
            Pattern.Boomerang => Bullets.Boomerang(shot),
            Pattern.Curl => Bullets.Of(shot, static _ => new BulletAutoRotateController()),
            _ => life > 0 ? Bullets.Of(shot, BurnOut) : Bullets.Plain(shot),
        };
    }

    private BulletController BurnOut(BulletParts parts)
    {
        var bullet = new BulletController();
        // What has burnt down can't burn the mount either.
        foreach (var part in new[] { parts.Picture.Node, parts.HitArea.Node })
        {
            var gutter = new Clip("Idle", life).Scale(part, (life - GutterSeconds, 1), (life, 0));
            part.Attach(new Animator()).Add(gutter);
        }
        parts.Node.Attach(new CallSelfDestructionBullet { bullet = bullet, timeDelay = life });
        return bullet;
    }
}
