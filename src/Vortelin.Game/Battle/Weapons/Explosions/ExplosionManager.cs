/*
 * Gets explosions going in a fixed order: Prepare spawns one, restores its scale, installs it and
 * fills its record if there is a source, and only then does the calling method add its own
 * settings and call SetUpExplode. The launcher's path fills the record itself and sends the
 * explosion on its way afterwards. Nothing is kept here about an explosion once it is set off.
 */
namespace Vortelin.Game;

/// <summary>Takes explosions from their pool and sets them off. A missing template makes nothing.</summary>
public sealed class ExplosionManager : Component
{
    /// <summary>Without a record the explosion is only seen and heard.</summary>
    public ExplosionController? CreateExplosion(
        ITemplate? template,
        Vector2 pos,
        IBulletInfo? bulletInfo = null,
        Node? parent = null,
        float scale = 1
    )
    {
        if (template is null)
            return null;
        var explosion = Prepare<ExplosionController>(template, pos, bulletInfo, parent);
        // Has to follow Prepare, which puts the scale back to one.
        explosion.Node.Scale = new Vector2(scale);
        explosion.SetUpExplode();
        return explosion;
    }

    public void CreatePoisonGas(
        ITemplate? template,
        Vector2 pos,
        float radius,
        IBulletInfo? bulletInfo,
        Node? parent = null
    )
    {
        if (template is null)
            return;
        var gas = Prepare<PoisonGasController>(template, pos, bulletInfo, parent);
        gas.SetRadius(radius);
        gas.SetUpExplode();
    }

    public void CreateExplosionByLauncher(
        ExplosionLauncherController launcher,
        ITemplate? template,
        Vector2 pos,
        Vector2 des,
        Node? parent = null
    )
    {
        if (template is null)
            return;
        // Passes no source, because the record is filled from the launcher just below.
        var explosion = Prepare<ExplosionController>(template, pos, null, parent);
        explosion.bulletInfo.Init(launcher, true);
        explosion.bulletInfo.BecomeArea();
        explosion.bulletInfo.SetCritical();
        explosion.SetUpExplode();
        explosion.SetUpMove(des, launcher.currentSpeedOfBullet);
    }

    private T Prepare<T>(ITemplate template, Vector2 pos, IBulletInfo? source, Node? parent)
        where T : ExplosionController
    {
        var explosion = Pools.Explosions.SpawnNode(template, pos, parent ?? Node).Require<T>();
        // A pooled node can come back with the scale that CreateExplosion gave it for an earlier
        // blast.
        explosion.Node.Scale = Vector2.One;
        explosion.Install();
        if (source != null)
        {
            explosion.bulletInfo.Init(source, true);
            explosion.bulletInfo.BecomeArea();
        }
        return explosion;
    }
}
