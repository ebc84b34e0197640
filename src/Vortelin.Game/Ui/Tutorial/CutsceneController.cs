/*
 * Plays the cutscene's music and sound cues and then loads the tutorial scene. There are two ways
 * out: OnFinished fades the music over two seconds before loading, while Skip loads at once and
 * cancels a fade under way.
 */
namespace Vortelin.Game;

/// <summary>Gives the opening story its sounds, and goes on to the tutorial battle at its end or on "Skip".</summary>
public sealed class CutsceneController : Component
{
    private const float FadeSeconds = 2;

    public required Voice audioSourceMusic;
    public string? clipFly;
    public string? clipFire;
    public string? clipBreak;
    public string? clipFlash;
    public string? clipOpen;
    public string? clipRoar;
    public string? clipAppearBrivel;
    public string? clipAppearRaiders;
    public string? clipSummon;

    /// <summary>
    /// Null until OnFinished runs, so Skip may come before or during the fade.
    /// </summary>
    private Routine? closing;

    public void OnFly() => AudioManager.PlaySound(clipFly, 0.2f);

    public void OnFire() => AudioManager.PlaySound(clipFire, 0.2f);

    public void OnBreak() => AudioManager.PlaySound(clipBreak);

    public void OnFlash() => AudioManager.PlaySound(clipFlash);

    public void OnOpen() => AudioManager.PlaySound(clipOpen, 0.3f);

    public void OnRoar() => AudioManager.PlaySound(clipRoar, 0.3f);

    public void OnAppearBrivel() => AudioManager.PlaySound(clipAppearBrivel, 0.3f);

    public void OnAppearRaiders() => AudioManager.PlaySound(clipAppearRaiders);

    public void OnSummon() => AudioManager.PlaySound(clipSummon, 0.2f);

    public void OnFinished() => closing = StartRoutine(Close());

    public void Skip()
    {
        // Without this the fade would reach its own LoadLevel and request the scene a second time.
        closing?.Stop();
        SceneLoader.Instance.LoadLevel(SceneNames.Tutorial);
        ApplicationManager.instance.LogEvent("cutscene_skip");
    }

    protected override void OnStart()
    {
        var audio = AudioManager.instance;
        AudioManager.StopMusic();
        // With music switched off the track still plays, at volume zero.
        audioSourceMusic.Volume = audio.isEnableMusic ? audio.musicVolume : 0;
        audioSourceMusic.Play();
        ApplicationManager.instance.LogEvent("cutscene_start");
    }

    protected override void OnDestroy() => audioSourceMusic.Stop();

    private IEnumerator Close()
    {
        var volume = audioSourceMusic.Volume;
        for (var elapsed = 0f; elapsed < FadeSeconds; )
        {
            elapsed += Time.Delta;
            // Fades from the volume at the start: 0.8 is down to 0.6 after half a second, and a
            // muted track stays at zero.
            audioSourceMusic.Volume = Maths.Lerp(volume, 0, elapsed / FadeSeconds);
            yield return null;
        }
        SceneLoader.Instance.LoadLevel(SceneNames.Tutorial);
    }
}
