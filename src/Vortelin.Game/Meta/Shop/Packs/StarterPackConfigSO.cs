namespace Vortelin.Game;

/// <summary>The keys of the table of one-time packs.</summary>
public enum StarterPackType
{
    None = 0,
    StarterPack = 1,
    UpgradePack_8 = 2,
}

/// <summary>A pack that can be bought once.</summary>
public class StarterPackConfigSO
{
    public string ProductId = "";

    /// <summary>The mount shown on the pack.</summary>
    public IMountInfo.MountType Brivel;
    public string KeyName = "";

    /// <summary>The struck-out former price, as a percentage of the store's; also shown as the bonus.</summary>
    public float OriginalPricePercent;
    public List<StarterPackItemData> ItemDatas = [];

    public Sprite? BrivelSprite =>
        GameInformation.instance.GetMountInfo(Brivel) is { } mount ? mount.GetFirstModelInfo().modelSprite : null;
}

/// <summary>One reward of a starter pack and the frame it is shown in.</summary>
public class StarterPackItemData
{
    public Rarity Rarity;
    public WSRewardData RewardData = new();
}
