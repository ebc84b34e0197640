namespace Vortelin.Content;

/// <summary>What all the bones of a creature move by in one frame.</summary>
/// <param name="Beat">Wing beats so far.</param>
/// <param name="Blink">1 while the eyes are shut.</param>
internal readonly record struct RigMoment(float Beat, float Blink, Pose Pose);

internal sealed partial class Bone
{
    /// <summary>Takes the piece's art pixels to its parent's.</summary>
    /// <param name="moment">The creature's beat and pose.</param>
    /// <param name="isMirrored">The parent is shown flipped.</param>
    /// <param name="extra">What a clip adds to this piece.</param>
    public Matrix3x2 Placement(in RigMoment moment, bool isMirrored, PieceControl? extra)
    {
        var isOnRight = isDrawnRight ^ IsTwin ^ isMirrored;
        var limbs = isOnRight ? moment.Pose.RightLimbs : moment.Pose.LeftLimbs;
        var (lift, scale, offset) = Move(moment, limbs);
        if (extra != null)
            (scale, offset) = (scale * extra.Scale, offset + extra.Offset);

        var placement = Matrix3x2.CreateScale(scale);
        placement *= Matrix3x2.CreateRotation((isDrawnRight ? lift : -lift) * Maths.DegreesToRadians);
        placement.Translation = offset;
        if (IsTwin)
            placement *= Matrix3x2.CreateScale(-1, 1);
        placement.Translation += motion == Motion.Orbit ? Orbited(moment.Beat) : joint;
        return placement;
    }

    public float Opacity(float beat) => motion == Motion.Pulse ? 0.85f + 0.15f * Wave(beat, 0.35f) : 1;

    private (float Lift, Vector2 Scale, Vector2 Offset) Move(in RigMoment moment, float limbs)
    {
        var (beat, pose) = (moment.Beat, moment.Pose);
        var (one, none) = (Vector2.One, Vector2.Zero);
        return motion switch
        {
            Motion.Flap => Flap(beat, limbs),
            Motion.Swing => (6 * amount * Wave(beat, 1, lag: 0.2f) + 35 * amount * limbs, one, none),
            Motion.Paddle => (7 * amount * Wave(beat, 0.5f, lag: IsTwin ? 0.5f : 0), one, none),
            Motion.Sway => (9 * amount * Wave(beat, 0.5f, lag: 0.15f), one, none),
            Motion.Nod => (2 * amount * Wave(beat, 0.25f), one, new(0, 1.5f * amount * Wave(beat, 1, lag: 0.65f))),
            Motion.Blink => (0, new(1, 1 - 0.8f * Maths.Clamp01(moment.Blink + pose.Squint)), none),
            Motion.Open => (0, one + new Vector2(0.15f, 0.8f) * (amount * pose.Mouth), none),
            Motion.Flicker => (
                4 * Wave(beat, 1.7f),
                one + new Vector2(-0.06f, 0.1f) * (amount * Wave(beat, 2.6f)),
                none
            ),
            Motion.Pulse => (0, one * (1 + 0.05f * amount * Wave(beat, 0.35f)), none),
            Motion.Hover => (0, one, new(0, amount * (4 * Wave(beat, 0.5f) + 16 * limbs))),
            Motion.Spin => (360 * Cycles(beat, 0.1f), one, none),
            _ => (0, one, none),
        };
    }

    /// <summary>The wing foreshortens a little after it turns, which reads as depth; a held pose calms the beat.</summary>
    private (float, Vector2, Vector2) Flap(float beat, float limbs)
    {
        var strength = amount * (1 - 0.7f * Maths.Clamp01(MathF.Abs(limbs)));
        var width = 1 - 0.09f * strength * (1 + Wave(beat, 1, lag: 0.3f));
        return (14 * strength * Wave(beat, 1) + 24 * limbs, new(width, 1), Vector2.Zero);
    }

    /// <summary>Round the parent's pivot, staying upright.</summary>
    private Vector2 Orbited(float beat) => joint.Rotated(360 * Cycles(beat, 0.14f));

    private float Cycles(float beat, float perBeat) => beat * perBeat * rate + phase;

    private float Wave(float beat, float perBeat, float lag = 0) => float.SinPi(2 * (Cycles(beat, perBeat) - lag));
}
