namespace Vortelin.Engine;

/// <summary>The sound of a room: echoes of what is played in it, to be added to that.</summary>
internal sealed class Room
{
    private const float Feedback = 0.72f;
    private const float Damping = 0.35f;

    /// <summary>Echo times in samples that share no factor, so that they blur into a room rather than ring.</summary>
    private static readonly int[] Delays = [1307, 1733, 2141, 2689, 3301];

    private readonly Echo[] echoes;

    /// <param name="spread">Samples added to each echo time. Two ears that differ hear a wide room.</param>
    public Room(int spread = 0) =>
        echoes = Array.ConvertAll(Delays, delay => new Echo { Line = new float[delay + spread] });

    public float Next(float sample)
    {
        float sum = 0;
        foreach (ref var echo in echoes.AsSpan())
        {
            ref float slot = ref echo.Line[echo.Place];
            echo.Damped = Maths.LerpUnclamped(slot, echo.Damped, Damping);
            slot = sample + echo.Damped * Feedback;
            echo.Place = echo.Place + 1 == echo.Line.Length ? 0 : echo.Place + 1;
            sum += echo.Damped;
        }
        return sum / echoes.Length;
    }

    private struct Echo
    {
        public float[] Line;
        public int Place;
        public float Damped;
    }
}
