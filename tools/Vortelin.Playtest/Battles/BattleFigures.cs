/*
 * Samples a running battle once a frame, sums what it sees over game time and turns the sums into
 * a line of averages. Observe drives it all: it takes the time since its last call, compares
 * hearts and enemies with those it saw then, and adds bullets, enemies, empty stretches and boss
 * fights weighted by that time. It has to be called steadily, since a gap between calls is charged
 * to whatever is on screen at its end.
 */
namespace Vortelin.Playtest;

/// <summary>Measures how full, how fair and how long a battle is, as it would look to a player.</summary>
internal sealed class BattleFigures
{
    /// <summary>The width of the box round the mount in which an enemy's body counts as touching it.</summary>
    private const float BodyReach = 0.5f;

    /// <summary>
    /// A buffer shared by the overlap queries. Only the counts they return are used, and its
    /// contents are not read.
    /// </summary>
    private readonly Collider[] found = new Collider[512];
    /// <summary>
    /// A fight leaves this map when its boss falls but stays in the list of fights, which the
    /// report reads.
    /// </summary>
    private readonly Dictionary<IBossController, BossFight> fightsUnderWay = [];
    private readonly List<BossFight> fights = [];
    private readonly HashSet<IEnemyController> present = [];
    private readonly Dictionary<string, int> escaped = [];
    private readonly GamePlayManager battle;
    private readonly double start = Time.Now;
    private double last = Time.Now;
    private double seconds;
    private double emptySeconds;
    private double enemySeconds;
    private double lull;
    private double longestLull;
    private double bulletSeconds;
    private double? firstShot;
    private double? firstPowerUp;
    private int hits;
    private int collisions;

    public BattleFigures(GamePlayManager battle)
    {
        this.battle = battle;
        // Starting from the current loss keeps hearts lost earlier from being taken for a new hit.
        hits = battle.collectionInfo.healthLost;
    }

    /// <summary>Call before every frame.</summary>
    public void Observe()
    {
        var elapsed = Time.Now - last;
        last = Time.Now;
        // Game time that stands still adds nothing. The clock reading was already moved on above,
        // so time spent without a mount isn't charged to the first frame that has one.
        if (elapsed <= 0 || battle == null || battle.Mount is not { } mount)
            return;

        // Hits and escapes come before the check for play, so a heart lost or a monster gone while
        // the battle is ending still counts.
        CountHits(mount.Position);
        CountEscapes();
        if (!battle.IsPlaying || battle.IsEnding)
            return;
        var view = Rect.FromCenter(CameraController.CameraPosition, battle.MainCamera.Camera.ViewSize);
        var bullets = BulletsIn(view);
        bulletSeconds += bullets * elapsed;
        var enemies = Physics.OverlapBox(view.Center, view.Size, 0, found, Layers.EnemyMask);
        enemySeconds += enemies * elapsed;
        CountLull(elapsed, isEmpty: enemies == 0 && bullets == 0);
        // Null until the first bullet is seen, then fixed for good. The time runs from the
        // creation of this object, not from the start of play.
        firstShot ??= bullets > 0 ? Time.Now - start : null;
        firstPowerUp ??= Pools.Items.Node.GetInChildren<PowerUpController>() != null ? Time.Now - start : null;
        FollowBosses(elapsed, bullets);
    }

    public override string ToString()
    {
        var tally = battle.collectionInfo;
        var kills = 100f * tally.numEnemiesKilled / Math.Max(1, tally.totalNumberOfEnemies);
        var text =
            $"  {bulletSeconds / seconds:0.0} bullets, {enemySeconds / seconds:0.0} enemies, {kills:0}% killed, "
            + $"{100 * emptySeconds / seconds:0}% empty, at most {longestLull:0.0} s at once, "
            + $"first shot after {firstShot:0} s, first power-up after {firstPowerUp:0} s, "
            + $"{battle.collectionInfo.healthLost} hits ({collisions} collisions)";
        foreach (var fight in fights)
            text +=
                $"; {fight.Name} {(fight.HasFallen ? "fell after" : "stood for")} {fight.Seconds:0} s with {fight.BulletSeconds / fight.Seconds:0.0} bullets";
        if (escaped.Count > 0)
            text += "; got away: " + string.Join(", ", escaped.Select(kind => $"{kind.Value} {kind.Key}"));
        return text;
    }

    /// <summary>A boss's entrance and the quiet after the last enemy are no lulls, and not counted at all.</summary>
    private void CountLull(double elapsed, bool isEmpty)
    {
        // Empty time is only held back here and settled when something is on screen again, so a
        // stretch at the very end is never added.
        if (isEmpty)
        {
            lull += elapsed;
            return;
        }
        // A boss fight no longer than the gap began during it, so the gap was the entrance: 4 s
        // empty with a fight of 1 s is dropped, but with a fight of 20 s it counts as a lull. With
        // no fight under way the condition holds as well.
        var isEntrance =
            battle.waveManager.currentState == WaveManager.State.CreateWaveBoss
            && fightsUnderWay.Values.All(fight => fight.Seconds <= lull);
        if (!isEntrance)
        {
            seconds += lull;
            emptySeconds += lull;
            longestLull = Math.Max(longestLull, lull);
        }
        seconds += elapsed;
        lull = 0;
    }

    private int BulletsIn(Rect view)
    {
        var count = Physics.OverlapBox(view.Center, view.Size, 0, found, Layers.EnemyBulletMask);
        // Boss shots made of particles are counted one by one by position, on top of the colliders
        // found above.
        foreach (var trigger in Pools.Bosses.Node.GetAllInChildren<ParticleSystemTrigger>())
        {
            foreach (var particle in trigger.particleSystem.Particles)
                count += view.Contains(particle.Position) ? 1 : 0;
        }
        return count;
    }

    /// <summary>A heart lost while an enemy's body touches the mount is a collision, and any other is a shot.</summary>
    private void CountHits(Vector2 mount)
    {
        if (battle.collectionInfo.healthLost == hits)
            return;
        // Several hearts lost between two calls make one collision at most, as the total is caught
        // up in a single step.
        hits = battle.collectionInfo.healthLost;
        if (Physics.OverlapBox(mount, new(BodyReach), 0, found, Layers.EnemyMask) > 0)
            collisions++;
    }

    /// <summary>Who has left the battle alive. A pool may bring the same monster back, for another life.</summary>
    private void CountEscapes()
    {
        var enemies = battle.enemyContainer.listEnemies;
        // The missing enemies are copied to an array first, because the loop removes them from the
        // set that the query reads.
        foreach (var gone in present.Where(enemy => !enemies.Contains(enemy)).ToArray())
        {
            present.Remove(gone);
            // Those without hit points were killed, and monster bullets are no monsters, so
            // neither counts as an escape.
            if (gone != null && gone.hp > 0 && gone is IMonsterController and not MonsterBulletController)
                escaped[gone.Node.Name] = escaped.GetValueOrDefault(gone.Node.Name) + 1;
        }
        present.UnionWith(enemies);
    }

    private void FollowBosses(double elapsed, int bullets)
    {
        foreach (var boss in battle.enemyContainer.listEnemies.OfType<IBossController>())
        {
            // A fight is timed from the boss's first attack, not from its appearance.
            if (boss.state != IEnemyController.State.attack || fightsUnderWay.ContainsKey(boss))
                continue;
            fights.Add(fightsUnderWay[boss] = new(boss.Node.Name));
        }
        // A dictionary allows removal while it is being enumerated, but not adding, so new fights
        // are entered in the loop before.
        foreach (var (boss, fight) in fightsUnderWay)
        {
            if (boss == null || !boss.IsAlive)
            {
                fight.HasFallen = true;
                fightsUnderWay.Remove(boss!);
                continue;
            }
            fight.Seconds += elapsed;
            fight.BulletSeconds += bullets * elapsed;
        }
    }

    private sealed class BossFight(string name)
    {
        public string Name { get; } = name;
        public double Seconds { get; set; }
        public double BulletSeconds { get; set; }
        public bool HasFallen { get; set; }
    }
}
