namespace Vortelin.Content;

/// <summary>The patterns and bullets that many bosses fire, for <see cref="BossBuilder.Gun"/>.</summary>
internal static class BossGuns
{
    /// <summary>The left and the right of the screen, as factors on x.</summary>
    public static readonly int[] Sides = [-1, 1];

    public static Template Bullet(string shape, float size = 0.5f, float spin = 0) =>
        Bullets.Plain(Shot.Foe(shape, size) with { Spin = spin });

    /// <summary>Bullets at once, so many degrees apart.</summary>
    public static GunSpreadController Fan(
        int count,
        float degrees,
        bool aimed = false,
        int waves = 1,
        float pause = 0.2f
    ) =>
        new()
        {
            numerOfBulletPerWave = count,
            dDegree = degrees,
            orientate = aimed,
            numWavePerShot = waves,
            timeDelayForEachWave = pause,
        };

    public static GunSpreadController Ring(int count, bool aimed = false, int waves = 1, float pause = 0.3f) =>
        Fan(count, 360f / count, aimed, waves, pause);

    /// <summary>Bullets one after another, clockwise through an arc from a heading; a negative arc goes the other way.</summary>
    public static GunSpiralController Spiral(int count, float from, float arc, float pause) =>
        new()
        {
            numerOfBulletPerWave = count,
            degreeStart = from,
            angleZ = arc,
            dTimeRotate = pause,
            dyStartOfBullet = 0.4f,
        };

    /// <summary>Bullets at once, at random headings within a spread and at random speeds.</summary>
    public static GunSpreadRandomController Scatter(int count, float spread, float slowest, float fastest) =>
        new()
        {
            useGunRotation = true,
            randomBullet = new(count, count),
            randomDegree = new(-spread / 2, spread / 2),
            randomSpeed = new(slowest, fastest),
        };

    /// <summary>Bullets that line up at points around the gun, wait, and then fly at the player.</summary>
    public static GunSpreadAndPursueController Ambush(float wait, params Vector2[] points) =>
        new()
        {
            anchorPoints = [.. points.Select(point => new AnchorPointToStartPursue { point = point })],
            timeDelayToPursue = wait,
            dTime = 0.12f,
            orientate = true,
        };
}
