/*
 * Plays battles on fixed maps until something worth showing is on the screen. Fight goes on until
 * its condition holds, with the player invulnerable so that the mount lasts that long, and
 * SettleTime then lets the scene develop. The talk is only waited for, without a fight.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

/// <summary>An authored map, its guards, a champion's set piece, a hand-made stage's talk, and a meteor shower.</summary>
internal sealed class WavesGallery : IGallerySection
{
    private const int AuthoredMap = 7;
    private const int LateAuthoredMap = 52;
    private const int ChampionsMap = 27;
    private const int HandMadeMap = 3;
    private const int BurningFloor = 3;

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("waves-authored-map", ShowAuthoredMap) { SettleTime = 4 },
            new("waves-guards", ShowGuards) { SettleTime = 3 },
            new("waves-set-piece", ShowChampions) { SettleTime = 1 },
            new("waves-talk", ShowTalk) { SettleTime = 3 },
            new("waves-meteors", ShowMeteors) { SettleTime = 1.3f },
        ];

    private static void ShowAuthoredMap(Session session)
    {
        var battle = session.StartBattle(new() { Map = AuthoredMap });
        // The picture is tied to the count of kills and not to time, so a slower or faster fight
        // still stops at the same point of the map, at 19.
        session.Fight(() => battle.collectionInfo.numEnemiesKilled >= 19, isInvulnerable: true);
    }

    private static void ShowGuards(Session session)
    {
        var battle = session.StartBattle(new() { Map = LateAuthoredMap });
        session.Fight(() => IsInFight<Monster55Controller>(battle), isInvulnerable: true);
    }

    private static void ShowChampions(Session session)
    {
        var battle = session.StartBattle(new() { Map = ChampionsMap });
        session.Fight(() => IsInFight<MiniBossMonster05Controller>(battle), isInvulnerable: true);
    }

    /// <summary>
    /// An enemy that is in the list but can't be damaged yet doesn't count, so the fight goes on
    /// until one of the wanted type can be hit.
    /// </summary>
    private static bool IsInFight<T>(GamePlayManager battle) =>
        battle.enemyContainer.listEnemies.Exists(enemy => enemy is T && enemy.canBeDamaged);

    private static void ShowTalk(Session session)
    {
        session.StartBattle(new() { Map = HandMadeMap });
        session.WaitUntil(() => Dialogue_Manager.instance.IsPlaying, "Master Veza to speak");
    }

    private static void ShowMeteors(Session session)
    {
        session.StartBattle(new() { Mode = GamePlayMode.TowerOfTrials, Map = BurningFloor });
        // The shower has begun once the wave pool's node holds a meteor controller, and the fight
        // runs until then.
        session.Fight(() => Pools.Waves.Node.GetInChildren<WaveMeteorController>() != null, isInvulnerable: true);
    }
}
