namespace Vortelin.Content;

/// <summary>
/// Hands out one template for each recipe, so that everyone who asks for the same thing shares one pool.
/// </summary>
internal static class SharedTemplates
{
    private static readonly Dictionary<(string Name, object? Key), Template> Made = [];

    public static Template<T> Of<T>(string name, object? key, Func<Node, T> build)
        where T : Component
    {
        if (!Made.TryGetValue((name, key), out var template))
            Made[(name, key)] = template = new Template<T>(name, build);
        return (Template<T>)template;
    }
}
