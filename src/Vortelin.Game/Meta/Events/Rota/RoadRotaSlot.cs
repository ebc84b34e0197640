namespace Vortelin.Game;

/// <summary>The gifted road on the rota. Its value is a calendar of seasons.</summary>
public sealed class RoadRotaSlot : RotaSlot
{
    /// <summary>The trees and titles, taken in turn; the rota adds the season's number and dates.</summary>
    public required List<FortuneTreeSeasonConfig> turns;

    /// <summary>
    /// The road goes by the game clock, which can be on another day than the device, so the neighbours come too.
    /// </summary>
    protected override string Describe(Run run) =>
        ServiceJson.Write(new[] { SeasonOf(Shift(run, -1)), SeasonOf(run), SeasonOf(Shift(run, 1)) });

    private Run Shift(Run run, int periods) =>
        new(run.Number + periods, run.Start.AddDays(periods * periodDays), run.End.AddDays(periods * periodDays));

    private FortuneTreeSeasonConfig SeasonOf(Run run)
    {
        var turn = TurnOf(turns, run);
        return new FortuneTreeSeasonConfig
        {
            Season = run.Number + 1,
            TreeID = turn.TreeID,
            timeStart = ToText(run.Start),
            timeEnd = ToText(run.End),
            AliasTitle = turn.AliasTitle,
            AliasDesc = turn.AliasDesc,
        };
    }
}
