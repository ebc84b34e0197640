using System.Globalization;

namespace Vortelin.Game;

public partial class GameInformation
{
    private const int DefaultChapterPackPopupStage = 9;

    private List<ChapterPackInfo>? chapterPackInfosFromRemoteConfig;

    /// <summary>The story map from which the chapter pack may pop up by itself.</summary>
    public int chapterPackAuToPopupUnlockStage =>
        int.TryParse(FirebaseInit.GetValueRemoteConfig(RemoteKeys.stageUnlockAutoPopupChapterPack), out var stage)
            ? stage
            : DefaultChapterPackPopupStage;

    /// <summary>The chapter packs of remote configuration when it has readable ones, else the built-in ones.</summary>
    public List<ChapterPackInfo> GetchapterPackInfos()
    {
        chapterPackInfosFromRemoteConfig ??= ReadRemoteChapterPacks();
        return chapterPackInfosFromRemoteConfig is { Count: > 0 } remote
            ? remote
            : chapterPackInfoList.chapterPackInfos;
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool IsChapterPack(string packId) => GetchapterPackInfos().Exists(pack => pack.FullPackId == packId);

    /// <summary>Reads packs written as "chapter/sale text/rewards".</summary>
    public static List<ChapterPackInfo> ConvertStringToChapterPack(List<string> texts) =>
        texts.Where(text => !string.IsNullOrEmpty(text)).Select(ParseChapterPack).ToList();

    /// <summary>The store product behind a table's key; empty when the key is unknown.</summary>
    public string GetIAPMapString(string id) => IAPMapper.IAPMapList.Find(entry => entry.Id == id)?.IAPPackGetter ?? "";

    /// <summary>The text key of the running gifted-road season's title.</summary>
    public string GetFortuneTreeTitle() =>
        MiniFortuneTreeConfig.DictSeasonConfig.GetValueOrDefault(DataManager.Instance.FortuneTreeOperatingSeason)
            is { AliasTitle: var title }
        && Loc.Has(title)
            ? title
            : "UI/Beach Party";

    private static List<ChapterPackInfo>? ReadRemoteChapterPacks()
    {
        if (FirebaseInit.GetJson<List<string>>(RemoteKeys.chapterPackReward_v2) is not { Count: > 0 } texts)
            return null;

        try
        {
            return ConvertStringToChapterPack(texts);
        }
        catch (FormatException error)
        {
            Log.Error($"The remote chapter packs can't be read: {error.Message}");
            return [];
        }
    }

    private static ChapterPackInfo ParseChapterPack(string text) =>
        text.Split('/') is [var chapterText, var saleText, var rewards, ..]
        && int.TryParse(chapterText, CultureInfo.InvariantCulture, out var chapter)
            ? new ChapterPackInfo
            {
                chapter = chapter,
                saleText = saleText,
                _rewards = RewardText.Parse(rewards),
            }
            : throw new FormatException($"\"{text}\" is not a chapter pack.");
}
