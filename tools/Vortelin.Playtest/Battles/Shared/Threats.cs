using Vortelin.Content;

namespace Vortelin.Playtest;

/// <summary>What the <see cref="Bot"/> sees that could hurt the mount, and where it is heading.</summary>
public sealed class Threats
{
    private const float Clearance = 0.35f;
    private const float LookAhead = 0.6f;
    private const float LookStep = 0.05f;
    private const float CostOfAHit = 60;

    /// <summary>Anything faster has been put somewhere else, not moved.</summary>
    private const float TopSpeed = 25;

    private readonly Collider[] found = new Collider[512];
    private readonly List<(Rect Box, Vector2 Velocity)> moving = [];
    private Dictionary<Collider, Vector2> seen = [];
    private Dictionary<Collider, Vector2> seenBefore = [];
    private double lastLook;

    /// <summary>Where the enemies in view are.</summary>
    public List<Vector2> Enemies { get; } = [];

    public void Observe(Rect view)
    {
        var elapsed = (float)(Time.Now - lastLook);
        (seen, seenBefore, lastLook) = (seenBefore, seen, Time.Now);
        seen.Clear();
        moving.Clear();
        Enemies.Clear();

        var count = Physics.OverlapBox(view.Center, view.Size, 0, found, Layers.EnemyMask | Layers.EnemyBulletMask);
        foreach (var collider in found.AsSpan(0, count))
        {
            var box = collider.Bounds;
            var velocity = seenBefore.TryGetValue(collider, out var before) ? (box.Center - before) / elapsed : default;
            seen[collider] = box.Center;
            moving.Add((box, velocity.Length() < TopSpeed ? velocity : default));
            if (collider.Layer == Layers.Enemy)
                Enemies.Add(box.Center);
        }
        ObserveParticles();
        ObserveWarnings();
    }

    /// <summary>How close flying to a place and staying there comes to being hit. What happens sooner weighs more.</summary>
    public float DangerOfMoving(Vector2 from, Vector2 to, float speed)
    {
        var danger = 0f;
        for (var time = LookStep; time <= LookAhead; time += LookStep)
        {
            var place = Vector2.MoveTowards(from, to, speed * time);
            foreach (var (box, velocity) in moving)
            {
                var gap = Vector2.Distance(place, box.Moved(velocity * time).Clamp(place));
                if (gap < Clearance)
                    danger += CostOfAHit * (1 - gap / Clearance) * LookStep / time;
            }
        }
        return danger;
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
            .Where(line => line is { Node: { Name: BossWarnings.Lane, IsActive: true }, StartWidth: > Clearance });
        foreach (var lane in lanes)
        {
            var (from, to) = (lane.Points[0], lane.Points[^1]);
            if (!lane.UsesWorldSpace)
                (from, to) = (lane.Node.ToWorld(from), lane.Node.ToWorld(to));
            for (var along = 0f; along <= Vector2.Distance(from, to); along += lane.StartWidth / 2)
                moving.Add((Rect.FromCenter(Vector2.MoveTowards(from, to, along), new(lane.StartWidth)), Vector2.Zero));
        }
    }

    private void ObserveParticles()
    {
        foreach (var trigger in Pools.Bosses.Node.GetAllInChildren<ParticleSystemTrigger>())
        {
            foreach (var particle in trigger.particleSystem.Particles)
                moving.Add((Rect.FromCenter(particle.Position, new(particle.Size / 2)), particle.Velocity));
        }
    }
}
