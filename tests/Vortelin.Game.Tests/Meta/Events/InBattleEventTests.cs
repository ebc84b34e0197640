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
}
