namespace Vortelin.Playtest;

/// <summary>Every mission asks for something, and gives something for it.</summary>
internal sealed class MissionCheck : ContentCheck
{
    public override string Run()
    {
        var info = GameInformation.instance;
        var missions = typeof(GameInformation)
            .GetFields()
            .Select(field => field.GetValue(info))
            .OfType<List<MissionInfomation>>()
            .SelectMany(list => list)
            .ToList();
        foreach (var mission in missions)
        {
            if (mission.TargetAtLevel(playerLevel: 1) <= 0)
                Report($"The mission {mission.id} is done from the beginning. Give it a valueTarget.");
            if (mission.rewards.Count == 0)
                Report($"The mission {mission.id} gives nothing. Give it rewards.");
        }
        return $"{missions.Count} missions";
    }
}
