/*
 * Builds behaviour trees out of small private tasks that the factory methods hand out as plain
 * BehaviourTask. Composite tasks drive their children through the same Begin and Step calls that
 * they receive themselves, so trees nest freely. Progress is kept in the task objects and reset by
 * Begin, so an instance must not serve two places that run at the same time.
 */
namespace Vortelin.Engine;

/// <summary>The general tasks from which behaviour trees are put together.</summary>
public static class Behave
{
    /// <summary>One after another.</summary>
    public static BehaviourTask InTurn(params BehaviourTask[] tasks) => new Turns(tasks);

    /// <summary>All at once, for as long as the first runs.</summary>
    public static BehaviourTask During(BehaviourTask main, params BehaviourTask[] others) => new Beside(main, others);

    /// <summary>Again and again, a run a frame at most.</summary>
    public static BehaviourTask Repeat(BehaviourTask task, int times = int.MaxValue) => new Repetition(task, times);

    /// <summary>Scaled time.</summary>
    public static BehaviourTask Rest(float seconds) => new Pause(seconds);

    public static BehaviourTask Do(Action<Blackboard> action) => new Deed(action);

    private sealed class Deed(Action<Blackboard> action) : BehaviourTask
    {
        public override bool Step(Blackboard board)
        {
            action(board);
            return true;
        }
    }

    private sealed class Pause(float seconds) : BehaviourTask
    {
        private float timeLeft;

        public override void Begin(Blackboard board) => timeLeft = seconds;

        /// <summary>
        /// Subtracts before it compares, so the first step's frame already counts: 0.25 seconds at
        /// 0.1 a frame end on the third step.
        /// </summary>
        public override bool Step(Blackboard board) => (timeLeft -= Time.Delta) <= 0;
    }

    private sealed class Turns(BehaviourTask[] tasks) : BehaviourTask
    {
        private int current;
        private bool hasBegun;

        public override void Begin(Blackboard board) => (current, hasBegun) = (0, false);

        public override bool Step(Blackboard board)
        {
            // A finished task hands over within the same step, so several deeds in a row take one
            // frame; an empty list is done at once.
            for (; current < tasks.Length; current++, hasBegun = false)
            {
                // Begun only when its turn comes, so a task's Begin sees what earlier ones left on
                // the blackboard.
                if (!hasBegun)
                    tasks[current].Begin(board);
                hasBegun = true;
                if (!tasks[current].Step(board))
                    return false;
            }
            return true;
        }
    }

    private sealed class Beside(BehaviourTask main, BehaviourTask[] others) : BehaviourTask
    {
        private readonly bool[] hasEnded = new bool[others.Length];

        public override void Begin(Blackboard board)
        {
            Array.Clear(hasEnded);
            main.Begin(board);
            foreach (var task in others)
                task.Begin(board);
        }

        public override bool Step(Blackboard board)
        {
            // The short circuit keeps a finished task from being stepped again. The others still
            // step in the frame in which main ends.
            for (var i = 0; i < others.Length; i++)
                hasEnded[i] = hasEnded[i] || others[i].Step(board);
            return main.Step(board);
        }
    }

    private sealed class Repetition(BehaviourTask task, int times) : BehaviourTask
    {
        private int runs;

        public override void Begin(Blackboard board)
        {
            runs = 0;
            task.Begin(board);
        }

        public override bool Step(Blackboard board)
        {
            if (!task.Step(board))
                return false;
            // Checked after a run, so even 0 times gives one run.
            if (++runs >= times)
                return true;
            task.Begin(board);
            return false;
        }
    }
}
