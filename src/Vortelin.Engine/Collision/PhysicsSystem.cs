namespace Vortelin.Engine;

/// <summary>Holds the enabled colliders by layer and finds their contacts at every physics step.</summary>
internal sealed class PhysicsSystem : LoopSystem
{
    private readonly ColliderLayer[] layers =
    [
        .. Enumerable.Range(0, Physics.LayerCount).Select(_ => new ColliderLayer()),
    ];
    private readonly ContactTracker contacts = new();
    private int lastSerial;

    public static PhysicsSystem Current => GameLoop.System<PhysicsSystem>();

    /// <summary>For each layer, the mask of those that it meets.</summary>
    public int[] Matrix { get; } = [.. Enumerable.Repeat(Physics.AllLayers, Physics.LayerCount)];

    /// <summary>The buffer of queries that want one answer.</summary>
    public Collider[] SingleResult { get; } = new Collider[1];

    /// <summary>The mask of the layers that hold a collider.</summary>
    public int OccupiedLayers { get; private set; }

    protected internal override SystemOrder Order => SystemOrder.Collision;

    /// <summary>Differs for every physics step, and for the rest of every frame.</summary>
    private static long Moment => Time.InPhysicsStep ? 2L * Time.StepCount : 2L * Time.FrameCount + 1;

    public void Add(Collider collider)
    {
        collider.Serial = ++lastSerial;
        Join(collider, collider.Layer);
    }

    public void Remove(Collider collider)
    {
        collider.Serial = 0;
        Leave(collider, collider.Layer);
    }

    public void ChangeLayer(Collider collider, int from, int to)
    {
        Leave(collider, from);
        Join(collider, to);
    }

    /// <summary>A layer whose shapes are up to date.</summary>
    public ColliderLayer Measured(int index)
    {
        var layer = layers[index];
        if (layer.MeasuredAt != Moment)
        {
            layer.Measure();
            layer.MeasuredAt = Moment;
        }
        return layer;
    }

    protected internal override void OnPhysicsStep()
    {
        // Queries earlier in this step may have measured things that have moved since.
        foreach (var layer in layers)
            layer.MeasuredAt = -1;

        contacts.BeginStep();
        for (var index = 0; index < layers.Length; index++)
        {
            var mask = Matrix[index] & OccupiedLayers;
            for (var slot = 0; mask != 0 && slot < layers[index].Count; slot++)
            {
                var collider = layers[index][slot];
                if (collider.Body != null)
                    FindContacts(collider, Measured(index).ShapeAt(slot), mask);
            }
        }
        contacts.SendNotices();
    }

    private void FindContacts(Collider collider, in Shape shape, int mask)
    {
        var probe = ColliderLayer.ProbeFor(shape);
        for (; mask != 0; mask &= mask - 1)
        {
            var layer = Measured(BitOperations.TrailingZeroCount(mask));
            for (var slot = -1; (slot = layer.NextOverlap(shape, probe, slot + 1)) >= 0; )
            {
                if (layer[slot].Body != collider.Body)
                    contacts.Touch(collider, layer[slot]);
            }
        }
    }

    private void Join(Collider collider, int layer)
    {
        layers[layer].Add(collider);
        OccupiedLayers |= 1 << layer;
    }

    private void Leave(Collider collider, int layer)
    {
        layers[layer].Remove(collider);
        if (layers[layer].Count == 0)
            OccupiedLayers &= ~(1 << layer);
    }
}
