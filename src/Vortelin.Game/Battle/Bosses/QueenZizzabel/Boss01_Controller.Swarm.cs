/*
 * Creates the bees, puts them into the hexagon's slots and forgets them when they are destroyed. A
 * living bee is in listMiniBees, and besides that either in a slot, in the volley queue or in
 * flight. Attacks call FillBee, which plays the summoning clip for an empty swarm and otherwise
 * fills gaps one at a time.
 */
namespace Vortelin.Game;

// Keeping the hexagon filled with bees.
public sealed partial class Boss01_Controller
{
    private const float FollowSmoothTime = 0.2f;
    private const float RefillInterval = 0.1f;

    /// <summary>A clip's event: fills a slot and its partner.</summary>
    public void OnSummon(int index)
    {
        SummonOneBee(index);
        SummonOneBee(PartnerOf(index));
        AudioManager.PlaySound(Sounds.bossSummon);
    }

    /// <summary>
    /// Slots pair from the outside in: 0 with 5, 1 with 4, 2 with 3.
    /// </summary>
    private static int PartnerOf(int slot) => Boss01Hexagon_Controller.Slots - 1 - slot;

    private IEnumerator FillBee()
    {
        // Bees still in flight count too, so after a volley the gaps are often filled without the
        // clip.
        if (listMiniBees.Count == 0)
        {
            yield return SummonAllBees();
            yield break;
        }
        // Searched afresh after each wait, so a bee killed during the refill is replaced as well.
        while (Array.IndexOf(hexagon.listMinibee, null) is >= 0 and var slot)
        {
            SummonOneBee(slot);
            yield return WaitForSeconds(RefillInterval);
        }
    }

    private IEnumerator SummonAllBees()
    {
        hexagon.ResetRotation();
        return PlayToEnd("SummonMiniBee");
    }

    private IEnumerator PlayToEnd(string clip)
    {
        Trigger(clip);
        yield return myAnimator?.WaitForFinish(clip);
    }

    private void SummonOneBee(int slot)
    {
        var bee = hexagon.listMinibee[slot] = CreateBee(Position);
        bee.StartFollowHexagon(hexagon.listTransform[slot], FollowSmoothTime);
    }

    private Boss01MiniBee_Controller CreateBee(Vector2 position)
    {
        var bee = SpawnInstalled(prefabMiniBee, position, listMiniBees.Count);
        bee.callbackOnDestroy = DestroyMiniBee;
        listMiniBees.Add(bee);
        bee.Run();
        return bee;
    }

    private void DestroyMiniBee(Boss01MiniBee_Controller minibee)
    {
        hexagon.RemoveMiniBeeFromList(minibee);
        listMiniBees.Remove(minibee);

        // The pool may hand the same bee out again before its turn in the queue.
        if (queue.IndexOf(minibee) is >= 0 and var place)
            queue[place] = null;
    }
}
