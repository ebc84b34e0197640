namespace Vortelin.Content;

/// <summary>The pieces that bullets, explosions and effects are put together from.</summary>
public static class WeaponParts
{
    /// <summary>A drawing on a child of its own, with its longer side at a size.</summary>
    public static SpriteRenderer Picture(Node parent, string path, float size, SortingLayer layer, float spin = 0)
    {
        var picture = parent.AddChild("Picture").Attach(new SpriteRenderer(path, layer));
        if (picture.Sprite is { WorldSize: var own })
            picture.Size = own * (size / MathF.Max(own.X, own.Y));
        if (spin != 0)
            picture.Node.Attach(Spin(spin));
        return picture;
    }

    /// <summary>A round hit area on a child, which is where targets expect it.</summary>
    public static CircleCollider HitArea(Node parent, float radius, bool isFoe = false, string? tag = null)
    {
        var area = parent.AddChild("HitArea");
        area.Tag = tag ?? (isFoe ? Tags.BulletOfEnemy : Tags.BulletOfPlayer);
        return area.Attach(
            new CircleCollider { Radius = radius, Layer = isFoe ? Layers.BulletOfEnemy : Layers.BulletOfPlayer }
        );
    }

    /// <summary>Emitters on a child of their own, scaled to a size.</summary>
    public static Node Particles(Node parent, float size, params ReadOnlySpan<ParticleEmitter> emitters)
    {
        var holder = parent.AddChild("Particles");
        holder.Scale = new Vector2(size);
        foreach (var emitter in emitters)
            holder.Attach(emitter);
        return holder;
    }

    /// <summary>A drawing that pops up once, and shrinks away.</summary>
    public static ParticleEmitter Pop(string path, float size, float seconds) =>
        new()
        {
            Sprite = Sprite.Load(path),
            SortingLayer = SortingLayer.Effect,
            SortingOrder = 1,
            IsWorldSpace = false,
            Burst = 1,
            StartSpeed = 0,
            StartSize = size,
            StartLifetime = seconds,
            StartRotation = (0, 360),
            SizeOverLife = Curve.Smooth((0, 0.5f), (0.25f, 1), (0.6f, 0.9f), (1, 0)),
        };

    /// <summary>Motes that keep being left behind in the world.</summary>
    public static ParticleEmitter Motes(Color color, float size, float perSecond = 30) =>
        new()
        {
            Sprite = Sprite.Load("Effects/Particles/dot"),
            SortingLayer = SortingLayer.BulletOfPlayer,
            SortingOrder = -1,
            Rate = perSecond,
            Spread = 180,
            StartSpeed = (0.1f, 0.5f),
            StartSize = (size * 0.6f, size),
            StartLifetime = 0.35f,
            StartColor = color,
            SizeOverLife = Curve.Linear((0, 1), (1, 0)),
        };

    /// <summary>Turns its node in game time, each instance at a slightly different pace.</summary>
    public static RandomRotationOnEnable Spin(float degreesPerSecond) =>
        new()
        {
            speed = degreesPerSecond,
            minRotation = 0.85f,
            maxRotation = 1.15f,
        };

    /// <summary>A square that is tested outside the physics: for pick-ups, and for a boomerang and its gun.</summary>
    public static MyCollider2D TouchBox(Node node, float size) =>
        node.Attach(new MyCollider2D { rect = new(0, 0, size, size) });
}
