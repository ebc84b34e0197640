/*
 * Registers five story stages as templates, each laid out by a method that chains calls on a
 * Layout. Every call adds a wave node to the stage at the current height, switches it off and
 * raises the height for the next, so the order of calls is the order of play. The gap comes from
 * the rest in seconds and the stage's scroll speed; a wave without a rest is marked to be waited
 * for instead.
 */
using static Vortelin.Content.Formations;

namespace Vortelin.Content;

/// <summary>The story's stages that are laid out wave by wave, at "Waves/Stages/" and their name.</summary>
public sealed class HandMadeStages : IContentModule
{
    public void Register()
    {
        Add("FirstFlight", FirstFlight);
        Add("FirstFlock", FirstFlock);
        Add("MagicShow", MagicShow);
        Add("LanternProcession", LanternProcession);
        Add("CrownGate", CrownGate);
    }

    /// <summary>
    /// The name serves as the path's last part and as the template's name. The layout runs inside
    /// the template's delegate, so each run gets its own stage, and a Layout that starts again from
    /// the first height.
    /// </summary>
    private static void Add(string name, Action<Layout> lay) =>
        Catalog.Register(
            "Waves/Stages/" + name,
            new Template<StoryStageController>(
                name,
                node =>
                {
                    var stage = node.Attach(new StoryStageController());
                    // The controller has to exist first: Layout hangs its waves on the
                    // controller's node and reads its scroll speed for each gap.
                    lay(new Layout(stage));
                    return stage;
                }
            )
        );

    /// <summary>
    /// Rests count from one wave's place to the next, not from a wave's end: the first Column still
    /// starts monsters 2.1 seconds in, while the Pair is only 1.5 seconds of scrolling above it. No
    /// wave here is waited for, and the last lies 31.7 seconds of scrolling above the first.
    /// </summary>
    private static void FirstFlight(Layout stage) =>
        stage
            .Wave("Monster01", Column, rest: 1.5f)
            .Wave("Monster13", Pair, rest: 1.5f)
            .Wave("MagicChest", Meander, rest: 0.5f)
            .Wave("Monster08", Funnel, rest: 1.5f)
            .Wave("Monster13", Corners, rest: 1)
            .Wave("Monster01", Vee, rest: 2)
            .Wave("Monster08", Swoop, rest: 2.5f)
            .Wave("Monster17", Lone, rest: 1)
            .Wave("Monster01", Stairs, rest: 2.8f)
            .Wave("Monster02", Flanks, rest: 1.5f)
            .Wave("Monster01", Gates, rest: 3)
            .Wave("Monster08", Loop, rest: 2.5f)
            .Wave("Monster13", Pair, rest: 1.5f)
            .Wave("Monster01", Vee, rest: 2)
            .Wave("Monster08", Zigzag, rest: 2.2f)
            .Wave("Monster02", Sentry.With("Monster01", Hedge), rest: 1.5f)
            .Wave("Monster08", Fountain, rest: 2.2f)
            .Wave("Monster13", Corners, rest: 1)
            .Wave("Monster01", Gates, rest: 2);

    /// <summary>
    /// The Hedge holds its stations and isn't waited for, so it is in place when the talk, one
    /// second above it, begins. The talk is the only step here that is waited for.
    /// </summary>
    private static void FirstFlock(Layout stage) =>
        stage
            .Wave("MonsterCS01", Hedge, rest: 1)
            .Talk("flock")
            .PetChest(IPetInfo.PetType.Pet_04, rest: 0.5f)
            .Wave("Monster01", Stairs, rest: 3)
            .Wave("Monster08", Swoop, rest: 3)
            .Wave("Monster02", Pair, rest: 1.5f)
            .Wave("Monster01", Gates, rest: 3.5f)
            .Wave("Monster17", Lone, rest: 2)
            .Wave("Monster01", Column, rest: 3)
            .Wave("Monster02", Flanks, rest: 2)
            .Wave("MagicChest", Bow, rest: 1)
            .Wave("Monster31", Diamond, rest: 3.5f)
            .Wave("Monster08", Pincer, rest: 3)
            .Wave("Monster02", Sentry, rest: 1)
            .Wave("Monster31", Gates, rest: 2);

    /// <summary>
    /// Nothing is waited for in these 26 waves. Stations are held for 13 seconds by default, so
    /// with rests of 1 to 1.5 seconds after them, the swarms that follow fly past monsters that
    /// still hold.
    /// </summary>
    private static void MagicShow(Layout stage) =>
        stage
            .Wave("Monster31", Vee, rest: 1.5f)
            .Wave("Monster08", Swoop, rest: 1.8f)
            .Wave("Monster13", Sentry, rest: 1)
            .Wave("Monster31", Gates, rest: 3)
            .Wave("Monster06", Pair, rest: 1.5f)
            .Wave("Monster01", Stairs, rest: 3)
            .Wave("Monster17", Lone, rest: 1)
            .Wave("Monster31", Diamond, rest: 2.8f)
            .Wave("Monster02", Pair, rest: 1.5f)
            .Wave("Monster01", Crescent, rest: 1.5f)
            .Wave("Monster08", Zigzag, rest: 2.5f)
            .Wave("Monster13", Corners, rest: 1)
            .Wave("Monster31", Coil, rest: 2)
            .Wave("MonsterCS01", Hedge, rest: 1)
            .Wave("Monster06", Arc, rest: 1.5f)
            .Wave("Monster01", Gates, rest: 2)
            .Wave("Monster08", Loop, rest: 2)
            .Wave("Monster13", Pair, rest: 1)
            .Wave("Monster31", Wheel, rest: 1.5f)
            .Wave("Monster08", Fountain, rest: 2)
            .Wave("MagicChest", Bow, rest: 0.5f)
            .Wave("Monster01", Column, rest: 1.5f)
            .Wave("Monster02", Pair, rest: 1)
            .Wave("Monster08", Snake, rest: 2)
            .Wave("Monster31", Shower, rest: 1.5f)
            .Wave("Monster01", Stairs, rest: 2);

    /// <summary>
    /// Braid has no rest and so is waited for, which clears the field for the Hedge and the talk.
    /// Further on, the Halo circles the Sentry's station, and a Sentry fills the middle of a Pair,
    /// whose stations are at 1.5 to either side.
    /// </summary>
    private static void LanternProcession(Layout stage) =>
        stage
            .Wave("Monster32", Snake, rest: 3)
            .Wave("Monster32", Braid)
            .Wave("MonsterCS01", Hedge, rest: 1)
            .Talk("healers")
            .Wave("Monster24", Sentry.With("Monster31", Halo))
            .PetChest(IPetInfo.PetType.None, rest: 2)
            .Wave("Monster21", Drift, rest: 2.5f)
            .Wave("Monster01", Block, rest: 2)
            .Wave("Monster10", Couple, rest: 3)
            .Wave("Monster08", Zigzag)
            .Wave("Monster24", Pair.With("Monster13", Sentry), rest: 2)
            .Wave("Monster32", Cross);

    /// <summary>
    /// Towing keeps Monster26 on the Snake's first flight only; the other six carry the minion's
    /// kind and are tied in a chain. With the Hedge as escort, the Pair's shift drops from 0.5 to
    /// the Hedge's 0.3, the smaller of the two.
    /// </summary>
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
        /// <summary>
        /// In seconds, like any rest. It only sets how far above an awaited wave the next one lies.
        /// </summary>
        private const float RestAfterAwaitedWave = 1;

        private float height = 0.5f;

        /// <summary>
        /// NextNode runs before Place, so the wave stands at the height reached so far and its own
        /// rest moves only those after it. A rest of 0 is still a rest: the next wave gets the same
        /// height, and this one isn't waited for.
        /// </summary>
        public Layout Wave(string kind, Formation formation, float? rest = null) =>
            Place(WavePattern.Build(NextNode(), kind, formation), rest);

        /// <summary>
        /// Lone has a single flight, hence one chest. The factory is there to hand the pet type to
        /// its container, and as the rest is required, a chest is never waited for.
        /// </summary>
        public Layout PetChest(IPetInfo.PetType pet, float rest) =>
            Place(WavePattern.Build(NextNode(), "ChestPet", Lone, () => new ChestPetContainer { petType = pet }), rest);

        /// <summary>The player can't steer while reading, so only what keeps its distance may be on the field.</summary>
        public Layout Talk(string row)
        {
            // This wave is made by hand rather than by Build, as it has a talk and no formation.
            // Passing null to Place makes the stage wait for it.
            var wave = NextNode().Attach(new WaveController());
            WavePattern.AddTalk(wave, row);
            return Place(wave, null);
        }

        private Node NextNode() => stage.Node.AddChild("Wave", new(0, height));

        private Layout Place(WaveController wave, float? rest)
        {
            // Whatever a wave starts when it is switched on has to wait for its turn.
            wave.Node.SetActive(false);
            // Only a missing rest counts here, not a rest of zero.
            wave.waitUntilFinish = rest == null;
            // Seconds become distance: a rest of 1.5 lifts the next wave by 1.5 times the scroll
            // speed. The speed is read now, so changing it later leaves the placed waves where
            // they are.
            height += (rest ?? RestAfterAwaitedWave) * stage.scrollSpeed;
            return this;
        }
    }
}
