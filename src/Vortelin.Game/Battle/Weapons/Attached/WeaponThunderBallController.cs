/*
 * Grows its lightning guns from nothing to full size on installation and shrinks them away after a
 * stop. The base class drives this: OnInstalled starts the growth, OnFading the shrinking, and
 * ResetData follows once FadeSeconds have passed. An immediate hide goes straight to ResetData.
 */
namespace Vortelin.Game;

/// <summary>Balls of lightning that swell up beside the mount and strike the nearest enemies.</summary>
public sealed class WeaponThunderBallController : WeaponTemporaryController
{
    private const float SwellSeconds = 0.5f;
    private static readonly Vector2 defaultPos = new(100, 100);

    public required List<GunLightningController> guns;

    protected override IReadOnlyList<IGunController> Guns => guns;
    protected override string? ShotSound => HitEffects.Sounds.lightning;
    protected override bool FollowsSmoothly => true;
    protected override float FadeSeconds => 0.3f;

    public override void ResetData()
    {
        base.ResetData();
        Position = defaultPos;
        foreach (var gun in guns)
        {
            gun.Node.KillTweens();
            gun.Node.Scale = Vector2.Zero;
        }
    }

    protected override void OnCreate() => ResetData();

    protected override void OnInstalled()
    {
        foreach (var gun in guns)
        {
            (gun.isSuperShot, gun.canAddBulletToSaveList) = (true, true);
            gun.Node.TweenScale(1, SwellSeconds).Eased(Ease.OutBack);
        }
    }

    protected override void OnFading()
    {
        foreach (var gun in guns)
        {
            // A stop during the half second of swelling would otherwise leave two tweens pulling
            // the scale opposite ways.
            gun.Node.KillTweens();
            gun.Node.TweenScale(0, FadeSeconds);
        }
    }
}
