/*
 * Registers mini-boss 39, which attacks with needles and with bullets that carry monsters. Build
 * gives the controller its three guns and then ties one clip to each kind of shot, so the
 * controller must be created before the clips that call it.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 39, a jellyfish.</summary>
public sealed class QueenVoltessa : IContentModule
{
    public void Register() => BossCatalog.AddMiniBoss(39, Build);

    private static MiniBoss39Controller Build(BossBuilder boss)
    {
        // The fish start inside the bell, or the shots that hit her would finish them all at once.
        var (hem, bell) = (new Vector2(0, -0.6f), new Vector2(0, 0.5f));
        // The needles leave from the hem and the monster carriers from the bell. A big shot sends
        // out three Minnows, while a small one sends seven Tadpoles in each of two waves, 14 in
        // all.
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
        boss.Rig.Act("ShotMiddle", Gesture.Cast, controller.OnShotMiddleAnimEventTriggered, windUp: 0.55f);
        boss.Rig.Act("ShotBigMinion", Gesture.Slam, controller.OnShotBigMinionAnimEventTriggered);
        // The longest wind-up of the three clips, 0.7 seconds, comes before the largest group of
        // monsters.
        boss.Rig.Act(
            "ShotSmallMinion",
            Gesture.Roar,
            controller.OnShotSmallMinionAnimEventTriggered,
            windUp: 0.7f,
            recovery: 0.8f
        );
        return controller;
    }
}
