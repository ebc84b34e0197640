namespace Vortelin.Game;

/// <summary>The shared dialog texts and product ids, and small helpers for dates and numbers.</summary>
public static partial class Constant
{
    /// <summary>How long what comes up by itself hears no click, as the player was busy with something else.</summary>
    public const float SecondsToNotice = 1;

    public static readonly IReadOnlyList<string> IAPEventPackIDs =
    [
        .. Enumerable.Range(1, 6).Select(number => $"co.tallowfern.brivel.event_fortunetree.pack{number}"),
    ];

    public static string kOk => Loc.Get("UI/Ok");
    public static string kYes => Loc.Get("UI/Yes");
    public static string kNo => Loc.Get("UI/No");
    public static string kClose => Loc.Get("UI/Close");
    public static string kCancel => Loc.Get("UI/Cancel");
    public static string kTryAgain => Loc.Get("UI/Again");
    public static string kQuit => Loc.Get("UI/Quit");
    public static string kUpdate => Loc.Get("UI/Update");
    public static string kError => Loc.Get("UI/Error");
    public static string kNotice => Loc.Get("UI/Notice");
    public static string kWarning => Loc.Get("UI/Warning");
    public static string kDelete => Loc.Get("UI/Delete");
    public static string kQuitGameWarning => Loc.Get("UI/QuitGameWarning");
    public static string kRequireLevelLuckyWheelMission => Loc.Get("UI/RequireLevelLuckyWheelMission");

    public static string LINK_RATE_APP => androidRatingURL();

    /// <summary>The game's store page; empty when it has none.</summary>
    public static string androidRatingURL() => Services.Settings.StorePageAddress;

    /// <summary>The Monday of the date's week, at the same time of day.</summary>
    public static DateTime GetFirstDayOfWeek(DateTime date) => date.AddDays(-(((int)date.DayOfWeek + 6) % 7));

    public static int CeilToNearestInterval(float d, int multiplier) => multiplier * Maths.CeilToInt(d / multiplier);

    /// <summary>Whether the battle is on an authored story map. The selected map outlasts a change of mode.</summary>
    public static bool IsUsingCustomMap() =>
        DataManager.isInited
        && GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode
        && DataManager.Instance.storyModeData.mapInfoSelected?.mapDetail.IsCustomMapDetail() == true;

    public static bool IsPiggyBankPackId(string _packId) =>
        _packId.Contains("piggy", StringComparison.OrdinalIgnoreCase);

    public static string convertMoneyToLocalLocale(double money) => money.ToString("N0");

    public static string ToFixed(float number, int decimals) => number.ToString("N" + decimals);

    /// <summary>The content at a path; null for the empty path.</summary>
    public static T? GetAssest<T>(string? _path)
        where T : class => string.IsNullOrEmpty(_path) ? null : Catalog.Load<T>(_path);

    /// <summary>The sprite at a path; null for the empty path.</summary>
    public static Sprite? GetSprite(string? path) => string.IsNullOrEmpty(path) ? null : Sprite.Load(path);

    /// <summary>Nothing in the game uses it at present.</summary>
    public static T RandomEnumValue<T>()
        where T : struct, Enum => Rng.Pick(Enum.GetValues<T>());
}
