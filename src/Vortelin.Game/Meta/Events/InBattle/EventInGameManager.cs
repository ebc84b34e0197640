namespace Vortelin.Game;

/// <summary>Brings the running events into a battle.</summary>
public class EventInGameManager : Component
{
    public EventInGameData? myData;

    /// <summary>Dropped at the install when no event summons monsters.</summary>
    public EventSummonSpecialMonsterManager? eventSummonSpecialMonsterManager;

    /// <summary>Dropped at the install when no event has a word to collect.</summary>
    public WordEventManager? wordEventManager;
    public bool isInstalled;

    public bool haveEventSummonSpecialMonster => myData is { haveEventSummonSpecialMonster: true };

    public bool haveEventCollectWord => myData is { haveEventCollectWord: true };

    /// <summary>Only the first call of a battle counts.</summary>
    public void Install(EventInGameData data)
    {
        if (isInstalled)
            return;

        myData = data;
        if (data.listTypeSpecialEnemyAppear is { Count: > 0 } monsters)
            eventSummonSpecialMonsterManager?.Install(monsters);
        else
            eventSummonSpecialMonsterManager = null;

        if (data.haveEventCollectWord)
        {
            wordEventManager?.Install(
                data.wordEvent,
                data.percentDropRateWordEventFromMagicChest,
                data.percentDropRateWordEventFromBoss
            );
        }
        else
        {
            wordEventManager = null;
        }
        isInstalled = true;
    }
}
