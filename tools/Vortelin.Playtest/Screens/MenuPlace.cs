/*
 * Gathers what the menu's hub can be asked to show, and pairs each entry with an action that opens
 * it in a running session. All joins the constants of UIKeys, turned into places by Of, with the
 * values of ScreenID. Of takes the action from Occasions when the key has one there, and otherwise
 * falls back to OpenPlainly. Listing places touches no game, but running an Open action goes
 * through the hub's singleton, so the menu must be up by then.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Somewhere that the menu's hub can show: a screen by its key, or a destination.</summary>
/// <param name="Key">Null for a destination.</param>
internal sealed partial record MenuPlace(string Name, string? Key, Action<Session> Open)
{
    /// <summary>The screens that only open on some occasion, each with a way to bring that about.</summary>
    private static readonly Dictionary<string, Action<Session>> Occasions = new()
    {
        [UIKeys.AdsInterstitial] = _ =>
            Hub.TriggerShowUI(UIKeys.AdsInterstitial, new GuiAdsNotifyData { OnShowAdsAction = close => close() }),
        [UIKeys.EggDetail] = OpenAnEgg,
        [UIKeys.FeatureUnlock] = _ =>
            Hub.TriggerShowUI(
                UIKeys.FeatureUnlock,
                new FeatureUnlockUIData { Data = Hub.GetFeatureUnlockData(FeatureKeys.TreasureHunt) }
            ),
        [UIKeys.GameplayResult] = WinABattle,
        [UIKeys.LevelUp] = _ => Hub.TriggerShowUI(UIKeys.LevelUp, new LevelUpUIData { Level = Data.playerData.level }),
        [UIKeys.PetDetail] = _ =>
            Hub.TriggerShowUI(UIKeys.PetDetail, new PetDetailUIData { petDetail = PetCheats.Add(kind: 6, stars: 3) }),
        [UIKeys.RankUp] = _ => Hub.TriggerShowUI(UIKeys.RankUp, LeagueGallery.ARankChange()),
        [UIKeys.LeagueUp] = _ =>
        {
            // The score is set before the screen is asked for, because this trigger hands over no
            // data of its own.
            Data.bestScoreInWeek2 = 9000;
            Hub.TriggerShowUI(UIKeys.LeagueUp);
        },
    };

    /// <summary>
    /// Static initializers run in the order in which they are written. Of reads Occasions and
    /// Everyday filters this array, so both must keep their places around it. GetRawConstantValue
    /// works on constants only, so a public static field of UIKeys that is no const would make it
    /// throw.
    /// </summary>
    public static MenuPlace[] All { get; } =
    [
        .. typeof(UIKeys)
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(key => Of($"{key.GetRawConstantValue()}")),
        .. Enum.GetValues<ScreenID>().Select(id => new MenuPlace($"ScreenID.{id}", null, _ => Hub.GoToScreen(id))),
    ];

    /// <summary>Those that need no occasion.</summary>
    public static MenuPlace[] Everyday { get; } = Array.FindAll(All, place => !Occasions.ContainsKey(place.Name));

    /// <summary>What its name is made of, such as "Lucky" and "Wheel".</summary>
    public IEnumerable<string> Words => Word().Matches(Name.Split('.')[^1]).Select(word => word.Value);

    /// <summary>
    /// Looked up at each use, so an action built early still reaches the hub of the session that is
    /// running when it is called.
    /// </summary>
    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private static DataManager Data => DataManager.Instance;

    /// <summary>
    /// The key serves as the name too, which is what lets Everyday look names up in Occasions.
    /// </summary>
    public static MenuPlace Of(string key) =>
        new(key, key, Occasions.GetValueOrDefault(key) ?? (_ => OpenPlainly(key)));

    /// <summary>
    /// A capital with at least two small letters after it: "ScreenID.LuckyWheel" is first cut to
    /// "LuckyWheel" and gives "Lucky" and "Wheel", while the "UI" of a name gives nothing.
    /// </summary>
    [GeneratedRegex("[A-Z][a-z]{2,}")]
    private static partial Regex Word();

    /// <summary>
    /// The egg is credited before the panel opens, so that there is one whose button can be tapped.
    /// </summary>
    private static void OpenAnEgg(Session session)
    {
        ApplicationManager.instance.ReceiveReward(new WSRewardData(ItemInfo.ItemID.silverEgg, 1));
        Hub.homePanel.OnEggBtn();
        session.Tap(Target.PartOf<EggController>(egg => egg.Node.GetInChildren<Button>()?.Node));
    }

    /// <summary>
    /// The egg panel is opened by the home panel's own button handler, and other keys by the hub.
    /// </summary>
    private static void OpenPlainly(string key)
    {
        if (key == UIKeys.EggPanel)
            Hub.homePanel.OnEggBtn();
        else
            Hub.TriggerShowUI(key);
    }

    private static void WinABattle(Session session)
    {
        session.StartBattle(new BattlePlan { Map = 3 }).SetUpEndGame(true);
        session.WaitForResult();
    }
}
