/*
 * Turns the touching pairs of a physics step into enter, stay and exit notices for the components
 * on both sides. A step needs BeginStep first, then Touch for the pairs found, then SendNotices.
 * Pairs are recognised from one step to the next by a key made of both colliders' serials, so a
 * collider that was disabled and enabled again counts as a new one.
 */
namespace Vortelin.Engine;

/// <summary>Compares each step's touching pairs with the last step's and sends the notices: all exits come first.</summary>
internal sealed class ContactTracker
{
    private List<Pair> pairs = [];
    private List<Pair> previousPairs = [];

    /// <summary>The pairs whose enter was sent, and which are therefore owed an exit.</summary>
    private HashSet<long> keys = [];
    private HashSet<long> previousKeys = [];

    private enum Notice
    {
        Enter,
        Stay,
        Exit,
    }

    public void BeginStep()
    {
        (pairs, previousPairs, keys, previousKeys) = (previousPairs, pairs, previousKeys, keys);
        // After the swap these hold the pairs from two steps ago; clearing them reuses their
        // memory and leaves the last step's intact.
        pairs.Clear();
        keys.Clear();
    }

    public void Touch(Collider first, Collider second)
    {
        var pair = new Pair(first, second, first.Serial, second.Serial);
        // The key ignores order, so a pair reported from both sides is kept once.
        if (keys.Add(pair.Key))
            pairs.Add(pair);
    }

    public void SendNotices()
    {
        foreach (var pair in previousPairs)
        {
            if (previousKeys.Contains(pair.Key) && !keys.Contains(pair.Key))
                Send(pair, Notice.Exit);
        }

        foreach (var pair in pairs)
        {
            // An earlier notice of this step may have switched one off: a spent bullet hits no second enemy.
            var isNew = !previousKeys.Contains(pair.Key);
            // A new pair gone stale loses its key, so no exit follows an enter that was never
            // sent. An old one keeps its key and gets its exit next step.
            if (pair.IsCurrent)
                Send(pair, isNew ? Notice.Enter : Notice.Stay);
            else if (isNew)
                keys.Remove(pair.Key);
        }
    }

    private static void Send(Pair pair, Notice notice)
    {
        // Two solid colliders get only the enter, as a collision.
        if (pair.IsCollision && notice != Notice.Enter)
            return;
        Tell(pair.First, pair.Second, notice);
        Tell(pair.Second, pair.First, notice);
    }

    private static void Tell(Collider own, Collider other, Notice notice)
    {
        Tell(own.Node, own, other, notice);
        // A body on the collider's own node was covered by the call above and would hear
        // everything twice.
        if (own.Body != null && own.Body.Node != own.Node)
            Tell(own.Body.Node, own, other, notice);
    }

    private static void Tell(Node node, Collider own, Collider other, Notice notice)
    {
        // Checked anew each round, because a listener may deactivate the node or change its
        // components.
        for (var i = 0; node != null && node.IsActive && i < node.Components.Count; i++)
        {
            try
            {
                Tell(node.Components[i], own, other, notice);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    private static void Tell(Component listener, Collider own, Collider other, Notice notice)
    {
        switch (notice)
        {
            case Notice.Enter when own.IsSolid && other.IsSolid:
                (listener as ICollisionEnter)?.OnCollisionEnter(Collision.Between(own, other));
                break;
            case Notice.Enter:
                (listener as IContactEnter)?.OnContactEnter(other);
                break;
            case Notice.Stay:
                (listener as IContactStay)?.OnContactStay(other);
                break;
            default:
                (listener as IContactExit)?.OnContactExit(other);
                break;
        }
    }

    private readonly record struct Pair(Collider First, Collider Second, int FirstSerial, int SecondSerial)
    {
        /// <summary>
        /// The smaller serial fills the upper half: 7 and 3 give 3 above 7, whichever came first.
        /// </summary>
        public long Key =>
            ((long)Math.Min(FirstSerial, SecondSerial) << 32) | (uint)Math.Max(FirstSerial, SecondSerial);

        public bool IsCollision => First.IsSolid && Second.IsSolid;

        /// <summary>
        /// Fails once either collider is disabled, even if it was enabled again since, as the
        /// serial is then different.
        /// </summary>
        public bool IsCurrent => First.Serial == FirstSerial && Second.Serial == SecondSerial;
    }
}
