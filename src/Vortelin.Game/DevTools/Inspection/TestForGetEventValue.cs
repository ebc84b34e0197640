/*
 * Prints the JSON for live event settings that are edited in the developer panel. Each event has a
 * value field, a static method that passes it with its key to Print, and a panel action that calls
 * this method. Print writes the value as JSON, logs it with the key and returns it. Two further
 * actions stand apart: one logs a start and an expiry time, and the other traces how collected
 * letters are shared out over a word.
 */
using System.Globalization;

namespace Vortelin.Game;

/// <summary>Holds a value for each live event's remote key, and prints the JSON that the key would carry.</summary>
public sealed class TestForGetEventValue : Singleton<TestForGetEventValue>, IHasOptions
{
    private const string Category = "Event values";

    [Option(Category)]
    public FireBase_EventInGame_04_Value eventInGame_04_Value = new();

    [Option(Category)]
    public FireBase_MetaEvent_04_Value metaEvent_04_Value = new();

    [Option(Category)]
    public FireBase_MetaEvent_05_Value metaEvent_05_Value = new();

    [Option(Category)]
    public FireBase_MetaEvent_06_Value metaEvent_06_Value = new();

    [Option(Category)]
    public FireBase_MetaEvent_18_Value metaEvent_18_Value = new();

    [Option(Category)]
    public FireBase_MetaEvent_19_Value metaEvent_19_Value = new();

    [Option(Category)]
    public FireBase_MetaEvent_20_Value metaEvent_20_Value = new();

    public static TestForGetEventValue instance => Instance;

    protected override bool IsPersistent => false;

    /// <summary>
    /// Reads the value from the singleton at the time of the call, so edits made in the panel are
    /// included.
    /// </summary>
    public static string TestGetJsonValueEventInGame_04() => Print("ValueEventInGame04", instance.eventInGame_04_Value);

    public static string TestGetJsonValueMetaEvent_04() => Print("ValueMetaEvent04", instance.metaEvent_04_Value);

    public static string TestGetJsonValueMetaEvent_05() => Print("ValueMetaEvent05", instance.metaEvent_05_Value);

    public static string TestGetJsonValueMetaEvent_06() => Print("ValueMetaEvent06", instance.metaEvent_06_Value);

    public static string TestGetJsonValueMetaEvent_18() => Print("ValueMetaEvent18", instance.metaEvent_18_Value);

    public static string TestGetJsonValueMetaEvent_19() => Print("ValueMetaEvent19", instance.metaEvent_19_Value);

    public static string TestGetJsonValueMetaEvent_20() =>
        Print("ValueMetaEvent20_PiggyBank_Reworks", instance.metaEvent_20_Value);

    /// <summary>The moment so many days from now, as an event's header writes it.</summary>
    public static string TimeInDays(int days) =>
        Clock.UtcNow.AddDays(days).ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);

    /// <summary>
    /// The returned JSON is dropped here, since Print has already logged it for the panel's user.
    /// </summary>
    [Option(Category)]
    public void GetInfoEventInGame_04() => TestGetJsonValueEventInGame_04();

    [Option(Category)]
    public void GetInfoMetaEvent_04() => TestGetJsonValueMetaEvent_04();

    [Option(Category)]
    public void GetInfoMetaEvent_05() => TestGetJsonValueMetaEvent_05();

    [Option(Category)]
    public void GetInfoMetaEvent_06() => TestGetJsonValueMetaEvent_06();

    [Option(Category)]
    public void GetInfoMetaEvent_18() => TestGetJsonValueMetaEvent_18();

    [Option(Category)]
    public void GetInfoMetaEvent_19() => TestGetJsonValueMetaEvent_19();

    [Option(Category)]
    public void GetInfoMetaEvent_20() => TestGetJsonValueMetaEvent_20();

    [Option(Category)]
    public void TestGetTimeStartAndExpire()
    {
        // Zero days and one day give an event that starts now and runs for a day, in UTC.
        Log.Info(">>> timeStart: " + TimeInDays(0));
        Log.Info(">>> timeExpire: " + TimeInDays(1));
    }

    /// <summary>Traces how collected letters spread over the places of a word that repeats them.</summary>
    [Option(Category)]
    public void AAAA()
    {
        // The word has H at places 0 and 2, and A at 1 and 3, so both letters have two places to
        // fill.
        const string Word = "HAHA";
        const string Collected = "HAHAHAHAHAHAHA";
        var counters = new int[Word.Length];
        // Sorting puts the A's before the H's, so the log handles one letter after the other:
        // seven of A, then seven of H.
        foreach (var (letter, count) in Collected.Order().CountBy(letter => letter))
        {
            // The first place of the letter, which is both the yardstick for the others and the
            // fallback. A letter that the word lacks would give -1 and fail as an index, so
            // Collected may hold only letters of Word.
            var first = Word.IndexOf(letter);
            Log.Info($"WORD: {letter}");
            for (var i = 0; i < count; i++)
            {
                Log.Info($"{letter} - First: {first}");
                // Takes the last place of this letter that has fewer than the first place, or the
                // first place itself when none has. For A the choices run 1, 3, 1, 3, 1, 3, 1: on
                // a tie the first place goes ahead, and then the other catches up.
                var chosen = Enumerable
                    .Range(0, Word.Length)
                    .LastOrDefault(place => Word[place] == letter && counters[place] < counters[first], first);
                Log.Info($"{letter} - Before: {chosen}");
                counters[chosen]++;
            }
        }
        // Ends as 4|4|3|3, since the odd seventh letter of each kind goes to its first place.
        Log.Info(string.Join('|', counters));
    }

    private static string Print(string key, FireBase_Event_Value value)
    {
        // The key appears only in the log line; the returned text is the JSON alone.
        var json = ServiceJson.Write(value);
        Log.Info($">>> Key: {key} - Json: {json}");
        return json;
    }
}
