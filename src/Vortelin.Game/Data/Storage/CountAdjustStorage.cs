using System.Globalization;

namespace Vortelin.Game;

/// <summary>Lifetime counters behind the milestone events of the analytics, and today's count of rewarded videos.</summary>
public sealed class CountAdjustStorage : BaseUserStorage
{
    private static CountAdjustStorage? instance;

    private CountAdjusteventData? saveObject;

    static CountAdjustStorage() => GameLoop.ResetOnShutdown(() => instance = null);

    /// <summary>Saved: the fields' names and order are the format.</summary>
    public class CountAdjusteventData
    {
        /// <summary>The day to which <see cref="countAdRewardCompleted"/> belongs.</summary>
        public string lastDate = "";
        public int countIAPTransaction;
        public int countAdComplete;
        public int countAdInterstitialShow;
        public int countAdRewardCompleted;
        public int countLeagueGameStart;
        public int countLoginReward;
        public int countGachaDrone;
        public int countGachaEquipment;
        public int countAdClick;
        public int countPresentOffer;
    }

    public static CountAdjustStorage Instance => instance ??= new();

    /// <summary>The counters, loaded on first use, with the daily one up to date.</summary>
    public static CountAdjusteventData Data
    {
        get
        {
            Instance.Load();
            return CheckResetAdsRewardCompleted(Instance.saveObject ??= new());
        }
    }

    public override string FileName => "CountAdjustEventData";

    public override object? SerializedObject => saveObject;

    public override void ResetToDefaultValue() =>
        saveObject = new CountAdjusteventData
        {
            countAdClick = saveObject?.countAdClick ?? 0,
            countPresentOffer = saveObject?.countPresentOffer ?? 0,
        };

    public override void OnLoadDataJson(string json)
    {
        saveObject = CheckResetAdsRewardCompleted(JsonFieldOnlyMapper.ToObject<CountAdjusteventData>(json));
        Log.Info("CountAdjustStorage load success!!!");
    }

    private static CountAdjusteventData CheckResetAdsRewardCompleted(CountAdjusteventData counters)
    {
        var today = DataManager.Instance.calendar.Today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (counters.lastDate != today)
        {
            counters.lastDate = today;
            counters.countAdRewardCompleted = 0;
        }
        return counters;
    }
}
