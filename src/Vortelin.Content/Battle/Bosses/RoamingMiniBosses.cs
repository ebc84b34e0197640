/*
 * Registers mini-bosses 15, 19, 35, 37, 39 and 49, with raid versions for 15 and 35. Each builder
 * follows the same path: it makes the guns, puts them in a controller, and then binds clips to
 * that controller's callback methods, so an animation sets the moment of a shot and the controller
 * acts on it. Because the clips capture the instance, the controller has to exist before any of
 * them is added. Where there is a raid version, both factories share one builder and differ in
 * controller type and movement speed. Clips that must repeat quickly go through Rapid.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>The peacock, the walrus, the witch, the toad, the jellyfish and the lion, whose clips fire their guns.</summary>
public sealed class RoamingMiniBosses : IContentModule
{
    /// <summary>
    /// The witch's helper, handed to both of her controllers as the minion template. One orb bullet
    /// serves the aimed gun and the ring gun, and the Shot clip calls the controller, which holds
    /// both.
    /// </summary>
    private static readonly Template<Miniboss35MinionController> Sporeling = BossBuilder.Template(
        "MiniBoss35Minion",
        minion =>
        {
            var orb = Bullet("orb", 0.44f);
            var controller = new Miniboss35MinionController
            {
                gun = minion.Gun(Fan(3, 16, aimed: true), orb, speed: 3.8f, at: new(0, -0.25f)),
                gunSpread = minion.Gun(Ring(8), orb, speed: 2.8f),
            };
            minion.Rig.Act("Shot", Gesture.Shoot, controller.OnShotAnimEventTriggered);
            return controller;
        }
    );

    public void Register()
    {
        BossCatalog.AddMiniBoss(
            15,
            boss => Peacock(boss, new MiniBoss15Controller { guns = Plumes(boss), moveSpeed = 1.5f })
        );
        // Faster than the normal fight, at 1.7 instead of 1.5, with the same guns and clips.
        BossCatalog.AddRaid(
            15,
            boss => Peacock(boss, new MiniBoss15BossRaidController { guns = Plumes(boss), moveSpeed = 1.7f })
        );
        BossCatalog.AddMiniBoss(19, Walrus);
        BossCatalog.AddMiniBoss(
            35,
            boss =>
                Witch(
                    boss,
                    new MiniBoss35Controller
                    {
                        guns = Charms(boss),
                        moveSpeed = 0.9f,
                        minionPrefab = Sporeling,
                    }
                )
        );
        // Again the guns are the same; the raid witch moves at 1.1 instead of 0.9.
        BossCatalog.AddRaid(
            35,
            boss =>
                Witch(
                    boss,
                    new MiniBoss35BossRaidController
                    {
                        guns = Charms(boss),
                        moveSpeed = 1.1f,
                        minionPrefab = Sporeling,
                    }
                )
        );
        BossCatalog.AddMiniBoss(37, Toad);
        BossCatalog.AddMiniBoss(39, Jellyfish);
        BossCatalog.AddMiniBoss(49, Lion);
    }

    /// <summary>
    /// Returns the controller it was given, so the raid type passes through although the declared
    /// type is the base one.
    /// </summary>
    private static MiniBoss15Controller Peacock(BossBuilder boss, MiniBoss15Controller controller)
    {
        var tail = boss.Rig.Piece("tail");
        boss.Rig.Act("Shot4Bird", Gesture.Shoot, controller.OnShot4BirdAnimEventTriggered);
        boss.Rig.Act("ShotLeft", Gesture.ThrowLeft, controller.OnShotLeftAnimEventTriggered);
        boss.Rig.Act("ShotRight", Gesture.ThrowRight, controller.OnShotRightAnimEventTriggered);
        // The tail folds to 0.65 before the shot and is at its widest, 1.15, at 0.5 seconds, the
        // end of the wind-up. It returns to 1 so that the next clip starts from the normal size.
        boss.Rig.Act("ShotAround", Gesture.Cast, controller.OnShotAroundAnimEventTriggered, windUp: 0.5f)
            .Track(() => tail.Scale, scale => tail.Scale = scale, (0, 1), (0.4f, 0.65f), (0.5f, 1.15f), (0.85f, 1));
        controller.moveAroundDuration = 1.4f;
        return controller;
    }

    /// <summary>
    /// The order of the arguments assigns the roles: the bird fan, the wings for sides -1 and 1,
    /// then the ring of 17.
    /// </summary>
    private static MiniBoss15Controller.Guns Plumes(BossBuilder boss)
    {
        return new(
            boss.Gun(Fan(5, 22, aimed: true), Bullet("bird", 0.68f), speed: 4.2f),
            Wing(-1),
            Wing(1),
            boss.Gun(Ring(17), Bullet("diamond"), speed: 3.4f)
        );

        // The minus sign turns side -1 to 204 and side 1 to 156, the opposite way from the toad's
        // cheeks.
        GunController Wing(int side) =>
            boss.Gun(Fan(4, 15, waves: 2, pause: 0.15f), Bullet("needle"), speed: 4.6f, at: new(0.9f * side, -0.6f))
                .Facing(180 - 24 * side);
    }

    private static MiniBoss19Controller Walrus(BossBuilder boss)
    {
        // Shared by both guns, so small and big shots leave from the same point.
        var cannon = new Vector2(0, -1.15f);
        var controller = new MiniBoss19Controller
        {
            gunSmall = boss.Gun(Fan(3, 26, aimed: true), Bullet("drop", 0.46f), speed: 3.8f, at: cannon),
            gunBig = boss.Gun(new GunNormalController(), Bullet("ball", 1.5f), speed: 5.5f, at: cannon),
            moveSpeed = 1.4f,
            moveAroundDuration = 1.2f,
        };
        // Rapid's wind-up and recovery add up to 0.34 seconds, which fits within the 0.4 seconds
        // between triggers at two and a half a second. A longer clip would still be playing when
        // the next trigger came.
        Rapid(boss, "ShotSmallBullet", Gesture.Shoot, controller.OnShotSmallBulletAnimEventTriggered);
        boss.Rig.Act("ShotBigBullet", Gesture.Slam, controller.OnShotBigBulletAnimEventTriggered, windUp: 0.5f);
        return controller;
    }

    /// <summary>
    /// Serves the normal and raid witch, so the minion timing and attack delay set here apply to
    /// both.
    /// </summary>
    private static MiniBoss35Controller Witch(BossBuilder boss, MiniBoss35Controller controller)
    {
        Rapid(boss, "ShotSpread", Gesture.Shoot, controller.OnShotSpread1AnimEventTriggered);
        boss.Rig.Act(
            "ShotSpreadAndPursue",
            Gesture.Cast,
            controller.OnShotSpreadAndPursueAnimEventTriggered,
            windUp: 0.6f
        );
        // Uses the same template as the controller's minionPrefab; the two must stay the same for
        // this to cover the minions she calls.
        boss.Summons(Sporeling, 2);
        (controller.minionMoveToOtherSideAndShotDuration, controller.delayBetweenAttackBehaviors) = (6, 1.2f);
        return controller;
    }

    /// <summary>
    /// The two fans fire from one point and differ in bullet count, four against five, so an even
    /// and an odd pattern leave their gaps in different places.
    /// </summary>
    private static MiniBoss35Controller.Guns Charms(BossBuilder boss)
    {
        // Four points in mirrored pairs, at x -1.6 and 1.6 and at -0.6 and 0.6, with the inner
        // pair lower, which forms the arch. The wait is 0.6 seconds.
        var arch = Ambush(wait: 0.6f, new(-1.6f, -0.7f), new(-0.6f, -1.5f), new(0.6f, -1.5f), new(1.6f, -0.7f));
        return new(
            [
                boss.Gun(Fan(4, 26), speed: 3.6f, at: new(0, -0.4f)),
                boss.Gun(Fan(5, 26), speed: 3.6f, at: new(0, -0.4f)),
            ],
            boss.Gun(arch, Bullet("star", 0.56f, spin: 300), speed: 4.8f)
        );
    }

    /// <summary>
    /// The three spread shots use Rapid clips that call the controller, while the three jump clips
    /// carry no callback and just animate the body.
    /// </summary>
    private static MiniBoss37Controller Toad(BossBuilder boss)
    {
        var controller = new MiniBoss37Controller
        {
            gunMiddle = boss.Gun(Fan(7, 20, aimed: true), Bullet("drop"), speed: 3.6f),
            gunLeft = Cheek(-1),
            gunRight = Cheek(1),
            moveSpeed = 2,
            markerPrefab = BossWarnings.LandingMark,
        };
        Rapid(boss, "ShotSpreadMiddle", Gesture.Shoot, controller.OnShotSpreadMiddleAnimEventTriggered);
        Rapid(boss, "ShotSpreadLeft", Gesture.ThrowLeft, controller.OnShotLeftAnimEventTriggered);
        Rapid(boss, "ShotSpreadRight", Gesture.ThrowRight, controller.OnShotRightAnimEventTriggered);

        // Squash is positive here and negative in the stretch below, so the two poses deform the
        // body in opposite directions.
        var crouch = new Pose
        {
            Squash = 0.3f,
            Lift = -0.08f,
            Squint = 0.6f,
            Tremble = 0.5f,
        };
        var stretch = new Pose
        {
            Squash = -0.2f,
            Limbs = 1.2f,
            Mouth = 1,
        };
        // KneeDown and JumpUp use the same two poses in opposite order, so a change to either pose
        // alters both clips. KneeDown and Land cannot be interrupted, but JumpUp is not marked so.
        boss.Rig.Hold("KneeDown", new(crouch, stretch), seconds: 0.6f).Uninterrupted();
        boss.Rig.Hold("JumpUp", new(stretch, crouch), seconds: 0.1f);
        boss.Rig.Recover("Land", Gesture.Slam, seconds: 0.5f).Uninterrupted();
        return controller;

        // Side -1 sits at x -0.6 and faces 158; side 1 sits at 0.6 and faces 202, so each cheek is
        // turned 22 degrees from 180.
        GunController Cheek(int side) =>
            boss.Gun(Fan(5, 17), Bullet("drop"), speed: 3.6f, at: new(0.6f * side, -0.7f)).Facing(180 + 22 * side);
    }

    private static MiniBoss39Controller Jellyfish(BossBuilder boss)
    {
        // The fish start inside the bell, or the shots that hit her would finish them all at once.
        var (hem, bell) = (new Vector2(0, -0.6f), new Vector2(0, 0.5f));
        // The needle gun fires from the hem, while the two guns whose bullets turn into monsters
        // use the bell. The small gun sends 7 * 2 = 14 Tadpoles per attack and the big one three
        // Minnows.
        var controller = new MiniBoss39Controller
        {
            moveSpeed = 1.6f,
            delayAfterShootSmallMinion = 1.6f,
            _gunMiddle = boss.Gun(
                Fan(7, 18, aimed: true, waves: 3, pause: 0.24f),
                Bullet("needle"),
                speed: 4.6f,
                at: hem
            ),
            _gunBig = boss.Gun(
                Fan(3, 50),
                Bullets.Carrying(Monsters.Of("Minnow"), turnsMonster: true),
                speed: 2.4f,
                at: bell
            ),
            _gunSmall = boss.Gun(
                Fan(7, 17, waves: 2, pause: 0.6f),
                Bullets.Carrying(Monsters.Of("Tadpole"), turnsMonster: true),
                speed: 2.8f,
                at: bell
            ),
        };
        // The three clips match the three guns by name, each calling its own controller method at
        // the end of its wind-up.
        boss.Rig.Act("ShotMiddle", Gesture.Cast, controller.OnShotMiddleAnimEventTriggered, windUp: 0.55f);
        boss.Rig.Act("ShotBigMinion", Gesture.Slam, controller.OnShotBigMinionAnimEventTriggered);
        boss.Rig.Act(
            "ShotSmallMinion",
            Gesture.Roar,
            controller.OnShotSmallMinionAnimEventTriggered,
            windUp: 0.7f,
            recovery: 0.8f
        );
        return controller;
    }

    /// <summary>
    /// Creates the controller complete with guns before adding clips, since all four clips call
    /// methods on it.
    /// </summary>
    private static MiniBoss49Controller Lion(BossBuilder boss)
    {
        var controller = new MiniBoss49Controller
        {
            gunLeft = Claw(-1),
            gunRight = Claw(1),
            gunAround = boss.Gun(Ring(13), Bullet("flame"), speed: 3.5f),
            gunBig = boss.Gun(new GunNormalController(), Bullet("flame", 1.5f), speed: 6, at: new(0, -0.5f)),
            moveSpeed = 1.5f,
        };
        // The left and right throws have equal timing and differ in gesture and callback, so keep
        // both in step when changing one.
        boss.Rig.Act("ShotLeft", Gesture.ThrowLeft, controller.OnShotLeftAnimEventTriggered, recovery: 0.2f);
        boss.Rig.Act("ShotRight", Gesture.ThrowRight, controller.OnShotRightAnimEventTriggered, recovery: 0.2f);
        // The ring goes through Rapid, so its clip is short enough to be triggered again in quick
        // succession.
        Rapid(boss, "ShotSpreadAround", Gesture.Cast, controller.OnShotSpreadAroundAnimEventTriggered);
        boss.Rig.Act("ShotBigBullet", Gesture.Roar, controller.OnShotBigBulletAnimEventTriggered, recovery: 0.2f);
        return controller;

        // The side is used directly as the x offset, -1 or 1. Each claw fires two aimed waves of
        // three, six bullets in all, 0.12 seconds apart.
        GunController Claw(int side) =>
            boss.Gun(
                Fan(3, 18, aimed: true, waves: 2, pause: 0.12f),
                Bullet("crescent", 0.56f),
                speed: 4.8f,
                at: new(side, -1.1f)
            );
    }

    /// <summary>A clip that is over before its trigger comes again, at two and a half times a second.</summary>
    private static void Rapid(BossBuilder boss, string trigger, Gesture gesture, Action fire) =>
        boss.Rig.Act(trigger, gesture, fire, windUp: 0.22f, recovery: 0.12f);
}
