namespace Vortelin.Game;

/// <summary>The definition of a mount kind. Its text keys and asset paths follow from the kind.</summary>
public sealed class IMountInfo
{
    /// <summary>Saved as numbers.</summary>
    public enum MountType
    {
        None = 0,
        Brivel_00 = 1,
        Brivel_01 = 2,
        Brivel_02 = 3,
        Brivel_03 = 4,
        Brivel_04 = 5,
        Brivel_05 = 6,
        Brivel_06 = 7,
        Brivel_07 = 8,
        Brivel_08 = 9,
        Brivel_09 = 10,
        BrivelLegendary_06 = 10000,
    }

    public MountType mountType;
    public ICharacterController.Element element;
    public int basicLevel = 1;

    /// <summary>The stars that the mount has when it is summoned.</summary>
    public int basicLevelEvolution = 1;
    public int maxItemLevelUpCanCollect = 10;
    public GunInfo gunInfo = new();
    public ActiveSkillData activeSkill = new();
    public PassiveSkillData passiveSkill = new();

    /// <summary>Whether the kind is part of the player's collection.</summary>
    public bool canEnable;

    public string mountNameTerm => $"MountInfo/{mountType}_Info_Name";
    public string descriptionTerm => $"MountInfo/{mountType}_Info_Description";
    public string mountName => Loc.Get(mountNameTerm);
    public string description => Loc.Get(descriptionTerm);
    public Sprite? shardIcon => GameInformation.instance.GetItemInfo(ItemInfo.ItemIdFromMountType(mountType))?.icon;

    /// <summary>One for each evolution level from 1; those below the kind's first have empty paths.</summary>
    public IReadOnlyList<ModelInfo> models =>
        field ??= [.. Enumerable.Range(1, MountData.levelEvolutionMax).Select(ModelAt)];

    /// <summary>The soul stone of a random kind in the player's collection.</summary>
    public static ItemInfo.ItemID DrawSoulStone()
    {
        var kinds = GameInformation.instance.mountInfos.FindAll(info => info.canEnable);
        return ItemInfo.ItemIdFromMountType(kinds[Rng.Range(0, kinds.Count)].mountType);
    }

    private ModelInfo ModelAt(int stars)
    {
        if (stars < basicLevelEvolution)
            return new ModelInfo();

        // A legendary form ends in the number of the kind whose looks it shares.
        var number = mountType.ToString()[^2..];
        return new ModelInfo
        {
            modelSpritePath = $"Sprites/Avatars/Mounts/Avatar_Brivel_{number}_{stars}Star",
            prefabPath = $"Prefabs/Gameplay/Characters/Mounts/Mount{number}/Mount_{number}_{stars}Star",
            iconPath = $"Sprites/MountIcons/Icon_Brivel_{number}_{stars}Star",
        };
    }

    /// <summary>The form that it is summoned in. The places before that are empty.</summary>
    public ModelInfo GetFirstModelInfo() => models[basicLevelEvolution - 1];
}
