namespace Vortelin.Game;

/// <summary>The mount of a fixed team, such as a partner's or a dungeon event's.</summary>
public class WSMountDetail : WSBaseDataResponse
{
    public int level;
    public int levelEvolution;
    public int exp;
    public IMountInfo.MountType mountType;
    public List<int>? levelSkills;
    public int soulStone;
    public bool hasSummoned;
    public string? weaponId;
    public string? hatId;
    public string? jewelId;
}
