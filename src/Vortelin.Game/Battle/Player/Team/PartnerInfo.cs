/*
 * Holds a helper's identity, mount, pets and equipment, given either as ready records or as a
 * leaderboard row whose JSON texts are parsed on first access. Each record property returns its
 * stored value and, while that is null, goes through Read to the matching JSON field. Mounts and
 * pets must also have a type that GameInformation knows. A partner built from ready records leaves
 * the JSON fields empty, so a record passed as null stays null.
 */
using System.Text.Json;

namespace Vortelin.Game;

/// <summary>Somebody whose team can take over when the player's mount falls.</summary>
public sealed class PartnerInfo
{
    public string myName;
    public string fbID;
    public string playerID;

    /// <summary>A picture's address, or the name of a built-in one.</summary>
    public string avatar;
    public bool canUseInGame;

    // A list has many partners and a battle one, so their records are read only when they are asked for.
    private readonly string mountDetailJson = "";
    private readonly string petOnLeftDetailJson = "";
    private readonly string petOnRightDetailJson = "";
    private readonly string weaponDataJson = "";
    private readonly string hatDataJson = "";
    private readonly string jewelDataJson = "";

    public PartnerInfo(
        string myName,
        string fbID,
        string playerID,
        string avatar,
        MountDetail? mount,
        PetDetail? leftPet,
        PetDetail? rightPet,
        EquipmentItemData? weapon,
        EquipmentItemData? hat,
        EquipmentItemData? jewel,
        bool canUseInGame
    )
    {
        (this.myName, this.fbID, this.playerID, this.avatar) = (myName, fbID, playerID, avatar);
        (mountDetail, petOnLeftDetail, petOnRightDetail) = (mount, leftPet, rightPet);
        (weaponData, hatData, jewelData) = (weapon, hat, jewel);
        this.canUseInGame = canUseInGame;
    }

    /// <summary>A friend, from a leaderboard's row.</summary>
    public PartnerInfo(WSLeaderBoardItem row)
    {
        (myName, fbID, playerID, avatar) = (row.name ?? "", row.fbId ?? "", row.playerId ?? "", row.avatar ?? "");
        (mountDetailJson, petOnLeftDetailJson, petOnRightDetailJson) = (
            row.brivelDetail,
            row.leftPetDetail,
            row.rightPetDetail
        );
        (weaponDataJson, hatDataJson, jewelDataJson) = (row.weaponDetail, row.hatDetail, row.jewelDetail);
        canUseInGame = row.canRequestHelp;
    }

    /// <summary>
    /// Null isn't remembered: a text that gives no record is parsed again at each access, and
    /// setting null on a friend's partner brings the row's mount back at the next read.
    /// </summary>
    public MountDetail? mountDetail
    {
        get => field ??= ReadMount(mountDetailJson);
        set;
    }
    public PetDetail? petOnLeftDetail
    {
        get => field ??= ReadPet(petOnLeftDetailJson);
        set;
    }
    public PetDetail? petOnRightDetail
    {
        get => field ??= ReadPet(petOnRightDetailJson);
        set;
    }
    public EquipmentItemData? weaponData
    {
        get => field ??= Read<EquipmentItemData>(weaponDataJson);
        set;
    }
    public EquipmentItemData? hatData
    {
        get => field ??= Read<EquipmentItemData>(hatDataJson);
        set;
    }
    public EquipmentItemData? jewelData
    {
        get => field ??= Read<EquipmentItemData>(jewelDataJson);
        set;
    }

    /// <summary>
    /// Any slot but LeftSlot gives the right pet, so callers must keep to the two slot numbers.
    /// </summary>
    public PetDetail? PetIn(int slot) => slot == PlayerManager.LeftSlot ? petOnLeftDetail : petOnRightDetail;

    /// <summary>
    /// The type is looked up before MountDetail is built, so a mount unknown to this game counts as
    /// absent, and ListPartnerInfo.Init then leaves that friend off the list.
    /// </summary>
    private static MountDetail? ReadMount(string json) =>
        Read<WSMountDetail>(json) is { } mount && GameInformation.instance.GetMountInfo(mount.mountType) != null
            ? new MountDetail(mount)
            : null;

    /// <summary>
    /// A pet of unknown type likewise becomes null, which leaves its slot empty in battle without
    /// ruling out the partner.
    /// </summary>
    private static PetDetail? ReadPet(string json) =>
        Read<WSPetDetail>(json) is { } pet && GameInformation.instance.GetPetInfo(pet.petType) != null
            ? new PetDetail(pet, isNew: true)
            : null;

    /// <summary>A record that is missing or can't be read counts as absent.</summary>
    private static T? Read<T>(string? json)
        where T : class
    {
        try
        {
            // Only a JsonException is turned into null here; any other failure reaches whoever
            // read the property.
            return string.IsNullOrEmpty(json) ? null : ServiceJson.Read<T>(json);
        }
        catch (JsonException failure)
        {
            Log.Warning($"A partner's {typeof(T).Name} can't be read: {failure.Message}");
            return null;
        }
    }
}
