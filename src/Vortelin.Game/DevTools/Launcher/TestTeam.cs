using MountType = Vortelin.Game.IMountInfo.MountType;
using PetType = Vortelin.Game.IPetInfo.PetType;

namespace Vortelin.Game;

/// <summary>A mount and two pets on the test launcher.</summary>
public sealed class TestTeam
{
    public required TestGamePlay_ListMount panelListMount;
    public required TestGamePlay_PanelMountDetail panelMountDetail;
    public required Label txtMount;
    public required Image imgMount;
    public required TestPetSlot left;
    public required TestPetSlot right;

    public MountType currentMount = MountType.Brivel_00;

    public void OpenListMount() =>
        panelListMount.Show(info =>
        {
            currentMount = info.mountType;
            Refresh();
        });

    public void OnMountDetailClicked() => panelMountDetail.Show(currentMount);

    /// <summary>Takes up the team of the last battle.</summary>
    public void Prime(MountDetail? mount, PetDetail? leftPet, PetDetail? rightPet)
    {
        if (mount != null)
        {
            currentMount = mount.mountType;
            panelMountDetail.SetDataFirst(mount);
        }
        left.Prime(leftPet);
        right.Prime(rightPet);
    }

    public void Refresh()
    {
        txtMount.Text = $"{currentMount}";
        imgMount.Sprite = GameInformation.instance.GetMountInfo(currentMount)?.models[^1].modelSprite;
        left.Refresh();
        right.Refresh();
    }

    /// <summary>Adds the chosen kinds to the owned ones; an edited record takes the place of a fresh one.</summary>
    public (MountDetail Mount, PetDetail? Left, PetDetail? Right) Assemble()
    {
        var owned = TestGamePlay.SummonedMount(currentMount);
        return (panelMountDetail.GetData(owned) ?? owned, left.Assemble(), right.Assemble());
    }
}

/// <summary>One side of a team on the test launcher.</summary>
public sealed class TestPetSlot
{
    public required TestGamePlay_ListPet panelListPet;
    public required TestGamePlay_PanelPetDetail panelPetDetail;
    public required Label txtPet;
    public required Image imgPet;
    public required PetType currentPet;

    public void OpenListPet() =>
        panelListPet.Show(info =>
        {
            currentPet = info?.petType ?? PetType.None;
            Refresh();
        });

    public void OnPetDetailClicked()
    {
        if (currentPet != PetType.None)
            panelPetDetail.Show(currentPet);
    }

    public void Prime(PetDetail? pet)
    {
        currentPet = pet?.petType ?? PetType.None;
        if (pet != null)
            panelPetDetail.SetDataFirst(pet);
    }

    public void Refresh()
    {
        txtPet.Text = $"{currentPet}";
        imgPet.Sprite =
            currentPet == PetType.None ? null : GameInformation.instance.GetPetInfo(currentPet)?.GetFinalModelSprite();
        imgPet.Enabled = imgPet.Sprite != null;
    }

    public PetDetail? Assemble()
    {
        if (currentPet == PetType.None)
            return null;
        var added = DataManager.Instance.petData.AddNewPet(currentPet);
        return panelPetDetail.GetData(added) ?? added;
    }
}
