/*
 * Builds the story's scene and writes its whole course into a single clip of 21 seconds. Build
 * makes the camera, the controller and the stage, then has one method for each part of the story
 * add its nodes and their tracks to the clip. The controller's methods are called as events of the
 * same clip, so pictures and events share one clock. The parts agree with each other only through
 * the moments and places declared at the top, from which nearly every key is reckoned. Movement
 * keys are offsets from where a node was placed, so zero means its own place.
 */
using static Vortelin.Content.Kit;
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>The opening story, as one clip: the calm sky, the star's fall, the raiders, the theft and the chase.</summary>
public sealed class CutsceneScene : IContentModule
{
    // The moments of the story, in seconds.
    private const float Dusk = 4.2f;
    private const float Impact = 7.2f;
    private const float Raid = 9;
    private const float Theft = 12.6f;
    private const float Getaway = 15.6f;
    private const float Chase = 16.6f;
    private const float Roar = 18;
    /// <summary>
    /// The clip's length, from which the last steps count back: the hero leaves from 19.6 to 20.6
    /// and the curtain closes from 20.3 to 20.9. A shorter story must still leave room for the
    /// hero's arrival, which ends at Chase + 1 = 17.6, and for the roar at 18.
    /// </summary>
    private const float End = 21;

    /// <summary>
    /// The centre of the vortices, where the star strikes and the raiders come out. They share it
    /// so that they stay together if it is moved.
    /// </summary>
    private static readonly Vector2 Eye = new(0, 2.1f);
    /// <summary>
    /// Where the egg lies. The home island is placed 0.9 below it and so moves along with it.
    /// </summary>
    private static readonly Vector2 Nest = new(0, -1.05f);
    private static readonly Color Violet = Paints.ColorOf("violet");

    public void Register() => Scenes.Register(SceneNames.Cutscene, Build);

    private static void Build(Node root)
    {
        var camera = root.AddChild("Camera").Attach(new Camera());
        var cutscene = root.AddChild("Cutscene").Attach(NewController());
        var story = new Clip("Story", End);
        var stage = root.AddChild("Stage");

        AddSky(stage, story);
        AddIslands(stage, story);
        AddFlock(stage, story);
        AddStar(stage, story, camera);
        AddRaiders(stage, story);
        AddTheft(stage, story);
        AddChase(stage, story);
        AddCaptions(root.AddChild("Captions"), story, cutscene);

        // The controller is told of the moments here, while the pictures that go with them are
        // keyed in the methods above. Both use the same constants, so a moment should be shifted
        // there and not in one of the two places.
        story
            .Event(0.6f, cutscene.OnFly)
            .Event(Impact - 1.5f, cutscene.OnFlash)
            .Event(Impact, cutscene.OnBreak)
            .Event(Raid - 0.5f, cutscene.OnOpen)
            .Event(Raid, cutscene.OnAppearRaiders)
            .Event(Theft, cutscene.OnSummon)
            .Event(Chase, cutscene.OnAppearBrivel)
            .Event(Roar, cutscene.OnRoar)
            .Event(Roar + 0.3f, cutscene.OnFire)
            .Event(End - 2, cutscene.OnFinished);
        stage.Attach(new Animator()).Add(story);
    }

    private static CutsceneController NewController() =>
        new()
        {
            audioSourceMusic = new() { SoundId = "bgmRescue", Loop = true },
            clipFly = "cloudFly",
            clipFlash = "sfxTitleGlow",
            clipBreak = "explosionBomb",
            clipOpen = "darkHole",
            clipAppearRaiders = "sfxRescueEvilLaugh",
            clipSummon = "bossSummon",
            clipAppearBrivel = "throughTheCloud",
            clipRoar = "bossComing",
            clipFire = "bossFire",
        };

    /// <summary>
    /// The name serves both as the node's name and as the picture's file name. The order counts
    /// within the background layer, where the two skies take 0 and 1 and the scenery 2 to 7.
    /// </summary>
    private static SpriteRenderer Scenery(Node stage, string name, float size, Vector2 at, int order, float spin = 0)
    {
        var picture = Picture(stage.AddChild(name, at), "Title/Scenery/" + name, size, SortingLayer.Background, spin);
        picture.SortingOrder = order;
        return picture;
    }

    private static void AddSky(Node stage, Clip story)
    {
        SpriteRenderer Sky(string name, int order) =>
            stage
                .AddChild(name)
                .Attach(
                    new SpriteRenderer("Title/Opening/" + name, SortingLayer.Background, order) { Size = new(8, 11) }
                );

        var (day, storm) = (Sky("Day", 0), Sky("Storm", 1));
        // The sides are given the very renderers of the stage, so the storm gathers there in step
        // with the middle.
        stage.Attach(new SkyBanners { Skies = [day, storm] });
        // The storm lies over the day and comes in two steps: to 0.75 between 4.2 and 5.6, then,
        // after a pause, to full strength within 0.3 seconds of the impact.
        story.Fade(storm, (Dusk, 0), (Dusk + 1.4f, 0.75f), (Impact, 0.75f), (Impact + 0.3f, 1));
        story.Fade(Scenery(stage, "Stars", 6, new(0, 2.7f), 2), (Dusk, 0), (Dusk + 1.4f, 1));

        // The same picture twice: the calm vortex fades to a quarter while the violet one, drawn
        // above it and turning faster, grows over it from nothing.
        var vortex = Scenery(stage, "Vortex", 6.2f, Eye, 3, spin: 25);
        var sour = Scenery(stage, "Vortex", 7.5f, Eye, 4, spin: 140);
        sour.Color = Color.Hex("#b060ff");
        story
            .Fade(vortex, (Impact, 1), (Impact + 0.5f, 0.25f))
            .Scale(sour, (Impact, 0), (Impact + 1.2f, 1, Ease.OutBack));
    }

    /// <summary>When the wind sours, they darken and the far ones begin to sink.</summary>
    private static void AddIslands(Node stage, Clip story)
    {
        var tower = Scenery(stage, "Tower", 2.5f, new(2, 0.5f), 5);
        var grove = Scenery(stage, "Grove", 1.6f, new(-2, 0.4f), 5);
        var home = Scenery(stage, "Grove", 3.4f, Nest.MoveY(-0.9f), 6);
        var clouds = Scenery(stage, "CloudBank", 8, new(0, -4.1f), 7);
        story.MoveX(clouds, (0, -0.5f), (End, 0.5f, Ease.Linear));
        // Only the two far islands sink and tilt. The home island has to stay, because the egg
        // above it has no track that would follow it down.
        foreach (var (island, tilt) in new[] { (tower, -14), (grove, 12) })
            story
                .MoveY(island, (0, 0), (Impact, 0.25f, Ease.InOutSine), (End, -1.6f, Ease.InOutSine))
                .Rotate(island, (Impact, 0), (End, tilt));
        // The loop variable is a new one in each round, so each pair of lambdas keeps hold of its
        // own picture.
        foreach (var part in new[] { tower, grove, home, clouds })
            story.Track(
                () => part.Color,
                color => part.Color = color,
                (Dusk, Color.White),
                (Dusk + 1.4f, Color.Hex("#a99ae0"))
            );
    }

    private static void AddFlock(Node stage, Clip story)
    {
        string[] flock = ["Mounts/Brivel_01", "Pets/Pet_06", "Pets/Pet_04", "Pets/Pet_00"];
        foreach (var (place, kind) in flock.Index())
        {
            // The leader has a gap of its own behind it: the followers start 1.45, 2.4 and 3.35
            // further left. They all travel the same 10.8 in the same time, so the formation
            // holds, and the last one gets from -6.95 to 3.85.
            var behindLeader = place == 0 ? 0 : 0.5f + 0.95f * place;
            var flier = stage.AddChild("Flier", new(-3.6f - behindLeader, 0.5f + 0.45f * (place % 2)));
            flier.Scale = new(place == 0 ? 0.55f : 0.9f);
            Creature.Foe(flier, "Creatures/" + kind);
            story.Move(flier, (0, Vector2.Zero), (Dusk + 1.4f, new Vector2(10.8f, 1.2f), Ease.Linear));
        }
    }

    private static void AddStar(Node stage, Clip story, Camera camera)
    {
        var star = stage.AddChild("Star", Eye);
        Picture(star, "Title/Opening/Star", 1.5f, SortingLayer.Default, spin: 200);
        star.Attach(Motes(Violet, 0.5f, perSecond: 50)).SortingLayer = SortingLayer.Default;
        // Falls from 4 to the right of the vortex's centre and 4.4 above it, starting together
        // with the flash event at 5.7, and speeds up until it arrives at the impact.
        story.Move(star, (Impact - 1.5f, new Vector2(4, 4.4f)), (Impact, Vector2.Zero, Ease.InQuad));
        story.Scale(star, (Impact, 1), (Raid, 0.5f));
        Burst(
            stage,
            story,
            Eye,
            Impact,
            9,
            Emitters.Flash(Color.White),
            Emitters.Ring(Violet),
            Emitters.Sparks(Violet, 30)
        );
        // Shakes the camera with swings that grow smaller. The last key is 0, so that the view
        // ends up where it was.
        story.MoveX(
            camera,
            (Impact, 0),
            (Impact + 0.05f, 0.25f),
            (Impact + 0.15f, -0.2f),
            (Impact + 0.28f, 0.12f),
            (Impact + 0.45f, 0)
        );
    }

    private static void AddRaiders(Node stage, Clip story)
    {
        const int count = 12;
        string[] kinds = ["Bat", "Imp", "Ghost", "Gnat"];
        for (var i = 0; i < count; i++)
        {
            var (raider, start) = (stage.AddChild("Raider", Eye), Raid + i * 0.13f);
            Creature.Foe(raider, "Creatures/Monsters/" + kinds[i % kinds.Length], palette: "violet");
            // Steps of 150 degrees send neighbours in the row far apart, yet twelve of them fill
            // the circle evenly: 0, 150, 300, 90 and so on, with no direction used twice before 12
            // * 150 = 1800, which is five full turns.
            var way = Vector2.FromAngle(i * 150);
            // Keys must stay in order of time. The last raider starts at 9 + 11 * 0.13 = 10.43 and
            // is in place at 11.43, just before all of them rush outwards at 11.7. With this
            // spacing there is room for 14 at most.
            story
                .Scale(raider, (start, 0), (start + 0.7f, 1, Ease.OutBack), (Theft - 0.9f, 1.1f), (Theft + 0.4f, 2.2f))
                .Move(
                    raider,
                    (start, Vector2.Zero),
                    (start + 1, way * 2, Ease.OutCubic),
                    (Theft - 0.9f, way * 2.15f),
                    (Theft + 0.4f, way * 10, Ease.InCubic)
                );
        }
    }

    private static void AddTheft(Node stage, Clip story)
    {
        var thief = stage.AddChild("Thief", new(0, 1.5f));
        var rig = Creature.Foe(thief, "Creatures/Bosses/Conjuror");
        rig.Act("Cast", Gesture.Cast, windUp: 0.6f, recovery: 1);
        Burst(stage, story, thief.LocalPosition, Theft, 4, Emitters.Puffs(Violet, 14), Emitters.Glitter(20));
        // The trigger bears the name given to Act. It is set at 13.2, and with a wind-up of 0.6
        // the spell takes hold at 13.8, which is when the egg begins to rise.
        story
            .Scale(
                thief,
                (Theft, 0),
                (Theft + 0.4f, 1.1f, Ease.OutBack),
                (Getaway, 1.1f),
                (Getaway + 0.5f, 0, Ease.InBack)
            )
            .Event(Theft + 0.6f, () => rig.Animator.SetTrigger("Cast"));

        var egg = stage.AddChild("Egg", Nest);
        Picture(egg, "Items/Loot/egg", 0.95f, SortingLayer.Item);
        egg.Attach(Emitters.Twinkles(Palette.Gold));
        // The egg ends 2.5 above the nest, at a height of 1.45, close to the thief's 1.5. Both
        // shrink to nothing at 16.1, where the second burst covers their going.
        story
            .MoveY(
                egg,
                (Theft + 1.2f, 0),
                (Theft + 2.2f, 1.2f, Ease.InOutSine),
                (Getaway, 1.3f),
                (Getaway + 0.5f, 2.5f, Ease.InQuad)
            )
            .Scale(egg, (Getaway, 1), (Getaway + 0.5f, 0, Ease.InBack));
        Burst(
            stage,
            story,
            thief.LocalPosition,
            Getaway + 0.5f,
            2.5f,
            Emitters.Puffs(Violet),
            Emitters.Sparks(Color.White)
        );
    }

    private static void AddChase(Node stage, Clip story)
    {
        var hero = stage.AddChild("Hero", new(0, -0.2f));
        var rig = Creature.Friend(hero, "Creatures/Mounts/Brivel_08", stage: 5);
        rig.Act("Roar", Gesture.Roar, windUp: 0.3f, recovery: 1.2f);
        // The roar is set off 0.3 early, which is its wind-up, so that it breaks out together with
        // the ring, the sparks and the controller's event at 18.
        story
            .MoveY(hero, (Chase, -8), (Chase + 1, 0, Ease.OutBack), (End - 1.4f, 0), (End - 0.4f, 9, Ease.InBack))
            .Event(Roar - 0.3f, () => rig.Animator.SetTrigger("Roar"));
        Burst(
            stage,
            story,
            hero.LocalPosition,
            Roar,
            6,
            Emitters.Ring(Paints.ColorOf("fire")),
            Emitters.Sparks(Paints.ColorOf("fire"), 30)
        );
    }

    /// <summary>
    /// The particles are made at once but hidden, and a track of the clip shows them at the given
    /// time.
    /// </summary>
    private static void Burst(
        Node stage,
        Clip story,
        Vector2 at,
        float time,
        float size,
        params ParticleEmitter[] emitters
    ) => story.Visible(Particles(stage.AddChild("Burst", at), size, emitters).Hidden(), time);

    private static void AddCaptions(Node node, Clip story, CutsceneController cutscene)
    {
        (string Key, float From, float Until)[] captions =
        [
            ("Cutscene/Calm", 0.4f, Dusk + 0.3f),
            ("Cutscene/Star", Dusk + 0.3f, Raid - 0.4f),
            ("Cutscene/Raiders", Raid - 0.4f, Theft),
            ("Cutscene/Theft", Theft, Chase),
            ("Cutscene/Chase", Chase, End),
        ];
        Canvas(node);
        // A caption ends where the next begins, so two of them don't overlap in their common
        // place. The fades take 0.3 and 0.2 seconds, so a caption needs more than half a second.
        // The group is declared inside the loop, which gives each track its own.
        foreach (var (key, from, until) in captions)
        {
            node.Add(
                Panel(Text(key, lines: 2).Sized(36)).Size(700, 160).At(Anchor.Bottom, 0, 60).Grouped(out var group)
            );
            story.Track(alpha => group.Alpha = alpha, (from, 0), (from + 0.3f, 1), (until - 0.2f, 1), (until, 0));
        }

        node.Add(
            SmallButton(Tone.Info, "Cutscene/Skip").OnClick(cutscene.Skip).At(Anchor.TopRight, -24, -24),
            Patch(Palette.Ink).Fill(-40).As(out var curtain)
        );
        // The curtain is added after the skip button and covers the whole screen, even while it is
        // transparent. If it caught the pointer, the button couldn't be pressed.
        curtain.CatchesPointer = false;
        story.Track(alpha => curtain.Alpha = alpha, (0, 1), (0.6f, 0), (End - 0.7f, 0), (End - 0.1f, 1));
    }
}
