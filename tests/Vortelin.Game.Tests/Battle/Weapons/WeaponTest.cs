/*
 * Prepares a quiet battle for weapon tests and offers helpers to stand up guns and watch their
 * bullets. xUnit builds a new instance for each test, so the constructor's setup and the Launches
 * list start afresh every time. Bullets made from Logged write a Launch as they set off, and
 * Flying reads the player's bullet pool instead.
 */
namespace Vortelin.Tests;

/// <summary>The base of weapon tests: an empty battle in which the mount holds its fire.</summary>
public abstract class WeaponTest : BattleTest
{
    protected static readonly Shot Dart = new("dart", "steel");
    protected static readonly Vector2 Low = new(0, -2);

    protected WeaponTest()
    {
        StartEmptyBattle();
        RunFrames(2);
        MainGun.SetUpStopShot();
        // Stopping the gun does not take back what it has already emitted; clearing does, so no
        // early bullet can hit a dummy.
        MainGun.guns.ForEach(emitter => emitter.gunDetail.Clear());
        Logged = Bullets.Of(Dart, _ => new LoggedBullet(Launches));
    }

    protected static GunParticleController MainGun => (GunParticleController)Mount.gunController;

    protected List<Launch> Launches { get; } = [];

    /// <summary>A bullet that notes each launch in <see cref="Launches"/>.</summary>
    protected Template Logged { get; }

    protected static T Stand<T>(T gun, Template bullet, float shotsPerSecond = 2, CharactorParameterBonus? bonus = null)
        where T : GunController =>
        Armoury.Stand(host => Guns.Friend(host, gun, bullet, 10, shotsPerSecond), Low, bonus);

    protected static T FireOnce<T>(T gun, Template bullet)
        where T : GunController
    {
        Stand(gun, bullet).SetUpShotOne();
        return gun;
    }

    /// <summary>
    /// The spread copies the pool's contents, so the list stays as it was when bullets later
    /// return.
    /// </summary>
    protected static List<Node> Flying(ITemplate bullet) => [.. Pools.BulletsOfPlayer.For(bullet).Spawned];

    protected static void AssertNear(IEnumerable<float> expected, IEnumerable<float> actual, float tolerance = 0.01f) =>
        Assert.Equal(expected, actual, (first, second) => MathF.Abs(first - second) <= tolerance);

    protected sealed record Launch(
        double Time,
        Vector2 Position,
        float Heading,
        Vector2 Destination,
        int Index,
        float Damage
    );

    private sealed class LoggedBullet(List<Launch> log) : BulletController
    {
        public override void SetUpMove(Ease ease = Ease.Default)
        {
            var heading = Maths.DeltaAngle(0, Node.Rotation);
            // The launch is logged before the base method runs, so it holds the state from before
            // the move is set up.
            log.Add(new(Time.Now, Position, heading, destination, indexOfBullet, bulletInfo.valueDetail.damageBasic));
            base.SetUpMove(ease);
        }
    }
}
