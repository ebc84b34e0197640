namespace Vortelin.Engine;

/// <summary>The sound of a room: echoes of what is played in it, to be added to that. A vector holds both ears.</summary>
internal sealed class Room
{
    private const float Feedback = 0.72f;
    private const float Damping = 0.35f;
    private const float Diffusion = 0.7f;

    /// <summary>Echo times in samples that share no factor, so that they don't ring together.</summary>
    private static readonly int[] EchoTimes = [1307, 1733, 2141, 2689, 3301];

    /// <summary>Times of a row of short loops that break each echo up into many. Without them a drum rattles.</summary>
    private static readonly int[] DiffuserTimes = [197, 409, 419, 499];

    private readonly Line[] echoes = Array.ConvertAll(EchoTimes, time => new Line(time));
    private readonly Line[] diffusers = Array.ConvertAll(DiffuserTimes, time => new Line(time));

    public Vector2 Next(Vector2 sample)
    {
        var sound = Vector2.Zero;
        // Each second echo reaches the right ear upside down. Two ears that differ hear a wide room.
        var side = Vector2.One;
        foreach (ref var echo in echoes.AsSpan())
        {
            ref var slot = ref echo.Next();
            echo.Damped = slot + (echo.Damped - slot) * Damping;
            slot = sample + echo.Damped * Feedback;
            sound += echo.Damped * side;
            side.Y = -side.Y;
        }
        sound /= echoes.Length;

        foreach (ref var diffuser in diffusers.AsSpan())
        {
            ref var slot = ref diffuser.Next();
            var late = slot;
            slot = sound + late * Diffusion;
            sound = late - slot * Diffusion;
        }
        return sound;
    }

    private struct Line(int time)
    {
        private readonly Vector2[] samples = new Vector2[time];
        private int place;

        public Vector2 Damped;

        /// <summary>What went in a whole round ago, and the place for what follows it.</summary>
        public ref Vector2 Next()
        {
            place = place + 1 == samples.Length ? 0 : place + 1;
            return ref samples[place];
        }
    }
}
