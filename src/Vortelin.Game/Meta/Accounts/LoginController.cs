/*
 * Puts the cover up at creation, waits for the save and the scene change, then starts the music,
 * fades the cover and enables the animator. The panel reports the end of the title through
 * OnFinishAnimation, which starts the version check.
 */
namespace Vortelin.Game;

/// <summary>Plays the title sequence once the save is loaded, and hands over to the login flow when it ends.</summary>
public sealed class LoginController : Component
{
    private const float UncoverDuration = 0.2f;

    public required LoginManager loginManager;
    public required LoginPanel loginPanel;

    public void OnFinishAnimation() => loginManager.StartInit();

    protected override void OnCreate()
    {
        loginPanel.imageOverlay.Enabled = true;
        loginPanel.callbackOnFinishAnimation = OnFinishAnimation;
    }

    protected override void OnStart()
    {
        // On a first launch LoginManager signs a guest in by itself, so neither the title nor the
        // check it leads to runs.
        if (!LoginPreferences.IsFirstLaunch)
            StartRoutine(PlayTitle());
    }

    private IEnumerator PlayTitle()
    {
        yield return LoginManager.WaitUntilGameIsReady;
        AudioManager.PlayMusic(DataAudioList.Instance.listAudioInUi.bgmLogin);
        yield return Wait.EndOfFrame;
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.sfxTitleWind);
        loginPanel.StartHideOverlayPanel(UncoverDuration);
        loginPanel.animator.Enabled = true;
    }
}
