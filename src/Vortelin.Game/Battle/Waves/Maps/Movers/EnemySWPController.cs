namespace Vortelin.Game;

/// <summary>A step of an <see cref="EnemySWPController"/>. Its loop count is of repeats after the first run.</summary>
public sealed class CustomPathSpline : MoverStep
{
    public required WaypointPath _path;
    public PathLoop _loopType;
}

/// <summary>A mover that flies one path after another.</summary>
public sealed class EnemySWPController : BaseEnemyBehaviourController
{
    public List<CustomPathSpline> _listPath = [];
    public required SplineMover _splineMove;

    private int _currentPathIndex;
    private int _countLoop;

    public override void Run()
    {
        if (_listPath.Count == 0)
            return;

        _currentPathIndex = 0;
        Fly(_listPath[0]);
        Perform(_listPath[0]._actionOnStart);
    }

    /// <summary>A flight can't be stopped half-way.</summary>
    public override void ForceStop() { }

    protected override void OnCreate() => _splineMove.RunEnded += OnRunEnded;

    private void Fly(CustomPathSpline step)
    {
        _splineMove.Path = step._path;
        _splineMove.Loop = step._loopType;
        _splineMove.StartMove();
    }

    private void OnRunEnded()
    {
        var step = _listPath[_currentPathIndex];
        Perform(step._actionOnCompleteOneLoop);
        if (_countLoop++ < step._countLoop)
            return;

        // A looping path would otherwise go on, and report ends that belong to no step.
        _splineMove.StopAndReset();
        _countLoop = 0;
        if (++_currentPathIndex < _listPath.Count)
        {
            var next = _listPath[_currentPathIndex];
            After(next._delayPlayTime, () => StartStep(next));
            return;
        }
        Complete();
        Perform(step._actionOnComplete);
    }

    private void StartStep(CustomPathSpline step)
    {
        Begin(step);
        Fly(step);
    }
}
