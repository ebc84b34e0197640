/*
 * Looks a goal's text up through Loc at each call, so that StarTarget needs to keep only its kind.
 */
namespace Vortelin.Game;

/// <summary>The texts of the star goals.</summary>
public static class StarTargetHelper
{
    /// <summary>
    /// A new kind needs an arm here, or it shows the fixed fallback text, which skips Loc.
    /// </summary>
    public static string GetStarDescription(EStarTarget kind) =>
        kind switch
        {
            EStarTarget.COMPLETE_STAGE => Loc.Get("NewStoryLevel/CompleteStage"),
            EStarTarget.DONT_LOST_HP => Loc.Get("NewStoryLevel/FullHp"),
            EStarTarget.CLEAR_ALL_MONSTER => Loc.Get("NewStoryLevel/ClearAllMonsters"),
            EStarTarget.COLLECT_ALL_GOLD => Loc.Get("NewStoryLevel/CollectAllGold"),
            EStarTarget.SAVE_ALL_HOSTAGES => Loc.Get("NewStoryLevel/SaveAllHostages"),
            EStarTarget.DESTROY_ALL_OBJECT => Loc.Get("NewStoryLevel/DestroyAllObjects"),
            _ => "Chưa có",
        };
}
