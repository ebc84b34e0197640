namespace Vortelin.Game;

/// <summary>After its intro it keeps to its wave slot, wherever that moves.</summary>
public abstract class FormationMonster : MonsterWithIntroPathController, IFollowItem
{
    /// <summary>How readily it follows its slot: a tenth of the way in a sixtieth of a second.</summary>
    private const float Response = 6.32f;

    protected override bool CountsForItsKind => false;

    public void updateFollowLogic()
    {
        // It is stepped once more after it has left.
        if (didFinishIntroPath)
            Position = Vector2.Lerp(Position, Place, 1 - MathF.Exp(-Response * Time.Delta));
    }

    protected override void OnIntroPathFinished() => JoinFormation();

    protected override void OnDisable()
    {
        base.OnDisable();
        LeaveFormation();
    }

    protected void JoinFormation() => FollowManager.Instance?.Add(this);

    protected void LeaveFormation() => FollowManager.Instance?.Remove(this);
}

/// <summary>Only holds its place.</summary>
public sealed class MonsterCS01Controller : FormationMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_01;
}

/// <summary>Holds its place and fires.</summary>
public sealed class MonsterCS02Controller : FormationMonster
{
    public required DelayedGun weapon;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_02;

    public override void InstallExtras() => InstallGuns([weapon.gun], weapon.listRandomSfxShot);

    protected override void OnIntroPathFinished()
    {
        weapon.StartShot(this);
        base.OnIntroPathFinished();
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        KeepPaceOfGuns();
    }
}
