namespace Vortelin.Game;

/// <summary>Does nothing of its own: its template or its map moves it.</summary>
public sealed class Monster55Controller : IMonsterController
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_55;
}

/// <summary>Ducks into a tunnel, where it can't be hit, and comes out to shoot.</summary>
public sealed class Monster56Controller : IMonsterController
{
    public enum Status
    {
        Hiding = 0,
        Showing = 1,
    }

    private const float ActSeconds = 1;

    public required Collider _myCollider;
    public Status status = Status.Showing;

    private Routine? act;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_56;

    public override void Run()
    {
        base.Run();
        status = Status.Showing;
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void InitShowStatus(Status status) => this.status = status;

    public void ShowFromTunnel()
    {
        if (status == Status.Hiding)
            Act(Status.Showing, AnimatorConstants.Showing);
    }

    public void HideToTunnel() => Act(Status.Hiding, AnimatorConstants.Hiding);

    public void Shoot() => Attack();

    public override void ResetData()
    {
        base.ResetData();
        _myCollider.Enabled = true;
    }

    /// <summary>The collider follows only at the end: on the way down it can still be hit, on the way up not yet.</summary>
    private void Act(Status next, int trigger)
    {
        if (act.IsActive)
            return;
        Trigger(trigger);
        status = next;
        act = After(ActSeconds, () => _myCollider.Enabled = next == Status.Showing);
    }
}

/// <summary>Announces itself with a warning sign. Its template can make it indestructible.</summary>
public sealed class Monster58Controller : IMonsterController
{
    private const float WarningSeconds = 1;

    public required ITemplate<SpriteRenderer> _warningSign;

    /// <summary>With 0 or less, it ignores every hit.</summary>
    public int maxHP;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_58;

    public override void Run()
    {
        base.Run();
        OnShowing();
    }

    /// <summary>Shows a sign at the point of the view that is nearest to the monster.</summary>
    public void OnShowing() => StartRoutine(Warn());

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (maxHP > 0)
            base.SetUpHit(bulletInfo, posOfHit);
    }

    private IEnumerator Warn()
    {
        var sign = Pools.FloatingText.Spawn(_warningSign, Camera.Main.View.Expanded(-1).Clamp(Position));
        try
        {
            for (var time = 0f; time < WarningSeconds; time += Time.Delta)
            {
                sign.Alpha = MathF.Cos(time);
                yield return null;
            }
        }
        finally
        {
            Pool.Release(sign);
        }
    }
}
