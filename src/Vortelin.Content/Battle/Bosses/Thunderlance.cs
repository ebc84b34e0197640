using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>The body, clips and guns of boss 9, a narwhal between two clouds. What he does with them is in his script.</summary>
public sealed class Thunderlance : IContentModule
{
    private static readonly Template<ScriptedUnderlingController> Cloud = BossBuilder.Template(
        "Boss09Cloud",
        cloud =>
        {
            var rain = new GunGroupController
            {
                _targetType = NC_Shoot.TargetType.Direction,
                _targetAngle = -90,
                numberOfShot = 7,
            };
            // A group runs its guns at five times the pace of an enemy's other guns.
            cloud.Gun(rain, Bullet("drop"), speed: 5.5f, at: new(0, -0.3f), interval: 1);
            return new ScriptedUnderlingController { gunGroupController = rain };
        }
    );

    /// <summary>Where the right one of the narwhal's clouds hangs. Its script shows smoke and warnings there.</summary>
    private static readonly Vector2 CloudPlace = new(2.1f, 1.3f);

    public void Register() => Catalog.Register(BossCatalog.Boss(9), BossBuilder.Template("Boss09", Build));

    private static ScriptedBossController Build(BossBuilder boss)
    {
        var bolts = boss.Gun(Fan(5, 20, aimed: true, waves: 2), Bullet("needle"), speed: 4.8f, at: new(0, -1.6f));
        var rings = boss.Gun(Ring(15, aimed: true, waves: 2, pause: 0.45f), Bullet("star", spin: 300), speed: 3.2f);
        var whirls = Sides.Select(side => boss.Gun(Spiral(26, 90 * side, 540, pause: 0.11f), speed: 3)).ToList();
        var wake = boss.Gun(Fan(2, 180, waves: 4, pause: 0.2f), Bullet("drop"), speed: 1.6f);
        boss.Rig.Act("Bolts", Gesture.Shoot, bolts.SetUpShot, windUp: 0.5f, recovery: 0.45f);
        boss.Rig.Act("Thunder", Gesture.Slam, rings.SetUpShot, windUp: 0.7f, recovery: 0.8f);
        boss.Rig.Act(
            "Tempest",
            Gesture.Cast,
            () => whirls.ForEach(gun => gun.SetUpShot()),
            windUp: 0.8f,
            recovery: 2.9f
        );
        boss.Rig.Hold("Aim", Gesture.Lunge);

        var controller = new ScriptedBossController { kind = IEnemyController.TypeEnemy.Boss09 };
        boss.AddScript(controller).events = [wake.SetUpShot, SummonClouds, Rain, controller.DismissUnderlingMonsters];
        return controller;

        void SummonClouds()
        {
            foreach (var side in Sides)
                controller.SpawnUnderlingMonster(Cloud, CloudPlace * new Vector2(side, 1));
        }

        void Rain() => controller.underlingGroupController?.ListUnderlingEnemy.ForEach(cloud => cloud.Fire());
    }
}
