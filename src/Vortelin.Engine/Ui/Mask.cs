namespace Vortelin.Engine;

/// <summary>Cuts its node's children off at the edges of its rectangle, for the eye and for the pointer.</summary>
public sealed class Mask : UiComponent;
