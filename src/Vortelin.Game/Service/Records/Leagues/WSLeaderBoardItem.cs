using System.Text.Json.Serialization;

namespace Vortelin.Game;

/// <summary>
/// One row of a leaderboard: a player's public team card. Field names are the keys of the save and of the team
/// text in score posts; -1 marks an empty equipment or pet slot.
/// </summary>
public class WSLeaderBoardItem : IJsonOnDeserialized
{
    private const int LongestId = 200;
    private const int LongestAddress = 500;

    public DateTime updatedAtTime;
    public string? name;
    public string? avatar;
    public int score;
    public string? playerId;
    public int level;
    public int brivelType = 1;
    public int brivelLevelEvolution = 1;
    public int brivelLevel = 1;
    public int weaponType = -1;
    public int weaponRarity = -1;
    public int weaponLevel = -1;
    public int hatType = -1;
    public int hatRarity = -1;
    public int hatLevel = -1;
    public int jewelType = -1;
    public int jewelRarity = -1;
    public int jewelLevel = -1;
    public int leftPetType = -1;
    public int leftPetLevelEvolution = -1;
    public int leftPetLevel = -1;
    public int rightPetType = -1;
    public int rightPetLevelEvolution = -1;
    public int rightPetLevel = -1;

    [NonSerialized]
    public int vipLevel;

    [NonSerialized]
    public FrameId frameId;

    [NonSerialized]
    public League currentSeasonLeague = League.Trainers_I;

    [NonSerialized]
    public int trophies = 1000;

    [NonSerialized]
    public DateTime frameExpireTimeLocal = DateTime.MaxValue;

    [NonSerialized]
    public string? fbId;

    [NonSerialized]
    public bool canReceiveStamina;

    public int rank;

    [NonSerialized]
    public bool isRankChanged;

    /// <summary>New rank minus old rank, so negative for a climb.</summary>
    [NonSerialized]
    public int rankChangedValue;

    /// <summary>The team can be asked to join as a partner; the detail texts then describe it in JSON.</summary>
    [NonSerialized]
    public bool canRequestHelp;

    [NonSerialized]
    public string brivelDetail = "";

    [NonSerialized]
    public string leftPetDetail = "";

    [NonSerialized]
    public string rightPetDetail = "";

    [NonSerialized]
    public string weaponDetail = "";

    [NonSerialized]
    public string hatDetail = "";

    [NonSerialized]
    public string jewelDetail = "";

    /// <summary>The card of the team that the player has chosen now.</summary>
    public static WSLeaderBoardItem GenerateLeaderboardItemOfCurrentUser(int score)
    {
        var data = DataManager.Instance;
        var row = new WSLeaderBoardItem
        {
            name = data.playerData.name,
            avatar = data.playerData.avatarUrl,
            score = score,
            playerId = data.playerData.userId,
            level = data.playerData.level,
        };
        if (data.mountData.currentMountDetail is { } mount)
        {
            row.brivelType = (int)mount.mountType;
            row.brivelLevelEvolution = mount.levelEvolution;
            row.brivelLevel = mount.level;
            (row.weaponType, row.weaponRarity, row.weaponLevel) = Describe(mount.weaponData);
            (row.hatType, row.hatRarity, row.hatLevel) = Describe(mount.clothesData);
            (row.jewelType, row.jewelRarity, row.jewelLevel) = Describe(mount.jewelryData);
        }
        (row.leftPetType, row.leftPetLevelEvolution, row.leftPetLevel) = Describe(data.petData.currentPetOnLeftDetail);
        (row.rightPetType, row.rightPetLevelEvolution, row.rightPetLevel) = Describe(
            data.petData.currentPetOnRightDetail
        );
        return row;
    }

    public bool isMe() => playerId == DataManager.Instance.playerData.userId;

    public bool isFrameAvailable() =>
        frameId != FrameId.None && frameExpireTimeLocal > DateTimeHelper.Instance.GetTimeNow();

    /// <summary>Cuts the texts, which may be another player's, to what a row and the save can take.</summary>
    public void Tidy()
    {
        name = OutsideText.Line(name, OutsideText.LongestName);
        playerId = OutsideText.Line(playerId, LongestId);
        if (avatar is { Length: > LongestAddress })
            avatar = null;
    }

    void IJsonOnDeserialized.OnDeserialized() => Tidy();

    public WSLeaderBoardItem Clone() => (WSLeaderBoardItem)MemberwiseClone();

    private static (int, int, int) Describe(EquipmentItemData? piece) =>
        piece == null ? (-1, -1, -1) : ((int)piece.infoId, (int)piece.rarity, piece.level);

    private static (int, int, int) Describe(PetDetail? pet) =>
        pet == null ? (-1, -1, -1) : ((int)pet.petType, pet.levelEvolution, pet.level);
}
