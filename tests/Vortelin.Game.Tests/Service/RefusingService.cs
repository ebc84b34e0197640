namespace Vortelin.Tests;

/// <summary>Is down for maintenance, and says so to everything that the device would otherwise answer.</summary>
internal sealed class RefusingService : WebserviceHelper
{
    /// <summary>Takes the place of the game's own service.</summary>
    public static void Install()
    {
        Instance.Node.Destroy();
        Node.Create("Refusing").Attach(new RefusingService());
    }

    protected override void Answer<T>(Action<bool, WSError?, T>? onFinished, T reply) =>
        onFinished?.Invoke(false, new WSError(WSError.Maintenance), reply);
}
