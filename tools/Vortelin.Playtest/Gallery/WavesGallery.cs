using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

/// <summary>An authored map, a hand-made stage's talk, and a meteor shower.</summary>
internal sealed class WavesGallery : IGallerySection
{
    private const int AuthoredMap = 7;
    private const int HandMadeMap = 3;
    private const int BurningFloor = 3;

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("waves-authored-map", ShowAuthoredMap) { SettleTime = 4 },
            new("waves-talk", ShowTalk) { SettleTime = 3 },
            new("waves-meteors", ShowMeteors) { SettleTime = 1.3f },
        ];

    private static void ShowAuthoredMap(Session session)
    {
        var battle = session.StartBattle(new() { Map = AuthoredMap });
        session.Fight(() => battle.collectionInfo.numEnemiesKilled >= 19, isInvulnerable: true);
    }

    private static void ShowTalk(Session session)
    {
        session.StartBattle(new() { Map = HandMadeMap });
        session.WaitUntil(() => Dialogue_Manager.instance.IsPlaying, "Master Veza to speak");
    }

    private static void ShowMeteors(Session session)
    {
        session.StartBattle(new() { Mode = GamePlayMode.TowerOfTrials, Map = BurningFloor });
        session.Fight(() => Pools.Waves.Node.GetInChildren<WaveMeteorController>() != null, isInvulnerable: true);
    }
}
