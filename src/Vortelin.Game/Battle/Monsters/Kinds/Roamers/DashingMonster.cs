namespace Vortelin.Game;

/// <summary>Approaches, and then dashes. Once a dash has carried it out of view, it is gone.</summary>
public class DashingMonster : MonsterWithGenericMovePathController
{
    public string? sfxDash;

    protected virtual bool LeavesOutOfView => true;

    public void PlaySfxDash() => PlaySound(sfxDash);

    public override void Run()
    {
        base.Run();
        StartMove();
    }

    public override void SetUpDie()
    {
        JumpToState();
        base.SetUpDie();
    }

    protected override void DidMoveOnPathAtIndex(int index)
    {
        if (index == 0)
            Trigger(AnimatorConstants.Dash);
    }

    protected override void OnUpdate()
    {
        if (state == State.attack && LeavesOutOfView && !IsInView)
            LeaveField();
    }
}

/// <summary>Retreats after its last dash.</summary>
public sealed class Monster06Controller : DashingMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_06;

    protected override void DidMoveOnPathAtIndex(int index)
    {
        base.DidMoveOnPathAtIndex(index);
        if (index > 0 && index >= movePaths.Length - 1)
            Retreat();
    }
}

/// <summary>Rests after its last dash. On an authored map it may wait out of view.</summary>
public sealed class Monster48Controller : DashingMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_48;
    protected override bool LeavesOutOfView => !IsNewLESystem;
}
