namespace Vortelin.Tests;

/// <summary>Answers with an error to everything that the device would otherwise answer, or to one kind of request.</summary>
internal sealed class RefusingService(int code, Type? reply) : WebserviceHelper
{
    /// <summary>Takes the place of the game's own service.</summary>
    /// <param name="reply">The reply that is refused; null for every one.</param>
    public static void Install(int code = WSError.Maintenance, Type? reply = null)
    {
        Instance.Node.Destroy();
        Node.Create("Refusing").Attach(new RefusingService(code, reply));
    }

    protected override void Answer<T>(Action<bool, WSError?, T>? onFinished, T answer)
    {
        if (reply == null || reply == typeof(T))
            onFinished?.Invoke(false, new WSError(code), answer);
        else
            base.Answer(onFinished, answer);
    }
}
