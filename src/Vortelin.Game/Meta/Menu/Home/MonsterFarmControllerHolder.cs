namespace Vortelin.Game;

/// <summary>One place on the island: a creature, or a stone while nobody stands there.</summary>
public sealed class MonsterFarmControllerHolder : Component
{
    public required MonsterFarmControllerMonster monster;
    public required Node panelStone;

    public void Show(MountDetail? mount)
    {
        SetOccupied(mount != null);
        if (mount != null)
            monster.StartShow(mount);
    }

    public void Show(PetDetail? pet)
    {
        SetOccupied(pet != null);
        if (pet != null)
            monster.StartShow(pet);
    }

    private void SetOccupied(bool isOccupied)
    {
        panelStone.SetActive(!isOccupied);
        monster.Node.SetActive(isOccupied);
    }
}
