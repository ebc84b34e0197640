/*
 * Holds the templates of effects, trails, the fall warning and the swoop path that monster
 * controllers are given as prefabs. Short effects go through Effects.Timed, whose last argument
 * lists the emitters. The two trails share Trail, which adds a body, a tagged hit area and the
 * controller, and the clouds share Haze for their look. The templates are static, so all monsters
 * that use one refer to the same object.
 */
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>What monsters put on the field besides themselves and their bullets.</summary>
internal static class MonsterEffects
{
    /// <summary>
    /// Has no slash at its end, so users add one, as MonsterBuilder.AddProp does.
    /// </summary>
    public const string Props = "Creatures/Monsters/Props";

    /// <summary>Shows where a teleporter is about to appear.</summary>
    public static readonly Template<EffectController> Portal = Effects.Timed(
        "Portal",
        1.3f,
        1,
        () =>
        {
            // Repeats the 1.3 seconds of the effect, so change both together.
            var whirl = Pop("Effects/Blasts/whirl?palette=violet", 1.1f, 1.3f);
            (whirl.Spin, whirl.SortingLayer) = (400, SortingLayer.Default);
            return [whirl, Emitters.Twinkles(Paints.ColorOf("violet"), 14)];
        }
    );

    public static readonly Template<EffectController> Heal = Effects.Timed(
        "Heal",
        0.7f,
        1,
        () =>
        {
            // Three crosses at once, with a start rotation of 0 so that they stay upright.
            var crosses = Pop($"{Props}/cross", 0.2f, 0.6f);
            (crosses.Burst, crosses.StartRotation, crosses.StartSpeed, crosses.Area) = (3, 0, (0.4f, 0.8f), new(0.5f));
            return [crosses, Emitters.Flash(Paints.ColorOf("wood").SetAlpha(0.5f))];
        }
    );

    /// <summary>A shot that has been swallowed.</summary>
    public static readonly Template<EffectController> Soak = Effects.Timed(
        "Soak",
        0.4f,
        0.8f,
        () => [Emitters.Ring(Color.Yellow)]
    );

    /// <summary>Hides the monsters in it, but neither the mount nor any bullet.</summary>
    public static readonly Template<EffectController> Fog = Effects.Timed(
        "Fog",
        4,
        1,
        () =>
        {
            // The haze lives for the effect's 4 seconds. Its puffs come in one burst, so the cloud
            // thins out as a whole at the end.
            var cloud = Haze("#b8d88ae0", seconds: 4);
            (cloud.Burst, cloud.Radius, cloud.StartSize) = (12, (0.1f, 0.8f), (1, 1.5f));
            return [cloud];
        }
    );

    public static readonly Template<Monster09TrailController> SporeTrail = new(
        "SporeTrail",
        node =>
        {
            // The spores themselves collide with the player's layer, so the hit area from Trail
            // stays untagged. At 3 a second for 2.4 seconds, about 7 are in the air at a time, and
            // each sinks some 1.7 units.
            var spores = new ParticleEmitter
            {
                Sprite = Sprite.Load("Bullets/Foe/orb"),
                SortingLayer = SortingLayer.BulletOfEnemy,
                IsGameplay = true,
                CollisionMask = Physics.Mask(Layers.Player),
                CoreShare = 2 * Bullets.FoeRadius,
                Rate = 3,
                Direction = -90,
                StartSpeed = 0.7f,
                StartSize = 0.36f,
                StartLifetime = 2.4f,
                SizeOverLife = Curve.Linear((0, 0), (0.15f, 1), (0.9f, 1), (1, 0)),
            };
            return Trail(node, spores, Tags.Untagged);
        }
    );

    public static readonly Template<Monster09TrailController> SilencingDust = new(
        "SilencingDust",
        node =>
        {
            // Unlike the spores, this emitter is given no collision mask here; the SilentGas tag
            // on the hit area marks the dust instead. A rate of 14 with a life of 1 second keeps
            // about 14 puffs alive.
            var dust = Haze("#c9a6ff90", seconds: 1);
            (dust.Rate, dust.Radius, dust.StartSize) = (14, (0, 0.6f), (0.7f, 1.1f));
            return Trail(node, dust, Tags.SilentGas);
        }
    );

    public static readonly Template<SpriteRenderer> Warning = new(
        "FallWarning",
        node => node.Attach(new SpriteRenderer($"{Props}/warning", SortingLayer.Foreground))
    );

    /// <summary>The five waypoints that a swooping monster lays out anew for every leg.</summary>
    public static readonly Template<WaypointPath> SwoopPath = new(
        "SwoopPath",
        node =>
        {
            var path = node.Attach(new WaypointPath());
            // AddRange runs the Select once, which creates the five child nodes as it fills the
            // list.
            path.Waypoints.AddRange(Enumerable.Range(0, 5).Select(_ => node.AddChild("Waypoint")));
            return path;
        }
    );

    private static Monster09TrailController Trail(Node node, ParticleEmitter emitter, string tag)
    {
        node.Attach(new Body());
        HitArea(node, 0.9f, isFoe: true, tag);
        // The emitter is attached first, as part of the initializer, so the controller already
        // holds it when it joins the node.
        return node.Attach(new Monster09TrailController { ps = node.Attach(emitter) });
    }

    private static ParticleEmitter Haze(string color, float seconds)
    {
        // Starts with a count of 0, so each caller has to set how puffs appear: Fog sets Burst,
        // SilencingDust sets Rate.
        var haze = Emitters.Puffs(Color.Hex(color), count: 0);
        (haze.StartSpeed, haze.StartLifetime, haze.Spin) = (0.2f, seconds, (-20, 20));
        (haze.SortingLayer, haze.SpreadsEvenly) = (SortingLayer.Item, false);
        // Full size lasts from 15 to 80 percent of a puff's life: from 0.6 to 3.2 seconds in the
        // fog, and from 0.15 to 0.8 in the dust.
        haze.SizeOverLife = Curve.Smooth((0, 0.2f), (0.15f, 1), (0.8f, 1), (1, 0));
        return haze;
    }
}
