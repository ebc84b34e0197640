/*
 * Lists pictures of a battle, each a name with a step that brings a session to the moment to show.
 * The simple steps only start a battle, while the others restart as a developer or fight first.
 */
namespace Vortelin.Playtest;

/// <summary>A battle from its title to the cloud between two stages.</summary>
internal sealed class BattleGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("battle-title", session => session.StartBattle(new() { Map = 7 }, touches: false)) { SettleTime = 2 },
            new("battle-wave", ShowBusyWave) { SettleTime = 0 },
            new("battle-cloud", session => session.StartBattle().cloudController.Show(null)),
            new("battle-map-details", ShowMapDetails),
            new("battle-banner", ShowBanner),
        ];

    private static void ShowMapDetails(Session session)
    {
        session.RestartAsDeveloper();
        session.StartBattle(new() { Map = 7 }, touches: false).StartShowMapDetails(7);
    }

    private static void ShowBanner(Session session)
    {
        // Written before the restart, so that the restarted game finds the file in its data
        // folder.
        File.WriteAllText(
            Path.Combine(session.Host.DataFolder, "remote-config.json"),
            """{ "banner_in_gameplay": 1, "enable_banner_ads": 1 }"""
        );
        session.RestartAsDeveloper();
        session.StartBattle().Mount?.movermentController.onDragging(new(0, -9));
        DataManager.Instance.positionOfButtonSkillInGame = DataManager.PositionOfButtonSkillInGame.BottomLeft;
        // Raised after the position has changed, so that whoever listens reads the new one.
        GameSetting.FireOnChangePositionButtonSkill();
    }

    private static void ShowBusyWave(Session session)
    {
        var battle = session.StartBattle(new() { Map = 12 });
        // Fights on until 15 enemies have fallen; being invulnerable keeps the player in the
        // battle until then.
        session.Fight(() => battle.collectionInfo.numEnemiesKilled >= 15, isInvulnerable: true);
    }
}
