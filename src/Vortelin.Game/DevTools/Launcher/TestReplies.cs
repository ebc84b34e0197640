namespace Vortelin.Game;

/// <summary>What the service answers to the score of a test battle. Nothing is credited.</summary>
public static class TestReplies
{
    public static WSPostScoreStoryModeResponse Story(int score, bool isWin)
    {
        var story = DataManager.Instance.storyModeData;
        story.stars = story.stars.ConvertAll(_ => 0);
        var reply = new WSPostScoreStoryModeResponse { highScore = score };
        if (isWin)
            reply.rewards =
            [
                WSRewardData.OfPet(
                    new()
                    {
                        petType = IPetInfo.PetType.Pet_07,
                        level = 1,
                        levelEvolution = 3,
                    },
                    count: 0
                ),
            ];
        return reply;
    }

    public static WSPostScoreEventTowerOfTrialsResponse Tower(int score, bool isWin)
    {
        var reply = new WSPostScoreEventTowerOfTrialsResponse { highScore = score };
        if (isWin)
            reply.rewards = [new(ItemInfo.ItemID.gold, 1000)];
        return reply;
    }
}
