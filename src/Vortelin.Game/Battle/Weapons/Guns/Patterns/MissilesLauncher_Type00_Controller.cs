/*
 * Locks a target, then lets the base class run the waves, in which each missile is loaded ahead,
 * turned to its place in the fan and sent after the target.
 */
namespace Vortelin.Game;

/// <summary>
/// Launches <see cref="HomingBulletController"/>s in a fan that opens backwards; an odd one flies ahead.
/// </summary>
public sealed class MissilesLauncher_Type00_Controller : GunController
{
    private const float FanDegrees = 140;
    private const float WidestStep = 90;

    public override StyleShot styleShot => StyleShot.pursue;
    protected override bool MayFire => canShot;
    protected override bool AnnouncesShots => false;

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        LockTarget();
        yield return base.FireShot(bulletEase);
        // The full gap follows, however long the waves took.
        WaveDelayTotal = 0;
    }

    protected override void FireWave(int wave, Ease bulletEase)
    {
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            // Checked for every missile, as the target may die while the waves are still being
            // fired.
            if (!Targets.IsLive(targetLocked))
                LockTarget();
            var missile = LoadAhead(Position, Node.Rotation, rangeShot);
            missile.myCompass.Rotation = HeadingOf(i);
            missile.rotSpeed *= speedOfBulletMultiplierByLevel;
            missile.SetUpFollow(targetLocked);
        }
    }

    private float HeadingOf(int index)
    {
        var count = numerOfBulletPerWave;
        if (count % 2 == 1 && index == count / 2)
            return Node.Rotation;
        // With 5 missiles the step is 140 / 5 = 28 degrees; index 2 has already returned the gun's
        // own heading, so four take places in the backward fan.
        return Heading.InFan(Node.Rotation + 180, -MathF.Min(FanDegrees / count, WidestStep), index, count);
    }
}
