namespace Vortelin.Content;

/// <summary>
/// A behaviour-tree task that leads a group's holders through a formation's flights. An enemy whose flight leaves
/// the field is removed there. It never ends by itself: the group does, when its enemies are gone.
/// </summary>
public sealed class FlyFormation(Node origin, IReadOnlyList<(LE_EnemyHolder Holder, Flight Flight)> members)
    : BehaviourTask
{
    /// <summary>The formations are tuned for a pace of about this, which a map's first levels have.</summary>
    private const float PaceOfFormations = 1.8f;
    private const float ArrivalSpeed = 5;

    private readonly Spline[] routes = [.. members.Select(member => Through(member.Flight.Route))];
    private readonly Spline?[] rounds =
    [
        .. members.Select(member => member.Flight.Round is [var first, ..] round ? Through([.. round, first]) : null),
    ];

    /// <summary>How long ice has held each member up.</summary>
    private readonly float[] delays = new float[members.Count];
    private float clock;

    public override void Begin(Blackboard board)
    {
        clock = 0;
        Array.Clear(delays);
    }

    public override bool Step(Blackboard board)
    {
        var elapsed = Time.Delta * MathF.Sqrt(board.Get<float>(LE_ObjectGroupBT.PaceVariable) / PaceOfFormations);
        clock += elapsed;
        SkipLull();
        for (var i = 0; i < members.Count; i++)
            Lead(i, elapsed);
        return false;
    }

    private static Spline Through(Vector2[] points) => new(points, PathType.CatmullRom);

    /// <summary>When all that have come are beaten, the next come at once.</summary>
    private void SkipLull()
    {
        var soonest = float.MaxValue;
        for (var i = 0; i < members.Count; i++)
        {
            if (!members[i].Holder.IsFinished)
                soonest = Math.Min(soonest, members[i].Flight.Time);
        }
        if (soonest < float.MaxValue)
            clock = Math.Max(clock, soonest);
    }

    private void Lead(int index, float elapsed)
    {
        var (holder, flight) = members[index];
        if (clock < flight.Time)
            return;

        holder.SetUpReadyToMove();
        var (route, round) = (routes[index], rounds[index]);
        var speed = flight.Holds ? ArrivalSpeed : flight.Speed;
        delays[index] += elapsed * (1 - holder.Pace);
        var flying = clock - flight.Time - delays[index];
        var flown = flying * speed + Math.Min(flying, Flight.DartSeconds) * (Flight.DartSpeed - speed);
        var timeSinceArrival = (flown - route.Length) / speed;
        var place =
            round != null && timeSinceArrival > 0
                ? round.PositionAt(timeSinceArrival * flight.Speed % round.Length)
                : route.PositionAt(flown);

        holder.MoveGuilderToPosition(origin.ToWorld(place));
        if (timeSinceArrival > 0 && !flight.Holds)
            holder.SetUpDieEnemy();
    }
}
