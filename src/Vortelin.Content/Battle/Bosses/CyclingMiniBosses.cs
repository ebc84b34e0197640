/*
 * Registers five kinds of mini-boss under the numbers 4, 10, 11, 12 and 14, with raid forms for
 * the last three. A callback creates the controller with its guns and the boss's animation relay,
 * and a builder for that creature adds the clips under the trigger names the fight uses. Nautilus
 * and Count share the hop from AddHop, while Chameleon and Djinn end in Fading, which adds their
 * vanishing clips. Clips given boss.Complete report their end through it.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>The nautilus, the chameleon, the djinn, the count and the geode, which take their attacks in turn.</summary>
public sealed class CyclingMiniBosses : IContentModule
{
    private const string FadeSound = "bossMove";

    public void Register()
    {
        BossCatalog.AddMiniBoss(4, Nautilus);
        BossCatalog.AddMiniBoss(10, Chameleon);
        // The controller is created inside the callback because its relay and guns come from the
        // boss being built. Each boss therefore gets its own set.
        BossCatalog.AddMiniBoss(
            11,
            boss =>
                Djinn(
                    boss,
                    new MiniBoss11Controller
                    {
                        animationEvent = boss.Relay,
                        gun = Flames(boss, 5),
                        moveSpeedOfChargeAttack = 9,
                        attackSpeedOfShootAttack = 4,
                    }
                )
        );
        // The raid form goes through the same Djinn builder and differs in its controller type and
        // three numbers: 7 flames instead of 5, a charge at 10 instead of 9, and shots at 5
        // instead of 4.
        BossCatalog.AddRaid(
            11,
            boss =>
                Djinn(
                    boss,
                    new MiniBoss11BossRaidController
                    {
                        animationEvent = boss.Relay,
                        gun = Flames(boss, 7),
                        moveSpeedOfChargeAttack = 10,
                        attackSpeedOfShootAttack = 5,
                    }
                )
        );
        BossCatalog.AddMiniBoss(
            12,
            boss =>
                Count(
                    boss,
                    new MiniBoss12Controller
                    {
                        animationEvent = boss.Relay,
                        guns = BatsAndNeedles(boss),
                        spawnBatAttackSpeed = 3.5f,
                    }
                )
        );
        BossCatalog.AddRaid(
            12,
            boss =>
                Count(
                    boss,
                    new MiniBoss12BossRaidController
                    {
                        animationEvent = boss.Relay,
                        guns = BatsAndNeedles(boss),
                        spawnBatAttackSpeed = 4.5f,
                    }
                )
        );
        // The compass node must already be in the controller when Geode receives it, because Geode
        // turns it at once.
        BossCatalog.AddMiniBoss(
            14,
            boss =>
                Geode(
                    boss,
                    new MiniBoss14Controller
                    {
                        animationEvent = boss.Relay,
                        gunSpiral = Spirals(boss),
                        gunCrystal = Crystals(boss),
                        compass = boss.Node.AddChild("Compass"),
                    }
                )
        );
        BossCatalog.AddRaid(
            14,
            boss =>
                Geode(
                    boss,
                    new MiniBoss14BossRaidController
                    {
                        animationEvent = boss.Relay,
                        gunSpiral = Spirals(boss),
                        gunCrystal = Crystals(boss),
                        compass = boss.Node.AddChild("Compass"),
                    }
                )
        );
    }

    private static MiniBoss04Controller Nautilus(BossBuilder boss)
    {
        // AddHop supplies the "Move" clip, and the next line the "Attack" clip.
        AddHop(boss);
        boss.Act("Attack", Gesture.Shoot);

        var drop = Bullet("drop");
        // The outer two normal guns mirror each other: they sit at x -1 and 1 and face 25 degrees
        // to either side of 180, at 155 and 205. The aimed fan between them is lower and fires one
        // wave more.
        return new()
        {
            animationEvent = boss.Relay,
            _listNormalGuns =
            [
                boss.Gun(Fan(2, 16, waves: 2), drop, at: new(-1, 0.5f)).Facing(155),
                boss.Gun(Fan(3, 20, aimed: true, waves: 3, pause: 0.25f), drop, speed: 4.4f, at: new(0, -0.55f)),
                boss.Gun(Fan(2, 16, waves: 2), drop, at: new(1, 0.5f)).Facing(205),
            ],
            _listSpiralGuns = [Arm(0), Arm(90), Arm(180), Arm(270)],
            _listPursueGuns = [Launcher(-1), Launcher(-0.4f), Launcher(0.4f), Launcher(1)],
            moveDurationBetweenAttacks = 0.9f,
            delayAfterShootingHomingBullet = 1.5f,
        };

        // The four arms start 90 degrees apart but each sweeps 140, so neighbours overlap by 50:
        // the first covers 0 to 140 and the second 90 to 230.
        GunController Arm(float from) => boss.Gun(Spiral(8, from, arc: 140, pause: 0.2f), speed: 3);

        // One number sets both the place and the heading of a launcher, so those further out also
        // point further out. The values -1, -0.4, 0.4 and 1 give headings of 125, 158, 202 and
        // 235.
        GunController Launcher(float outward) =>
            boss.Gun(new GunPursueController(), Bullet("missile", 0.55f), speed: 2.8f, at: new(outward, -0.8f))
                .Facing(180 + 55 * outward);
    }

    private static MiniBoss10Controller Chameleon(BossBuilder boss)
    {
        boss.Act("Attack", Gesture.Roar, windUp: 0.65f, recovery: 0.6f);
        // Unlike "Attack", this clip goes straight to the rig, so boss.Complete is passed by hand
        // to report its end.
        boss.Rig.Act("Recall", Gesture.Cast, onComplete: boss.Complete, windUp: 0.7f);

        // Slow blades also come back slowly, and they stop short of the bottom, where the mount can sit them out.
        var blade = Bullets.Of(
            Shot.Foe("crescent", 0.66f) with
            {
                Spin = 540,
            },
            static _ => new BulletRecallableController()
        );
        // This gun throws the blades made above, whose bullets each carry a recallable controller
        // to go with it.
        var thrower = new GunNormalRecallController
        {
            numerOfBulletPerWave = 2,
            hasArrangeBySizeOfBullet = false,
            dxPos = 1.7f,
            orientate = true,
            rangeShot = 5,
        };
        // Fading hands back the controller it was given, with the smoke, the sound and the two
        // fade clips added.
        return Fading(
            boss,
            new MiniBoss10Controller
            {
                animationEvent = boss.Relay,
                spreadGun = boss.Gun(Fan(5, 21, aimed: true, waves: 3, pause: 0.3f), Bullet("needle"), speed: 4.2f),
                recallGun = boss.Gun(thrower, blade, speed: 1.4f, at: new(0, -0.3f)),
                delayAfterFadeOut = 0.3f,
            }
        );
    }

    private static MiniBoss11Controller Djinn(BossBuilder boss, MiniBoss11Controller controller)
    {
        boss.Act("Attack", Gesture.Cast, windUp: 0.9f, recovery: 1.3f);
        // The lane is switched off at once so that it does not show before a charge. The
        // ChargeAttack clip carries the track that governs its visibility.
        var lane = boss.DashLane();
        lane.SetActive(false);
        boss.Rig.Sustain("ChargeAttack", Gesture.Lunge, boss.Complete, seconds: 0.8f).Visible(lane, 0);
        controller.delayAfterFadeOut = 0.2f;
        return Fading(boss, controller);
    }

    /// <summary>
    /// With four waves 0.28 seconds apart, the last leaves 0.84 seconds after the first. That makes
    /// 20 flames in all for a count of 5, and 28 for 7.
    /// </summary>
    private static GunSpreadController Flames(BossBuilder boss, int count) =>
        boss.Gun(Fan(count, 22, aimed: true, waves: 4, pause: 0.28f), Bullet("flame", 0.58f), speed: 4.4f);

    /// <summary>
    /// Sets the delays for both forms after their initializers have run, so values given for them
    /// in Register would be lost. Only what differs between the forms belongs there.
    /// </summary>
    private static MiniBoss12Controller Count(BossBuilder boss, MiniBoss12Controller controller)
    {
        AddHop(boss);
        boss.Act("Attack", Gesture.Roar, windUp: 0.4f, recovery: 0.25f);
        (controller.delayBetweenEachWaveOfShot, controller.delayAfterSpawnBat) = (0.15f, 0.5f);
        controller.delayBetweenAttackBehaviors = 1.2f;
        return controller;
    }

    /// <summary>
    /// Builds the needle volleys as a list and the bat gun as a separate argument. The patterns
    /// differ, while Volley keeps bullet and speed the same for all three.
    /// </summary>
    private static MiniBoss12Controller.Guns BatsAndNeedles(BossBuilder boss)
    {
        return new(
            [Volley(Fan(5, 20, aimed: true)), Volley(Fan(7, 20)), Volley(Ring(17, aimed: true))],
            boss.Gun(Scatter(2, spread: 100, slowest: 3.4f, fastest: 5), Bullet("bat", 0.66f), at: new(0, -0.4f))
        );

        GunController Volley(GunSpreadController gun) => boss.Gun(gun, Bullet("needle"), speed: 3.8f);
    }

    /// <summary>
    /// Adds the roll and the firing pose to either form. The roll's last key is at 0.8 seconds, the
    /// length of the clip, and turns the figure by a full 360 degrees, so it ends upright. If the
    /// clip length changes, the key must change with it.
    /// </summary>
    private static MiniBoss14Controller Geode(BossBuilder boss, MiniBoss14Controller controller)
    {
        // It rolls up at the start of each move, and ends the roll crouched to fire.
        boss.Rig.Hold("Move", Gesture.Guard, seconds: 0.8f).Rotate(boss.Figure, (0, 0), (0.8f, 360, Ease.InOutQuad));
        boss.Rig.Recover("Attack", Gesture.Roar, seconds: 0.6f);
        // This reads the compass from the controller, so a caller that left it out would fail here
        // with a null reference.
        controller.compass.LocalRotation = 232;
        (controller.bouncingAttackMoveSpeed, controller.delayAfterShootCrystal) = (3.2f, 0.7f);
        return controller;
    }

    /// <summary>
    /// The 36 shots share an arc of 1000 degrees, nearly three turns, so each is about 28 degrees
    /// on from the last. At 0.06 seconds a shot the whole spiral takes a little over two seconds.
    /// </summary>
    private static GunController Spirals(BossBuilder boss) =>
        boss.Gun(Spiral(36, from: 0, arc: 1000, pause: 0.06f), speed: 3.4f);

    private static GunController Crystals(BossBuilder boss) =>
        boss.Gun(Fan(5, 22, aimed: true), Bullet("diamond", 0.66f), speed: 4.4f);

    private static void AddHop(BossBuilder boss) => boss.Rig.Act("Move", Gesture.Cheer, windUp: 0.2f, recovery: 0.4f);

    /// <summary>
    /// The constraint gives access to the effect and sound fields that fading bosses have in
    /// common, and the type parameter lets the caller keep its own controller type. Both clips
    /// report through boss.Complete, so the end of the fade out and of the fade in can each be
    /// noticed.
    /// </summary>
    private static T Fading<T>(BossBuilder boss, T controller)
        where T : FadingMiniBoss
    {
        // Both clips use the same gesture: the first goes into it and stays there, the second
        // recovers from it.
        boss.Rig.Sustain("FadeOut", Gesture.Vanish, boss.Complete, seconds: 0.3f);
        boss.Rig.Recover("FadeIn", Gesture.Vanish, boss.Complete);
        (controller.appearEffectPrefab, controller.sfxAppear) = (BossWarnings.Smoke, FadeSound);
        return controller;
    }
}
