/*
 * Reduces a mount and two pets to one number by adding their separate powers. Each power is a base
 * that grows with level and evolution, times one plus bonuses; GeneratedModeInfo's LevelOfTeam
 * turns the sum into a hit-point level.
 */
namespace Vortelin.Game;

/// <summary>One figure for the strength of a team, by which the generated modes scale their enemies' hit points.</summary>
public static class TeamPower
{
    /// <summary>Of the player's own team, or of the one that the sky tour lends.</summary>
    public static float OfPlayer()
    {
        // The lent team replaces the player's own entirely whenever the current dungeon event is
        // the tour's.
        var data = DataManager.Instance;
        var (mount, left, right) = data.currentDungeonEventData is DungeonEvent_03_Data tour
            ? (Of(tour.mount), Of(tour.leftPet), Of(tour.rightPet))
            : (
                Of(data.mountData.currentMountDetail),
                Of(data.petData.currentPetOnLeftDetail),
                Of(data.petData.currentPetOnRightDetail)
            );
        var total = mount + left + right;
        SLog.Log($"Mount DPS: {mount}; Pet DPS: {left}; Pet DPS: {right}; Total DPS: {total}");
        return total;
    }

    public static float Of(MountDetail? mount)
    {
        // An empty place on the team adds nothing.
        if (mount == null)
            return 0;

        // OfType drops empty gear slots, so the sums below need no null checks.
        var gear = new[] { mount.weaponData, mount.clothesData, mount.jewelryData }
            .OfType<EquipmentItemData>()
            .ToList();
        var primaryStats = gear.Sum(piece => piece.level * 0.07f + 1);
        var subStats = gear.Sum(piece => piece.level / 3 * 0.3f + piece.substats.Count);
        var skills =
            mount.passiveSkills.Sum(skill => skill.unLocked ? skill.level * 0.1f : 0)
            + mount.activeSkills.Sum(skill => skill.unLocked ? skill.level * 0.1f : 0);
        var basePower = (mount.levelEvolution * 100 + 400) * (mount.level - 1) + 1500;
        // A level 1 mount without gear or unlocked skills gives 1500. One level 9 piece with two
        // substats adds 0.163 and 0.145, making about 1962.
        return (subStats * 0.05f + (primaryStats * 0.1f + skills) + 1) * basePower;
    }

    public static float Of(PetDetail? pet)
    {
        if (pet == null)
            return 0;

        // At level 11 and evolution 1 this is 10 * 50 / 100 = 5 steps, so 1800 before skills.
        var steps = (pet.level - 1) * (pet.levelEvolution * 10 + 40) / 100;
        var skills = pet.passiveSkills.Sum(skill => skill.unLocked ? skill.level * 0.165f : 0);
        return (skills + 1) * (steps * 300 + 300);
    }
}
