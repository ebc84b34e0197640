namespace Vortelin.Game;

/// <summary>What a hatched egg held; the caller credits it.</summary>
public class WSOpenHatchedEggResponse : WSBaseDataResponse
{
    public required List<WSRewardData> rewards;
}

/// <summary>What an egg opened early held. Diamonds of -1 leave the charging to the caller.</summary>
public class WSOpenHatchedEggNowResponse : WSBaseDataResponse
{
    public int diamond;
    public required List<WSRewardData> rewards;
}
