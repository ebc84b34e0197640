using static Vortelin.Game.BossBehaviorController;

namespace Vortelin.Game;

/// <summary>A leaf of a boss's script: actions that run one after another.</summary>
public sealed class BossActionListSO : IBossActionSO
{
    public Action?[] actions = [];

    /// <summary>One action, with its condition and the changes to variables that follow it.</summary>
    public sealed class Action
    {
        public enum SetVariableMode
        {
            Set = 0,
            Add = 1,
            Subtract = 2,
            Multiply = 3,
            Divide = 4,
        }

        /// <summary>Whether the action lasts as long as what it starts.</summary>
        public bool WaitForCompletion = true;
        public IBossActionSeqCondition? condition;
        public IBossAction? action;

        public SetVariableMode mode;
        public List<BossVariable> newVariables = [];

        public IEnumerator Execute(BossBehaviorController behaviorController)
        {
            if (condition?.IsConditionMet(behaviorController.bossController) == false)
            {
                Log.Warning($"Condition not met for action: {action?.GetType().Name}");
            }
            else if (action != null)
            {
                yield return action.Execute(this, behaviorController);
                SetVariables(behaviorController);
            }
            yield return null;
        }

        /// <summary>A limb always changes the variables of its main boss.</summary>
        public void SetVariables(BossBehaviorController bossBehaviorController)
        {
            var holder = bossBehaviorController.bossController is IMegaBossUnderlingController limb
                ? limb.parentBossBehaviorController
                : bossBehaviorController;
            foreach (var change in newVariables)
            {
                if (holder?.variables.Get(change.name) is { } variable && variable.IsOfSameKind(change))
                    Apply(variable.variableType, change.variableType.Value);
            }
        }

        /// <summary>What to yield after starting a tween: its end, or nothing at all.</summary>
        internal IEnumerator Await(Tween tween)
        {
            if (WaitForCompletion)
                yield return tween.WaitForEnd();
        }

        private void Apply(IBossVariableType variable, object operand)
        {
            System.Action<object> operation = mode switch
            {
                SetVariableMode.Add => variable.AddValue,
                SetVariableMode.Subtract => variable.SubValue,
                SetVariableMode.Multiply => variable.MulValue,
                SetVariableMode.Divide => variable.DivValue,
                _ => value => variable.Value = value,
            };
            operation(operand);
        }
    }
}
