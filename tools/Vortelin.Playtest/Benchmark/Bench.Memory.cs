namespace Vortelin.Playtest;

// Long stretches of play: in a window, or without one and with a picture built now and then so that the sprites are
// rasterised too. That shows what the game itself holds. In a window the graphics driver's memory comes on top, and a driver
// that draws by software needs tens of megabytes more for some screens than for others.
internal static partial class Bench
{
    private const double Megabyte = 1 << 20;
    private const int FramesBetweenPictures = 20;
    private const int Samples = 10;
    private const int ScreensBetweenBattles = 12;
    private const float SecondsInAScreen = 3;
    private const float LongestBattle = 90;

    private static readonly int[] Maps = [4, 14, 29, 44, 59];
    private static readonly MenuPlace[] Places = Array.FindAll(MenuPlace.Everyday, place => place.Key is not null);

    /// <summary>Plays the same five maps in turn, with the menu between them.</summary>
    public static bool MeasureBattles(Arguments arguments, int battles) =>
        MeasureMemory(
            arguments,
            $"{battles} battles",
            (session, sample) =>
            {
                for (var battle = sample * battles / Samples; battle < (sample + 1) * battles / Samples; battle++)
                {
                    session.StartBattle(new() { Map = Maps[battle % Maps.Length] });
                    session.Fight(isInvulnerable: true);
                    session.Wait(3);
                }
            }
        );

    /// <summary>Goes through the menu's screens and a battle in turn. Samples are taken between rounds, which take minutes.</summary>
    public static bool MeasureEvening(Arguments arguments, int minutes)
    {
        var (place, battle, start) = (0, 0, 0.0);
        return MeasureMemory(
            arguments,
            $"{minutes} minutes of menus and battles",
            (session, sample) =>
            {
                if (sample == 0)
                    start = Time.RealNow;
                for (var end = start + 60.0 * minutes * (sample + 1) / Samples; Time.RealNow < end; )
                {
                    session.StartBattle(new() { Map = Maps[battle++ % Maps.Length] });
                    var endOfBattle = Time.RealNow + LongestBattle;
                    session.Fight(() => Time.RealNow > endOfBattle, isInvulnerable: true);
                    session.OpenMenu();
                    for (var visit = 0; visit < ScreensBetweenBattles; visit++)
                    {
                        Places[place++ % Places.Length].Open(session);
                        session.Wait(SecondsInAScreen);
                        session.Dismiss();
                    }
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
        using Session session = new(arguments);
        session.GiveMemoryBack();
        session.StartGame();
        var hasWindow = session.Host.HasWindow;
        using var atlas = new SpriteAtlas((_, _) => new NoTexture(), inBackground: true);
        var (list, frame) = (new DrawList(atlas), 0);
        session.Stepping += () =>
        {
            if (!hasWindow && frame++ % FramesBetweenPictures == 0)
                SceneDrawing.Build(list, 576, 1024);
        };
        session.OpenMenu(maps: 59, level: 50);

        List<(double Resident, double Live)> samples = [];
        for (var sample = 0; sample < Samples; sample++)
        {
            playUntilSample(session, sample);
            // In a window the game is left to collect its garbage itself, as it does for a player.
            samples.Add((Environment.WorkingSet / Megabyte, GC.GetTotalMemory(!hasWindow) / Megabyte));
        }

        Console.WriteLine(
            $"{what}, MB resident/live: {string.Join(' ', samples.Select(it => $"{it.Resident:0}/{it.Live:0.0}"))}"
        );
        var middle = samples[Samples / 2 - 1];
        // A window takes as much again for the software OpenGL of a machine without a graphics card.
        return Report("MB resident", samples.Max(sample => sample.Resident), budget: hasWindow ? 420 : 220)
            & Report("MB gained in the second half", samples[^1].Resident - middle.Resident, budget: 20)
            & (
                hasWindow
                || Report("MB of live objects gained in the second half", samples[^1].Live - middle.Live, budget: 3)
            );
    }
}
