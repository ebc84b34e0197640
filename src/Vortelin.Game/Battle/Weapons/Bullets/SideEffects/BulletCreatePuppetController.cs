/*
 * Subscribes LeaveDecoy to its hit callback when fired, and places the puppet at the bullet's own
 * position.
 */
namespace Vortelin.Game;

/// <summary>A monster that it kills may turn into a decoy.</summary>
public sealed class BulletCreatePuppetController : BulletController
{
    public required ITemplate<PuppetController> puppetPrefab;

    /// <summary>From 0 to 1.</summary>
    public float createPuppetRate;
    public float timeLifeOfPuppet;
    public int hpOfPuppet;

    protected override void OnFired(IGunController gun) => bulletInfo.callbackHitEnemy += LeaveDecoy;

    private void LeaveDecoy(Node target)
    {
        // The pattern also turns away targets without an enemy controller. A draw equal to the
        // rate fails, so rate 0 gives none.
        if (target.Get<IEnemyController>() is not { isBoss: false, hp: <= 0 } || Rng.Value >= createPuppetRate)
            return;
        PuppetController.Place(puppetPrefab, Position, timeLifeOfPuppet, hpOfPuppet, Ease.Default);
    }
}
