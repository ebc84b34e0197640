/*
 * Builds a text of boss IDs, one per line, by drawing each index from all but the one drawn just
 * before.
 */
namespace Vortelin.Game;

/// <summary>Draws a sequence of bosses in which none follows itself.</summary>
public sealed class BossIDGenerator : Component
{
    public required List<string> listBossID;
    public int count = 5;
    public string output = "";

    public void Generate()
    {
        output = "";
        // No index is -1, so the first draw is from the whole list.
        var previous = -1;
        for (var i = 0; i < count; i++)
        {
            var others = Enumerable.Range(0, listBossID.Count).Where(index => index != previous).ToList();
            if (others is [])
                return;
            previous = Rng.Pick(others);
            output += listBossID[previous] + "\r\n";
        }
    }
}
