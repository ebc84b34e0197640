namespace Vortelin.Game;

/// <summary>A ragged fan: each bullet strays from its place by a random angle, and none pursues.</summary>
public sealed class GunSpreadType02Controller : GunSpreadController
{
    public required RandomValue dRandomDegree;

    protected override float HeadingOf(int index) => base.HeadingOf(index) - dRandomDegree.Random();

    protected override void Launch(BulletController bullet, Ease bulletEase) => bullet.SetUpMove(bulletEase);
}
