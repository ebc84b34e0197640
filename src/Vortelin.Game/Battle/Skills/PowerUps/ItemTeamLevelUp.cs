namespace Vortelin.Game;

/// <summary>Raises the mount and its pets by a level for this battle.</summary>
public sealed class ItemTeamLevelUp : PowerUpController
{
    /// <summary>In the tutorial it stops falling here, and waits for the player.</summary>
    private const float TutorialFloor = -3;

    /// <summary>Takes the usual notice's place once the mount has gained every level that a battle allows.</summary>
    public required ITemplate<EffectController> topLevelNotice;

    public override TypePowerUp typePowerUp => TypePowerUp.TeamLevelUp;

    protected override ITemplate<EffectController>? Notice =>
        Battle.Mount is { } mount && mount.itemLevelUpCollected >= mount.maxItemLevelUpCanCollect
            ? topLevelNotice
            : base.Notice;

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
