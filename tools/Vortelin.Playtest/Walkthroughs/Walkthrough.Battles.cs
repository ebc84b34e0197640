namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    [Verb(
        "battle MODE MAP",
        "Goes straight into a battle, such as \"StoryMode 3\", and waits for the mount to fly in."
    )]
    private void OpenBattle(Line line) =>
        session.StartBattle(
            new() { Mode = Enum.Parse<GameSetting.GamePlayMode>(line[0]), Map = (int)line.Number(1) },
            touches: false
        );

    [Verb("fight [for SECONDS] [invulnerable]", "Lets the bot play the battle, by default until its scene is left.")]
    private void Fight(Line line)
    {
        session.WaitUntil(() => GamePlayManager.Current != null, "a battle");
        var end = Time.RealNow + line.NumberAfter("for", float.PositiveInfinity);
        session.Fight(() => Time.RealNow >= end, line.Words.Contains("invulnerable"));
    }
}
