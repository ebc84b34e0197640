/*
 * Stages battles and ends them at once to show the result screens, or stops at the start of a
 * battle to show its gift or clock. Finish runs the whole path: menu, battle, invented tallies for
 * a win, the end of the game, then a wait for a named target. The three plans are shared, so the
 * pictures of one mode use the same map.
 */
using static Vortelin.Game.GameSetting;
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

/// <summary>The result of every mode, the gift boxes and the raid's clock.</summary>
internal sealed class ResultGallery : IGallerySection
{
    private static readonly BattlePlan Story = new() { Map = 9, IsFirstVisit = true };
    private static readonly BattlePlan Endless = new() { Mode = GamePlayMode.Endless, Map = 16 };
    private static readonly BattlePlan Raid = new() { Mode = GamePlayMode.BossRaid, Map = 30 };

    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("result-story", session => Finish(session, Story, "Next")) { SettleTime = 3 },
            new("result-defeat", session => Finish(session, new(), "Next", isWin: false)),
            new("result-tower", session => Finish(session, new() { Mode = GamePlayMode.TowerOfTrials }, "Next")),
            new("result-endless-gift", session => Finish(session, Endless, "Daily gift box")) { SettleTime = 0.9f },
            new("result-endless", session => Finish(session, Endless, "Next")),
            new("result-raid-gift", session => Finish(session, Raid, "x3")),
            new("result-dungeon", session => Finish(session, new() { Mode = GamePlayMode.SurvivalDodging }, "Next")),
            new(
                "result-chest",
                session =>
                {
                    // The chest comes after the result, so the result's own Next button has to be
                    // there before it is tapped.
                    Finish(session, Story, "Next");
                    session.Tap("Next");
                }
            )
            {
                SettleTime = 2,
            },
            new("start-gift-story", session => session.StartBattle(Story, touches: false)),
            new("start-gift-endless", session => session.StartBattle(Endless, touches: false)),
            new("raid-clock", session => session.StartBattle(Raid, touches: false)),
            new("raid-clock-running", session => session.StartBattle(Raid)) { SettleTime = 7 },
            new("raid-finish", session => session.StartBattle(Raid).SetUpEndGame(true)) { SettleTime = 2.5f },
        ];

    /// <summary>
    /// The awaited target decides how far the result has to get: a gift picture stops at the gift's
    /// button, the others at Next.
    /// </summary>
    private static void Finish(Session session, BattlePlan plan, string awaited, bool isWin = true)
    {
        session.OpenMenu();
        var battle = session.StartBattle(plan);
        // The tally must be filled before SetUpEndGame, which ends the battle. A defeat keeps the
        // tally as the battle left it.
        if (isWin)
            Enrich(battle.collectionInfo);
        battle.SetUpEndGame(isWin);
        session.WaitForResult();
        session.WaitUntil(() => new Target(awaited).IsShown, awaited);
        // Next can be shown while the result is still moving, so these pictures get 2.5 seconds
        // more; the gift pictures go on at once.
        if (awaited == "Next")
            session.Wait(2.5f);
    }

    private static void Enrich(CollectionInfo tally)
    {
        (tally.score, tally.gold, tally.diamond, tally.exp) = (48920, 312, 3, 400);
        (tally.numberOfEgg, tally.numberOfAdditionalRewardChest, tally.totalEventItemCollected) = (1, 1, 24);
        (tally.numMonstersKilled, tally.numEnemiesKilled, tally.totalNumberOfEnemies) = (210, 210, 230);
        tally.DictEventTokenCollected[FortuneToken] = 6;
        // The mode is read from the game's static settings, not from the plan, so this is right
        // only after the battle has been started. The raid picture waits for "x3", which matches
        // this multiplier.
        if (gamePlayMode == GamePlayMode.BossRaid)
            tally.BossRaidMultiplier = 3;
    }
}
