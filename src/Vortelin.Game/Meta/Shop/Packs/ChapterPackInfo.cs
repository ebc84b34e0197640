namespace Vortelin.Game;

/// <summary>The store pack of one story chapter.</summary>
public class ChapterPackInfo
{
    private const string ProductPrefix = "co.tallowfern.brivel";

    public int chapter;
    public string saleText = "";
    public List<WSRewardData> _rewards = [];
    public string customAndroidId = "";

    /// <summary>The store product id.</summary>
    public string FullPackId =>
        ProductPrefix + (string.IsNullOrEmpty(GetCustomPackID()) ? $".packchapter{chapter}" : GetCustomPackID());

    public string GetCustomPackID() => customAndroidId;
}

/// <summary>The built-in chapter packs.</summary>
public class ChapterPackInfoList
{
    public List<ChapterPackInfo> chapterPackInfos = [];
}
