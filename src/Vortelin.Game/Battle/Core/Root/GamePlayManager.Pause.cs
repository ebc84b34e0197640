/*
 * Stops the battle by setting the time scale to zero and starts it again, either gently or at
 * once. OpenPauseScreen and ClosePauseScreen undo each other's work on the clock, the mount, the
 * button and the panel, while OnPause opens the screen when the application itself is paused. The
 * finger handlers, attached only while the component is enabled, hide the pause button during a
 * touch and bring it back afterwards.
 */
namespace Vortelin.Game;

// Pausing, resuming and giving up.
public partial class GamePlayManager
{
    private const int SlowedResumes = 3;
    private const float ResumeTimeScale = 0.3f;
    private const float ResumeDuration = 0.75f;

    private bool lastPauseStatus;

    public int countPauseGame { get; private set; }

    public bool didQuitByUser { get; private set; }

    public void OpenPauseScreen()
    {
        if (!CheckLogicGamePlay.CheckCanPause(this))
            return;
        currentSubState = SubState.pause;
        HideMapDetails();
        SetMountPaused(true);
        btnPause.Hide(true);
        // A gentle resume may still be running, and its tween would write over the zero set next.
        timeScaleManager.StopTweenTimeScale();
        TimeScaleManager.timeScale = 0;
        callbackManager.callbackPauseGame?.Invoke();
        panelPause.Show();
    }

    public void ClosePauseScreen()
    {
        currentSubState = SubState.none;
        countPauseGame++;
        callbackManager.callbackResumeGame?.Invoke();
        panelPause.Hide();
        btnPause.Show(true);
        SetMountPaused(false);

        // Only a few resumes are gentle, or pausing would be a free slow motion.
        timeScaleManager.StopTweenTimeScale();
        // The count already includes this resume: the first three rise from 0.3 to
        // currenTimeScale, and the fourth jumps straight there.
        if (countPauseGame <= SlowedResumes)
            timeScaleManager.TweenTimeScale(ResumeTimeScale, timeScaleManager.currenTimeScale, ResumeDuration);
        else
            TimeScaleManager.timeScale = timeScaleManager.currenTimeScale;
    }

    public void Quit()
    {
        _handGuide.OrNull()?.Hide();
        panelPause.Hide();
        timeScaleManager.Reset();
        if (Mount is not { } mount)
            return;
        // Set before the mount dies, so that whatever its death sets off can already read it.
        // Without a mount it stays false.
        didQuitByUser = true;
        mount.ForceToDie();
    }

    protected override void OnEnable()
    {
        if (TouchManager.Instance is not { } touches)
            return;
        touches.OnFingerDownEvent += OnFingerDown;
        touches.OnFingerUpEvent += OnFingerUp;
    }

    protected override void OnDisable()
    {
        if (TouchManager.Instance is not { } touches)
            return;
        touches.OnFingerDownEvent -= OnFingerDown;
        touches.OnFingerUpEvent -= OnFingerUp;
    }

    protected override void OnPause(bool isPaused)
    {
        // Only the change from running to paused opens the screen. The status is stored even
        // during loading, so a pause that began then does not open it later.
        if (isPaused && !lastPauseStatus && !SceneLoader.isLoading)
            OpenPauseScreen();
        lastPauseStatus = isPaused;
    }

    private void SetMountPaused(bool isPaused)
    {
        if (Mount is not { } mount)
            return;
        mount.myAnimator.Speed = isPaused ? 0 : 1;
        mount.SetCanTouch(!isPaused);
    }

    private void OnFingerDown(Vector2 position)
    {
        // A press on a widget leaves the button alone, or it would vanish under the finger that
        // presses it.
        if (Time.Scale != 0 && UiPointer.HitTest(position) == null)
            btnPause.Hide(true);
    }

    private void OnFingerUp(Vector2 position)
    {
        // Before the first touch there is nothing to pause.
        if (Time.Scale != 0 && (IsPlaying || CheckLogicGamePlay.IsFlying(Mount)))
            btnPause.Show(true);
    }
}
