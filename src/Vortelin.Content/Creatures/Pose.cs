namespace Vortelin.Content;

/// <summary>How a creature departs from its rest. Every value is 0 at rest; lengths are shares of its height.</summary>
public readonly record struct Pose
{
    /// <summary>Towards its foes.</summary>
    public float Forward { get; init; }

    /// <summary>Up the screen.</summary>
    public float Lift { get; init; }

    /// <summary>Wider and flatter; below 0, taller and thinner.</summary>
    public float Squash { get; init; }

    /// <summary>Larger all round; -1 is nothing.</summary>
    public float Swell { get; init; }

    /// <summary>Degrees counter-clockwise.</summary>
    public float Tilt { get; init; }

    /// <summary>Wings, arms and ears on the left of the screen: 1 is raised, -1 thrust down.</summary>
    public float LeftLimbs { get; init; }

    public float RightLimbs { get; init; }

    /// <summary>Sets both sides.</summary>
    public float Limbs
    {
        init => (LeftLimbs, RightLimbs) = (value, value);
    }

    /// <summary>1 is wide open.</summary>
    public float Mouth { get; init; }

    /// <summary>1 shuts the eyes.</summary>
    public float Squint { get; init; }

    /// <summary>1 is all white.</summary>
    public float Glow { get; init; }

    /// <summary>1 is a hard shiver.</summary>
    public float Tremble { get; init; }

    /// <summary>1 is invisible.</summary>
    public float Fade { get; init; }

    public static Pose Lerp(in Pose from, in Pose to, float share) =>
        new()
        {
            Forward = float.Lerp(from.Forward, to.Forward, share),
            Lift = float.Lerp(from.Lift, to.Lift, share),
            Squash = float.Lerp(from.Squash, to.Squash, share),
            Swell = float.Lerp(from.Swell, to.Swell, share),
            Tilt = float.Lerp(from.Tilt, to.Tilt, share),
            LeftLimbs = float.Lerp(from.LeftLimbs, to.LeftLimbs, share),
            RightLimbs = float.Lerp(from.RightLimbs, to.RightLimbs, share),
            Mouth = float.Lerp(from.Mouth, to.Mouth, share),
            Squint = float.Lerp(from.Squint, to.Squint, share),
            Glow = float.Lerp(from.Glow, to.Glow, share),
            Tremble = float.Lerp(from.Tremble, to.Tremble, share),
            Fade = float.Lerp(from.Fade, to.Fade, share),
        };
}
