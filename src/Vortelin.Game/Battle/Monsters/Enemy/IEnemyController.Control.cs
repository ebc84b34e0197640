namespace Vortelin.Game;

// How an authored map steers an enemy from outside.
public abstract partial class IEnemyController
{
    public enum MagnetizedState
    {
        None = 0,
        Slave = 1,
        Master = 2,
    }

    public enum EnemyControlMode
    {
        GroupControl = 0,
        Free = 1,
    }

    private const float _smoothTime = 0.15f;

    public MagnetizedState magnetizedState;
    public EnemyControlMode MovementStatus;

    private Node? _followPosition;
    private Node? _followPositionSFM;
    private Vector2 _velocity;
    private Routine? magnetCountdown;

    /// <summary>Contacts pass through it.</summary>
    public bool IsInvisible { get; set; }

    /// <summary>An authored map placed it.</summary>
    public bool IsNewLESystem { get; set; }

    /// <summary>Pins the enemy to a node.</summary>
    public void SetFollowPosition(Node? target) => _followPosition = target;

    /// <summary>Makes the enemy trail a node, for as long as its group controls it.</summary>
    public void SetFollowPositionSFM(Node? target) => _followPositionSFM = target;

    public void fixedUpdateManual(float fixedDeltaTime)
    {
        if (_followPosition != null && !isKnockBack)
            Position = _followPosition.Position;
        else if (_followPositionSFM != null && MovementStatus != EnemyControlMode.Free)
            Position = Vector2.SmoothDamp(Position, _followPositionSFM.Position, ref _velocity, _smoothTime);
    }

    public bool IsNotMagnetized() => magnetizedState == MagnetizedState.None;

    /// <summary>Pairs the enemy for some seconds, unless it is paired already.</summary>
    public void SetMagnetizedState(MagnetizedState state, float t)
    {
        if (!IsNotMagnetized() || magnetCountdown.IsActive)
            return;
        magnetizedState = state;
        magnetCountdown = After(t, ResetMagnetizedState);
    }

    public void ResetMagnetizedState()
    {
        magnetizedState = MagnetizedState.None;
        magnetCountdown?.Stop();
    }

    private void ResetControl()
    {
        ResetMagnetizedState();
        _followPosition = _followPositionSFM = null;
        _velocity = Vector2.Zero;
        MovementStatus = EnemyControlMode.GroupControl;
        IsInvisible = IsNewLESystem = false;
    }
}
