/*
 * Builds lightning templates and the line renderers behind them. Both lightning templates go
 * through Bolt, which makes the jagged lines, lead line, glows and collider, and calls a factory
 * that links them to the right controller class. SharedTemplates holds the results, so whatever
 * sets one bolt apart from another must be in the name or the settings passed with it. Band stands
 * apart: it puts a textured line straight on a caller's node and makes no controller or collider.
 */
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>Bolts of lightning, for the lightning guns, and the lines that lasers are drawn with.</summary>
public static class Beams
{
    private const int JaggedLines = 3;

    /// <summary>Above 1, so that a line stays solid for a moment before it fades.</summary>
    private const float LingeringAlpha = 2;

    /// <summary>
    /// The width goes in as a setting because the name holds only the palette; without it, two
    /// widths of one palette could not be told apart.
    /// </summary>
    public static Template<LightningBeamController> Lightning(string palette, float width = 0.09f) =>
        SharedTemplates.Of(
            $"Lightning {palette}",
            width,
            node =>
                Bolt(
                    node,
                    palette,
                    width,
                    (lead, lines, start, end) =>
                        new LightningBeamController
                        {
                            lightningAhead = lead,
                            listLighting = lines,
                            effStartAnchor = start,
                            effEndAnchor = end,
                        }
                )
        );

    /// <summary>Lightning that falls to a share of its damage and width over a distance.</summary>
    public static Template<LightningBeamController_Pet79> FadingLightning(string palette) =>
        SharedTemplates.Of(
            $"FadingLightning {palette}",
            null,
            node =>
                Bolt(
                    node,
                    palette,
                    0.09f,
                    (lead, lines, start, end) =>
                        new LightningBeamController_Pet79
                        {
                            lightningAhead = lead,
                            listLighting = lines,
                            effStartAnchor = start,
                            effEndAnchor = end,
                            minDamageRatio = 0.4f,
                            maxDistanceForMinDamage = 7,
                        }
                )
        );

    /// <summary>A flowing band from a node straight along its heading.</summary>
    public static LineRenderer Band(Node node, Color color, float width, float length, float flow)
    {
        // Line sets the Effect sorting layer, which is replaced below.
        var band = Line(node, color, width);
        (band.Sprite, band.TileLength, band.ScrollSpeed) = (Sprite.Load("Effects/Blasts/beam"), 2.2f, flow);
        // Under the enemies, so that it never hides what it burns.
        (band.UsesWorldSpace, band.SortingLayer) = (false, SortingLayer.Default);
        // The points are local, so the band follows the node as it moves and turns, and runs along
        // the node's own Y axis.
        band.SetPoints(Vector2.Zero, new Vector2(0, length));
        return band;
    }

    private static LineRenderer Line(Node node, Color color, float width) =>
        node.Attach(
            new LineRenderer
            {
                SortingLayer = SortingLayer.Effect,
                StartColor = color,
                EndColor = color,
                StartWidth = width,
                EndWidth = width,
            }
        );

    private static T Bolt<T>(
        Node node,
        string palette,
        float width,
        Func<LineRenderer, List<LightningController>, Node, Node, T> make
    )
        where T : LightningBeamController
    {
        // The palette alone decides the side: Paints.Foe makes an enemy's bolt, and any other
        // value a friendly one.
        var (color, isFoe) = (Paints.ColorOf(palette), palette == Paints.Foe);
        List<LightningController> lines = [];
        // The line at index 1 keeps the pure palette colour, while those at 0 and 2 are blended
        // 60% towards white.
        for (var i = 0; i < JaggedLines; i++)
        {
            var line = node.AddChild("Line");
            // Each jagged line has its own node, so it can be switched on apart from the lead
            // line, which sits on the bolt's node.
            line.SetActive(false);
            lines.Add(
                line.Attach(
                    new LightningController
                    {
                        lineRenderer = Line(line, Color.White, width),
                        colour = Color.Lerp(color, Color.White, i == 1 ? 0 : 0.6f).SetAlpha(LingeringAlpha),
                        radius = 0.16f,
                        numOfSegments = 14,
                    }
                )
            );
        }

        // The factory runs once the lines exist, and the bolt is attached last, when its links,
        // collider, element and effects are all set.
        var bolt = make(Line(node, color.SetAlpha(0.45f), width), lines, Glow(node, color, 0.7f), Glow(node, color, 1));
        // Its own body keeps its contacts from reaching the pet that it hangs under.
        node.Attach(new Body());
        bolt.bulletInfo.mainCollider = HitArea(node, 0.15f, isFoe);
        bolt.bulletInfo.valueDetail.element = Paints.ElementOf(palette);
        // An enemy's bolt keeps the effects that its class starts with, as enemy bullets do in
        // Fit.
        if (!isFoe)
            (bolt.effectHit, bolt.effectCritical) = (Effects.Hit(palette), Effects.Critical(palette));
        return node.Attach(bolt);
    }

    private static Node Glow(Node parent, Color color, float size)
    {
        var glow = Picture(parent, "Effects/Particles/glow", size, SortingLayer.Effect);
        glow.Color = color;
        return glow;
    }
}
