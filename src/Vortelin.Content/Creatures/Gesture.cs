/*
 * Holds the creature actions as pairs of poses, and At turns a pair into one pose for a moment of
 * the action. Each preset fills only the fields that leave rest; the others stay 0, and that is
 * why default can serve as the rest pose at both ends. At blends rest into WindUp, WindUp into
 * Strike and Strike back into rest, one beat for each. At beat 1.5 Shoot is halfway between its
 * poses: Squash goes from -0.08 to 0.14 and gives 0.03. Neither At nor Pose.Lerp clamps, so beats
 * outside 0 to 3 overshoot the poses instead of holding rest.
 */
namespace Vortelin.Content;

/// <summary>The two poses of an action: the one that announces it and the one in which it lands.</summary>
public sealed record Gesture(Pose WindUp, Pose Strike)
{
    /// <summary>Draws breath and spits.</summary>
    public static readonly Gesture Shoot = new(
        new()
        {
            Swell = 0.1f,
            Squash = -0.08f,
            Limbs = 0.6f,
            Squint = 0.5f,
            Glow = 0.2f,
        },
        new()
        {
            Forward = -0.06f,
            Squash = 0.14f,
            Limbs = -0.5f,
            Mouth = 1,
        }
    );

    /// <summary>Backs off and darts at its foes.</summary>
    public static readonly Gesture Lunge = new(
        new()
        {
            Forward = -0.12f,
            Squash = 0.14f,
            Limbs = 0.8f,
            Squint = 0.4f,
            Tremble = 0.3f,
        },
        new()
        {
            Forward = 0.2f,
            Squash = -0.16f,
            Limbs = 1,
            Mouth = 0.7f,
        }
    );

    /// <summary>Rears up and comes down hard.</summary>
    public static readonly Gesture Slam = new(
        new()
        {
            Lift = 0.16f,
            Squash = -0.12f,
            Limbs = 1.2f,
        },
        new()
        {
            Lift = -0.08f,
            Squash = 0.24f,
            Limbs = -0.8f,
            Squint = 1,
            Tremble = 0.6f,
        }
    );

    /// <summary>Gathers light and lets it go: spells, summons, beams.</summary>
    public static readonly Gesture Cast = new(
        new()
        {
            Swell = -0.06f,
            Limbs = -0.6f,
            Squint = 1,
            Glow = 0.28f,
            Tremble = 0.4f,
        },
        new()
        {
            Lift = 0.05f,
            Swell = 0.14f,
            Limbs = 1.2f,
            Mouth = 0.8f,
            Glow = 0.15f,
        }
    );

    /// <summary>
    /// Crouches with shut eyes, then swells with open ones. Mouth goes to 1.3, beyond the 1 that
    /// Pose calls wide open, so the blend passes fully open before the strike lands, at about beat
    /// 1.77, and falls back below it at about 2.23. Tremble is set only in the strike: it grows
    /// through the second beat, is 0.5 at beat 1.5, and dies away in the third.
    /// </summary>
    public static readonly Gesture Roar = new(
        new()
        {
            Squash = 0.12f,
            Swell = -0.05f,
            Limbs = -0.6f,
            Squint = 1,
        },
        new()
        {
            Swell = 0.18f,
            Squash = -0.06f,
            Limbs = 1,
            Mouth = 1.3f,
            Tremble = 1,
        }
    );

    /// <summary>Swings the limbs on the left of the screen.</summary>
    public static readonly Gesture ThrowLeft = new(
        new()
        {
            Tilt = -9,
            LeftLimbs = 1.4f,
            Squint = 0.4f,
        },
        new()
        {
            Tilt = 9,
            Forward = 0.05f,
            LeftLimbs = -1,
            Mouth = 0.6f,
        }
    );

    /// <summary>
    /// The mirror of ThrowLeft: Tilt changes sign and RightLimbs takes the place of LeftLimbs,
    /// while Squint, Forward and Mouth are equal. A change to one of the two belongs in the other
    /// as well, or the throws stop matching. Tilt counts counter-clockwise, so 9 leans away from
    /// the raised right side and -9 swings over to it; at beat 1.5 the tilt is 0 and RightLimbs is
    /// 0.2.
    /// </summary>
    public static readonly Gesture ThrowRight = new(
        new()
        {
            Tilt = 9,
            RightLimbs = 1.4f,
            Squint = 0.4f,
        },
        new()
        {
            Tilt = -9,
            Forward = 0.05f,
            RightLimbs = -1,
            Mouth = 0.6f,
        }
    );

    /// <summary>Curls up behind its limbs.</summary>
    public static readonly Gesture Guard = new(
        new()
        {
            Swell = -0.1f,
            Squash = 0.1f,
            Limbs = -1.2f,
            Squint = 1,
        },
        new() { Swell = 0.06f, Limbs = 0.5f }
    );

    /// <summary>A happy hop.</summary>
    public static readonly Gesture Cheer = new(
        new()
        {
            Lift = -0.04f,
            Squash = 0.16f,
            Limbs = -0.5f,
            Squint = 1,
        },
        new()
        {
            Lift = 0.16f,
            Squash = -0.1f,
            Limbs = 1,
            Mouth = 1,
        }
    );

    /// <summary>Shrinks to a wisp; for teleports.</summary>
    public static readonly Gesture Vanish = new(
        new()
        {
            Squash = 0.2f,
            Squint = 1,
            Glow = 0.4f,
        },
        new()
        {
            Squash = -0.7f,
            Swell = -0.5f,
            Glow = 1,
            Fade = 1,
        }
    );

    /// <summary>Shudders, swells and is gone.</summary>
    public static readonly Gesture Perish = new(
        new()
        {
            Squash = 0.15f,
            Limbs = 1,
            Mouth = 1,
            Squint = 1,
            Glow = 0.5f,
            Tremble = 1,
        },
        new()
        {
            Swell = 0.35f,
            Limbs = 1,
            Squint = 1,
            Glow = 1,
            Fade = 1,
        }
    );

    /// <summary>The pose at a beat: 0 is rest, 1 the wind-up, 2 the strike and 3 rest again.</summary>
    public Pose At(float beat) =>
        beat switch
        {
            < 1 => Pose.Lerp(default, WindUp, beat),
            < 2 => Pose.Lerp(WindUp, Strike, beat - 1),
            _ => Pose.Lerp(Strike, default, beat - 2),
        };
}
