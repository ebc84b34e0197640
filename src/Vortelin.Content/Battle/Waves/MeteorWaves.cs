/*
 * Registers named meteor showers as wave templates under "Waves/Meteors/". Register describes each
 * shower as tuples of aim, x and start time, Add wraps them in a template, and Build turns each
 * tuple into one slot of a wave. The slots of every shower share the single Warning template,
 * which BuildWarning assembles.
 */
using static Vortelin.Game.MeteorWarningController;

namespace Vortelin.Content;

/// <summary>The meteor showers of the maps on which life burns down.</summary>
public sealed class MeteorWaves : IContentModule
{
    private const float WarningTime = 1.6f;

    private static readonly Template<MeteorWarningController> Warning = new("MeteorWarning", BuildWarning);

    public void Register()
    {
        Add("Scatter", [.. Enumerable.Range(0, 4).Select(i => (TypeMeteor.Random, 0f, i * 0.6f))]);
        // The x values run -2.3, -1.2, -0.1, 1.0 while the times run 0, 0.4, 0.8, 1.2, so the
        // shower walks across from left to right.
        Add("Sweep", [.. Enumerable.Range(0, 4).Select(i => (TypeMeteor.Custom, i * 1.1f - 2.3f, i * 0.4f))]);
        Add("Bars", [(TypeMeteor.Custom, -2.1f, 0), (TypeMeteor.Custom, 0, 0), (TypeMeteor.Custom, 2.1f, 0)]);
        Add("Aimed", [.. Enumerable.Range(0, 3).Select(i => (TypeMeteor.Orientate, 0f, i * 0.9f))]);
        Add("Hunters", [(TypeMeteor.Pursue, 0, 0), (TypeMeteor.OrientateAndPursue, 0, 1.4f)]);
    }

    private static void Add(string name, (TypeMeteor Aim, float X, float Time)[] meteors) =>
        Catalog.Register("Waves/Meteors/" + name, new Template<WaveController>(name, node => Build(node, meteors)));

    private static WaveMeteorController Build(Node node, (TypeMeteor Aim, float X, float Time)[] meteors)
    {
        var wave = node.Attach(new WaveMeteorController());
        foreach (var (aim, x, time) in meteors)
        {
            var slot = new WaveMeteorContainer
            {
                typeMeteor = aim,
                time = time,
                prefabMeteorWarning = Warning,
                timeDelayToSpawnMeteor = WarningTime,
            };
            // With no "Monster" in the name to strip, MonsterOf looks for
            // "Meteor/MonsterHolder_Meteor" first and then for "Meteor/Meteor". AddSlot lays no
            // route.
            WavePattern.AddSlot(wave, node, slot, WavePattern.MonsterOf("Meteor"), new(x, Flight.Top));
        }
        return wave;
    }

    private static MeteorWarningController BuildWarning(Node node)
    {
        var sign = node.AddChild("Sign", new(0, -0.45f));
        sign.Attach(new SpriteRenderer("Effects/MeteorWarning/sign", SortingLayer.Effect, 150));
        // The pulse ends at the scale it starts from, so the loop has no jump.
        sign.Attach(new Animator()).Add(new Clip("Idle", 0.4f).Loop().Scale(sign, (0, 1), (0.2f, 1.18f), (0.4f, 1)));

        var lane = node.AddChild("Line");
        var line = new LineRenderer
        {
            Sprite = Sprite.Load("Effects/MeteorWarning/lane"),
            SortingLayer = SortingLayer.Default,
            TileLength = 0.8f,
            ScrollSpeed = 3,
        };
        lane.Attach(line).SetWidth(0.8f);
        // The controller gets the same line object that is attached to the lane, so what it
        // changes there shows in the drawn strip.
        return node.Attach(
            new MeteorWarningController
            {
                autoDestroy = false,
                myLine = lane.Attach(new LineRenderer_Controller { lineRenderer = line }),
                meteorHolder = node.AddChild("MeteorHolder"),
                limX = new(-2.3f, 2.3f),
            }
        );
    }
}
