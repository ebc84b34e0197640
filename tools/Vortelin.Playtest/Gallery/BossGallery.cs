namespace Vortelin.Playtest;

/// <summary>Every boss in the middle of its fight.</summary>
internal sealed class BossGallery : IGallerySection
{
    /// <summary>So tough that the fight lasts until the picture.</summary>
    private const int HpLevel = 2000;
    private const float UsualMoment = 6;

    /// <summary>Seconds into the fight, for bosses that are not at their best at the usual moment.</summary>
    private static readonly Dictionary<string, float> Moments = new() { ["MiniBoss05"] = 10.2f };

    public IEnumerable<GalleryPicture> Pictures =>
        BossArena.Names.Select(name => new GalleryPicture($"boss-{name}", session => Show(session, name))
        {
            SettleTime = 0,
        });

    private static void Show(Session session, string name)
    {
        var battle = session.StartBattle(BossArena.PlanFor(name));
        battle.StopAllRoutines();
        if (!BossArena.Exists(name))
            return;

        var boss = BossArena.Summon(name, HpLevel);
        var moment = Time.Now + Moments.GetValueOrDefault(name, UsualMoment);
        session.Fight(
            () => Time.Now > moment && boss.subState != IEnemyController.SubState.hit,
            isInvulnerable: true,
            new() { UsesSkill = false }
        );
    }
}
