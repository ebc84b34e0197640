namespace Vortelin.Content;

/// <summary>What several story bosses are put together from.</summary>
internal static class BossParts
{
    /// <summary>The share of a particle bullet's size that hits, so that a graze is a miss.</summary>
    private const float CoreShare = 0.38f;

    /// <summary>How far a particle bullet flies.</summary>
    private const float Range = 12;

    /// <summary>An emitter of bullets, on a child of a gun's node. Remote settings scale the speed, by 0.75 as a rule.</summary>
    public static BossParticleBulletTrigger Barrel(Node gun, Shot shot, float speed, int colliders = 30)
    {
        var node = gun.AddChild("Barrel");
        var bullets = new ParticleEmitter
        {
            Sprite = Sprite.Load(shot.SpritePath),
            SortingLayer = SortingLayer.BulletOfEnemy,
            IsGameplay = true,
            StartSize = shot.Size,
            StartSpeed = speed,
            StartLifetime = Range / speed,
            Spin = shot.Spin,
            FacesTravel = shot.Spin == 0,
        };
        return node.Attach(
            new BossParticleBulletTrigger
            {
                particleSystem = node.Attach(bullets),
                sizeColliderOfBullet = new(shot.Size * CoreShare),
                numParticle = colliders,
            }
        );
    }

    /// <summary>Streaks that are drawn in towards a point while the emitter plays.</summary>
    public static ParticleEmitter Gathering(Node point, string palette, float radius)
    {
        const float seconds = 0.35f;
        var streaks = Emitters.Sparks(Paints.ColorOf(palette), count: 0);
        (streaks.Rate, streaks.Radius, streaks.StartSpeed) = (60, radius, -radius / seconds);
        (streaks.Drag, streaks.StartLifetime, streaks.PlaysOnEnable) = (0, seconds, false);
        return point.AddChild("Gathering").Attach(streaks);
    }

    extension(BossBuilder boss)
    {
        /// <summary>A point of the drawing, in its units at size 1. It flips with the figure.</summary>
        public Node Point(string name, float x, float y) =>
            boss.Figure.AddChild(name, new Vector2(x, y) * boss.Row.size);

        /// <summary>The warning of a dash straight down, as wide as the boss.</summary>
        public Node DashLane() => BossWarnings.AddLane(boss.Node, new(0, -Guns.FullRange), boss.HitArea.Size.X);

        /// <summary>Fires a further gun some seconds into a clip that the boss already has.</summary>
        public void Accompany(string clip, float at, GunController gun) =>
            boss.Rig.Animator.Clips.First(candidate => candidate.Name == clip).Event(at, gun.SetUpShot);

        /// <summary>The clip with which it appears out of thin air.</summary>
        public Clip Arrives() => boss.Rig.Recover(StoryBossController.ArriveState, Gesture.Vanish, seconds: 0.3f);
    }
}
