namespace Vortelin.Game;

/// <summary>The definition of a pet kind. Its text keys and asset paths follow from the kind.</summary>
public sealed partial class IPetInfo
{
    public PetType petType;
    public ICharacterController.Element element;

    /// <summary>Whether the pet book lists the kind.</summary>
    public bool canAddGlobalVudidodu = true;

    /// <summary>Also the evolution level of a new pet of this kind.</summary>
    public int rarityValue;
    public int maxItemLevelUpCanCollect = 10;
    public int shardRequired = 100;
    public int summonPrice = 2000;
    public List<IPassiveSkillInfo.Type> poolSkill = [];
    public PetStat mainStat = new();

    public string petNameTerm => $"PetInfo/{petType}_Info_Name";
    public string descriptionTerm => $"PetInfo/{petType}_Info_Description";
    public string petName => Loc.Get(petNameTerm);
    public string description => Loc.Get(descriptionTerm);

    /// <summary>One for each evolution level from 1.</summary>
    public IReadOnlyList<ModelInfo> models =>
        field ??= [.. Enumerable.Range(1, PetData.levelEvolutionMax).Select(ModelAt)];

    public BasicAttackInfo basicAttackInfo =>
        field ??= new BasicAttackInfo
        {
            spritePath = $"Sprites/BasicAtkOfPet/BasicAtk_{petType}",
            myNameTerm = $"PetInfo/{petType}_Info_BasicAtk_Name",
            descriptionTerm = $"PetInfo/{petType}_Info_BasicAtk_Description",
        };

    /// <summary>Food exists only to be fed to other pets, and never fights.</summary>
    public static bool IsFood(PetType type) => type is PetType.PetFoodExp or PetType.PetFoodSkill;

    /// <summary>What it is called where it is sold or won.</summary>
    public string kind =>
        Loc.Get(
            petType switch
            {
                PetType.PetFoodExp => "Item/RewardPopUp_PetFood",
                PetType.PetFoodSkill => "Item/RewardPopUp_SkillFood",
                _ => "Item/RewardPopUp_Riroravu",
            }
        );

    public Sprite? GetFinalModelSprite() => models[^1].modelSprite;

    /// <summary>A copy of the attack stat, worked out for the given levels.</summary>
    public PetStat MainStat(int levelEvolution, int level) => mainStat.At(levelEvolution, level);

    private ModelInfo ModelAt(int evolution) =>
        new()
        {
            modelSpritePath = $"Sprites/Avatars/Pets/Avatar_{petType}?stage={evolution}",
            prefabPath = $"Prefabs/Gameplay/Characters/Pets/{petType}",
            iconPath = $"Sprites/PetIcons/Icon_{petType}?stage={evolution}",
        };
}
