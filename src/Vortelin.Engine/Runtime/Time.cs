namespace Vortelin.Engine;

/// <summary>The times of the current frame, in seconds.</summary>
public static class Time
{
    /// <summary>The length of a physics step in scaled time.</summary>
    public const float FixedDelta = 0.02f;

    /// <summary>Sums of frame times fall just short of round figures; this much short still counts as reached.</summary>
    public const double Tolerance = 1e-5;

    /// <summary>After a hitch the game slows down rather than leaps.</summary>
    private const float LongestFrame = 0.1f;

    private const float Smoothing = 0.2f;

    private static float frameDelta;
    private static double unsteppedTime;

    /// <summary>How fast game time passes; 0 stops it, and the physics steps with it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>The scaled time since the last frame; within a physics step, the step's length.</summary>
    public static float Delta => InPhysicsStep ? FixedDelta : frameDelta;

    /// <summary>The time since the last frame, whatever the time scale.</summary>
    public static float RealDelta { get; private set; }

    /// <summary><see cref="Delta"/> averaged over the last few frames.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>The scaled time since the game started.</summary>
    public static double Now { get; private set; }

    /// <summary>The real time since the game started, hitches included.</summary>
    public static double RealNow { get; private set; }

    public static int FrameCount { get; private set; }

    public static int StepCount { get; private set; }

    public static bool InPhysicsStep { get; private set; }

    /// <summary>How far this frame lies between the last physics step (0) and the next (1).</summary>
    public static float StepBlend => Maths.Clamp01((float)(unsteppedTime / FixedDelta));

    internal static void BeginFrame(float elapsed)
    {
        FrameCount++;
        RealNow += elapsed;
        RealDelta = Math.Min(elapsed, LongestFrame);
        frameDelta = RealDelta * Scale;
        SmoothDelta = Maths.Lerp(SmoothDelta, frameDelta, Smoothing);
        Now += frameDelta;
        unsteppedTime += frameDelta;
    }

    /// <summary>Enters the next physics step if one is due, else leaves the last.</summary>
    internal static bool NextPhysicsStep()
    {
        InPhysicsStep = unsteppedTime + Tolerance >= FixedDelta;
        if (InPhysicsStep)
        {
            unsteppedTime -= FixedDelta;
            StepCount++;
        }
        return InPhysicsStep;
    }

    internal static void Reset()
    {
        Scale = 1;
        frameDelta = RealDelta = SmoothDelta = 0;
        unsteppedTime = Now = RealNow = 0;
        FrameCount = StepCount = 0;
        InPhysicsStep = false;
    }
}
