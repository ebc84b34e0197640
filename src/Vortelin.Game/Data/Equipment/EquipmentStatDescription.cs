namespace Vortelin.Game;

/// <summary>The texts of the equipment stats.</summary>
public sealed class EquipmentStatDescription
{
    public IReadOnlyList<StatDescription> statDescriptions { get; } =
    [.. Enum.GetValues<EquipmentItemStatId>().Select(id => new StatDescription(id))];

    public StatDescription? GetStatDescriptionWithId(EquipmentItemStatId statId) =>
        statDescriptions.FirstOrDefault(text => text.statId == statId);
}

/// <summary>The text of one stat: a format that takes the stat's value.</summary>
public sealed record StatDescription(EquipmentItemStatId statId)
{
    public string descriptionTerm => $"EquipmentStat/{statId}";
    public string description => Loc.Get(descriptionTerm);
}
