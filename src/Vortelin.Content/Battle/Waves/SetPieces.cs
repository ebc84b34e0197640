/*
 * Registers small scenes in which each slot of an outer wave spawns a whole pattern wave instead
 * of a monster. Register lists the entries, with At and Awaited setting the time and the wait
 * flag, and Build makes one slot per entry. The pattern names must match what Troops registers,
 * monster kind then formation name, since Build looks them up under its folder.
 */
namespace Vortelin.Content;

/// <summary>Waves of waves, at "Waves/SetPieces/" and their name: a small scene that a map sets among its drawn waves.</summary>
public sealed class SetPieces : IContentModule
{
    public void Register()
    {
        Add("Heist", At(0, "Monster17/Lone"), At(1.5f, "Monster25/Solo"), At(2.5f, "Monster31/Vee"));
        // Times are on the piece's own clock, which an awaited entry stops: Gates halts it at 1.5,
        // so Arc at 1.7 follows 0.2 seconds after it runs again, however long the wait was.
        Add("PowderRun", At(0, "Monster21/Strafe"), Awaited(1.5f, "Monster31/Gates"), At(1.7f, "Monster06/Arc"));
        Add("KegParty", At(0, "Monster22/Vee"), At(0.7f, "Monster31/Wall"), At(2.5f, "Monster08/Funnel"));
        Add("Stampede", Awaited(0, "Monster08/Pincer"), At(0.2f, "Monster27/Pair"), At(2, "MonsterCS04/Stairs"));
        Add("Landslide", At(0, "Monster55/Couple"), At(2, "Monster07/Couple"), At(3.5f, "Monster32/Cross"));
        Add("Convoy", At(0, "Monster52/Funnel"), At(0.5f, "Monster17/Lone"), At(2, "Monster34/Pair"));
        Add("Haunting", At(0, "Monster30/Drift"), At(1, "Monster10/Couple"), At(4, "MonsterCS05/Flanks"));
        Add("Minefield", At(0, "Monster54/Wall"), Awaited(1.5f, "Monster53/Cross"), At(1.7f, "Monster48/Pair"));
        Add("Forge", At(0, "Monster22/Drift"), At(0.5f, "Monster58/Volley"), At(3.5f, "Monster31/Coil"));
        Add("Vigil", At(0, "Monster45/Sentry"), At(1, "Monster53/Coil"), At(4, "Monster46/Pair"));
        Add("LastGuard", Awaited(0, "Monster52/Pincer"), At(0.2f, "Monster37/Sentry"), At(2, "Monster54/Wheel"));

        // The champions, with their retinues.
        Add(
            "ThornCourt",
            Awaited(0, "Monster32/Coil"),
            At(0.2f, "MiniBossMonster05/Sentry"),
            At(3, "Monster08/Funnel")
        );
        Add("HawkHunt", At(0, "MiniBossMonster01/Solo"), At(1.5f, "Monster01/Crescent"), At(6, "Monster22/Drift"));
        Add(
            "HawkAndThorn",
            At(0, "MiniBossMonster01/Solo"),
            At(2, "Monster01/Crescent"),
            At(5, "MiniBossMonster05/Patrol")
        );
    }

    private static Entry At(float time, string pattern) => new(time, pattern, IsAwaited: false);

    /// <summary>The piece's clock stands still until one of its patterns has ended.</summary>
    private static Entry Awaited(float time, string pattern) => new(time, pattern, IsAwaited: true);

    private static void Add(string name, params Entry[] entries) =>
        Catalog.Register("Waves/SetPieces/" + name, new Template<WaveController>(name, node => Build(node, entries)));

    private static WaveController Build(Node node, Entry[] entries)
    {
        var wave = node.Attach(new WaveController());
        // Slots keep the listed order. Nothing sorts them by time here, as WavePattern.Build does
        // with its flights, so the entries are listed from earliest to latest.
        foreach (var entry in entries)
        {
            var slot = new WaveContainer { time = entry.Time, waitUntilThisWaveFinish = entry.IsAwaited };
            // Placed at zero because the pattern's slots already carry their own positions; an
            // offset here would shift the whole formation.
            WavePattern.AddSlot(
                wave,
                node,
                slot,
                Catalog.Load<ITemplate>(Troops.PatternFolder + entry.Pattern),
                Vector2.Zero
            );
        }
        return wave;
    }

    private sealed record Entry(float Time, string Pattern, bool IsAwaited);
}
