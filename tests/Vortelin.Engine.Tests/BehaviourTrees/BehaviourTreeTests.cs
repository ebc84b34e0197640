/*
 * Runs one tree on a live agent and checks, by the order of words in a log, that a side task ends
 * with its main task.
 */
namespace Vortelin.Tests;

public sealed class BehaviourTreeTests : EngineTest
{
    [Fact]
    public void Side_tasks_run_for_as_long_as_the_main_one()
    {
        var log = new List<string>();
        BehaviourTask Note(string word) => Behave.Do(_ => log.Add(word));
        // Ticks fall due near 0.4, 0.8 and 1.2 seconds; the rest of 1 second cuts off the third.
        var tree = Behave.InTurn(
            Behave.During(Behave.Rest(1), Behave.Repeat(Behave.InTurn(Behave.Rest(0.4f), Note("tick")))),
            Behave.Repeat(Note("twice"), times: 2)
        );

        Node.Create("Agent").Attach(new BehaviourTreeOwner { Root = tree }).Start(() => log.Add("done"));
        RunSeconds(3);

        Assert.Equal(["tick", "tick", "twice", "twice", "done"], log);
    }
}
