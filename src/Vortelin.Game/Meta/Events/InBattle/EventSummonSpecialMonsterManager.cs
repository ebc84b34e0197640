namespace Vortelin.Game;

/// <summary>Decides which event monsters join a battle, and when. The wave manager brings them in.</summary>
public class EventSummonSpecialMonsterManager : Component
{
    /// <summary>The range of battle seconds after which a monster comes.</summary>
    public required RandomValue timeSummonSetting;

    /// <summary>The name of the event monster's type in the wave system.</summary>
    public required string pathOfEventMonsterType_01;
    public List<WaveEventInfo> listWaveEventMonster = [];
    public bool isInstalled;

    public MonsterTypeInfo eventMonsterType_01 => MonsterTypeInfo.FromTable(pathOfEventMonsterType_01);

    /// <summary>Only the first call of a battle counts.</summary>
    public void Install(List<TypeSpecialEnemyAppearDetail> monsters)
    {
        if (isInstalled)
            return;

        foreach (var monster in monsters)
        {
            var wave = new WaveEventInfo();
            wave.Install(this, monster.typeEnemy, monster.summonRate);
            if (wave.canSummon)
                listWaveEventMonster.Add(wave);
        }
        isInstalled = true;
    }
}
