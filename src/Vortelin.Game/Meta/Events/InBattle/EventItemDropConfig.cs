using System.Globalization;

namespace Vortelin.Game;

/// <summary>
/// A rule by which an event's item drops in one game mode. The saved fields are its JSON keys and the save format.
/// </summary>
public class EventItemDropConfig
{
    public int ItemID;
    public string mode = "";

    /// <summary>
    /// "chance:least:most" for bosses, monsters and magic chests, in this order and separated by "/".
    /// </summary>
    public string config = "";
    public int limitPerWave;
    public int limitPerDay = -1;
    public int startStage = -1;

    /// <summary>"first/last": the battles of the day in which the rule holds; empty for all.</summary>
    public string timeBattle = "";

    [NonSerialized]
    private ItemDropConfig? _dropConfig;

    public ItemInfo.ItemID EnumItemID => (ItemInfo.ItemID)ItemID;

    public GameSetting.GamePlayMode GamePlayMode =>
        ModeNames("story") ? GameSetting.GamePlayMode.StoryMode
        : ModeNames("league") ? GameSetting.GamePlayMode.Endless
        : ModeNames("toweroftrial") ? GameSetting.GamePlayMode.TowerOfTrials
        : ModeNames("boss") ? GameSetting.GamePlayMode.BossRaid
        : GameSetting.GamePlayMode.StoryMode;

    public RandomValue? LimitTimeBattle =>
        timeBattle?.Split('/') is [var first, var last, ..] ? Range(first, last) : null;

    /// <summary>The rule as numbers. A source that <see cref="config"/> doesn't describe drops nothing.</summary>
    public ItemDropConfig DropConfig => _dropConfig ??= ParseConfig();

    private bool ModeNames(string word) => mode?.Contains(word, StringComparison.OrdinalIgnoreCase) == true;

    private ItemDropConfig ParseConfig()
    {
        var parsed = new ItemDropConfig { startStage = startStage, LimitPerWave = limitPerWave };
        if (config?.Split('/') is [var boss, var monster, var chest, ..])
        {
            (parsed.bossDropPercent, parsed.bossDropLimit) = ParseSource(boss);
            (parsed.monsterPercent, parsed.monsterDropLimit) = ParseSource(monster);
            (parsed.magicChestDropPercent, parsed.magicChestDropLimit) = ParseSource(chest);
        }
        return parsed;
    }

    private static (float Chance, RandomValue Count) ParseSource(string text) =>
        text.Split(':') is [var chance, var least, var most, ..] ? (Number(chance), Range(least, most)) : (0, new());

    private static RandomValue Range(string min, string max) => new() { min = Number(min), max = Number(max) };

    private static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/// <summary>For each source of drops, its chance from 0 to 1 and the range of the count.</summary>
public class ItemDropConfig
{
    public float bossDropPercent;
    public RandomValue bossDropLimit = new();
    public float monsterPercent;
    public RandomValue monsterDropLimit = new();
    public float magicChestDropPercent;
    public RandomValue magicChestDropLimit = new();
    public float LimitPerWave = -1;
    public int startStage = -1;
    public int LimitPerDay = -1;
}
