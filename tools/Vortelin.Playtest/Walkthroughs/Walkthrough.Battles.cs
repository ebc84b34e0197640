/*
 * Verbs that start, win and play battles. The battle verb goes straight into a map, while win
 * takes the player's way through the menu and repeats it until the story's count of maps moves.
 * The fight verb hands a battle to the session's bot.
 */
namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    private const int MostTriesAtAMap = 4;

    [Verb(
        "battle MODE MAP",
        "Goes straight into a battle, such as \"StoryMode 3\", and waits for the mount to fly in."
    )]
    private void OpenBattle(Line line) =>
        session.StartBattle(
            new() { Mode = Enum.Parse<GameSetting.GamePlayMode>(line[0]), Map = (int)line.Number(1) },
            touches: false
        );

    [Verb("win MAP", "Goes by the world map into the story's next map, such as 2-3, and tries until it is won.")]
    private void Win(Line line)
    {
        // A function and not a value, because the loop has to read the count afresh after each
        // battle.
        static int MapsWon() => DataManager.Instance.storyModeData.currentMap;
        var wonBefore = MapsWon();
        for (var tries = 0; MapsWon() == wonBefore; tries++)
        {
            // Checked before a new try begins, so the step fails once four battles have left the
            // count unchanged.
            if (tries == MostTriesAtAMap)
                throw session.Failure($"Map {line[0]} was lost {tries} times.");
            session.Dismiss();
            TapWhenClear("@Row/Play");
            TapWhenClear($"@Map{line[0]}/Open");
            TapWhenClear("@MapDetails/Play");
            session.WaitUntil(() => GamePlayManager.Current != null, "the battle");
            session.Dismiss();
        }
    }

    /// <summary>
    /// Dismiss is given the target so that it stops as soon as that can be tapped, instead of going
    /// on until the menu rests at home.
    /// </summary>
    private void TapWhenClear(Target target)
    {
        session.Dismiss(target);
        session.Tap(target);
    }

    [Verb("fight [for SECONDS] [invulnerable]", "Lets the bot play the battle, by default until its scene is left.")]
    private void Fight(Line line)
    {
        session.WaitUntil(() => GamePlayManager.Current != null, "a battle");
        // The time runs from when the battle is there. Without "for" the end is infinity, which
        // the clock never reaches, so only the session itself can end the fight.
        var end = Time.RealNow + line.NumberAfter("for", float.PositiveInfinity);
        session.Fight(() => Time.RealNow >= end, line.Words.Contains("invulnerable"));
    }
}
