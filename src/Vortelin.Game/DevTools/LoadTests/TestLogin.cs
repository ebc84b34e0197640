namespace Vortelin.Game;

/// <summary>Signs in once as a guest.</summary>
public sealed class TestLogin : Component
{
    protected override void OnStart() =>
        WebserviceHelper.instance.Login("guest", "guest", Services.Device.UniqueId, null);
}
