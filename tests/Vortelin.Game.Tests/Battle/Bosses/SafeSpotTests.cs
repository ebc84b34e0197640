namespace Vortelin.Tests;

/// <summary>Holds the mount still where players like to hide.</summary>
public sealed class SafeSpotTests : BattleTest
{
    /// <summary>The seconds after which a hiding place counts as safe: longer than a fight should last.</summary>
    private const float Patience = 60;

    private static readonly Vector2[] HidingPlaces =
    [
        new(0, -3.5f),
        new(-2.55f, -4.5f),
        new(2.55f, -4.5f),
        new(-2.55f, 4.5f),
        new(2.55f, 4.5f),
    ];

    public static TheoryData<string> Bosses => [.. BossArena.Names];

    [Theory]
    [MemberData(nameof(Bosses))]
    public void No_place_is_safe_from_a_boss(string name)
    {
        StartEmptyBattle(BossArena.PlanFor(name));
        Mount.StopShooting();
        var boss = BossArena.Summon(name, hpLevel: 3000);
        RunUntil(() => boss.canBeDamaged);

        List<Vector2> safe = [];
        foreach (var place in HidingPlaces)
        {
            var hits = Tally.healthLost;
            for (var end = Time.Now + Patience; Time.Now < end && Tally.healthLost == hits; RunFrames(1))
            {
                Mount.hp = 3;
                Mount.Position = place;
            }
            if (Tally.healthLost == hits)
                safe.Add(place);
        }
        Assert.Empty(safe);
    }
}
