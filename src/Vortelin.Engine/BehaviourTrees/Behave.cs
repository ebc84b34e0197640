namespace Vortelin.Engine;

/// <summary>The general tasks from which behaviour trees are put together.</summary>
public static class Behave
{
    /// <summary>One after another; fails as soon as one does.</summary>
    public static BehaviourTask InTurn(params BehaviourTask[] tasks) => new Turns(tasks);

    /// <summary>All at once, for as long as the first runs; its result is the result.</summary>
    public static BehaviourTask During(BehaviourTask main, params BehaviourTask[] others) => new Beside(main, others);

    /// <summary>Again and again, a run a frame at most, until it fails.</summary>
    public static BehaviourTask Repeat(BehaviourTask task, int times = int.MaxValue) => new Repetition(task, times);

    /// <summary>Scaled time.</summary>
    public static BehaviourTask Rest(float seconds) => new Pause(seconds);

    /// <summary>Succeeds or fails at once.</summary>
    public static BehaviourTask Check(Func<Blackboard, bool> condition) =>
        new Leaf(board => condition(board) ? TaskResult.Succeeded : TaskResult.Failed);

    public static BehaviourTask Do(Action<Blackboard> action) =>
        new Leaf(board =>
        {
            action(board);
            return TaskResult.Succeeded;
        });

    private sealed class Leaf(Func<Blackboard, TaskResult> step) : BehaviourTask
    {
        public override TaskResult Step(Blackboard board) => step(board);
    }

    private sealed class Pause(float seconds) : BehaviourTask
    {
        private float timeLeft;

        public override void Begin(Blackboard board) => timeLeft = seconds;

        public override TaskResult Step(Blackboard board) => SucceedsWhen((timeLeft -= Time.Delta) <= 0);
    }

    private sealed class Turns(BehaviourTask[] tasks) : BehaviourTask
    {
        private int current;
        private bool hasBegun;

        public override void Begin(Blackboard board) => (current, hasBegun) = (0, false);

        public override TaskResult Step(Blackboard board)
        {
            for (; current < tasks.Length; current++, hasBegun = false)
            {
                if (!hasBegun)
                    tasks[current].Begin(board);
                hasBegun = true;
                var result = tasks[current].Step(board);
                if (result != TaskResult.Succeeded)
                    return result;
            }
            return TaskResult.Succeeded;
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

        public override TaskResult Step(Blackboard board)
        {
            for (var i = 0; i < others.Length; i++)
                hasEnded[i] = hasEnded[i] || others[i].Step(board) != TaskResult.Running;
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

        public override TaskResult Step(Blackboard board)
        {
            var result = task.Step(board);
            if (result != TaskResult.Succeeded || ++runs >= times)
                return result;
            task.Begin(board);
            return TaskResult.Running;
        }
    }
}
