namespace Vortelin.Game;

/// <summary>Switches on the variant of the tutorial that the remote configuration asks for.</summary>
public sealed class TuorialRemote : Component
{
    public required Node tutorial1;
    public required Node tutorial2;

    protected override void OnStart()
    {
        var variant = FirebaseInit.GetInt(RemoteKeys.test_tutorial);
        ApplicationManager.instance.LogEvent("tutorial_id", new() { ["tut_id"] = variant });
        (variant == 1 ? tutorial1 : tutorial2).SetActive(true);
    }
}
