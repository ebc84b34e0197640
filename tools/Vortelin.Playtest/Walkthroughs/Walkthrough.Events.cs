namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    [Verb(
        "until-on KEY",
        "Moves the clock by days until the rota runs an event, such as ValueMetaEvent05, and reloads the menu."
    )]
    private void UntilEventIsOn(Line line) => MoveToEvent(line[0], isOn: true);

    [Verb("until-off KEY", "The same, until the event is over.")]
    private void UntilEventIsOff(Line line) => MoveToEvent(line[0], isOn: false);

    [Verb("keep-starters COUNT", "Marks all but the first few starter missions as claimed: a cheat.")]
    private void KeepStarters(Line line)
    {
        foreach (var mission in DataManager.Instance.missionData.currentMissions.Skip((int)line.Number(0)))
            mission.isClaimedReward = true;
    }

    private void MoveToEvent(string key, bool isOn)
    {
        session.MoveClockToEvent(key, isOn);
        session.OpenMenu();
    }
}
