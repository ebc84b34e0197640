namespace Vortelin.Game;

// The interpreter, and the named variables that scripts read and change.
public sealed partial class BossBehaviorController
{
    public List<BossVariable> variables = [];

    private List<object>? _cacheOriginalVariables;

    public interface IBossVariableType
    {
        object Value { get; set; }

        void AddValue(object value);

        void SubValue(object value);

        void MulValue(object value);

        void DivValue(object value);
    }

    /// <summary>Runs a sequence or a list of actions. Each that runs ends with a frame's wait.</summary>
    public IEnumerator DoActionSequence(IBossActionSO? bossActionSO)
    {
        if (bossActionSO is BossActionSequenceSO sequence && Allows(sequence.condition))
        {
            foreach (var child in sequence.ChooseChildren())
                yield return DoActionSequence(child);
            yield return null;
        }
        else if (bossActionSO is BossActionListSO list)
        {
            // Each record is a routine of its own, so that an error in one doesn't end the list.
            foreach (var record in list.actions)
            {
                if (record?.action != null && bossController.IsAlive && Allows(record.condition))
                    yield return Run(record.Execute(this));
            }
            yield return null;
        }
    }

    /// <summary>Puts back the values that the variables had when this was first called.</summary>
    public void ResetVariables()
    {
        _cacheOriginalVariables ??= variables.ConvertAll(variable => variable.variableType.Value);
        foreach (var (variable, original) in variables.Zip(_cacheOriginalVariables))
            variable.variableType.Value = original;
    }

    private bool Allows(IBossActionSeqCondition? condition) => condition?.IsConditionMet(bossController) ?? true;

    /// <summary>A named whole number or flag.</summary>
    public sealed class BossVariable
    {
        public required string name;
        public required IBossVariableType variableType;

        public bool IsOfSameKind(BossVariable other) => variableType.GetType() == other.variableType.GetType();

        public BossVariable Copy() =>
            new()
            {
                name = name,
                variableType = variableType.Value is bool flag
                    ? new BossVariableBool { Value = flag }
                    : new BossVariableInt { Value = variableType.Value },
            };
    }

    /// <summary>Its arithmetic wraps round on overflow.</summary>
    public sealed class BossVariableInt : IBossVariableType
    {
        private int _value;

        public object Value
        {
            get => _value;
            set => _value = Whole(value);
        }

        public int GetValue() => _value;

        public void AddValue(object value) => _value += Whole(value);

        public void SubValue(object value) => _value -= Whole(value);

        public void MulValue(object value) => _value *= Whole(value);

        public void DivValue(object value) =>
            _value = Whole(value) switch
            {
                0 => throw new DivideByZeroException("Không thể chia cho 0"), // Can't be divided by 0.
                -1 => -_value,
                var divisor => _value / divisor,
            };

        // An integer variable takes integers only.
        private static int Whole(object value) =>
            value as int? ?? throw new ArgumentException("BossVariableInt chỉ chấp nhận int");
    }

    /// <summary>Can only be set.</summary>
    public sealed class BossVariableBool : IBossVariableType
    {
        private bool _value;

        public object Value
        {
            get => _value;
            set => _value = (bool)value;
        }

        public void AddValue(object value) => throw new NotSupportedException();

        public void SubValue(object value) => throw new NotSupportedException();

        public void MulValue(object value) => throw new NotSupportedException();

        public void DivValue(object value) => throw new NotSupportedException();
    }
}
