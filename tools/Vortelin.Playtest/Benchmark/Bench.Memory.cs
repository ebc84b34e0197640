namespace Vortelin.Playtest;

// Long stretches of play, with a picture built now and then so that the sprites are rasterised too.
internal static partial class Bench
{
    private const double Megabyte = 1 << 20;
    private const int FramesBetweenPictures = 20;
    private const int Samples = 10;

    /// <summary>Plays the same five maps in turn, with the menu between them.</summary>
    public static bool MeasureBattles(Arguments arguments, int battles)
    {
        int[] maps = [4, 14, 29, 44, 59];
        return MeasureMemory(
            arguments,
            $"{battles} battles",
            (session, sample) =>
            {
                for (var battle = sample * battles / Samples; battle < (sample + 1) * battles / Samples; battle++)
                {
                    session.StartBattle(new() { Map = maps[battle % maps.Length] });
                    session.Fight(isInvulnerable: true);
                    session.Wait(3);
                }
            }
        );
    }

    public static bool MeasureEndless(Arguments arguments, int minutes) =>
        MeasureMemory(
            arguments,
            $"{minutes} minutes of endless mode",
            (session, sample) =>
            {
                if (sample == 0)
                    session.StartBattle(LateBattle with { Mode = GameSetting.GamePlayMode.Endless });
                var end = Time.RealNow + 60.0 * minutes / Samples;
                session.Fight(() => Time.RealNow > end, isInvulnerable: true);
            }
        );

    private static bool MeasureMemory(Arguments arguments, string what, Action<Session, int> playUntilSample)
    {
        using var session = new Session(arguments).StartGame();
        using var atlas = new SpriteAtlas((_, _) => new NoTexture(), inBackground: true);
        var (list, frame) = (new DrawList(atlas), 0);
        session.Stepping += () =>
        {
            if (frame++ % FramesBetweenPictures == 0)
                SceneDrawing.Build(list, 576, 1024);
        };
        session.OpenMenu(maps: 59, level: 50);

        List<(double Resident, double Live)> samples = [];
        for (var sample = 0; sample < Samples; sample++)
        {
            playUntilSample(session, sample);
            samples.Add((Environment.WorkingSet / Megabyte, GC.GetTotalMemory(forceFullCollection: true) / Megabyte));
        }

        Console.WriteLine(
            $"{what}, MB resident/live: {string.Join(' ', samples.Select(it => $"{it.Resident:0}/{it.Live:0.0}"))}"
        );
        return Report("MB resident", samples.Max(sample => sample.Resident), budget: 400)
            & Report(
                "MB of live objects gained in the second half",
                samples[^1].Live - samples[Samples / 2 - 1].Live,
                3
            );
    }
}
