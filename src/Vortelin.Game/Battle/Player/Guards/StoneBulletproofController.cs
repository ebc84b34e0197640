namespace Vortelin.Game;

/// <summary>A barrier that stops bullets and never breaks.</summary>
public sealed class StoneBulletproofController : GuardController
{
    protected override void OnBulletStopped() => GamePlayManager.instance.collectionInfo.numBulletsDestroyed++;
}
