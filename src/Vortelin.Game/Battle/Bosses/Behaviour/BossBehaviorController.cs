namespace Vortelin.Game;

/// <summary>
/// Runs a boss's script in an endless loop, and breaks it off for a moment at each segment of the boss's health.
/// All its routines share one tag, so that one call stops or pauses the whole behaviour.
/// </summary>
public sealed partial class BossBehaviorController : Component
{
    private static int controllersMade;

    /// <summary>The boss, or the limb of one, that it drives.</summary>
    public required IBossController bossController;
    public BossActionSequenceSO? bossActionSequence;

    /// <summary>Fires whenever the boss's bullets are cleared.</summary>
    public IGunController? clearBulletGun;
    public Action? OnBossDie;

    /// <summary>What a script can set off by index.</summary>
    public Action?[] events = [];

    /// <summary>The warning zones that may still be showing.</summary>
    internal readonly HashSet<EffectController> _cacheEffects = [];

    private readonly string ownTag = $"BossBehavior {controllersMade++}";
    private string? _coroutineOwner;
    private bool _isStarted;
    private Vector2? restingScale;

    /// <summary>The tag of its routines: its own, or that of the main boss's controller.</summary>
    public string coroutineOwner => _coroutineOwner ?? ownTag;

    private static GamePlayManager Battle => GamePlayManager.instance;
    private List<GunController> gunControllers => bossController._listGuns;

    public void Install()
    {
        _currentHpSegments = [.. hpSegments.OrderDescending()];
        _dropListSegments = new(segmentDropData?.segmentDropList ?? []);
        ResetVariables();
        if (bossController is not IMegaBossUnderlingController)
        {
            bossController.Node.Scale = restingScale ??= bossController.Node.Scale;
            clearBulletGun?.Install(bossController, 1);
            Unregister();
            Register();
        }
        KeepBulletsOf(bossController);
        underlings.ForEach(InstallUnderling);
        if (bossController.isBoss)
            Battle.waveManager.myUtility.SetTimeScaleForMegaBoss();
    }

    public void StartBehavior()
    {
        _isStarted = true;
        DetachUnderlings();
        StartFreeUnderlings();
        Run(DoExecuteBehavior());
    }

    public void StopBehavior()
    {
        _isStarted = false;
        RecallUnderlings();

        // Not a borrowed tag: the fall of a limb must not stop the boss that it belongs to.
        Scheduler.Stop(ownTag);
        HaltUnderlings();
    }

    /// <summary>Stops the moves and the guns, and clears away the bullets and warnings.</summary>
    public void StopAllActions()
    {
        bossController.Node.KillTweens();
        foreach (var gun in gunControllers)
            gun.SetUpStopShot();
        foreach (var underling in underlings)
            underling.bossBehaviorController?.StopAllActions();
        ClearBullets();
        foreach (var effect in _cacheEffects)
            effect.OrNull()?.SelfDestruction();
        _cacheEffects.Clear();
    }

    public void ClearBullets()
    {
        foreach (var gun in gunControllers.Concat(underlings.SelectMany(underling => underling._listGuns)))
            gun.RemoveAllBulletFromSaveList();
        clearBulletGun?.SetUpShot();
    }

    public void TriggerEvent(int index)
    {
        if (index >= 0 && index < events.Length)
            events[index]?.Invoke();
        else
            Log.Warning($"Event index out of range: {index}");
    }

    public static void PlaySFX(string? audio, float volume = 1)
    {
        if (audio != null)
            AudioManager.PlaySound(audio, volume);
    }

    public Routine? PlaySFXLoop(string? audio, float duration, float interval, float volume = 1) =>
        audio == null ? null : Run(DoPlaySFXLoop(audio, duration, interval, volume));

    /// <summary>Starts a routine that stops and pauses with the behaviour.</summary>
    public Routine Run(IEnumerator routine) => Scheduler.Run(routine, coroutineOwner);

    /// <summary>Takes a warning zone away, unless it has been cleared already.</summary>
    internal void RemoveEffect(EffectController effect)
    {
        if (_cacheEffects.Remove(effect))
            effect.SelfDestruction();
    }

    private static IEnumerator DoPlaySFXLoop(string audio, float duration, float interval, float volume)
    {
        for (var timer = 0f; timer <= duration; timer += interval)
        {
            PlaySFX(audio, volume);
            yield return Wait.Seconds(interval);
        }
    }

    private static void KeepBulletsOf(IBossController boss)
    {
        foreach (var gun in boss._listGuns)
            gun.canAddBulletToSaveList = true;
    }

    private IEnumerator DoExecuteBehavior()
    {
        RunOnUnderlings(underlings, initUnderlingAction);
        while (true)
            yield return Run(DoActionSequence(bossActionSequence));
    }

    private void Register()
    {
        var hub = Battle.callbackManager;
        hub.callbackBossDying += CallBackDie;
        hub.callbackEndGame += OnEndGame;
        hub.callbackPauseGame += OnPauseGame;
        hub.callbackResumeGame += OnResumeGame;
    }

    private void Unregister()
    {
        var hub = Battle.callbackManager;
        hub.callbackBossDying -= CallBackDie;
        hub.callbackEndGame -= OnEndGame;
        hub.callbackPauseGame -= OnPauseGame;
        hub.callbackResumeGame -= OnResumeGame;
    }

    private void CallBackDie()
    {
        Unregister();
        StopAllActions();
        ResetVariables();
        OnBossDie?.Invoke();
    }

    private void OnEndGame()
    {
        Scheduler.Stop(coroutineOwner);
        Unregister();
    }

    private void OnPauseGame() => Scheduler.Pause(coroutineOwner);

    private void OnResumeGame() => Scheduler.Resume(coroutineOwner);
}
