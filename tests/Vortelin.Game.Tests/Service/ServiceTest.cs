using System.Diagnostics;

namespace Vortelin.Tests;

/// <summary>The base of tests that call the service's operations in a booted game.</summary>
public abstract class ServiceTest(bool startsGame = true) : GameTest(startsGame)
{
    protected static WebserviceHelper Service => WebserviceHelper.Instance;

    /// <summary>The reply of an operation that must succeed, once, inside the call.</summary>
    protected static T Ask<T>(Action<Action<bool, WSError?, T>> operation)
    {
        var answers = new List<(bool Ok, T Reply)>();
        operation((ok, _, reply) => answers.Add((ok, reply)));
        Assert.True(Assert.Single(answers).Ok);
        return answers[0].Reply;
    }

    /// <summary>Plays until a request has completed.</summary>
    protected static (bool Ok, WSError? Error, T? Reply) Await<T>(Action<Action<bool, WSError?, T?>> operation)
        where T : class
    {
        (bool, WSError?, T?)? outcome = null;
        operation((ok, error, reply) => outcome = (ok, error, reply));
        Assert.Null(outcome);
        RunWithNetwork(() => outcome != null);
        return outcome.GetValueOrDefault();
    }

    /// <summary>Plays until a condition holds that depends on real sockets, and so on real time.</summary>
    protected static void RunWithNetwork(Func<bool> condition)
    {
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(watch.Elapsed.TotalMinutes < 2, "Still waiting for the network.");
            Thread.Sleep(2);
            RunFrames();
        }
    }

    protected static void FillNest(int slotsLeft = 0)
    {
        while (Data.inventoryData.eggStoreData.numberOfEmptySlot > slotsLeft)
            Data.inventoryData.AddStackableItem(ItemInfo.ItemID.silverEgg, 1);
    }

    protected void StackChests(bool isOn) =>
        SetRemoteValues($$"""{ "enableStackChestInShop": "{{(isOn ? 1 : 0)}}" }""");

    protected int CountLogged(string eventName)
    {
        RunSeconds(2);
        return ReadLog("analytics").Count(line => line.Contains($"event {eventName}"));
    }

    protected static void FinishRequests() =>
        RunWithNetwork(() => !Scheduler.Running.Any(routine => routine.Owner == Service));
}
