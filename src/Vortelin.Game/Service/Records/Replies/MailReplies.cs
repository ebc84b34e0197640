namespace Vortelin.Game;

/// <summary>Confirms that the mail box is up to date.</summary>
public class WSMailBoxResponse : WSBaseDataResponse;

/// <summary>What one mail gives. The balances already count its gold or diamonds.</summary>
public class WSClaimRewardMailBoxResponse : WSBaseDataResponse
{
    public int gold;
    public int diamond;
    public WSRewardData? reward;
}

/// <summary>What the mails claimed together give. The balances already count their gold and diamonds.</summary>
public class WSClaimAllRewardsMailBoxResponse : WSBaseDataResponse
{
    public int gold;
    public int diamond;
    public List<WSRewardData> rewards = [];
}
