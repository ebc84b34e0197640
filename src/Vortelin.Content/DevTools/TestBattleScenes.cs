/*
 * Registers the battle test scenes, which all rest on BattleScene.Build and differ in the game
 * manager that its callback creates. The firing range uses a manager with damage readings, the
 * authored map uses the ordinary one, and the rest go through BuildWithoutWaves, whose manager
 * brings no waves of its own. Enemies, waves, stages and props are then added to the built scene.
 * Whatever depends on a running game or a ready mount is handed to the scheduler with a condition
 * to wait for.
 */
using Tallowfern.Test;
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The test scenes that are battles: the firing range, placed enemies, a wave, a map and moving props.</summary>
public sealed class TestBattleScenes : IContentModule
{
    private const string WavePath = "Waves/Patterns/Monster01/Vee";
    private const string MapPath = "Maps/map_new_2_3";

    /// <summary>
    /// The row in BuildPlacedEnemies is centred for exactly three kinds.
    /// </summary>
    private static readonly string[] PlacedKinds = ["Monster01", "Monster08", "Monster24"];

    public void Register()
    {
        Scenes.Register(DevScenes.Weapon, BuildRange);
        Scenes.Register(DevScenes.Prototypes, BuildPrototypeRange);
        Scenes.Register(DevScenes.Behaviour, BuildPlacedEnemies);
        Scenes.Register(DevScenes.Wave, BuildSingleWave);
        Scenes.Register(DevScenes.Stage, BuildPrototypeStages);
        Scenes.Register(DevScenes.Map, BuildAuthoredMap);
        Scenes.Register(DevScenes.Props, BuildProps);
    }

    private static void BuildRange(Node scene)
    {
        // Both nodes are made before the build because the manager's callback fills them; they
        // join the scene after it.
        var (target, readings) = (new Node("Target") { LocalPosition = new(0, 1) }, Column(gap: 0));
        BattleScene.Build(
            scene,
            (field, hud, modes) =>
                new TestWeaponManager(field, hud, modes)
                {
                    enemyForTest = BuildTarget(target),
                    txtTotalDamage = Reading("Damage taken"),
                    txtBasicDamage = Reading("Basic damage"),
                    txtTimeFreeze = Reading("Seconds frozen"),
                    txtSlowSpeed = Reading("Slowed, percent"),
                    txtTotalDamagedByPoison = Reading("Poison damage"),
                    txtTotalPercentDamageBonusByBurned = Reading("Burn bonus, percent"),
                    txtDamageBonusByBurned = Reading("Burn bonus"),
                }
        );
        scene.Add(target);
        var board = scene.AddChild("Readings");
        Canvas(board);
        board.Add(Inset(readings).Width(520).At(Anchor.Top, y: -170));

        // Adds a row and returns the label that holds its value, so the rows stand in the order in
        // which the manager's fields are initialised above.
        Label Reading(string title)
        {
            readings.Add(Line(title, Words("0").Tint(Palette.Gold).As(out var value)));
            return value;
        }
    }

    private static void BuildPrototypeRange(Node scene)
    {
        BuildRange(scene);
        // The coroutine waits by itself for the mount to shoot, so it can be started as soon as
        // the range is built.
        Scheduler.Run(PrototypeWeapons.ArmAtTakeOff());
    }

    private static MonsterTestController BuildTarget(Node node)
    {
        var rig = Creature.Foe(node, "Creatures/Monsters/Bat");
        var area = node.AddChild("HitArea");
        // The collider sits on a child, so the child carries the enemy tag as well as the root,
        // and a hit on either reads as an enemy.
        area.Tag = node.Tag = Tags.Enemy;
        area.Attach(new CircleCollider { Radius = 0.4f, Layer = Layers.Enemy });
        node.Attach(new Body());
        return node.Attach(
            new MonsterTestController
            {
                monsterData = new(),
                myBodyPartRenderers = [rig],
                hp = 1,
            }
        );
    }

    private static void BuildPlacedEnemies(Node scene)
    {
        var activator = BuildWithoutWaves(scene);
        // Indexes 0, 1 and 2 give x = -1.7, 0 and 1.7. The enemies are created under the
        // activator's node and entered in its controller as well.
        foreach (var (index, kind) in PlacedKinds.Index())
            activator.enemyController.Add(Monsters.Of(kind).Create(activator.Node, new((index - 1) * 1.7f, 1.2f)));
    }

    private static void BuildSingleWave(Node scene)
    {
        BuildWithoutWaves(scene);
        // If the pattern can't be loaded the scene still opens, just without a wave.
        if (Catalog.Load<ITemplate>(WavePath) is { } wave)
            scene.AddChild("Wave").Attach(new TestWaveController { waveTemplate = wave });
    }

    /// <summary>A stage at the lowest levels, and then one at levels of its own.</summary>
    private static void BuildPrototypeStages(Node scene)
    {
        BuildWithoutWaves(scene);
        var level = new MinMaxLevelGenerate { initialValue = 5 };
        var easy = Stage(new StageWithOrder());
        var harder = Stage(new StageRandomWithDensity { _initWaveInfo = new(level, level, level) });
        // The index ^1 is the last of the two waves, so the harder stage begins when the easy one
        // has run out. Both stages must be built by now, and the assignment replaces any handler
        // that was there.
        easy._stageInfo._listWave[^1].OnEndWave = harder.BeginStage;
        // Nothing begins until play does; a missing manager yields null, which counts as not
        // playing.
        Scheduler.Run(Scheduler.Delay(Wait.Until(() => GamePlayManager.Current?.IsPlaying == true), easy.BeginStage));

        // Each stage gets a node named after its info's type, with "Wave1" and "Wave2" as
        // children. The waves are set before the controller takes the info.
        StageController Stage(BaseStageInfo info)
        {
            var node = scene.AddChild(info.GetType().Name);
            info._listWave =
            [
                .. Enumerable.Range(1, 2).Select(number => node.AddChild($"Wave{number}").Attach(PrototypeWave())),
            ];
            return node.Attach(new StageController { _stageInfo = info });
        }
    }

    /// <summary>
    /// Makes a new wave at each call. If the pattern can't be loaded the wave has an empty list, so
    /// the stage still has its two waves.
    /// </summary>
    private static WaveWithOrder PrototypeWave() =>
        new()
        {
            _delayAfterWave = 1,
            _listPattern = Catalog.Load<ITemplate>(WavePath) is { } pattern
                ? [new PatternOldStyle { _patternOld = pattern, _delayAfterPattern = 2 }]
                : [],
        };

    private static void BuildAuthoredMap(Node scene) =>
        BattleScene.Build(
            scene,
            (field, hud, modes) =>
            {
                // The braces after _attackLevel without "new" set a value on the object that
                // InitMapInfo already holds, so that object must exist by then.
                var levels = new InitMapInfo { _hpLevel = 1, _attackLevel = { initialValue = 50 } };
                // The map is put on the controller before the manager is created. If it can't be
                // loaded, the battle starts without that assignment.
                if (Catalog.Load<ITemplate<LE_MapContent>>(MapPath) is { } map)
                    field.MapController._mapEditorUltilty = new(map, levels);
                return new GamePlayManager(field, hud, modes);
            }
        );

    private static void BuildProps(Node scene)
    {
        var props = new Node("Props");
        SampleProps.AddTo(props);
        // This has to come before the node joins the scene, or the props would already be active
        // while the mount is missing.
        props.SetActive(false);
        BuildWithoutWaves(scene);
        scene.Add(props);

        // Those that look for the mount do so when they are switched on.
        Scheduler.Run(
            Scheduler.Delay(
                Wait.Until(() => GamePlayManager.Current?.Mount?.canTouch == true),
                () => props.SetActive(true)
            )
        );
    }

    /// <summary>
    /// Manager and "Enemies" node share one activator, so what a caller adds to the returned object
    /// is what the manager works with.
    /// </summary>
    private static BehaviorActivator BuildWithoutWaves(Node scene)
    {
        var activator = new BehaviorActivator();
        BattleScene.Build(
            scene,
            (field, hud, modes) => new BehaviorGamePlayManager(field, hud, modes) { behaviorAssigner = activator }
        );
        return scene.AddChild("Enemies").Attach(activator);
    }
}
