namespace Vortelin.Game;

/// <summary>The pictures and texts of map styles, trials and stages, for the menu's screens.</summary>
public sealed class UIInformations : Component
{
    public required UIMapInfo_Data mapInfoData;
    public required UITrialInfo_Data trialInfoData;
    public required UIStageInfo_Data stageInfoData;

    static UIInformations() => GameLoop.ResetOnShutdown(() => singleton = null);

    /// <summary>Null in a scene that has none.</summary>
    public static UIInformations? singleton
    {
        get => field.OrNull();
        private set;
    }

    protected override void OnCreate()
    {
        if (singleton == null)
            singleton = this;
        else
            Node.Destroy();
    }
}

/// <summary>How a style of map is presented.</summary>
public sealed record UIMapInfo(MapInfo.StyleMap typeMap, Sprite? spriteAvatar)
{
    /// <summary>Empty for a style that needs no explaining.</summary>
    public string description => Loc.Find($"Dungeons/{typeMap}_Description") ?? "";
}

/// <summary>The styles of map.</summary>
public sealed record UIMapInfo_Data(List<UIMapInfo> listUIMapInfo)
{
    public UIMapInfo? GetUIMapInfo(MapInfo.StyleMap style) => listUIMapInfo.Find(info => info.typeMap == style);
}

/// <summary>How a stage of the story is presented.</summary>
public sealed record UIStageInfo(int stageIndex, Sprite? spriteStageAvatar)
{
    public string stageName => Loc.Find($"Dungeons/StageName_{stageIndex + 1:00}") ?? "";
}

/// <summary>The stages of the story.</summary>
public sealed record UIStageInfo_Data(List<UIStageInfo> listStageInfo)
{
    public UIStageInfo? GetStageInfoByIndex(int index) => listStageInfo.Find(info => info.stageIndex == index);
}

/// <summary>How something that makes a map's monsters harder is presented.</summary>
public sealed record UITrialInfo(UITrialInfo.TrialType trialType, Sprite? spriteAvatar)
{
    public enum TrialType
    {
        ArmoredMonster = 0,
        ElementalIncrease = 1,
        ResistanceFreeze = 2,
        ResistancePoison = 3,
    }

    public string description => Loc.Find($"Dungeons/Trial_{trialType}_Description") ?? "";
}

/// <summary>The trials.</summary>
public sealed record UITrialInfo_Data(List<UITrialInfo> listUITrialInfo)
{
    public UITrialInfo? GetUITrialInfo(UITrialInfo.TrialType type) =>
        listUITrialInfo.Find(info => info.trialType == type);
}
