namespace Vortelin.Playtest;

internal sealed class StoryGallery : IGallerySection
{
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
            new("story-rescue-offer", session => OpenMap(session, maps: 5, WaitAtLocker).Tap("@Locker/Rescue")),
            new("story-stars-needed", session => OpenMap(session, maps: 5, LackStars).Tap("@Locker/Rescue")),
            new("story-details-new", session => OpenMap(session, maps: 49).Tap("@Map10-5/Open")),
            new("story-details-won", session => OpenMap(session, maps: 8).Tap("@Map2-3/Open")),
        ];

    private static Session OpenMap(Session session, int maps, Action<DataManager>? prepare = null)
    {
        var hub = session.OpenMenu(
            maps,
            level: 1 + maps / 2,
            data =>
            {
                data.currentDialogStoryMode = maps + 1;
                data.storyModeData.ClearSelection();
                prepare?.Invoke(data);
            }
        );
        hub.TriggerShowUI(UIKeys.Battle, new BattleUIData());
        session.Wait(2.5f);
        return session;
    }

    private static void WaitAtLocker(DataManager data) =>
        data.minigameRescueData.lastClearedStageIndex = --data.storyModeData.lastCurrentStage;

    private static void LackStars(DataManager data)
    {
        WaitAtLocker(data);
        data.storyModeData.stars = data.storyModeData.stars.ConvertAll(stars => Math.Min(stars, 1));
    }
}
