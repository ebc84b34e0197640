namespace Vortelin.Game;

/// <summary>The credits.</summary>
public sealed class UICreditController : BackKeyPanel;
