namespace Vortelin.Game;

/// <summary>Puts a public value on the developer panel as a field, or a parameterless method as a button.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class OptionAttribute(string category = "General", int order = 0) : Attribute
{
    public string Category => category;
    public int Order => order;

    /// <summary>What the panel shows in place of the member's name.</summary>
    public string? Label { get; init; }
}

/// <summary>A component whose options are on the developer panel for as long as it is in the scene.</summary>
public interface IHasOptions;
