/*
 * Shows the world map at different points of progress, its dialogs, and the rescue minigame
 * reached through the map's locker. OpenMap prepares the data, shows the map and returns the
 * session, so that a picture can go on with a tap. Climb builds on it: it enters the rescue, fixes
 * the bombs and jumps a given number of lines.
 */
namespace Vortelin.Playtest;

/// <summary>The world map, its dialogs and the pet rescue.</summary>
internal sealed class StoryGallery : IGallerySection
{
    /// <summary>
    /// Stages 1 to 11 give maps 7, 12 and so on up to 57, named story-map-02 to story-map-12; the
    /// numbers are one higher because the start picture comes first.
    /// </summary>
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("story-map-start", session => OpenMap(session, maps: 0)),
            .. Enumerable
                .Range(1, 11)
                .Select(stage => new GalleryPicture(
                    $"story-map-{stage + 1:00}",
                    session => OpenMap(session, stage * 5 + 2)
                )),
            new("story-locker", session => OpenMap(session, maps: 5, WaitAtLocker)),
            new("story-stage-list", session => session.OpenMenu(7, 8).TriggerShowUI(StageListPopup.ScreenKey)),
            new("story-rescue-offer", session => OpenMap(session, maps: 5, WaitAtLocker).Tap("@Locker/Rescue")),
            new("story-stars-needed", session => OpenMap(session, maps: 5, LackStars).Tap("@Locker/Rescue")),
            new("story-details-new", session => OpenMap(session, maps: 49).Tap("@Map10-5/Open")),
            new("story-details-won", session => OpenMap(session, maps: 8).Tap("@Map2-3/Open")),
            new("rescue-start", session => Climb(session, lines: 0)),
            new("rescue-rules", session => Climb(session, lines: 0).Tap("@Rules")),
            new("rescue-climb", session => Climb(session, lines: 4)),
            new("rescue-top", session => Climb(session, lines: 9)),
            new("rescue-victory", session => Climb(session, lines: 10)),
            new("rescue-rewards", session => Climb(session, lines: 10)) { SettleTime = 5 },
            new("rescue-revive", session => Climb(session, lines: 4, hasBombs: true)),
            new("rescue-defeat", GiveUp),
        ];

    private static void GiveUp(Session session)
    {
        Climb(session, lines: 4, hasBombs: true).Tap("Give up");
        session.Wait(3.6f);
    }

    private static Session Climb(Session session, int lines, bool hasBombs = false)
    {
        OpenMap(session, maps: 10, WaitAtLocker).Tap("@Locker/Rescue");
        session.Tap("Let's go!");
        // The rescue can be played only once it has a stage and its buttons are enabled, so the
        // lines must not be touched earlier.
        session.WaitUntil(() => MinigameRescueManager.Current is { StageID: > 0, DisableUI: false }, "the rescue");
        var rescue = MinigameRescueManager.Instance;
        // Chance is taken out so that the pictures repeat: 100 makes the bombs go off, and -1
        // keeps them from it.
        foreach (var line in rescue.NodeLines)
            line.stepInfo.BombExplodeRate = hasBombs ? 100 : -1;
        for (var line = 0; line < lines; line++)
        {
            session.Tap("@Jump");
            // Without this pause the check below could pass at once, before the tap has disabled
            // the buttons.
            session.Wait(0.1f);
            // A jump is over when the buttons work again. The last one may bring up the victory
            // panel instead, and waiting for the buttons alone could then hang.
            session.WaitUntil(() => !rescue.DisableUI || rescue.victoryPanel.IsActive, "the jump");
        }
        session.Wait(0.5f);
        return session;
    }

    /// <summary>
    /// The level grows with progress by whole-number division: 0 maps give level 1, and 57 give 1 +
    /// 28 = 29.
    /// </summary>
    private static Session OpenMap(Session session, int maps, Action<DataManager>? prepare = null)
    {
        var hub = session.OpenMenu(
            maps,
            level: 1 + maps / 2,
            data =>
            {
                data.currentDialogStoryMode = maps + 1;
                data.storyModeData.ClearSelection();
                // The picture's own change comes last, so it can alter the progress set up for
                // this number of maps.
                prepare?.Invoke(data);
            }
        );
        hub.TriggerShowUI(UIKeys.Battle, new BattleUIData());
        session.Wait(2.5f);
        return session;
    }

    /// <summary>
    /// The current stage is lowered by one and the same value is stored as the last cleared rescue:
    /// from 5, both become 4.
    /// </summary>
    private static void WaitAtLocker(DataManager data) =>
        data.minigameRescueData.lastClearedStageIndex = --data.storyModeData.lastCurrentStage;

    private static void LackStars(DataManager data)
    {
        WaitAtLocker(data);
        // Stars are capped at one for each entry, so 3 becomes 1 and 0 stays 0, which leaves too
        // few for the locker.
        data.storyModeData.stars = data.storyModeData.stars.ConvertAll(stars => Math.Min(stars, 1));
    }
}
