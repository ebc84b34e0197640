/*
 * Plays its clip through AudioManager, either on request or when enabled, and disabling it cuts a
 * repeat short.
 */
namespace Vortelin.Game;

/// <summary>Plays a clip once, or again and again for a while.</summary>
public sealed class AudioSourcePlayer : Component
{
    public required string audioClip;
    public float volume = 1;
    public bool playOnEnable;
    public bool loop;
    public float duration = 1;
    public float interval = 0.1f;

    public void PlayAudio()
    {
        if (loop)
            StartRoutine(Repeat());
        else
            AudioManager.PlaySound(audioClip, volume);
    }

    protected override void OnEnable()
    {
        if (playOnEnable)
            PlayAudio();
    }

    protected override void OnDisable() => StopAllRoutines();

    private IEnumerator Repeat()
    {
        // The timer adds up intervals and includes the end: duration 1 with interval 0.5 plays at
        // 0, 0.5 and 1.
        for (var timer = 0f; timer <= duration; timer += interval)
        {
            AudioManager.PlaySound(audioClip, volume);
            yield return Wait.Seconds(interval);
        }
    }
}
