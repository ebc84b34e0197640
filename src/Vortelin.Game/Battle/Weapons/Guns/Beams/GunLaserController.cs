/*
 * The bullets belong to the gun and are never spawned: PlayLaser installs them and enables their
 * colliders, and StopLaser resets them and disables the colliders. The lines are only for show and
 * follow alphaLine, which the single fade tween drives. Stopping and pausing both fade the lines
 * out, though the bullets stop hurting at once, before the fade is over.
 */
namespace Vortelin.Game;

/// <summary>A steady beam: lines that fade in and out, over standing bullets that hurt what they touch.</summary>
public sealed class GunLaserController : IGunController
{
    public const float FadeSeconds = 0.2f;

    public required ParticleEmitter myParticleSystem;
    public required List<PulseAmmoController> listBullets;
    public required List<LineRenderer> lineRendererOfBullets;

    private Tween? fade;

    public override TypeGun typeGun => TypeGun.Laser;

    public float alphaLine
    {
        get;
        private set
        {
            field = value;
            foreach (var line in lineRendererOfBullets)
                line.Alpha = value;
        }
    }

    public override void SetInfoAgain()
    {
        // No new bullets come with the next shot, so changed gun values have to be written into
        // the records of the standing ones.
        foreach (var bullet in listBullets)
            bullet.bulletInfo.Init(this, false);
    }

    public override void ResetData()
    {
        base.ResetData();
        canShot = false;
        StopLaser(true);
    }

    public override void SetUpShot()
    {
        if (TryStartShooting())
            PlayLaser();
    }

    public void SetUpStopShotNow()
    {
        if (!IsShooting)
            return;
        SetUpStopShot();
        // Comes after the ordinary stop, whose OnStopped only fades the lines, so that they end up
        // dark at once.
        StopLaser(true);
    }

    public void PlayLaser()
    {
        myParticleSystem.Play();
        foreach (var bullet in listBullets)
        {
            bullet.Install(this, Vector2.One);
            bullet.isBulletOfEnemy = isGunOfEnemy;
            bullet.bulletInfo.mainCollider?.Enabled = true;
        }
        FadeTo(1);
    }

    public void StopLaser(bool _isNow)
    {
        myParticleSystem.Stop();
        foreach (var bullet in listBullets)
        {
            bullet.ResetData(true);
            bullet.bulletInfo.mainCollider?.Enabled = false;
        }
        // A fade still running would overwrite the 0 set below.
        fade?.Kill();
        if (_isNow)
            alphaLine = 0;
        else
            FadeTo(0);
    }

    protected override void OnCreate()
    {
        foreach (var bullet in listBullets)
            bullet.bulletInfo.style = IBulletInfo.BulletStyle.Laser;
        base.OnCreate();
    }

    protected override void OnStopped() => StopLaser(false);

    protected override void OnPausedChanged(bool isPaused)
    {
        if (isPaused)
            StopLaser(false);
        else
            PlayLaser();
    }

    private void FadeTo(float alpha)
    {
        fade?.Kill();
        // Starts from the present alpha, so a fade that is cut short turns round without a jump:
        // stopped at 0.5, the lines go from 0.5 to 0.
        fade = Tween.Value(alphaLine, alpha, FadeSeconds, value => alphaLine = value).For(this);
    }
}
