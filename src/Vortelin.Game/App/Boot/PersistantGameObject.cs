namespace Vortelin.Game;

/// <summary>
/// Has its node outlive the scene, unless the node is part of another. Nothing in the game uses it at present.
/// </summary>
public sealed class PersistantGameObject : Component
{
    protected override void OnCreate()
    {
        if (Node.IsTopLevel)
            Node.MakePersistent();
    }
}
