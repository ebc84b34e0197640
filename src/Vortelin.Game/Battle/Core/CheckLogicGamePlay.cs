namespace Vortelin.Game;

/// <summary>What the battle's state allows right now. Guns, items, skills and the HUD ask here before they act.</summary>
public static class CheckLogicGamePlay
{
    private static GamePlayManager Battle => GamePlayManager.instance;

    public static bool CanAttack(IGunController? gun) =>
        GamePlayManager.Current is { IsChangingStage: false, HasEnded: false } battle
        && battle.currentSubState != GamePlayManager.SubState.pause
        && gun != null
        && gun.currentState == IGunController.State.shot
        && gun.canShot;

    public static bool CanCollectItem(ItemController? item) =>
        item != null
        && item.Node.ActiveSelf
        && item.canBeCollected
        && GamePlayManager.Current is { } battle
        && (battle.IsPlaying || GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial)
        && IsFlying(battle.Mount);

    /// <summary>
    /// Not during a conversation, which would lie over the pause panel and restart the clock as it ends, and not while a
    /// partner is announced, which does the same, and not during the victory, which goes on regardless.
    /// </summary>
    public static bool CheckCanPause(GamePlayManager battle) =>
        battle is { IsPlaying: true, IsEnding: false }
        && !Dialogue_Manager.instance.IsPlaying
        && battle.currentSubState == GamePlayManager.SubState.none
        && battle.btnPause.allowsPause
        && !battle.IsChangingStage
        && IsFlying(battle.Mount);

    public static bool CheckIncreaseTimeScaleNow(GamePlayManager battle) =>
        !battle.timeScaleManager.IsTweeningTimeScale()
        && battle.IsPlaying
        && CheckCanLetTouchDownInGame(battle)
        && IsFlying(battle.Mount);

    public static bool CheckCanLetTouchDownInGame(GamePlayManager battle) =>
        battle.currentSubState == GamePlayManager.SubState.none && !battle.IsChangingStage;

    /// <summary>The death of a partner's or an interchange mount doesn't stop the score; that of the player's own does.</summary>
    public static bool CheckCanAddScoreBonus(GamePlayManager battle) =>
        !battle.HasEnded
        && battle.Mount
            is not (null or { isPartner: false, isMountInterChange: false, currentState: IMountController.State.die });

    public static bool CanBeSetUpSkill(IMountController? mount) =>
        mount is { isInstalled: true, canTouch: true }
        && IsFlying(mount)
        && Battle.IsPlaying
        && CheckCanLetTouchDownInGame(Battle);

    /// <summary>A click on pause comes before its frame's contacts, and must hold off the hit that it was meant to.</summary>
    public static bool CheckCanBeCollided(IMountController mount) =>
        !mount.immortal
        && Battle.currentSubState != GamePlayManager.SubState.pause
        && !Battle.IsEnding
        && CheckCanGetItemPowerUpAttack(mount)
        && Battle.waveManager is { subState: not WaveManager.SubState.BossIsDying, HasWonMap: false };

    public static bool CheckCanBurningLife(IMountController? mount) =>
        mount is { hp: > 0 }
        && CheckCanCountDownTimeOfPartner(mount)
        && (Battle.IsPlaying || Battle.currentSubState == GamePlayManager.SubState.none);

    /// <summary>Not in the frame of a pause either: its physics steps are still to come, and the partner's time may end.</summary>
    public static bool CheckCanCountDownTimeOfPartner(IMountController mount) =>
        IsFlying(mount) && !Battle.IsChangingStage && Battle.currentSubState != GamePlayManager.SubState.pause;

    public static bool CheckCanGetItemPowerUpAttack(IMountController mount) =>
        IsFlying(mount) && !Battle.IsChangingStage && !Battle.HasEnded;

    public static bool IsFlying(IMountController? mount) =>
        mount != null && mount.currentState == IMountController.State.fly;
}
