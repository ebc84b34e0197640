namespace Vortelin.Content;

/// <summary>Moves a whole formation of the monsters that keep to their slots, and in the end takes it off the field.</summary>
internal static class Manoeuvres
{
    /// <summary>Time for the last monster to find its place.</summary>
    private const float FormingSeconds = 2;
    private const float Sway = 0.45f;
    private const float SwaySpeed = 0.8f;
    private const float AdvanceSpeed = 1.4f;
    private const float LeavingSpeed = 5;

    /// <param name="ranks">A child of the wave that holds all its slots.</param>
    public static void SetInMotion(WaveController wave, Node ranks, Formation formation)
    {
        var points = formation.Advances ? Advance() : SwayAndWithdraw(formation.Stay);
        var mover = ranks.Attach(
            new SplineMover
            {
                Path = WaypointPath.Create(wave.Node, "Manoeuvre", points),
                PathType = PathType.Linear,
                Speed = formation.Advances ? AdvanceSpeed : SwaySpeed,
            }
        );
        mover.OnWaypoint(points.Length - 2, () => mover.Speed = LeavingSpeed);
        foreach (var slot in wave.monsters.OfType<MonsterWithIntroPathContainer>())
            mover.OnLastWaypoint(slot.DestroyMonsterByTween);

        var delay = wave.monsters[^1].time + FormingSeconds;
        ranks.Attach(new StartSplineMoveOnEnable { splineMove = mover, delayToStart = delay });
    }

    private static Vector2[] SwayAndWithdraw(float seconds)
    {
        var swings = (int)(seconds * SwaySpeed / (2 * Sway));
        return [.. Enumerable.Range(0, swings).Select(i => new Vector2(SideOf(i) * Sway, 0)), new(0, Flight.Top)];
    }

    /// <summary>Across, a step down, and back across.</summary>
    private static Vector2[] Advance()
    {
        const int Steps = 7;
        const float Step = 0.9f;
        const float Reach = 0.7f;
        var corners = Enumerable
            .Range(0, 2 * Steps)
            .Select(i => new Vector2(SideOf(i / 2) * Reach, -(i + 1) / 2 * Step));
        return [.. corners, new(0, Flight.Bottom - Flight.Top)];
    }

    private static int SideOf(int swing) => swing % 2 * 2 - 1;
}
