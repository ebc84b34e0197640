namespace Vortelin.Engine;

/// <summary>A component of a pooled object that is told after each spawn, once the object is placed and active.</summary>
public interface ISpawnListener
{
    void OnSpawned();
}

/// <summary>A component of a pooled object that is told when it goes back, just before it is deactivated.</summary>
public interface IDespawnListener
{
    void OnDespawned();
}

/// <summary>Marks the root node of a pooled object and knows where it belongs.</summary>
internal sealed class PoolMember : Component
{
    public required SubPool Home { get; init; }

    public required float BuiltRotation { get; init; }

    public bool IsSpawned { get; set; }

    /// <summary>Tells the listeners of this object, parents first, leaving out other pooled objects nested in it.</summary>
    public void Notify<T>(Action<T> notice) => Notify(Node, notice);

    protected override void OnDestroy()
    {
        if (IsSpawned)
            Home.Forget(this);
    }

    private static void Notify<T>(Node node, Action<T> notice)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is T listener)
                Log.Guard(notice, listener);
        }
        for (var i = 0; i < node.ChildCount; i++)
        {
            if (node.Children[i].Get<PoolMember>() == null)
                Notify(node.Children[i], notice);
        }
    }
}
