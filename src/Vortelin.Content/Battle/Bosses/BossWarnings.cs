/*
 * Makes the smoke, the charge flash, the landing mark and the warning lines that announce a boss's
 * moves. Lines come from AddLine, which gives them one look and one node name; AddLane then fixes
 * a line to a node, while MoveWarnZone hands it to components. Register enters three of the
 * effects in the catalog, and LandingMark is reached through its field.
 */
namespace Vortelin.Content;

/// <summary>What shows the player where a boss is about to be.</summary>
public sealed class BossWarnings : IContentModule
{
    /// <summary>The name of the node of every warning line.</summary>
    public const string Lane = "WarningLane";

    /// <summary>A whirl of smoke, both where a boss vanishes and where it will appear.</summary>
    public static readonly Template<EffectController> Smoke = Effects.Timed(
        "BossSmoke",
        seconds: 1,
        size: 2.4f,
        () =>
        {
            var whirl = WeaponParts.Pop("Effects/Blasts/whirl?palette=violet", 1, 0.95f);
            (whirl.Spin, whirl.SortingLayer) = (480, SortingLayer.Default);
            var smoke = Emitters.Puffs(Color.Hex("#eadcff"), count: 12);
            smoke.Radius = (0.05f, 0.3f);
            return [whirl, smoke, Emitters.Ring(Color.White), Emitters.Twinkles(Paints.ColorOf("violet"), 20)];
        }
    );

    public static readonly Template LandingMark = new(
        "LandingMark",
        node =>
        {
            AddLane(node, new(0, Guns.FullRange), width: 1.5f);
            var mark = WeaponParts.Picture(node, "Effects/Marks/landing", 1.9f, SortingLayer.Default, spin: 90);
            // The pulse ends at the scale it starts from, 1, so the loop has no jump.
            node.Attach(new Animator())
                .Add(new Clip("Idle", 0.4f).Loop().Scale(mark, (0, 1), (0.2f, 0.88f), (0.4f, 1)));
        }
    );

    private static readonly Template<EffectController> MoveWarnZone = new(
        "MoveWarnZone",
        node =>
        {
            // The controller and the flasher must share this one line. Its points and width aren't
            // set here, unlike in AddLane.
            var line = AddLine(node);
            node.Attach(new LineRenderer_Controller { lineRenderer = line });
            node.Attach(
                new LineRendererFlasher
                {
                    lineRenderer = line,
                    easeInPercent = 0.15f,
                    easeOutPercent = 0.15f,
                }
            );
            // Smoke and Charge are timed, but this zone has no set length and doesn't destroy
            // itself.
            return node.Attach(new EffectController { autoDestroy = false });
        }
    );

    private static readonly Template<EffectController> Charge = Effects.Timed(
        "BossCharge",
        seconds: 0.7f,
        size: 3,
        () => [Emitters.Ring(Color.Yellow), Emitters.Flash(Color.White), Emitters.Twinkles(Color.Yellow, 40)]
    );

    public void Register()
    {
        // The path ends in the template's name, so renaming an effect also moves the path at which
        // it is found.
        foreach (var effect in new[] { Smoke, MoveWarnZone, Charge })
            Catalog.Register("Prefabs/GamePlay/Effects/" + effect.Name, effect);
    }

    /// <summary>A warning line that moves with a node, from there to an offset.</summary>
    public static Node AddLane(Node parent, Vector2 to, float width)
    {
        // The sign of the offset's y decides the order of the points. LandingMark passes (0,
        // FullRange), so its line runs from that height down to the node; a dash lane passes (0,
        // -FullRange), so its line runs from the node down to the offset.
        var line = AddLine(parent);
        // The points below are relative to the node; in world space the line would stay behind
        // when the node moves.
        line.UsesWorldSpace = false;
        line.SetWidth(width);

        // Its arrows point down, the way that the danger comes.
        line.SetPoints(to.Y > 0 ? [to, Vector2.Zero] : [Vector2.Zero, to]);
        return line.Node;
    }

    private static LineRenderer AddLine(Node parent) =>
        parent
            .AddChild(Lane)
            .Attach(
                new LineRenderer
                {
                    Sprite = Sprite.Load("Effects/MeteorWarning/lane"),
                    SortingLayer = SortingLayer.Default,
                    TileLength = 1.2f,
                    ScrollSpeed = 4,
                }
            );
}
