namespace Vortelin.Game;

/// <summary>Strikes two new bolts in every frame.</summary>
public sealed class GreatZeuslightingmaker : Component
{
    private const int BoltsPerFrame = 2;

    public required ITemplate<LightningController> Lightningpref;
    public required Node target;

    protected override void OnUpdate()
    {
        // A bolt switches itself off when it has faded.
        foreach (var spent in Node.Children.Where(bolt => !bolt.ActiveSelf).ToList())
            spent.Destroy();
        for (var i = 0; i < BoltsPerFrame; i++)
            Lightningpref.Create(Node).SetUpLightning(Node, target, LightningBeamController.DesignedWidth);
    }
}
