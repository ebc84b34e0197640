/*
 * Registers the wave leaders as templates under "Waves/Leaders/". Besides the name, the Add calls
 * vary only the gap between waves, the drop table and the number of drops.
 */
namespace Vortelin.Content;

/// <summary>The wave leaders: how quickly a wave's patterns follow each other, and what drops after them.</summary>
public sealed class WaveLeaders : IContentModule
{
    public void Register()
    {
        Add("Default", gap: 1.4f, drops: null);
        Add("Dodging", gap: 1.8f, drops: "waves/dodging-drops", most: 2);
        Add("BurningLife", gap: 1.8f, drops: "waves/life-drops");
    }

    /// <summary>
    /// The last argument sets both ends of the drop count: 3 gives 2 and 4, 2 gives 1 and 3.
    /// Without a table the list is empty, so "Default" has nothing to drop whatever the count.
    /// </summary>
    private static void Add(string name, float gap, string? drops, int most = 3) =>
        Catalog.Register(
            "Waves/Leaders/" + name,
            new Template<WaveLeaderController>(
                name + "Leader",
                node =>
                    node.Attach(
                        new WaveLeaderController
                        {
                            timeDelaySummonNextWave = gap,
                            listItemCanDrop = drops == null ? [] : Tables.Load<List<ItemTypeDrop>>(drops),
                            numItemCanDrop = new(most - 1, most + 1),
                            timeDelayToCreateItemAtLastPatern = 1,
                        }
                    )
            )
        );
}
