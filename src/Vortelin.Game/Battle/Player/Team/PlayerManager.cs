namespace Vortelin.Game;

/// <summary>Builds the player's side of a battle, and always points at the mount and pets that are flying now.</summary>
public partial class PlayerManager : Component
{
    public const int LeftSlot = 0;
    public const int RightSlot = 1;

    public required AdditionalGunLauncher additionalGunLauncher;
    public required TimeDurationOfMountState timeDurationOfState;

    /// <summary>From the middle of the view to <see cref="startPos"/>.</summary>
    public Vector2 startOffset;
    public AuraInfo auraShotSlowly = new();
    public AuraInfo auraDoubleScore = new();
    public AuraInfo auraAtkPowerUp_Yellow = new();
    public AuraInfo auraAtkPowerUp_Purple = new();
    public AuraInfo auraAtkPowerUp_Blue = new();
    public AuraInfo auraAtkPowerUp_Green = new();

    public MountDetail? mainMountDetail;
    public PetDetail? mainPetLeftDetail;
    public PetDetail? mainPetRightDetail;
    public EquipmentItemData? mainWeaponData;
    public EquipmentItemData? mainClothesData;
    public EquipmentItemData? mainJewelData;

    /// <summary>The mount that is flying now: the player's own, a partner's or a substitute.</summary>
    public IMountController? mountController;

    /// <summary>The pets beside that mount, by slot.</summary>
    public Dictionary<int, IPetController> dictPetControllers = [];

    /// <summary>The decoys on the field, oldest first.</summary>
    public readonly List<PuppetController> listPuppet = [];

    /// <summary>What each mount's last spread-shot or homing-shot item armed it with.</summary>
    private readonly Dictionary<IMountController, IWeaponXController?> currentWeaponOfItem = [];

    public bool isInstalled { get; private set; }

    /// <summary>Where mounts are made and come back from; below the view, wherever the camera has got to.</summary>
    public Vector2 startPos => CameraController.CameraPosition + startOffset;

    /// <summary>Describes the team for error reports.</summary>
    public string myTeamInfo { get; private set; } = "";

    /// <summary>All who take part in the battle, for error reports.</summary>
    public string Description => $"{myTeamInfo} + {myPartnerInfo} + {myInterChangeInfo}";

    private static GamePlayManager Battle => GamePlayManager.instance;
    private static GamePlayModeInfo Mode => Battle.currentGamePlayInfo;

    /// <summary>Builds the team; null when that has been done already.</summary>
    public Routine? Install() => isInstalled ? null : StartRoutine(InstallRoutine());

    public void SetUpIntro(Action? onFinished)
    {
        if (isInstalled)
            mountController?.SetUpIntro(onFinished);
    }

    /// <summary>The node of the mount that is flying now; null once it is gone.</summary>
    public Node? GetMount() => mountController != null && mountController.Node.IsActive ? mountController.Node : null;

    public virtual void GetItemWeapon(IWeaponXController.Type weaponType)
    {
        if (mountController is not { CanTakeAttackPowerUp: true } mount)
            return;
        var armed = currentWeaponOfItem.GetValueOrDefault(mount);
        if (armed?.type == weaponType)
            return;
        armed?.OnDispose();
        currentWeaponOfItem[mount] = mount.GetItemWeapon(weaponType);
    }

    /// <summary>Sets the pace at which the mount and its pets shoot.</summary>
    public void SetAtkSpeed(float speed)
    {
        mountController?.SetAtkSpeed(speed);
        foreach (var pet in dictPetControllers.Values)
            pet.SetAtkSpeed(speed);
    }

    public void AddNewPuppet(PuppetController puppet) => listPuppet.Add(puppet);

    public void RemoveFromListPuppet(PuppetController puppet) => listPuppet.Remove(puppet);

    private IEnumerator InstallRoutine()
    {
        Battle.collectObject.InitHeathBar(Mode.canBurningLife);
        PrepareForPartner();
        timeToResetPet = FirebaseInit.GetFloat(RemoteKeys.item_pet_duration);
        CreateTemporaryWeapons();

        var record = ChooseRecords();
        var mount = mountController = CreateMount(record);
        mount.Install(record);
        if (Mode.canSummonMyPets)
            SummonOwnPets(mount);

        if (Mode.canAttack)
        {
            mount.InstallPassiveSkill();
            InstallPetSkills();
            mount.InstallMyEquipment(mainWeaponData, mainClothesData, mainJewelData);
            InstallGunsAndActiveSkill(mount);
        }

        myTeamInfo = DescribeTeam(mount);
        RegisterBonuses(mount);
        Battle.callbackManager.callbackGetSpecialSkillItem += () => Battle.btnSkill.CollectSpecialSkillItem();
        isInstalled = true;
        yield return null;
    }

    private void CreateTemporaryWeapons()
    {
        foreach (var entry in additionalGunLauncher.TemporaryWeapons)
        {
            var weapon = (WeaponTemporaryController)entry.Create(Node);
            weapon.CreatePrefabInPoolFirst();
            weapon.Hide(true);
        }
    }

    private MountDetail ChooseRecords()
    {
        var data = DataManager.Instance;
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial)
        {
            mainMountDetail = FixedTeams.TutorialMount();
        }
        else if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.TourDeSky)
        {
            var tour = data.currentDungeonEventData as DungeonEvent_03_Data;
            (mainMountDetail, mainPetLeftDetail, mainPetRightDetail) = (tour?.mount, tour?.leftPet, tour?.rightPet);
        }
        else
        {
            mainMountDetail = data.mountData.currentMountDetail;
            mainPetLeftDetail = data.petData.currentPetOnLeftDetail;
            mainPetRightDetail = data.petData.currentPetOnRightDetail;
            mainWeaponData = mainMountDetail?.weaponData;
            mainClothesData = mainMountDetail?.clothesData;
            mainJewelData = mainMountDetail?.jewelryData;
        }

        return mainMountDetail
            ?? throw new InvalidOperationException($"{GameSetting.gamePlayMode} has no mount to fly.");
    }

    private IMountController CreateMount(MountDetail record)
    {
        var mount = TemplateOf(record.GetCurrentModelInfo()).CreateNode(Node, startPos).Require<IMountController>();
        var gun = mount.gunPrefab.CreateNode(mount.Node);
        gun.LocalPosition = mount.posOfGun;
        mount.gunController = gun.GetAllInChildren<IGunController>()[0];
        return mount;
    }

    private void InstallGunsAndActiveSkill(IMountController mount)
    {
        mount.InstallGun();
        foreach (var pet in dictPetControllers.Values)
            InstallPetGun(pet, mount);
        mount.InstallActiveSkill();
    }

    private string DescribeTeam(IMountController mount) =>
        $"{mount.Node.Name}|{string.Concat(dictPetControllers.Values.Select(DescribePet))}";

    private static string DescribePet(IPetController pet) =>
        $"{pet.Node.Name}{string.Concat(pet.petDetail?.passiveSkills.Select(skill => $"-{skill.myType}") ?? [])}|";

    private static Template TemplateOf(ModelInfo model) =>
        model.prefab ?? throw new InvalidOperationException($"There is no template at \"{model.prefabPath}\".");
}
