namespace Vortelin.Game;

/// <summary>A small form: one unit that wanders about its post and fires at every stop.</summary>
public sealed class Boss06FormController3 : Boss06FormController
{
    public float appearSpeed = 5;

    private Vector2 anchorPosition;

    protected override IEnumerator MoveToPost(Vector2 toPosition)
    {
        anchorPosition = toPosition;
        return DoActionMoveWithSpeed(toPosition, appearSpeed);
    }

    protected override IEnumerator NextAttack()
    {
        var stop = anchorPosition + new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f));
        yield return DoActionMoveWithSpeed(stop, moveSpeed);
        yield return ShootBullet(listBoss06Unit[0], pause: 0.1f);
    }
}
