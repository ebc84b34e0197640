namespace Vortelin.Game;

/// <summary>The least that puts a button on the developer panel.</summary>
public sealed class ObjectInspectorExample : Component, IHasOptions
{
    [Option("Example")]
    public void someVoidMethodClickToDumpLog() => Log.Info("I'm a log from a button in the Inspector!");
}
