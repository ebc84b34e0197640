/*
 * Supplies wave tests with members that act as stopwatches. AddMember puts one into a wave's slot,
 * and Pattern wraps a wave with a single such member in a template. When the wave runs a member,
 * it logs its name and attack level in Released, waits for its set time, then retreats and reports
 * its end.
 */
namespace Vortelin.Tests;

/// <summary>The base of wave tests: waves whose members do nothing but last for a set time.</summary>
public abstract class WaveTest : BattleTest
{
    protected static WaveManager Sequencer => Battle.waveManager;

    /// <summary>The names of the members that have run, with their attack levels.</summary>
    protected List<(string Name, int Level)> Released { get; } = [];

    protected Template<WaveController> Pattern(string name, float lasts = 0.2f, float weight = 1, int copies = 1) =>
        new(
            name,
            node =>
            {
                var wave = node.Attach(
                    new WaveController
                    {
                        weight = weight,
                        appearanceRate = 1,
                        numberOfConcurrentWave = copies,
                    }
                );
                AddMember(wave, name, lasts);
                return wave;
            }
        );

    protected WaveContainer AddMember(WaveController wave, string name, float lasts)
    {
        // Members get the Released list itself, not a copy, so a test reads their entries there
        // while the battle goes on.
        var member = new Template(name, node => node.Attach(new Member(lasts, Released)));
        return WavePattern.AddSlot(wave, wave.Node, new WaveContainer(), member, Vector2.Zero);
    }

    private sealed class Member(float lasts, List<(string, int)> released) : Component, IWaveController
    {
        private int level;

        public Action<IWaveController>? OnFinished { get; set; }

        /// <summary>
        /// Only the attack level is kept, so Released tells nothing about the health level or
        /// index.
        /// </summary>
        public void Install(int hpLevel, int atkLevel, int index) => level = atkLevel;

        public void Run()
        {
            Node.SetActive(true);
            released.Add((Node.Name, level));
            // The end is scheduled through the same Retreat that a wave can call from outside, so
            // both ways switch the node off before OnFinished is told.
            After(lasts, Retreat);
        }

        public void Retreat()
        {
            Node.SetActive(false);
            OnFinished?.Invoke(this);
        }
    }
}
