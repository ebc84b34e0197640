/*
 * Places colliders, advances the engine by fixed steps and compares the notices that come out, or
 * puts questions to the physics queries directly. In the contact tests a Recorder on the listening
 * node writes into the test's own list, so an assertion checks the order and number of notices as
 * well as their kind. A default box or circle reaches 0.5 from its centre, and many distances here
 * lie just inside or just outside the sum of two such reaches.
 */
namespace Vortelin.Tests;

public sealed class CollisionTests : EngineTest
{
    private readonly List<string> notices = [];

    /// <summary>
    /// Two default shapes touch below a centre distance of 0.5 + 0.5 = 1, so 0.9 meets and 1.1 does
    /// not. The collider sits on a child, yet the notices must arrive at the node that has the
    /// body. Stepping twice after the move shows that the exit is not repeated.
    /// </summary>
    [Fact]
    public void A_contact_enters_stays_and_exits_at_the_body_of_a_child_collider()
    {
        var enemy = Listener("Enemy", withBody: true);
        enemy.Node.AddChild("Hitbox").Attach(new BoxCollider());
        var shot = Place("Shot", 0.9f, new CircleCollider());
        Steps(2);
        shot.Position = new(1.1f, 0);
        Steps(2);
        Assert.Equal(["Enemy enter Shot", "Enemy stay Shot", "Enemy exit Shot"], notices);
    }

    [Fact]
    public void Switching_a_collider_off_and_on_gives_an_exit_and_then_a_fresh_enter()
    {
        Listener("Aura", withBody: true).Node.Attach(new CircleCollider());
        var visitor = Place("Visitor", 0, new BoxCollider());
        Steps(1);
        // Both switches fall between two steps, so the overlap looks unchanged at the next one.
        // The old contact must still end and a new one begin, instead of a stay.
        visitor.Enabled = false;
        visitor.Enabled = true;
        Steps(1);
        visitor.Node.Destroy();
        Steps(2);
        Assert.Equal(["Aura enter Visitor", "Aura exit Visitor", "Aura enter Visitor", "Aura exit Visitor"], notices);
    }

    [Fact]
    public void A_spent_bullet_hits_no_second_target()
    {
        var bullet = Place("Bullet", 0, new BoxCollider());
        foreach (var name in new[] { "First", "Second" })
        {
            var target = Listener(name, withBody: true);
            target.Node.Attach(new BoxCollider { Layer = 1 });
            // The first target to be told switches the bullet off while contacts are still being
            // handed out. The second target overlaps it too and must hear nothing, not even an
            // exit.
            target.Entered = () => bullet.Node.SetActive(false);
        }
        Physics.CollideOnly((0, 1));
        Steps(2);
        Assert.Equal(["First enter Bullet", "First exit Bullet"], notices);
    }

    [Fact]
    public void A_collider_that_changes_its_layer_meets_those_of_the_new_one()
    {
        Listener("Shield", withBody: true).Node.Attach(new BoxCollider { Layer = 1 });
        var shot = Place("Shot", 0, new BoxCollider { Layer = 2 });
        // The targets are on layer 1 and the bullet on the default layer 0, so they meet each
        // other, while the two overlapping targets do not.
        Physics.CollideOnly((0, 1));
        Steps(1);
        Assert.Empty(notices);

        // Nothing moves in this test: the layer alone turns the pair 0 and 1 on and, back at 2,
        // off again.
        shot.Layer = 0;
        Steps(1);
        shot.Layer = 2;
        Steps(2);
        Assert.Equal(["Shield enter Shot", "Shield exit Shot"], notices);
    }

    /// <summary>
    /// The wall's near face is at 0.8 - 0.5 = 0.3, which is the reported point. A solid pair gives
    /// one hit and neither stay nor exit, even when the wall is destroyed; the area is not solid
    /// and gives the full series.
    /// </summary>
    [Fact]
    public void Two_solid_colliders_report_once_where_they_meet_and_a_solid_one_still_enters_an_area()
    {
        Listener("Ball", withBody: true).Node.Attach(new CircleCollider { IsSolid = true });
        var wall = Place("Wall", 0.8f, new BoxCollider { IsSolid = true });
        var area = Place("Area", 0, new BoxCollider());
        Steps(2);
        area.Node.Destroy();
        wall.Node.Destroy();
        Steps(1);
        Assert.Equal(["Ball hits Wall at 0.3", "Ball enter Area", "Ball stay Area", "Ball exit Area"], notices);
    }

    [Fact]
    public void Colliders_without_a_body_do_not_meet()
    {
        Listener("Still", withBody: false).Node.Attach(new BoxCollider());
        Place("Other", 0, new BoxCollider());
        Steps(1);
        Assert.Empty(notices);
    }

    /// <summary>
    /// The query box is never turned. At 1.2 aside, upright boxes reach 0.5 + 0.5 = 1 and miss, but
    /// a corner turned towards the query reaches 0.71 + 0.5 = 1.21. At (0.9, 0.9) the centres are
    /// 1.27 apart on the diagonal, where the turned box shows a flat side and again only 1.21 is
    /// covered.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 0, 0, false)]
    [InlineData(1.2f, 0, 45, true)]
    [InlineData(0.9f, 0.9f, 0, true)]
    [InlineData(0.9f, 0.9f, 45, false)]
    public void Boxes_turn(float x, float y, float degrees, bool overlaps)
    {
        Place("Box", 0, new BoxCollider()).Node.Rotation = degrees;
        Assert.Equal(overlaps, Physics.OverlapBox(new(x, y), Vector2.One, 0, new Collider[1], Physics.AllLayers) == 1);
    }

    [Fact]
    public void Queries_honour_mask_buffer_and_distance()
    {
        var edge = Place("Edge", 8, new EdgeCollider { From = new(-1, -1), To = new(1, 1) });
        var circle = Place("Circle", 5, new CircleCollider());
        var box = Place("Box", 2, new BoxCollider { Layer = 3 });
        circle.Node.Scale = new(2);

        var hits = new RayHit[3];
        // The direction has length 2, yet the distances come out in world units, nearest first: 2
        // - 0.5 for the box, 5 - 1 for the circle scaled by two, and 8 where the edge crosses the
        // ray.
        Assert.Equal(3, Physics.Raycast(Vector2.Zero, new(2, 0), 20, hits, Physics.AllLayers));
        Assert.Equal(
            [(box, 1.5), (circle, 4), (edge, 8)],
            hits.Select(hit => (hit.Collider, Math.Round(hit.Distance, 3)))
        );
        // This ray starts inside the circle, which spans 4 to 6, and so hits at distance 0. The
        // next one ends at 3, before the circle, and its mask leaves out the box.
        Assert.Equal(0, Physics.Raycast(new(5.5f, 0), Vector2.Up, 1, Physics.Mask(0))?.Distance);
        Assert.Null(Physics.Raycast(Vector2.Zero, Vector2.Right, 3, Physics.Mask(0)));
        // Three colliders are in reach, but the count stops at the buffer's length.
        Assert.Equal(2, Physics.OverlapCircle(Vector2.Zero, 20, new Collider[2], Physics.AllLayers));
        Assert.Same(box, Physics.FirstInCircle(Vector2.Zero, 20, Physics.Mask(3)));
    }

    [Fact]
    public void A_body_falls_and_spins_until_it_sleeps()
    {
        var body = Node.Create("Rock")
            .Attach(
                new Body
                {
                    Velocity = new(2, 0),
                    AngularVelocity = 90,
                    GravityScale = 1,
                }
            );
        // Fifty steps make one second, so 2 units and 90 degrees per second can be read off
        // directly. The fifty steps after falling asleep must change nothing.
        Steps(50);
        body.Sleep();
        Steps(50);
        Assert.True(Vector2.Distance(new(2, -5), body.Position) < 0.01f);
        Assert.Equal(90, body.Node.Rotation, 0.01f);
    }

    private static void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            GameLoop.Step(Time.FixedDelta);
    }

    private static Collider Place(string name, float x, Collider collider) =>
        Scenes.Root.AddChild(name, new(x, 0)).Attach(collider);

    private Recorder Listener(string name, bool withBody)
    {
        var node = Node.Create(name);
        if (withBody)
            node.Attach(new Body());
        return node.Attach(new Recorder(notices));
    }

    private sealed class Recorder(List<string> notices)
        : Component,
            IContactEnter,
            IContactStay,
            IContactExit,
            ICollisionEnter
    {
        public Action? Entered { get; set; }

        public void OnContactEnter(Collider other)
        {
            // The note is written before the callback runs, so the enter stands first even if the
            // callback brings about an exit at once.
            notices.Add($"{Node.Name} enter {other.Node.Name}");
            Entered?.Invoke();
        }

        public void OnCollisionEnter(Collision collision) =>
            notices.Add($"{Node.Name} hits {collision.Other.Node.Name} at {collision.Point.X:0.##}");

        public void OnContactStay(Collider other) => notices.Add($"{Node.Name} stay {other.Node.Name}");

        public void OnContactExit(Collider other) => notices.Add($"{Node.Name} exit {other.Node.Name}");
    }
}
