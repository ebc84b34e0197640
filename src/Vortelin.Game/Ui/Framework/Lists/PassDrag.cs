namespace Vortelin.Game;

/// <summary>Takes the drags that start on its node, so that they never reach a list around it.</summary>
public sealed class PassDrag : Component, IDragTarget;
