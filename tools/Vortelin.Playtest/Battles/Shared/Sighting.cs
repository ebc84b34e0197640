namespace Vortelin.Playtest;

/// <summary>Something that hurts, and where it is heading.</summary>
public readonly record struct Threat(Rect Box, Vector2 Velocity)
{
    public Threat After(float seconds) => this with { Box = Box.Moved(Velocity * seconds) };

    public float DistanceTo(Vector2 place) => Vector2.Distance(place, Box.Clamp(place));
}

/// <summary>One look at the field, at a moment of the game's time. The enemies are among the threats.</summary>
public sealed record Sighting(double Moment, List<Threat> Threats, List<Threat> Enemies)
{
    public const float Clearance = 0.35f;

    private const float LookAhead = 0.6f;
    private const float LookStep = 0.05f;
    private const float CostOfAHit = 60;

    /// <summary>How close flying to a place and staying there comes to being hit. What happens sooner weighs more.</summary>
    public float DangerOfMoving(Vector2 from, Vector2 to, float speed)
    {
        var danger = 0f;
        for (var time = LookStep; time <= LookAhead; time += LookStep)
        {
            var place = Vector2.MoveTowards(from, to, speed * time);
            foreach (var threat in Threats)
            {
                var gap = threat.After(time).DistanceTo(place);
                if (gap < Clearance)
                    danger += CostOfAHit * (1 - gap / Clearance) * LookStep / time;
            }
        }
        return danger;
    }
}
