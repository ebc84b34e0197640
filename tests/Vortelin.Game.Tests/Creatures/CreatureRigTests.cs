/*
 * Checks that creature rigs keep their promises when animations are interrupted, when a node is
 * reused and when drawings are assembled. Triggers go to the rig's Animator, game time is run, and
 * the events, state and pose are then compared.
 */
namespace Vortelin.Tests;

public sealed class CreatureRigTests : EngineTest
{
    private const string Bat = "Creatures/Monsters/Bat";

    [Fact]
    public void A_hit_or_a_second_trigger_costs_an_action_no_event()
    {
        List<string> events = [];
        var rig = Creature.Foe(Node.Create("Bat"), Bat);
        rig.Act("Shot", Gesture.Shoot, () => events.Add("strike"), () => events.Add("complete"));
        rig.Animator.SetTrigger("Shot");
        RunSeconds(0.2f);
        rig.Animator.SetTrigger("Hit");
        rig.Animator.SetTrigger("Shot");
        RunSeconds(2);
        // Both Shot triggers owe a strike and a complete, in that order, although Hit and the
        // second Shot arrive 0.2 s into the first.
        Assert.Equal(["strike", "complete", "strike", "complete"], events);
        Assert.Equal((CreatureRig.IdleState, default), (rig.Animator.CurrentState, rig.Pose));
    }

    [Fact]
    public void A_creature_that_vanished_comes_back_from_its_pool_whole()
    {
        var rig = Creature.Foe(Node.Create("Bat"), Bat);
        rig.Sustain("FadeOut", Gesture.Vanish);
        rig.Animator.SetTrigger("FadeOut");
        RunSeconds(1);
        Assert.Equal(1, rig.Pose.Fade);
        // Switching the node off and on stands in for a trip through the pool, and must clear the
        // fade of 1.
        rig.Node.SetActive(false);
        rig.Node.SetActive(true);
        Assert.Equal(default, rig.Pose);
    }

    [Fact]
    public void Every_creature_assembles_at_every_stage()
    {
        var rig = Creature.Portrait(Node.Create("Stand"), 100, 100);
        foreach (var drawing in Sprite.AllPaths.Where(path => path.StartsWith("Creatures/", StringComparison.Ordinal)))
        {
            for (var stage = 1; stage <= 6; stage++)
                Assert.InRange(rig.Show(drawing, stage).Size.Y, 1, 100.01f);
        }
    }
}
