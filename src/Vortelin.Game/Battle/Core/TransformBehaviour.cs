namespace Vortelin.Game;

/// <summary>The common base of characters and guns.</summary>
public abstract class TransformBehaviour : Component;
