/*
 * Builds a Sighting from three sources: colliders of enemies and their bullets, particles of
 * bosses, and warning lanes. Colliders get their velocity from how far they moved since the
 * previous Observe, so one instance has to be kept and asked repeatedly; on its first look they
 * all count as still. Particles bring their own velocity and lanes have none. All three add to the
 * same list, but only colliders on the enemy layer also go into the list of enemies.
 */
using Vortelin.Content;

namespace Vortelin.Playtest;

/// <summary>What the <see cref="Bot"/> sees that could hurt the mount, and where it is heading.</summary>
public sealed class Threats
{
    /// <summary>Anything faster has been put somewhere else, not moved.</summary>
    private const float TopSpeed = 25;

    private readonly Collider[] found = new Collider[512];
    private List<Threat> moving = [];
    private Dictionary<Collider, Vector2> seen = [];
    private Dictionary<Collider, Vector2> seenBefore = [];
    private double lastLook;

    public Sighting Observe(Rect view)
    {
        // Has to be read before the next line overwrites lastLook. That line also swaps the two
        // dictionaries, so the last positions stay readable while the older dictionary is cleared
        // and filled again.
        var elapsed = (float)(Time.Now - lastLook);
        (seen, seenBefore, lastLook) = (seenBefore, seen, Time.Now);
        seen.Clear();
        // A new list each time, because the Sighting returned earlier still holds the previous
        // one.
        moving = [];
        List<Threat> enemies = [];

        var count = Physics.OverlapBox(view.Center, view.Size, 0, found, Layers.EnemyMask | Layers.EnemyBulletMask);
        foreach (var collider in found.AsSpan(0, count))
        {
            var box = collider.Bounds;
            var velocity = seenBefore.TryGetValue(collider, out var before) ? (box.Center - before) / elapsed : default;
            seen[collider] = box.Center;
            // With 0.02 s between looks, a move of 0.3 gives 15 and is kept, while 0.6 gives 30
            // and counts as still. Two looks at the same moment divide by zero, and the infinity
            // or NaN fails this comparison too.
            moving.Add(new(box, velocity.Length() < TopSpeed ? velocity : default));
            if (collider.Layer == Layers.Enemy)
                enemies.Add(moving[^1]);
        }
        ObserveParticles();
        ObserveWarnings();
        return new(Time.Now, moving, enemies);
    }

    /// <summary>A boss's warning lane counts as a row of obstacles. A thin line only shows an aim, and follows the mount.</summary>
    private void ObserveWarnings()
    {
        var bosses = GamePlayManager.instance.enemyContainer.listEnemies.OfType<IBossController>().ToList();
        if (bosses.Count == 0)
            return;
        var lanes = bosses
            .Select(boss => boss is MiniBoss37Controller toad ? toad.marker : boss.Node)
            .Append(Pools.Effects.Node)
            .SelectMany(node => node.GetAllInChildren<LineRenderer>())
            .Where(line =>
                line is { Node: { Name: BossWarnings.Lane, IsActive: true }, StartWidth: > Sighting.Clearance }
            );
        foreach (var lane in lanes)
        {
            var (from, to) = (lane.Points[0], lane.Points[^1]);
            if (!lane.UsesWorldSpace)
                (from, to) = (lane.Node.ToWorld(from), lane.Node.ToWorld(to));
            // Boxes stand half a width apart: a lane 4 long and 1 wide gets nine, at 0, 0.5 and so
            // on up to 4. The width filter above also keeps this step from being zero, which would
            // never end the loop.
            for (var along = 0f; along <= Vector2.Distance(from, to); along += lane.StartWidth / 2)
                moving.Add(
                    new(Rect.FromCenter(Vector2.MoveTowards(from, to, along), new(lane.StartWidth)), Vector2.Zero)
                );
        }
    }

    private void ObserveParticles()
    {
        foreach (var trigger in Pools.Bosses.Node.GetAllInChildren<ParticleSystemTrigger>())
        {
            foreach (var particle in trigger.particleSystem.Particles)
                moving.Add(new(Rect.FromCenter(particle.Position, new(particle.Size / 2)), particle.Velocity));
        }
    }
}
