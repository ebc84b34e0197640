using System.Reflection;

namespace Vortelin.Engine;

/// <summary>A piece of content that enters its scenes, and whatever is loaded by path, when a game starts.</summary>
public interface IContentModule
{
    void Register();
}

/// <summary>Templates and other content that the game asks for by path. Paths ignore case.</summary>
public static class Catalog
{
    private static readonly Dictionary<string, object> Entries = new(StringComparer.OrdinalIgnoreCase);

    static Catalog() => GameLoop.ResetOnShutdown(Entries.Clear);

    public static IReadOnlyDictionary<string, object> All => Entries;

    /// <summary>Registers every <see cref="IContentModule"/> of an assembly, in the order of their names.</summary>
    public static void RegisterModules(Assembly assembly)
    {
        var modules = assembly
            .GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IContentModule)))
            .OrderBy(type => type.Name, StringComparer.Ordinal);
        foreach (var type in modules)
            (Activator.CreateInstance(type) as IContentModule)?.Register();
    }

    public static void Register(string path, object content)
    {
        if (!Entries.TryAdd(path, content))
            throw new ArgumentException($"\"{path}\" is registered twice.", nameof(path));
    }

    /// <summary>The content at a path, or null: for callers to whom its absence is no fault.</summary>
    public static T? Find<T>(string path)
        where T : class => Entries.GetValueOrDefault(path) as T;

    /// <summary>The content at a path; when there is none of that type, null, and it is reported as missing.</summary>
    public static T? Load<T>(string path)
        where T : class
    {
        var content = Find<T>(path);
        if (content is null)
            Log.Missing("resource", path);
        return content;
    }
}
