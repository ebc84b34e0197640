/*
 * Steps the live particles once a frame and draws them. Step moves them and drops the dead, then
 * emits, and tests for hits last, so a newborn can strike in the frame of its birth. A particle
 * that is killed or strikes something stays in the array until the next Step, so Draw passes over
 * it.
 */
namespace Vortelin.Engine;

public sealed partial class ParticleEmitter
{
    public override void Draw(DrawList list)
    {
        if (Sprite is not { } sprite || Count == 0)
            return;

        var toWorld = IsWorldSpace ? Matrix3x2.Identity : Node.DrawnMatrix;
        var perArtPixel = 1 / MathF.Max(sprite.Size.X, sprite.Size.Y);
        var paint = Paint;
        var tint = paint.Color;
        foreach (ref readonly var particle in Particles)
        {
            if (particle.RemainingLifetime <= 0)
                continue;
            paint.Color = tint * particle.Color * (ColorOverLife?.Evaluate(particle.Age) ?? Color.White);
            list.Sprite(sprite, Placement(particle, perArtPixel) * toWorld, paint);
        }
    }

    // Late, so that particles leave from where the node stands after this frame's movement.
    protected override void OnLateUpdate()
    {
        if (Count > 0 || IsPlaying)
            Step((UsesRealTime ? Time.RealDelta : Time.Delta) * SimulationSpeed);
    }

    private void Step(float delta)
    {
        // Survivors are packed forward in place, which keeps them oldest first: if the second of
        // three dies, the third moves to index 1 and the count becomes 2.
        var kept = 0;
        foreach (ref var particle in Particles)
        {
            Move(ref particle, delta);
            if (particle.RemainingLifetime > 0)
                particles[kept++] = particle;
        }
        Count = kept;

        if (delta <= 0)
            return;
        EmitWhatIsDue(delta);
        if (CollisionMask != 0)
            Collide();
    }

    private void Move(ref Particle particle, float delta)
    {
        particle.RemainingLifetime -= delta;
        particle.Velocity.Y += particle.Fall * delta;
        // Dividing keeps a drag of zero or more from reversing the motion, however long the step:
        // drag 2 over 0.5 seconds halves the velocity.
        particle.Velocity /= 1 + Drag * delta;
        particle.Position += Travel(particle) * delta;
        particle.Rotation += particle.Spin * delta;
    }

    private Vector2 Travel(in Particle particle) =>
        Weave == null ? particle.Velocity : particle.Velocity + particle.Side * Weave.Evaluate(particle.Age);

    private float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Evaluate(particle.Age) ?? 1);

    private Matrix3x2 Placement(in Particle particle, float perArtPixel)
    {
        var size = SizeOf(particle);
        var (length, up) = (size, Vector2.UnitY);
        // A particle at rest has no direction to divide out, so it keeps pointing up.
        if ((FacesTravel || Stretch > 0) && Travel(particle) is var travel && travel.Length() is var speed and > 0)
            (length, up) = (size + speed * Stretch, travel / speed);
        if (particle.Rotation != 0)
            up = up.Rotated(particle.Rotation);

        // A 32 by 16 sprite of size 2 gets 2 / 32 units per art pixel, so it covers 2 by 1 before
        // any stretch.
        var across = -up.Perpendicular * (size * perArtPixel);
        var along = up * (length * perArtPixel);
        return new(across.X, across.Y, along.X, along.Y, particle.Position.X, particle.Position.Y);
    }

    private void Collide()
    {
        // By index, because a listener may emit or clear.
        for (var i = 0; i < Count; i++)
        {
            var point = IsWorldSpace ? particles[i].Position : Node.ToWorld(particles[i].Position);
            if (Physics.FirstInCircle(point, SizeOf(particles[i]) * CoreShare / 2, CollisionMask) is not { } struck)
                continue;

            // Marked before the listeners run, because one that emits may replace the array.
            particles[i].RemainingLifetime = 0;
            TellOfHit(struck.Node, point);
            if (struck.Body != null && struck.Body.Node != struck.Node)
                TellOfHit(struck.Body.Node, point);
        }
    }

    private void TellOfHit(Node node, Vector2 point)
    {
        // Activity is checked again before each component, since a listener may switch the node
        // off.
        for (var i = 0; node.IsActive && i < node.Components.Count; i++)
            (node.Components[i] as IParticleHit)?.OnParticleHit(this, point);
    }
}
