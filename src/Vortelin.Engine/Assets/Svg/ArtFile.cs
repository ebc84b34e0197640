/*
 * Parses SVG text once into a tree without namespaces, an index of elements by id and a table of
 * CSS classes. The constructor builds them in that order, because the later searches use bare
 * names such as "style". Drawing and SvgComposer then look things up here and leave the tree as it
 * is.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Vortelin.Engine;

/// <summary>One parsed SVG file. It never changes, so any thread may read it.</summary>
internal sealed partial class ArtFile
{
    private readonly Dictionary<string, Dictionary<string, string>> classes = [];

    public ArtFile(string svg)
    {
        Root = XElement.Parse(svg);
        foreach (var element in Root.DescendantsAndSelf())
            DropNamespaces(element);

        // The root itself is left out, and an unknown id gives an empty sequence.
        Named = Root.Descendants()
            .Where(element => element.Text("id") is not null)
            .ToLookup(element => element.Text("id"));
        foreach (var style in Root.Descendants("style"))
            ReadClasses(style.Value);
    }

    public XElement Root { get; }

    /// <summary>Elements by id. Several may share one, each for its own stages or its own symbol.</summary>
    public ILookup<string?, XElement> Named { get; }

    /// <summary>Whether the file only holds symbols and draws nothing itself.</summary>
    public bool IsSheet => Root.Elements().All(element => element.IsDefinition());

    /// <summary>
    /// Null for an unknown class, upon which Drawing tries the shared file.
    /// </summary>
    public IReadOnlyDictionary<string, string>? Class(string name) => classes.GetValueOrDefault(name);

    /// <summary>Reads <c>name: value; name: value</c>.</summary>
    public static IEnumerable<(string Name, string Value)> Declarations(string text) =>
        text.Split(';')
            .Select(declaration => declaration.Split(':', 2, StringSplitOptions.TrimEntries))
            .Where(pair => pair.Length == 2)
            .Select(pair => (pair[0], pair[1]));

    /// <summary>
    /// Strips the namespace from the element's name and its attributes, so that xlink:href is read
    /// as plain href.
    /// </summary>
    private static void DropNamespaces(XElement element)
    {
        element.Name = element.Name.LocalName;
        element.ReplaceAttributes(
            element
                .Attributes()
                .Where(attribute => !attribute.IsNamespaceDeclaration)
                .Select(attribute => new XAttribute(attribute.Name.LocalName, attribute.Value))
                .ToList()
        );
    }

    private void ReadClasses(string css)
    {
        foreach (Match rule in ClassRule().Matches(css))
        {
            foreach (Capture name in rule.Groups["name"].Captures)
            {
                // A class named in several rules keeps one table, in which later values win: after
                // .a{fill:red;stroke:blue} and .a{fill:gold} it holds fill gold and stroke blue.
                classes.TryAdd(name.Value, []);
                foreach (var (property, value) in Declarations(rule.Groups["body"].Value))
                    classes[name.Value][property] = value;
            }
        }
    }

    [GeneratedRegex(@"(?:\.(?<name>[\w-]+)[\s,]*)+\{(?<body>[^}]*)\}")]
    private static partial Regex ClassRule();
}
