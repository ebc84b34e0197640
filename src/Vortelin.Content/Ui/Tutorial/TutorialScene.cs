/*
 * Registers the tutorial battle as a scene. When BattleScene.Build calls back, BuildScript makes a
 * GamePlayTutorialController that holds the order of steps, the dialogues, the waves and the
 * effects, and the mode manager returned to BattleScene gets that same controller. The wave
 * manager's utility is given three of the script's wave settings as well, so the script has to be
 * built first. The small builders below make the effect nodes, which start hidden and are handed
 * to the controller by reference.
 */
using static Vortelin.Content.TutorialWavePatterns;
using static Vortelin.Content.WeaponParts;
using static Vortelin.Game.TutorialStep;

namespace Vortelin.Content;

/// <summary>The scene of a new player's first battle.</summary>
public sealed class TutorialScene : IContentModule
{
    /// <summary>
    /// Sorting order of the curtain's own canvas, kept apart from the SortingLayer values that the
    /// sprites and particles below use.
    /// </summary>
    private const int CurtainOrder = 100;

    /// <summary>
    /// The order here is the order of the script's list, and the numbers in the names do not follow
    /// it: Dialogue_5 stands before Dialogue_4. BuildScript spreads the array into a new
    /// collection, so a controller that changes its list leaves this one alone.
    /// </summary>
    private static readonly TutorialStep[] Steps =
    [
        TurnOnTheLight,
        PlayerEnter,
        Dialogue_1,
        ShowHandGuideAndStartMove,
        PlayerShoot,
        CreateWaveBeforeSummonPet,
        Dialogue_2,
        CreateWaveDropTeamLevelUp1,
        CreateWaveDropTeamLevelUp2,
        Dialogue_3,
        CreateWaveDropSuperShot,
        CreateWaveAfterSummonPet,
        CreateSecondWaveMonster,
        CreateWaveMagicChest,
        Dialogue_5,
        LetPlayerCollectEgg,
        CreateWaveBoss,
        ActiveButtonSkill,
        Dialogue_4,
        LetPlayerPressButtonSkill,
        DestroyBossAfterSkillPressed,
        Dialogue_6,
        EndGame,
    ];

    /// <summary>
    /// Of the two callbacks given to BattleScene.Build, the last attaches the wave manager with its
    /// utility, and the first writes to field.waveManager.myUtility. The first therefore relies on
    /// the utility being in place when it runs.
    /// </summary>
    public void Register() =>
        Scenes.Register(
            SceneNames.Tutorial,
            root =>
                BattleScene.Build(
                    root,
                    (field, hud, modes) =>
                    {
                        var script = BuildScript(root.AddChild("Tutorial"), hud);
                        // There is only one script so far, and it serves as both variants.
                        root.AddChild("TutorialVariant")
                            .Attach(new TuorialRemote { tutorial1 = script.Node, tutorial2 = script.Node });
                        // These come from the script and not from TutorialWavePatterns, so that
                        // the wave manager and the script work with the same waves.
                        field.waveManager.myUtility.tutorialWaves = new(
                            script.listFirstWaveMonster,
                            script.waveMonsterFinal,
                            script.waveMonsterMagicChest
                        );
                        return new GameplayTutorialManager(field, hud, modes) { tutorialController = script };
                    },
                    node =>
                        node.Attach(
                            new WaveManagerForTutorialMode { myUtility = node.Attach(new UtilityForWaveManager()) }
                        )
                )
        );

    /// <summary>
    /// Needs a finished hud, because it reads the power-up label out of hud.collectObject.
    /// </summary>
    private static GamePlayTutorialController BuildScript(Node node, CanvasGameplayController hud)
    {
        // As hands out the patch from the middle of the chain, since the controller needs the
        // image itself and not its canvas.
        Kit.Canvas(node.AddChild("Curtain"), CurtainOrder).With(Kit.Patch(Palette.Ink).Fill(-40).As(out var curtain));
        // The whole initializer is evaluated before Attach is called, so all effect nodes exist
        // and are hidden by the time the controller joins the node. Summoning and Explosion share
        // the place (0, 2.5), so the boss blows up where its seal opened.
        return node.Attach(
            new GamePlayTutorialController
            {
                listTutorialStep = [.. Steps],
                imgShadowCanvas = curtain,
                txtPowerUp = hud.collectObject.txtLevelPowerUp,
                dialogue_1 = Talk("welcome"),
                dialogue_2 = Talk("powerUps"),
                dialogue_3 = Talk("weapon"),
                dialogue_4 = Talk("skill"),
                dialogue_5 = Talk("egg"),
                dialogue_6 = Talk("farewell"),
                listWaveBeforeSummonPet = [FirstTargets],
                listFirstWaveMonster = [PowerUpChest],
                listSecondWaveMonster = [TutorialWavePatterns.Stream, PowerUpChest],
                listWaveDropSuperItem = [PowerUpChest],
                listWaveAfterSummonPet = [Ring, Crowd],
                waveMonsterFinal = Rearguard,
                waveMonsterMagicChest = EggChest,
                waveBoss = TutorialWavePatterns.Boss,
                bossNameTerm = "MonsterInfo/Boss07_Name",
                animationEventSummonBoss = BuildSummoning(node.AddChild("Summoning", new(0, 2.5f)).Hidden()),
                imgShadowBackground = BuildDimmer(node.AddChild("Dimmer").Hidden()),
                focusTouchUseSpecialSkill = BuildFocus(node.AddChild("Focus").Hidden()),
                focusCollectEgg = BuildEggPointer(node.AddChild("EggPointer").Hidden()),
                eggOpener = EggOpener.Template,
                egg = Sprite.Load("Items/Loot/egg"),
                transformEffectSkill = InRealTime(
                    node.AddChild("SkillFlare").Hidden(),
                    5,
                    Emitters.Flash(Color.White),
                    Emitters.Ring(Palette.Gold),
                    Emitters.Sparks(Palette.Gold, 20)
                ),
                transformBossExplosion = InRealTime(
                    node.AddChild("Explosion", new(0, 2.5f)).Hidden(),
                    8,
                    [Emitters.Flash(Color.White), .. Effects.Blast("violet", sparks: 30), Emitters.Glitter(30)]
                ),
            }
        );
    }

    /// <summary>
    /// The id is the part after the # in the table's name: "egg" loads "tutorial#egg".
    /// </summary>
    private static DataDialogueList Talk(string id) => Tables.Load<DataDialogueList>("tutorial#" + id);

    /// <summary>A seal opens, and the boss steps out of its flash.</summary>
    private static BossAnimationEvent BuildSummoning(Node node)
    {
        // The moment, in seconds, at which the flash appears and the relay turns to Shoot. The
        // seal's third key is reckoned from it: 1.4 + 0.4 = 1.8.
        const float arrival = 1.4f;
        const float end = 2.4f;
        // The clip reports its progress only through this relay's state, Shoot at 1.4 and Complete
        // at the end. The controller receives it as animationEventSummonBoss.
        var relay = node.Attach(new BossAnimationEvent());
        var seal = Picture(node, Spells.Sheet + "seal", 4.4f, SortingLayer.Default, spin: 120);
        // Hidden until the clip makes it visible at arrival; otherwise it would give the boss away
        // while the seal is still growing.
        var flash = Particles(node, 4.5f, Emitters.Flash(Color.White), Emitters.Puffs(Paints.ColorOf("violet"), 14))
            .Hidden();
        // The seal grows from 0 to full size in the first second, swells to 1.1 at 1.8 and shrinks
        // to nothing at 2.4, so nothing of it is left when Complete is set.
        var clip = new Clip("Summon", end)
            .Scale(seal, (0, 0), (1, 1, Ease.OutBack), (arrival + 0.4f, 1.1f), (end, 0, Ease.InBack))
            .Visible(flash, arrival)
            .Event(0.05f, () => AudioManager.PlaySound("bossChargeEnergy"))
            .Event(arrival, () => relay.state = BossAnimationEvent.AnimationState.Shoot)
            .AtEnd(() => relay.state = BossAnimationEvent.AnimationState.Complete);
        node.Attach(new Animator()).Add(clip);
        return relay;
    }

    /// <summary>
    /// A half-transparent sheet in the foreground layer. It leaves its sorting order unset, while
    /// the rings take 1 and the hand 2 in order to lie above it.
    /// </summary>
    private static Node BuildDimmer(Node node) =>
        node.Attach(
            new SpriteRenderer
            {
                Sprite = Sprite.White,
                Size = new(20, 30),
                Color = Palette.Ink.SetAlpha(0.5f),
                SortingLayer = SortingLayer.Foreground,
            }
        );

    /// <summary>Rings that keep spreading from the skill button.</summary>
    private static Node BuildFocus(Node node)
    {
        // With 2 rings a second that live 1.1 seconds each, about two are in sight at any time, so
        // the spreading never seems to stop.
        var rings = Emitters.Ring(Palette.Gold);
        (rings.Rate, rings.StartLifetime, rings.SortingLayer, rings.SortingOrder) = (
            2,
            1.1f,
            SortingLayer.Foreground,
            1
        );
        return InRealTime(node, 3, rings);
    }

    /// <summary>Rings round the egg, and a hand that keeps dragging up to it.</summary>
    private static Node BuildEggPointer(Node node)
    {
        const float arrival = 1;
        const float end = 1.5f;
        // BuildFocus returns the node it was given, which lets the skill button's rings be reused
        // here at 0.7 of their size.
        BuildFocus(node.AddChild("Rings")).Scale *= 0.7f;
        var hand = Picture(node.AddChild("Hand", new(0.3f, -0.6f)), "Ui/Widgets/hand", 1, SortingLayer.Foreground);
        hand.SortingOrder = 2;
        // The hand rises from -2.6 to 0 within a second and rests there while it fades out from
        // 1.3 to 1.5. It is invisible at both ends of the clip, so the leap back to the start of
        // the loop does not show.
        var drag = new Clip("Drag", end)
            .MoveY(hand, (0, -2.6f), (arrival, 0, Ease.InOutSine))
            .Fade(hand, (0, 0), (0.15f, 1), (end - 0.2f, 1), (end, 0));
        node.Attach(new Animator()).Add(drag.Loop());
        return node;
    }

    /// <summary>
    /// Makes the effect independent of game time, so that it runs on while the battle is slowed or
    /// stopped. At speed 0.6, what is set to last 1 second takes about 1.7. The emitters passed in
    /// are changed themselves, so each call needs its own.
    /// </summary>
    private static Node InRealTime(Node node, float size, params ParticleEmitter[] emitters)
    {
        foreach (var emitter in emitters)
            (emitter.UsesRealTime, emitter.SimulationSpeed) = (true, 0.6f);
        Particles(node, size, emitters);
        // The node is returned, not the particles, because the controller's fields and BuildFocus
        // need the node.
        return node;
    }
}
