/*
 * Puts a steady, repeatable load on the engine to measure it by. Start brings up the game loop,
 * attaches the scene component, whose constructor fires the bullets, and then adds a grid of
 * enemies and one particle emitter. From then on OnPhysicsStep moves the bullets, looks for
 * overlaps with enemies and swaps spent bullets for new ones, so their number stays what Start was
 * given. Enemies sway by themselves in OnUpdate, which also fades the flash that a hit from the
 * physics step has set.
 */
using SkiaSharp;

namespace Vortelin.Playtest;

/// <summary>A crowded battle in the engine's own terms: pooled bullets that seek hits, enemies that flash, particles.</summary>
internal sealed class BenchScene : Component
{
    public const int EnemyCount = 60;
    public const int ParticleCount = 500;

    /// <summary>
    /// Both the enemies' colliders and the mask of the overlap query use this layer, so a bullet
    /// can only find enemies.
    /// </summary>
    private const int EnemyLayer = 1;
    private const int EnemiesInARow = 10;
    private const float BulletSpeed = 6;

    private static readonly Rect Field = Rect.FromCenter(Vector2.Zero, new Vector2(5.4f, 9.8f));
    private static readonly Sprite Shot = Oval(10, 24, SKColors.Gold);
    private static readonly Sprite Body = Oval(36, 36, SKColors.MediumPurple);
    private static readonly Sprite Wings = Oval(60, 16, SKColors.Indigo);
    private static readonly Template<SpriteRenderer> Bullet = new(
        "Bullet",
        node => node.Attach(new SpriteRenderer { Sprite = Shot, SortingLayer = SortingLayer.BulletOfPlayer })
    );

    private readonly Pool pool = Pool.Named("Bullets");
    /// <summary>
    /// One buffer serves all bullets in turn. Its contents count only right after a query that
    /// returned more than zero; older entries stay behind.
    /// </summary>
    private readonly Collider[] hits = new Collider[3];
    private readonly Node[] bullets;

    /// <summary>
    /// Field initialisers run before this body, so the pool exists when Fire needs it. The first
    /// bullets are spread over the full height, which gives the load its even shape from the start.
    /// </summary>
    private BenchScene(int bulletCount) =>
        bullets = [.. Enumerable.Range(0, bulletCount).Select(_ => Fire(Rng.Range(Field.Bottom, Field.Top)))];

    /// <summary>Ends any game that is running and starts this one.</summary>
    public static void Start(int bulletCount)
    {
        GameLoop.Start(new HostSettings { GivesMemoryBack = true });
        Node.Create("Bench").Attach(new BenchScene(bulletCount));
        // Integer division gives the row and the remainder the column. Enemy 0 lands at (0.05,
        // 0.97) and enemy 59 at (0.95, 0.77), as fractions of the field.
        for (var i = 0; i < EnemyCount; i++)
            AddEnemy(
                Field.PointAt(
                    new Vector2((i % EnemiesInARow + 0.5f) / EnemiesInARow, 0.97f - i / EnemiesInARow * 0.04f)
                )
            );
        AddParticles();
    }

    protected override void OnPhysicsStep()
    {
        // Iterating by reference lets a replacement be written straight into the array slot.
        foreach (ref var bullet in bullets.AsSpan())
        {
            bullet.Move(new Vector2(0, BulletSpeed * Time.Delta));
            var isHit = Physics.OverlapBox(bullet.Position, Shot.WorldSize, 0, hits, Physics.Mask(EnemyLayer)) > 0;
            if (isHit)
                hits[0].Node.Require<Enemy>().Hit();
            // A bullet is spent on its first hit, so only hits[0] flashes even when several
            // enemies overlap it.
            if (isHit || bullet.Position.Y > Field.Top)
            {
                // Releasing comes first so that the pool can reuse this node at once; the next
                // line then overwrites the slot, and no released bullet stays in the array.
                Pool.Release(bullet);
                // The random offset keeps bullets that were spent in the same step from returning
                // as one line.
                bullet = Fire(Field.Bottom + Rng.Range(0f, 0.5f));
            }
        }
    }

    private static void AddEnemy(Vector2 home)
    {
        var node = Scenes.Root.AddChild("Enemy", home);
        node.Attach(new SortingGroup { SortingLayer = SortingLayer.Enemy });
        node.Attach(new CircleCollider { Radius = 0.18f, Layer = EnemyLayer });
        var wings = node.AddChild("Wings").Attach(new SpriteRenderer { Sprite = Wings });
        var body = node.AddChild("Body").Attach(new SpriteRenderer { Sprite = Body });
        node.Attach(new Enemy(home, body, wings));
    }

    private static void AddParticles() =>
        Node.Create("Sparks")
            .Attach(
                new ParticleEmitter
                {
                    Sprite = Body,
                    SortingLayer = SortingLayer.Effect,
                    Additive = true,
                    Rate = 2 * ParticleCount,
                    MaxParticles = ParticleCount,
                    Spread = 360,
                    StartSpeed = (0.5f, 2.5f),
                    StartSize = (0.08f, 0.2f),
                    ColorOverLife = Gradient.Between(Color.White, Color.Orange.SetAlpha(0.1f)),
                }
            );

    private static Sprite Oval(float width, float height, SKColor color)
    {
        // Centred on the origin, so the sprite sits around its node: 10 by 24 spans -5 to 5 and
        // -12 to 12.
        var area = SKRect.Create(-width / 2, -height / 2, width, height);
        return Sprite.FromDrawing(
            area,
            canvas =>
            {
                using var paint = new SKPaint { Color = color, IsAntialias = true };
                canvas.DrawOval(area, paint);
            }
        );
    }

    private Node Fire(float y) => pool.Spawn(Bullet, new Vector2(Rng.Range(Field.Left, Field.Right), y));

    private sealed class Enemy(Vector2 home, Renderer body, Node wings) : Component
    {
        public void Hit() => body.FlashAmount = 1;

        protected override void OnUpdate()
        {
            var phase = (float)Time.Now + home.Y * 3;
            // Computed from home and not from the last position, so the sway can't drift.
            Position = home + new Vector2(0.2f * MathF.Sin(phase), 0);
            wings.Scale = new Vector2(0.9f + 0.1f * MathF.Sin(phase * 12), 1);
            // At 8 per second a full flash fades in an eighth of a second, unless another hit sets
            // it back to 1.
            body.FlashAmount = Maths.MoveTowards(body.FlashAmount, 0, 8 * Time.Delta);
        }
    }
}
