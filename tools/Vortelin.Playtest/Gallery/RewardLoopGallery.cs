/*
 * Opens the achievements, the lucky wheel and the treasure hunt from one common menu state. Open
 * takes an optional change to the data, applied while the menu opens, and returns the hub on which
 * the caller picks the screen.
 */
namespace Vortelin.Playtest;

/// <summary>Achievements, the lucky wheel and the treasure hunt.</summary>
internal sealed class RewardLoopGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new(
                "rewards-achievements",
                session => Open(session, CompleteAnAchievement).TriggerShowUI(UIKeys.Achievement)
            ),
            new("rewards-wheel", session => Open(session).TriggerShowUI(UIKeys.LuckyWheel)),
            new("rewards-hunt", session => Open(session, SendAMountOff).GoToScreen(ScreenID.TreasureHunt)),
            new("rewards-hunt-detail", ChooseAMount),
        ];

    private static MainMenuScreenController Open(Session session, Action<DataManager>? prepare = null) =>
        session.OpenMenu(
            maps: 20,
            level: 18,
            data =>
            {
                // The tutorial is marked as seen first, so that it doesn't cover the hunt. The
                // picture's own change runs after it and has the last word.
                data.didShowTreasureHuntTutorial = true;
                prepare?.Invoke(data);
            }
        );

    private static void CompleteAnAchievement(DataManager data) => data.achievementData.achievements[3].ForceComplete();

    private static void SendAMountOff(DataManager data)
    {
        var lands = data.treasureHuntData.treasureLandDatas;
        // One land is being hunted and the next is only unlocked, so one picture shows both
        // states.
        lands[0].StartHunting(IMountInfo.MountType.Brivel_00, miningPower: 400, timeMining: 5000);
        lands[1].isUnlocked = true;
    }

    private static void ChooseAMount(Session session)
    {
        // With every mount summoned, the third in the list, index 2, can be chosen below.
        Open(session, data => data.mountData.listMountDetail.ForEach(mount => mount.hasSummoned = true))
            .GoToScreen(ScreenID.TreasureHunt);
        session.Tap("@Explore");
        session.Tap("@Mounts/Mount[2]");
    }
}
