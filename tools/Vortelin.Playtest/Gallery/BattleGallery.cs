namespace Vortelin.Playtest;

/// <summary>A battle from its title to the cloud between two stages.</summary>
internal sealed class BattleGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("battle-title", session => session.StartBattle(new() { Map = 7 }, touches: false)) { SettleTime = 2 },
            new("battle-wave", ShowBusyWave) { SettleTime = 0 },
            new("battle-cloud", session => session.StartBattle().cloudController.Show(null)),
        ];

    private static void ShowBusyWave(Session session)
    {
        var battle = session.StartBattle(new() { Map = 12 });
        session.Fight(() => battle.collectionInfo.numEnemiesKilled >= 15, isInvulnerable: true);
    }
}
