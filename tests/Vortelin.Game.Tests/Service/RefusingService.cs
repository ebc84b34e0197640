namespace Vortelin.Tests;

/// <summary>Answers with an error to everything that the device would otherwise answer.</summary>
internal sealed class RefusingService(int code) : WebserviceHelper
{
    /// <summary>Takes the place of the game's own service.</summary>
    public static void Install(int code = WSError.Maintenance)
    {
        Instance.Node.Destroy();
        Node.Create("Refusing").Attach(new RefusingService(code));
    }

    protected override void Answer<T>(Action<bool, WSError?, T>? onFinished, T reply) =>
        onFinished?.Invoke(false, new WSError(code), reply);
}
