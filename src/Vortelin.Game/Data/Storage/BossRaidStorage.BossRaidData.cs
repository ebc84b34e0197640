using System.Globalization;

namespace Vortelin.Game;

public sealed partial class BossRaidStorage
{
    /// <summary>One week of boss raids. Saved: the fields' names and order are the format.</summary>
    public class BossRaidData
    {
        /// <summary>Sortable, and so never mistaken for a culture's own form.</summary>
        private const string DateFormat = "s";

        private bool _didOpen;
        private int _bossCoin;
        private string? _lastRefresh;
        private string? _lastDailyRefresh;
        private BossRaidShopData? _shopData;
        private BossRaidLeaderBoardData? _leaderBoardData;
        private int _currentSeed;
        private int _currentAttempt;
        private CalendarData? _calendar;

        [NonSerialized]
        private int _currentStageIndex;

        /// <summary>The boss of the raid that is being fought.</summary>
        [field: NonSerialized]
        public IEnemyController? CurrentBoss { get; set; }

        /// <summary>From the game's clock to the service's.</summary>
        [field: NonSerialized]
        public TimeSpan ServerOffset { get; set; }

        /// <summary>The leaderboard has been asked for in this run.</summary>
        [field: NonSerialized]
        public bool FirstInitData { get; set; }

        public bool DidOpen
        {
            get => _didOpen;
            set => _didOpen = value;
        }

        /// <summary>The coins of this week.</summary>
        public int BossCoin
        {
            get => _bossCoin;
            set => _bossCoin = value;
        }

        /// <summary>The raids left today.</summary>
        public int CurrentAttempt
        {
            get => _currentAttempt;
            set => _currentAttempt = value;
        }

        /// <summary>The seed of the week's draws.</summary>
        public int CurrentSeed => _currentSeed;

        public BossRaidShopData ShopData => _shopData ??= new();

        public BossRaidLeaderBoardData LeaderBoardData => _leaderBoardData ?? StartLeaderboard();

        public DateTime Now => DateTimeHelper.Instance.GetTimeNow() + ServerOffset;

        /// <summary>The raid's own days and weeks, since its clock can differ from the game's.</summary>
        public CalendarData Calendar => (_calendar ??= new()).At(Now);

        public int TotalAttempt => Info.AttempLimit;

        /// <summary>The start of the week that the coins and the shop are of.</summary>
        public DateTime LastRefresh
        {
            get => ParseDate(_lastRefresh);
            set => _lastRefresh = FormatDate(value);
        }

        /// <summary>The day that the attempts are of.</summary>
        public DateTime LastDailyRefresh
        {
            get => ParseDate(_lastDailyRefresh);
            set => _lastDailyRefresh = FormatDate(value);
        }

        public DateTime NextRefresh => Constant.GetFirstDayOfWeek(Now.Date).AddDays(7);

        public DateTime NextDailyRefresh => Now.Date.AddDays(1);

        public bool HasNewDay => LastDailyRefresh.Date != Calendar.Today;

        /// <summary>The stage being played; a random one when the stored index is out of range.</summary>
        public int CurrentStageIndex
        {
            get
            {
                if (_currentStageIndex < Stages.Count)
                    return _currentStageIndex;
                Log.Info("CurrentStageIndex BOssRaid > InfoList");
                return Rng.Range(0, Stages.Count);
            }
            set => _currentStageIndex = value;
        }

        /// <summary>The stage of today's weekday.</summary>
        public SOBossRaidStageInfo CurrentStageDetailInfo
        {
            get
            {
                if (Stages.ElementAtOrDefault((int)Now.DayOfWeek) is { } today)
                    return today;
                Log.Error("Boss Raid Stage Rỗng nè, dùng tạm map ngẫu nhiên"); // The day has no stage, so any will do.
                return Rng.Pick(Stages);
            }
        }

        private static List<SOBossRaidStageInfo> Stages => Info.ModeInfo.listStageInfo;

        private static SOBossRaidInfo Info => GameInformation.instance.bossRaidInfo;

        /// <summary>Gives the attempts back on a new day, starts over in a new week, and draws the shop's offers.</summary>
        public void CheckForRefresh(bool forced = false)
        {
            var week = Calendar.ThisWeek;
            if (!forced)
                _currentSeed = SeedOfWeek(week);

            if (forced || HasNewDay)
            {
                LastDailyRefresh = Calendar.Today;
                _currentAttempt = TotalAttempt;
            }

            var isNewWeek = forced || LastRefresh.Date != week;
            if (isNewWeek)
            {
                _bossCoin = 0;
                StartLeaderboard();
                LastRefresh = week;
            }
            ShopData.Refresh(forced, refreshQuantity: isNewWeek);
        }

        /// <summary>The rivals come from the week's seed, and leave the shared random numbers alone.</summary>
        private BossRaidLeaderBoardData StartLeaderboard()
        {
            _leaderBoardData = new BossRaidLeaderBoardData();
            _leaderBoardData.InitDefaultDataIfNeeded(new RandomSource(_currentSeed));
            return _leaderBoardData;
        }

        private static int SeedOfWeek(DateTime date) =>
            new GregorianCalendar().GetWeekOfYear(date, CalendarWeekRule.FirstDay, DayOfWeek.Monday) + date.Year;

        private static string FormatDate(DateTime date) => date.ToString(DateFormat, CultureInfo.InvariantCulture);

        /// <summary>Earlier versions wrote these dates in the device's culture.</summary>
        private static DateTime ParseDate(string? text) =>
            DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            || DateTime.TryParse(text, CultureInfo.CurrentCulture, out date)
            || DateTime.TryParse(text, CultureInfo.InvariantCulture, out date)
                ? date
                : DateTime.MinValue;
    }
}
