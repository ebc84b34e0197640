using System.Reflection;

namespace Vortelin.Playtest;

/// <summary>
/// Builds every scene and template, and collects what they are made of. Templates are found in the catalog,
/// in static fields of the content, and through the links of those already found.
/// </summary>
internal sealed class ContentWalk
{
    private const BindingFlags OwnMembers = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<object> pending = new();
    private readonly HashSet<string> templateNames = [];
    private readonly HashSet<object> linked = new(ReferenceEqualityComparer.Instance);

    public IEnumerable<object> Found => seen;

    public int TemplateCount => templateNames.Count;

    public static ContentWalk OverEverything()
    {
        var walk = new ContentWalk();
        walk.Run();
        return walk;
    }

    /// <summary>Whether a field of the game's own, or a list in one, holds a component.</summary>
    public bool IsLinked(Component component) => linked.Contains(component);

    private void Run()
    {
        foreach (var scene in Scenes.Names)
            Log.Guard(() => Visit(Scenes.BuildLoose(scene)));
        Visit(Catalog.All.Values);
        foreach (
            var type in Assembly.Load("Vortelin.Content").GetTypes().Where(type => !type.ContainsGenericParameters)
        )
            Log.Guard(() => VisitFields(type, owner: null));

        while (pending.TryDequeue(out object? next))
            Log.Guard(Inspect, next);
    }

    private void Inspect(object thing)
    {
        switch (thing)
        {
            case ITemplate template:
                // A template that makes a fresh one of its own kind as a link would otherwise lead on for ever.
                if (templateNames.Add($"{template.Name} {template.PrototypeNode.SelfAndDescendants().Count()}"))
                    Visit(template.PrototypeNode);
                break;
            case Node node:
                Visit(node.Components);
                Visit(node.Children);
                break;
            case IDictionary dictionary:
                Visit(dictionary.Values);
                break;
            case ICollection items:
                foreach (object? item in items)
                    Visit(item);
                break;
            default:
                for (var type = thing.GetType(); IsOurs(type); type = type.BaseType ?? typeof(object))
                    VisitFields(type, thing);
                break;
        }
    }

    private void VisitFields(Type type, object? owner)
    {
        foreach (
            var field in type.GetFields(OwnMembers | (owner is null ? BindingFlags.Static : BindingFlags.Instance))
        )
        {
            object? value = field.GetValue(owner);
            // What only shows a control doesn't serve it.
            if (type == typeof(ControlLook))
                continue;
            linked.UnionWith(
                value is ICollection items ? items.OfType<Component>()
                : value is Component one ? [one]
                : []
            );
            Visit(value);
        }
    }

    private void Visit(object? thing)
    {
        var mayLeadToTemplates =
            thing is ITemplate or Node or Component or ICollection || (thing is not null && IsOurs(thing.GetType()));
        if (thing is not (null or Enum) && mayLeadToTemplates && seen.Add(thing))
            pending.Enqueue(thing);
    }

    private static bool IsOurs(Type type) => type.Namespace is "Vortelin.Game" or "Vortelin.Content";
}
