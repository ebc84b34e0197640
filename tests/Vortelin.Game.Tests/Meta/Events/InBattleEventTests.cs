/*
 * Checks two things that events bring into a battle: monsters summoned by an event record, and the
 * trigger component that forwards physics contacts to its subscribers. The first test installs the
 * record before the battle starts and then fights on until the monster appears. The others build
 * bare nodes, let the simulation run briefly and compare what the subscribers received.
 */
namespace Vortelin.Tests;

public class InBattleEventTests : BattleTest
{
    [Fact]
    public void A_summoning_event_sends_its_monster_into_the_battle()
    {
        const string Json = """{"listTypeSpecialEnemyAppear":[{"typeEnemy":2001,"summonRate":100}]}""";
        Data.listEventInGameData = [LiveEvents.Record<EventInGame_00_Data>(IEventData.Type.EventInGame_00, Json)];

        StartBattle(new() { Mode = GameSetting.GamePlayMode.Endless, Map = 40 });

        FightUntil(() => Scenes.FindAll<EventMonster01Controller>().Count > 0);
    }

    [Fact]
    public void A_collision_trigger_passes_on_what_runs_into_it()
    {
        // Shared by three subscriptions, so its order tells which event fired: the solid wall
        // arrives once as a collision, the non-solid area once on entering and once when its
        // destruction ends the overlap.
        List<Collider> met = [];
        var node = Node.Create("Trigger");
        var trigger = node.Attach(new EventCollisionTrigger());
        trigger.myCollisionEvent += collision => met.Add(collision.Other);
        trigger.myTriggerEnterEvent += met.Add;
        trigger.myTriggerExitEvent += met.Add;
        node.Attach(new Body());
        node.Attach(new CircleCollider { IsSolid = true });
        var wall = Node.Create("Wall").Attach(new BoxCollider { IsSolid = true });
        RunSeconds(0.1f);
        wall.Node.Destroy();
        var area = Node.Create("Area").Attach(new BoxCollider());
        RunSeconds(0.1f);
        area.Node.Destroy();
        RunSeconds(0.1f);
        Assert.Equal([wall, area, area], met);
    }

    [Fact]
    public void A_collision_trigger_passes_on_whose_particle_hit_it()
    {
        List<(Node, Node)> hits = [];
        var trigger = Node.Create("Trigger").Attach(new EventCollisionTrigger());
        trigger.myParticleCollisionEvent += (struck, source) => hits.Add((struck, source));
        trigger.Node.Attach(new BoxCollider { Layer = 2 });
        // The mask must include the box's layer 2 for particles to hit it. Several may do so
        // within the run, so the test looks for the pair instead of counting hits.
        var flame = Node.Create("Flame").Attach(new ParticleEmitter { Rate = 50, CollisionMask = Physics.Mask(2) });

        RunSeconds(0.2f);

        Assert.Contains((trigger.Node, flame.Node), hits);
    }
}
