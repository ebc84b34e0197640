namespace Vortelin.Game;

/// <summary>Edits a pet's level, evolution and skills for a test battle.</summary>
public sealed class TestGamePlay_PanelPetDetail : TestGamePlay_PanelDetail
{
    public required TestGamePlay_ListPetSkill listPetSkill;

    private readonly List<PassiveSkillDetail> listSkillDetail = [];

    public PetDetail? petDetail { get; private set; }

    public void Show(IPetInfo.PetType kind)
    {
        if (petDetail?.petType != kind)
            SetDataFirst(DataManager.Instance.petData.CreateNewPet(kind));
        Node.SetActive(true);
    }

    public void SetDataFirst(PetDetail pet)
    {
        petDetail = pet;
        ShowLevels(pet.level, pet.levelEvolution);
        passiveSkillContainer.ClearChildren();
        listSkillDetail.Clear();
        pet.passiveSkills.ForEach(AddSkill);
    }

    public override void CheckValueLevel() => petDetail?.level = ReadClamped(inputLevel, 1, petDetail.levelMax);

    public override void CheckValueLevelEvolution() =>
        petDetail?.levelEvolution = ReadClamped(inputLevelEvolution, 1, petDetail.levelEvolutionMax);

    public void AddMorePassiveSkill()
    {
        if (listSkillDetail.Count < petDetail?.levelEvolution)
            listPetSkill.Show(AddSkill);
    }

    /// <summary>The edited pet with the chosen skills, if it is of the same kind as the given one.</summary>
    public PetDetail? GetData(PetDetail detail)
    {
        if (petDetail?.petType != detail.petType)
            return null;
        petDetail.passiveSkills.Clear();
        petDetail.passiveSkills.AddRange(listSkillDetail);
        return petDetail;
    }

    private void AddSkill(PassiveSkillDetail skill)
    {
        listSkillDetail.Add(skill);
        rowTemplate.Create(passiveSkillContainer).Show(skill, onRemoved: () => listSkillDetail.Remove(skill));
    }
}
