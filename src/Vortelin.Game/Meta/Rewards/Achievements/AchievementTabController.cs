/*
 * Sorts the saved achievements into a new list on each RefreshUI and lets the scroll view ask for
 * rows by index through OnShowRow. The two callbacks have to be set before the refresh, since each
 * row copies them as it is filled.
 */
namespace Vortelin.Game;

/// <summary>The list of achievements: those to claim first, then the unfinished, then the claimed.</summary>
public sealed class AchievementTabController : Component
{
    public required OptimizedScrollRect scrollRect;
    public Action<AchievementRowController>? onGoClicked;
    public Action<AchievementRowController>? onClaimClicked;

    public List<WSAchievementDetail> sortedAchievements { get; private set; } = [];

    public void RefreshUI()
    {
        // False sorts before true, so unclaimed entries lead; the descending key then lifts
        // completed ones, and the id settles ties.
        sortedAchievements =
        [
            .. DataManager
                .Instance.achievementData.achievements.OrderBy(achievement => achievement.isClaimedReward)
                .ThenByDescending(achievement => achievement.IsCompleted())
                .ThenBy(achievement => achievement.achievementId),
        ];
        scrollRect.StartShow(sortedAchievements.Count, OnShowRow);
    }

    private void OnShowRow(Node node, int index)
    {
        // An index past the end hides the node instead of reading outside the list.
        node.SetActive(index < sortedAchievements.Count);
        if (!node.ActiveSelf)
            return;
        var row = node.Require<AchievementRowController>();
        row.SetData(sortedAchievements[index]);
        (row.onGoClicked, row.onClaimClicked) = (onGoClicked, onClaimClicked);
    }
}
