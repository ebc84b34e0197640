/*
 * Checks how an emitter releases, steers, counts and collides its particles. All tests share one
 * gun set up in the constructor, whose particles fly at 2 units a second for 2 seconds along the
 * node's upward axis unless turned.
 */
namespace Vortelin.Tests;

public sealed class ParticleEmitterTests : EngineTest
{
    private readonly ParticleEmitter gun;

    public ParticleEmitterTests() =>
        gun = Node.Create("Gun")
            .Attach(
                new ParticleEmitter
                {
                    IsGameplay = true,
                    StartSpeed = 2,
                    StartLifetime = 2,
                }
            );

    [Fact]
    public void Bullets_leave_along_the_node_stay_in_the_world_and_keep_their_seeds()
    {
        // Turned by -90 degrees, up becomes right, so one second of flight ends at (2, 0). Moving
        // the gun afterwards must not drag its bullets along.
        gun.Node.Rotation = -90;
        gun.Emit(3);
        var seeds = gun.Particles.ToArray().Select(particle => particle.Seed).Distinct().ToArray();
        gun.Position = new(0, 5);
        gun.Kill(seeds[1]);
        RunSeconds(1);
        Assert.Equal([seeds[0], seeds[2]], gun.Particles.ToArray().Select(particle => particle.Seed));
        Assert.True(Vector2.Distance(new(2, 0), gun.Particles[0].Position) < 0.01f);
        RunSeconds(1.1f);
        Assert.Equal(0, gun.Count);
    }

    [Fact]
    public void Emits_burst_and_rate_for_its_duration()
    {
        (gun.Burst, gun.Rate, gun.Duration) = (5, 10, 1.02f);
        // The rate gives ten particles by 1.0 seconds, and the slight excess in the duration makes
        // sure the tenth is counted. At 1.55 none has reached its lifetime of 2.
        RunSeconds(1.55f);
        Assert.Equal(5 + 10, gun.Count);
    }

    [Fact]
    public void A_mirrored_weave_swings_the_other_way()
    {
        gun.Weave = Curve.Constant(1);
        gun.Emit();
        // A particle keeps the scale in force when it was emitted; if it were read live, both
        // would end on the same side.
        gun.WeaveScale = -1;
        gun.Emit();
        RunSeconds(1);
        Assert.Equal([-1, 1], gun.Particles.ToArray().Select(particle => Math.Round(particle.Position.X, 3)));
    }

    /// <summary>
    /// The box's near face is 0.5 closer than its centre: 0.2 or 0.4 aside. A particle is drawn
    /// with radius 1 * 0.5 / 2 = 0.25, so it hits only the former, and a core of half that, 0.125,
    /// misses it too.
    /// </summary>
    [Theory]
    [InlineData(0.7f, 1, 2)]
    [InlineData(0.7f, 0.5f, 0)]
    [InlineData(0.9f, 1, 0)]
    public void Each_colliding_particle_hits_once_and_only_where_it_is_drawn(float aside, float core, int hits)
    {
        var target = Scenes.Root.AddChild("Target", new(aside, 2)).Attach(new Target());
        target.Node.Attach(new BoxCollider { Layer = 2 });
        (gun.CollisionMask, gun.CoreShare) = (Physics.Mask(2), core);
        (gun.StartSize, gun.SizeOverLife) = (1, Curve.Constant(0.5f));
        gun.Emit(2);
        RunSeconds(1.5f);
        // By now the particles are at y 3, past the box, and still within their lifetime, so a
        // missing one was used up by its hit.
        Assert.Equal((hits, 2 - hits), (target.Hits, gun.Count));
    }

    private sealed class Target : Component, IParticleHit
    {
        public int Hits { get; private set; }

        public void OnParticleHit(ParticleEmitter emitter, Vector2 point) => Hits++;
    }
}
