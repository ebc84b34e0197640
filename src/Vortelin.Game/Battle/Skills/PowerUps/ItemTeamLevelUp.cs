namespace Vortelin.Game;

/// <summary>Raises the mount and its pets by a level for this battle.</summary>
public sealed class ItemTeamLevelUp : PowerUpController
{
    /// <summary>In the tutorial it stops falling here, and waits for the player.</summary>
    private const float TutorialFloor = -3;

    public override TypePowerUp typePowerUp => TypePowerUp.TeamLevelUp;

    public override void Install(Vector2 moveToFirstPoint = default)
    {
        base.Install(moveToFirstPoint);
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial)
            StartRoutine(StopAtFloor());
    }

    protected override void Apply(IMountController mount)
    {
        Battle.GetLevelPowerUp();
        EndDualShotRun();
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.COLLECT_POWER_UP_TEAM_LV_UP);
    }

    private IEnumerator StopAtFloor()
    {
        yield return Wait.Until(() => Position.Y <= TutorialFloor);
        myPhysic2DController.needUpdate = false;
    }
}
