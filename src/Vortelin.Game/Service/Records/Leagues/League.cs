/*
 * Numbers the tiers of two leagues separately: Paladin_I is 10 in League but 4 in LeagueV2, so a
 * cast between them can change the tier.
 */
namespace Vortelin.Game;

/// <summary>The tiers of the trophy league.</summary>
public enum League
{
    None = -1,
    Noob = 0,
    Trainers_I = 1,
    Trainers_II = 2,
    Trainers_III = 3,
    Hunters_I = 4,
    Hunters_II = 5,
    Hunters_III = 6,
    Knights_I = 7,
    Knights_II = 8,
    Knights_III = 9,
    Paladin_I = 10,
    Paladin_II = 11,
    Paladin_III = 12,
    Heroes_I = 13,
    Heroes_II = 14,
    Heroes_III = 15,
    Legends = 16,
}

/// <summary>The tiers of the weekly league.</summary>
public enum LeagueV2
{
    None = -1,
    /// <summary>
    /// Being zero, this is what a field left unset holds, rather than None.
    /// </summary>
    Noob = 0,
    Trainers = 1,
    Hunters = 2,
    Knights = 3,
    Paladin_I = 4,
    Paladin_II = 5,
    Paladin_III = 6,
    Heroes_I = 7,
    Heroes_II = 8,
    Heroes_III = 9,
    Legends = 10,
}
