namespace Vortelin.Game;

/// <summary>Searches of the scene. Nothing in the game uses them at present.</summary>
public static class CommonUtility
{
    /// <summary>The first node of a name among one and all below it, parents before their children.</summary>
    public static Node? findChildByName(Node? go, string childname, bool includeInactive = false) =>
        go?.SelfAndDescendants().FirstOrDefault(node => node.Name == childname && (includeInactive || node.IsActive));
}
