namespace Vortelin.Game;

/// <summary>
/// Keeps Nimbaa alive for some seconds after a fatal hit. If the last boss of a story map falls meanwhile, it is spared.
/// </summary>
public sealed class SkillGoldenFleeceController : PassiveSkillController<SkillTheGoldenFleeceValueLevelDetail>
{
    public required Animator myAnimator;

    /// <summary>The seconds left to the mount after a boss has finished dying.</summary>
    public float _timeToPickMoney = 2.5f;

    private Routine? countdown;
    private bool _canTriggerPushTheLimit = true;
    private bool _finalStage;
    private bool _finishedBoss;
    private bool _bossFinishDying;

    public bool CanSurviveAfterTimmer =>
        GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode && _finishedBoss && _finalStage;

    private bool IsCounting => countdown.IsActive;

    private bool IsProtected =>
        host.immortal || GamePlayManager.instance.currentSubState == GamePlayManager.SubState.pause;

    /// <summary>Asked by the mount before it dies; true means not now.</summary>
    public bool TriggerTheUnvulnerableEffect()
    {
        if (!_canTriggerPushTheLimit)
            return false;
        if (!IsCounting)
            countdown = StartRoutine(CountDownBeforeSetUpKilled());
        // The health display takes the steering away at no hit points, but these seconds are the player's to use.
        host.SetMovementEnabled(true);
        return true;
    }

    public void TriggerEndUnvulnerableTimmer()
    {
        _canTriggerPushTheLimit = false;
        countdown?.Stop();
        StartRoutine(EndAnimationAndSetUpDie());
    }

    protected override void Subscribe(IMountCallbackManager mountEvents)
    {
        if (host is Mount07Controller ram)
            ram.SkillPassiveController = this;
        mountEvents.onRevive += Rearm;

        var battleEvents = GamePlayManager.instance.callbackManager;
        battleEvents.callbackFinalStage += () => _finalStage = true;
        battleEvents.callbackBossDying += OnBossDying;
        battleEvents.callbackFinishBoss += () => _bossFinishDying = true;
        battleEvents.callbackFinishChangeStage += ForgetBoss;
    }

    private void Rearm()
    {
        _canTriggerPushTheLimit = true;
        myAnimator.SetTrigger(AnimatorConstants.ResetAnim);
    }

    private void OnBossDying()
    {
        _finishedBoss = true;
        if (IsCounting)
            TriggerEndUnvulnerableTimmer();
    }

    private void ForgetBoss() => _finishedBoss = _bossFinishDying = false;

    private IEnumerator CountDownBeforeSetUpKilled()
    {
        myAnimator.SetTrigger(AnimatorConstants.Ready);
        yield return Wait.Seconds(Row.time);
        TriggerEndUnvulnerableTimmer();
    }

    private IEnumerator EndAnimationAndSetUpDie()
    {
        yield return WaitOutProtection();
        var isSpared = CanSurviveAfterTimmer;
        if (!isSpared && _finishedBoss)
        {
            yield return Wait.Until(() => _bossFinishDying || !_finishedBoss);
            yield return Wait.Seconds(_timeToPickMoney);
            yield return WaitOutProtection();
        }

        ForgetBoss();
        // Another hit may have ended that life already, and a revival begun the next.
        if (_canTriggerPushTheLimit)
            yield break;
        myAnimator.SetTrigger(AnimatorConstants.Break);
        if (!isSpared)
            host.SetUpDie();
    }

    /// <summary>
    /// A mount can't die during its special skill, and would fly on without hit points. Nor may it die under the pause
    /// screen, whose first frame still runs.
    /// </summary>
    private IEnumerator WaitOutProtection()
    {
        while (IsProtected && !_canTriggerPushTheLimit && !CanSurviveAfterTimmer)
            yield return null;
    }
}
