namespace Vortelin.Playtest;

/// <summary>Every boss in the middle of its fight.</summary>
internal sealed class BossGallery : IGallerySection
{
    /// <summary>So tough that the fight lasts until the picture.</summary>
    private const int HpLevel = 2000;
    private const float UsualMoment = 6;

    /// <summary>Seconds into the fight, for bosses that are not at their best at the usual moment.</summary>
    private static readonly Dictionary<string, float> Moments = new()
    {
        ["MiniBoss05"] = 10.2f,
        ["MiniBoss04"] = 8.2f,
        ["MiniBoss10"] = 2.4f,
        ["MiniBoss11"] = 3.6f,
        ["Raid11"] = 3.6f,
        ["MiniBoss12"] = 3.2f,
        ["Raid12"] = 3.2f,
        ["MiniBoss14"] = 4.2f,
        ["Raid14"] = 4.2f,
        ["MiniBoss15"] = 3.2f,
        ["MiniBoss19"] = 3.2f,
        ["MiniBoss35"] = 3.2f,
        ["MiniBoss37"] = 2.7f,
        ["MiniBoss39"] = 3.6f,
        ["MiniBoss49"] = 3.1f,
        ["Boss03"] = 3.5f,
        ["Boss04"] = 8.5f,
        ["Boss05"] = 3.4f,
        ["Boss08"] = 29,
        ["Boss09"] = 2.9f,
    };

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        BossArena.Names.Select(name => new GalleryPicture($"boss-{name}", session => Show(session, name))
        {
            SettleTime = 0,
        });

    private static void Show(Session session, string name)
    {
        var battle = session.StartBattle(BossArena.PlanFor(name));
        battle.StopAllRoutines();
        var boss = BossArena.Summon(name, HpLevel);
        var moment = Time.Now + Moments.GetValueOrDefault(name, UsualMoment);
        session.Fight(
            () => Time.Now > moment && boss.subState != IEnemyController.SubState.hit,
            isInvulnerable: true,
            new() { UsesSkill = false }
        );

        // No hit flash in the frame of the picture.
        boss.canBeDamaged = false;
    }
}
