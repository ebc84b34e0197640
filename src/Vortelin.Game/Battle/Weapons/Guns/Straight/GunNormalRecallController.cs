namespace Vortelin.Game;

/// <summary>A straight gun that can call its saved bullets back.</summary>
public sealed class GunNormalRecallController : GunNormalController
{
    public void Recall()
    {
        foreach (var bullet in listBulletSaved)
            (bullet as BulletRecallableController)?.Recall();
    }
}
