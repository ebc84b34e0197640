namespace Vortelin.Tests;

/// <summary>The base of enemy tests: an empty battle whose mount neither fires nor can be hurt.</summary>
public abstract class MonsterTest : BattleTest
{
    /// <summary>The attack level at which monsters have the speeds of their table.</summary>
    protected const int BaseLevel = 100;
    protected const float Lethal = 1e9f;

    protected MonsterTest()
    {
        StartEmptyBattle();
        RunFrames(2);
        Mount.gunController.SetUpStopShot();
        Mount.Node.GetAllInChildren<ParticleEmitter>().ForEach(emitter => emitter.Clear());
        Mount.Node.GetAllInChildren<Collider>().ForEach(collider => collider.Enabled = false);

        // With none made in advance, the next monster of a kind is the one that has just left.
        Pools.Monsters.Clear();
    }

    protected static List<IEnemyController> Enemies => Battle.enemyContainer.listEnemies;

    protected static int BulletsInFlight =>
        Pools.BulletsOfEnemy.SpawnedCount + Enemies.Count(enemy => enemy is MonsterBulletController);

    protected static T Take<T>(string kind, Vector2? at = null)
        where T : IMonsterController => (T)Pools.Monsters.Spawn(Monsters.Of(kind), at ?? new(0, 2));

    /// <summary>A monster without paths that has entered the fight.</summary>
    protected static T Place<T>(string kind, Vector2? at = null, int hpLevel = 0)
        where T : IMonsterController
    {
        var monster = Take<T>(kind, at);
        monster.Install(hpLevel, BaseLevel, 0);
        monster.Run();
        RunUntil(() => monster.canBeDamaged);
        return monster;
    }

    protected static IMonsterController Place(string kind, Vector2? at = null) => Place<IMonsterController>(kind, at);

    protected static IBulletInfo Shot(float damage, Action<BulletValueDetail>? adjust = null)
    {
        var shot = new IBulletInfo { isInstalled = true, valueDetail = { damageBasic = damage } };
        adjust?.Invoke(shot.valueDetail);
        return shot;
    }

    protected static void Hit(IEnemyController enemy, float damage = 1) => enemy.SetUpHit(Shot(damage), enemy.Position);

    protected static void Kill(IEnemyController enemy)
    {
        enemy.SetUpHit(Shot(Lethal, values => values.armorPierceDamage = Lethal), enemy.Position);
        RunUntil(() => !enemy.Node.IsActive);
    }

    protected static void SelectAnAuthoredMap() =>
        Data.storyModeData.mapInfoSelected = StoryMaps.First(map => map.mapDetail.IsCustomMapDetail());

    protected static WaypointPath Route(params Vector2[] points) => WaypointPath.Create(Scenes.Root, "Route", points);

    /// <summary>Units a second, measured over the next fifth of a second.</summary>
    protected static float SpeedOf(Node node)
    {
        var from = node.Position;
        RunSeconds(0.2f);
        return Vector2.Distance(from, node.Position) / 0.2f;
    }
}
