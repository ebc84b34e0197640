/*
 * Picks the banner rule for the player's current story map from a remotely configured list, which
 * is kept until shutdown, and falls back to a built-in rule that allows banners.
 */
namespace Vortelin.Game;

/// <summary>Decides whether a banner may show inside a battle.</summary>
public static class BannerAdHelper
{
    private static readonly BannerRule defaultRule = new() { showInBattle = true, toStage = 99999 };
    private static List<BannerRule>? bannerRules;

    static BannerAdHelper() => GameLoop.ResetOnShutdown(() => bannerRules = null);

    public static BannerRule GetCurrentRule()
    {
        bannerRules ??= FirebaseInit.GetJson<List<BannerRule>>(RemoteKeys.customBannerRuleByStage);
        var stage = DataManager.Instance.storyModeData.currentMap;
        // The first match in list order wins, so rules must ascend by toStage. With rules to 10
        // and 50, map 10 takes the first, 11 the second, and 60 the second too, as the last.
        return bannerRules?.Find(rule => rule.toStage >= stage) ?? bannerRules?.LastOrDefault() ?? defaultRule;
    }

    public static bool CanShowInBattle(bool showLog = false)
    {
        var rule = GetCurrentRule();
        if (showLog)
            Log.Info($"Current banner rule, toStage:{rule.toStage}, showInBattle:{rule.showInBattle}");
        return rule.showInBattle;
    }
}

/// <summary>Whether battles up to a story map carry a banner.</summary>
public class BannerRule
{
    public bool showInBattle;
    public int toStage;
}
