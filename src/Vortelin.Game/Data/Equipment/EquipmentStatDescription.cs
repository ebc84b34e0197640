namespace Vortelin.Game;

/// <summary>The texts of the equipment stats.</summary>
public sealed class EquipmentStatDescription
{
    public IReadOnlyList<StatDescription> statDescriptions { get; } =
    [.. Enum.GetValues<EquipmentItemStatId>().Select(id => new StatDescription(id))];

    public StatDescription? GetStatDescriptionWithId(EquipmentItemStatId statId) =>
        statDescriptions.FirstOrDefault(text => text.statId == statId);

    /// <summary>The sentence for a stat, with a figure or a range in its place.</summary>
    public string Describe(EquipmentItemStatId statId, string figure) =>
        FBUtils.SafeStringFormat(GetStatDescriptionWithId(statId)?.description ?? "", figure);

    /// <summary>A stat's figure by itself, in the unit that it has in the stat's sentence.</summary>
    public string WithUnit(EquipmentItemStatId statId, string figure) =>
        GetStatDescriptionWithId(statId)?.description.Contains("{0}%") == true ? figure + "%" : figure;
}

/// <summary>The text of one stat: a format that takes the stat's value.</summary>
public sealed record StatDescription(EquipmentItemStatId statId)
{
    public string descriptionTerm => $"EquipmentStat/{statId}";
    public string description => Loc.Get(descriptionTerm);
}
