/*
 * Composes the effects of the special skills from pictures, particle bursts and keyframes. Each
 * public method adds its parts to the Stage and Clip of the SkillScene it is given, and they move
 * only when that clip plays. Tilt and Scatter roll new values at the start of each playing, while
 * the rest is fixed when the method runs. Times taken from scene.End follow the clip's length, but
 * plain numbers are seconds, so a scene must be long enough to hold them.
 */
using static Vortelin.Content.Emitters;

namespace Vortelin.Content;

/// <summary>How each special skill looks: first its waves, then the large effects of those that have one.</summary>
internal static class SkillLooks
{
    public static readonly Color Fire = Color.Hex("#ff8a3c");
    public static readonly Color Water = Color.Hex("#6fd8ff");
    public static readonly Color Wood = Color.Hex("#9be85a");
    public static readonly Color Rose = Color.Hex("#ff9ab8");
    public static readonly Color Moon = Color.Hex("#b9a2ff");

    public static void Claws(SkillScene scene)
    {
        scene.Tilt(25);
        scene.Scatter(0, 1.5f);
        var marks = scene.Picture("claws", fadesFrom: 0.3f);
        // Filling from the top lets the marks run downwards like a swipe, whole after 0.12
        // seconds. The burst starts at 0.1, just before that.
        marks.FillMethod = FillMethod.FromTop;
        scene
            .Clip.Track(share => marks.Progress = share, (0, 0), (0.12f, 1, Ease.InQuad))
            .Scale(marks, (0, 1.5f), (scene.End, 1.7f));
        scene.Burst(0.1f, 3.2f, Flash(Fire), Sparks(Palette.Gold, 22), Debris(Fire, "dot", 14));
    }

    public static void WindBlade(SkillScene scene)
    {
        scene.Tilt(50);
        var blade = scene.Picture("blade", fadesFrom: 0.4f);
        // The blade moves along the Stage's own upward axis, so the tilt of up to 50 degrees also
        // turns its line of flight.
        scene.Clip.MoveY(blade, (0, -5), (scene.End, 6, Ease.OutSine)).Scale(blade, (0, 0.9f), (scene.End, 2));
        scene.Burst(0.15f, 2.8f, Debris(Wood, "leaf", 16), Sparks(Color.White, 12));
    }

    public static void IceField(SkillScene scene)
    {
        scene.Pop("crystals", 0.08f, 0.95f, new(-1.9f, 0.1f));
        // The same art is mirrored for the right side. Both side pieces come 0.08 seconds after
        // the larger middle one.
        scene.Pop("crystals", 0.08f, 0.95f, new(1.9f, 0.1f)).FlipX = true;
        scene.Pop("crystals", 0, 1.35f, new(0, -0.3f));
        scene.Burst(0.05f, 3.6f, Flash(Water), Ring(Color.White), Debris(Color.White, "shard", 16));
    }

    public static void Kiss(SkillScene scene)
    {
        scene.Tilt(20);
        scene.Scatter(1, 1.2f);
        // Pop derives its timing from the scene's length. With an End of 1 the heart reaches 1.35
        // at 0.35 seconds, starts to fade at 0.675 and ends at about 1.55.
        scene.Pop("heart", 0, 1.35f);
        var hearts = Debris(Color.White, count: 10);
        (hearts.Sprite, hearts.Spread, hearts.Spin, hearts.StartRotation) = (
            Sprite.Load(UiIcon.Heart),
            180,
            (-60, 60),
            0
        );
        scene.Burst(0.2f, 3, Ring(Rose), Flash(Rose), hearts);
    }

    public static void Whirl(SkillScene scene)
    {
        scene.Scatter(0.8f, 1.2f);
        var whirl = scene.Pop("whirl", 0, 1.7f);
        // Nearly one and a half turns, fastest at the start.
        scene.Clip.Rotate(whirl, (0, 0), (scene.End, -520, Ease.OutSine));
        scene.Burst(0.1f, 3.4f, Ring(Moon), Debris(Color.White, "sparkle", 10));
    }

    public static void Jaws(SkillScene scene)
    {
        // The moment the jaws meet, used for both their movement and the burst, so that the two
        // stay together.
        const float bite = 0.2f;
        scene.Tilt(14);
        // Done once while the scene is built, not on each playing, so the scale does not add up.
        scene.Stage.Scale *= 1.5f;
        foreach (var (art, side) in ((string, float)[])[("lowerJaw", -1), ("upperJaw", 1)])
        {
            var jaw = scene.Picture(art, fadesFrom: 0.4f);
            // With side at -1 or 1 the same keys serve both jaws. The lower one goes from -2.2
            // back to -2.6, shuts at 0, bounces to -0.2 and closes again before the fade at 0.4.
            scene.Clip.MoveY(
                jaw,
                (0, 2.2f * side),
                (0.08f, 2.6f * side),
                (bite, 0, Ease.InCubic),
                (0.27f, 0.2f * side),
                (0.34f, 0)
            );
        }
        scene.Burst(bite, 3, Flash(Fire), Ring(Color.White), Sparks(Palette.Gold, 26));
    }

    public static void Flames(SkillScene scene) => Blast(scene, "fire", Fire, Puffs(Fire, 9));

    public static void Gold(SkillScene scene)
    {
        var coins = Debris(Color.White, count: 10);
        coins.Sprite = Sprite.Load("Items/Loot/coin");
        Blast(scene, "gold", Palette.Gold, coins);
    }

    public static void ThreeElements(SkillScene scene)
    {
        // Any angle may come up, so the triangle of blasts does not always point the same way.
        scene.Tilt(180);
        scene.Scatter(0.6f, 2);
        scene.Pop("blast?palette=fire", 0, 0.8f, new(0, 1.1f));
        scene.Pop("blast?palette=water", 0.04f, 0.8f, new(-1, -0.6f));
        scene.Pop("blast?palette=wood", 0.08f, 0.8f, new(1, -0.6f));
        scene.Burst(0, 3.4f, Ring(Color.White), Sparks(Fire, 6), Sparks(Water, 6), Sparks(Wood, 6));
    }

    public static void Thunder(SkillScene scene)
    {
        scene.Scatter(1.6f, 2.6f);
        var bolt = scene.Picture("bolt", fadesFrom: 0.12f);
        bolt.FillMethod = FillMethod.FromTop;
        // The bolt strikes downwards within 0.06 seconds and keeps one size. There is no tilt, so
        // it stays upright.
        scene.Clip.Track(share => bolt.Progress = share, (0, 0), (0.06f, 1)).Scale(bolt, (0, 1.4f));
        scene.Burst(0.05f, 2.2f, Flash(Water), Ring(Palette.Gold), Puffs(Color.White));
    }

    /// <summary>Swims up from the bottom edge, trailing flames.</summary>
    public static void Whale(SkillScene scene)
    {
        var whale = scene.Picture("whale");
        whale.SortingOrder = 2;
        // The wake emits steadily, not in a burst, and in world space, so the flames stay behind
        // while the whale swims on. It does not go through Burst, so its layer is set by hand.
        var wake = whale.Node.AddChild("Wake", new(0, -1)).Attach(Puffs(Fire, count: 0));
        (wake.Rate, wake.Area, wake.IsWorldSpace, wake.StartSize) = (70, new(1.6f, 1.6f), true, (0.6f, 1.1f));
        (wake.StartColors, wake.SortingLayer) = (Gradient.Between(Palette.Gold, Color.Red), SkillScene.Layer);
        // One beat is one crossing from side to side, and the whale leans furthest in the middle
        // of each. With an End of 2 it turns at 0.5, 1 and 1.5 and leans at 0.25, 0.75, 1.25 and
        // 1.75.
        var beat = scene.End / 4;
        scene
            .Clip.Scale(whale, (0, 1.5f))
            .MoveY(whale, (0, -3.5f), (scene.End, 15, Ease.Linear))
            .MoveX(whale, (0, 0.5f), (beat, -0.5f), (2 * beat, 0.5f), (3 * beat, -0.5f), (4 * beat, 0.5f))
            .Rotate(whale, (0, 0), (beat / 2, 9), (1.5f * beat, -9), (2.5f * beat, 9), (3.5f * beat, -9));
    }

    /// <summary>Rows of sheep gallop up from the bottom edge.</summary>
    public static void Flock(SkillScene scene)
    {
        const int rows = 5;
        const int hops = 14;
        var flock = scene.Stage.AddChild("Flock");
        // One track on the parent carries all the sheep, which leaves their own tracks free for
        // the hops.
        scene.Clip.MoveY(flock, (0, 0), (scene.End, 19, Ease.Linear));
        for (var row = 0; row < rows; row++)
        {
            // Rows of three and four take turns, 17 sheep in all. Centring puts three at -1.55, 0
            // and 1.55, and four at -2.325, -0.775, 0.775 and 2.325, so each row fills the gaps of
            // the next.
            var abreast = 3 + row % 2;
            for (var i = 0; i < abreast; i++)
            {
                var sheep = scene.Picture(
                    "sheep",
                    at: new((i - (abreast - 1) / 2f) * 1.55f, -1 - row * 1.4f),
                    parent: flock
                );
                var phase = row + i;
                sheep.SortingOrder = 2;
                // Fourteen hops need fifteen keys, the last of them at the scene's end. The size
                // switches between 0.95 and 1.15, and the phase sets neighbours in opposite step.
                scene.Clip.Scale(
                    sheep,
                    [
                        .. Enumerable
                            .Range(0, hops + 1)
                            .Select(hop => new Keyframe<float>(
                                hop * scene.End / hops,
                                (hop + phase) % 2 == 0 ? 0.95f : 1.15f
                            )),
                    ]
                );
            }
        }
    }

    /// <summary>A flask boils over in the middle of a turning circle of signs.</summary>
    public static void Brew(SkillScene scene)
    {
        scene.Clip.Rotate(scene.Pop("circle?palette=gold", 0, 1.75f), (0, 0), (scene.End, 200, Ease.Linear));
        var flask = scene.Pop("flask", 0, 1.1f);
        flask.SortingOrder = 2;
        // Thirteen keys make twelve even swings between 12 and -12 degrees, with the last key at
        // the scene's end.
        scene.Clip.Rotate(
            flask,
            [.. Enumerable.Range(0, 13).Select(i => new Keyframe<float>(i * scene.End / 12, i % 2 == 0 ? 12 : -12))]
        );
    }

    /// <summary>Three orbs whirl inwards, and meet in one great blast.</summary>
    public static void Convergence(SkillScene scene)
    {
        // The last 0.6 seconds are left for the blast. The scene must last more than 0.9 seconds,
        // or this moment would not come after the orbs' key at 0.3.
        var meeting = scene.End - 0.6f;
        var wheel = scene.Stage.AddChild("Wheel");
        // The orbs have no fade of their own; hiding the wheel takes them away as the blast
        // begins.
        scene.Clip.Rotate(wheel, (0, 0), (meeting, 800, Ease.InSine)).Visible(wheel, 0, meeting);
        foreach (
            var (palette, color, angle) in ((string, Color, float)[])
                [("fire", Fire, 90), ("water", Water, 210), ("wood", Wood, 330)]
        )
        {
            var orb = scene.Picture($"orb?palette={palette}", parent: wheel);
            orb.SortingOrder = 3;
            orb.Node.Attach(
                new TrailRenderer
                {
                    Color = color,
                    StartWidth = 0.9f,
                    SortingLayer = SkillScene.Layer,
                    SortingOrder = 2,
                }
            );
            var outwards = Vector2.FromAngle(angle);
            // Each orb moves only straight out and back in. The turning wheel bends that into a
            // spiral.
            scene.Clip.Move(
                orb,
                (0, Vector2.Zero),
                (0.3f, outwards * 2.5f, Ease.OutCubic),
                (meeting, Vector2.Zero, Ease.InCubic)
            );
        }
        scene.Burst(meeting, 11, Flash(Color.White), Ring(Fire), Sparks(Water, 14), Sparks(Wood, 14));
        // The controller is attached once, during building, and its OnExplode is called at the
        // moment the burst starts.
        scene.Clip.Event(
            meeting,
            scene.Stage.Attach(new TriblastEffectController { explodeSfx = "explosionBomb" }).OnExplode
        );
    }

    /// <summary>
    /// The emitter for the remains is attached to this scene's burst, so each call has to bring a
    /// new one.
    /// </summary>
    private static void Blast(SkillScene scene, string palette, Color color, ParticleEmitter remains)
    {
        scene.Tilt(180);
        scene.Scatter(1.2f, 3);
        scene.Pop($"blast?palette={palette}", 0, 1.1f);
        scene.Burst(0, 2.8f, Flash(color), Ring(color), remains);
    }
}
