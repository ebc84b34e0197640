namespace Vortelin.Game;

/// <summary>How many seconds the timed states of a mount last, before bonuses.</summary>
public sealed class TimeDurationOfMountState
{
    public float timeShotSlowly;
    public float basicTimeUseDoubleScore;
    public float basicTimeUseDualGun;
    public float basicTimeUseThunderBall;
    public float basicTimeUseIceBall;
    public float basicTimeUseIcePierce;
    public float basicTimeUseHomingLeaf;
    public float basicTimeUseThorn;
    public float basicTimeUseFireStorm;
    public float basicTimeUseFireAir;
    public float basicTimeUseFlyingLeaf;
}
