namespace Vortelin.Game;

/// <summary>The presents beside single story maps, by map index.</summary>
public sealed class SpecialBoxConfigSO
{
    public Dictionary<int, SpecialBoxData> DictData = [];

    public SpecialBoxData? GetSpecialBoxData(int mapIndex) => DictData.GetValueOrDefault(mapIndex);
}

/// <summary>A present that opens once its map is passed.</summary>
public sealed class SpecialBoxData
{
    public List<WSRewardData> Rewards = [];
}
