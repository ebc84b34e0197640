namespace Vortelin.Game;

/// <summary>The player's VIP level and points. The fields and their order are the save format.</summary>
public class VipData
{
    public int vipLevel;
    public int vipPoint;

    public VipLevelInfo GetCurrentLevelInfo() => GameInformation.instance.vipInfo.GetVipInfoForLevel(vipLevel) ?? new();
}
