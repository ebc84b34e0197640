using static Vortelin.Content.Formations;

namespace Vortelin.Content;

/// <summary>The story's stages that are laid out wave by wave, at "Waves/Stages/" and their name.</summary>
public sealed class HandMadeStages : IContentModule
{
    public void Register()
    {
        Add("FirstFlock", FirstFlock);
        Add("LanternProcession", LanternProcession);
        Add("CrownGate", CrownGate);
    }

    private static void Add(string name, Action<Layout> lay) =>
        Catalog.Register(
            "Waves/Stages/" + name,
            new Template<StoryStageController>(
                name,
                node =>
                {
                    var stage = node.Attach(new StoryStageController());
                    lay(new Layout(stage));
                    return stage;
                }
            )
        );

    private static void FirstFlock(Layout stage) =>
        stage
            .Talk("flock")
            .PetChest(IPetInfo.PetType.Pet_04, rest: 4)
            .Wave("Monster01", Stairs, rest: 2.5f)
            .Wave("Monster01", Stairs, rest: 3.5f)
            .Wave("Monster08", Swoop, rest: 2)
            .Wave("Monster08", Loop)
            .Wave("MonsterCS01", Hedge)
            .Wave("Monster02", Pair, rest: 3)
            .Wave("Monster01", Fountain)
            .Wave("Monster17", Lone, rest: 3)
            .Wave("Monster31", Diamond, rest: 4)
            .Wave("Monster08", Pincer);

    private static void LanternProcession(Layout stage) =>
        stage
            .Wave("Monster32", Snake, rest: 3)
            .Wave("Monster32", Braid)
            .Talk("healers")
            .Wave("Monster24", Sentry.With("Monster31", Halo))
            .PetChest(IPetInfo.PetType.None, rest: 2)
            .Wave("Monster21", Drift, rest: 2.5f)
            .Wave("Monster01", Block)
            .Wave("Monster10", Couple, rest: 3)
            .Wave("Monster08", Zigzag)
            .Wave("Monster24", Pair.With("Monster13", Sentry), rest: 3)
            .Wave("Monster32", Cross);

    private static void CrownGate(Layout stage) =>
        stage
            .Talk("crown")
            .Wave("Monster53", Pincer, rest: 2)
            .Wave("Monster48", Arc, rest: 3)
            .Wave("Monster49", Corners)
            .PetChest(IPetInfo.PetType.None, rest: 2)
            .Wave("Monster54", Wheel, rest: 3)
            .Wave("Monster45", Pair.With("Monster33", Hedge))
            .Wave("Monster26", Snake.Towing("Monster26Minion"), rest: 3)
            .Wave("Monster39", Corners, rest: 3)
            .Wave("Monster47", Carousel)
            .Wave("Monster52", Braid, rest: 2)
            .Wave("Monster37", Sentry.With("Monster24", Corners));

    /// <summary>Stacks waves above the screen. Without a rest, the next one waits for a wave's end.</summary>
    private sealed class Layout(StoryStageController stage)
    {
        private const float RestAfterAwaitedWave = 1;

        private float height = 0.5f;

        public Layout Wave(string kind, Formation formation, float? rest = null) =>
            Place(WavePattern.Build(NextNode(), kind, formation), rest);

        public Layout PetChest(IPetInfo.PetType pet, float rest) =>
            Place(WavePattern.Build(NextNode(), "ChestPet", Lone, () => new ChestPetContainer { petType = pet }), rest);

        public Layout Talk(string row)
        {
            var wave = NextNode().Attach(new WaveController());
            WavePattern.AddTalk(wave, row);
            return Place(wave, null);
        }

        private Node NextNode() => stage.Node.AddChild("Wave", new(0, height));

        private Layout Place(WaveController wave, float? rest)
        {
            // Whatever a wave starts when it is switched on has to wait for its turn.
            wave.Node.SetActive(false);
            wave.waitUntilFinish = rest == null;
            height += (rest ?? RestAfterAwaitedWave) * stage.scrollSpeed;
            return this;
        }
    }
}
