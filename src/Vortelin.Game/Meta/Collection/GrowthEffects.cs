namespace Vortelin.Game;

/// <summary>What mounts and pets alike look and sound like as they grow.</summary>
public static class GrowthEffects
{
    public const float FlashSeconds = 0.4f;

    /// <summary>The tint of a kind that the player doesn't own.</summary>
    public static readonly Color Silhouette = new(0.125f, 0.125f, 0.125f, 1);

    private const int ChargeBeats = 10;
    private const float BeatSeconds = 0.2f;

    private static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    /// <summary>Turns a creature white and back.</summary>
    public static void Flash(Image creature, float riseSeconds = FlashSeconds)
    {
        Tween.KillAll(creature);
        Tween.Sequence(creature).Then(creature.TweenFlash(1, riseSeconds)).Then(creature.TweenFlash(0, FlashSeconds));
    }

    /// <summary>Ends with the creature at its brightest, which is the moment to show its new form.</summary>
    public static IEnumerator Transform(Image creature, ParticleEmitter particles)
    {
        particles.Play();
        Flash(creature, (ChargeBeats + 1) * BeatSeconds);
        for (var beat = 0; beat < ChargeBeats; beat++)
        {
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundGiftBoxCharge);
            yield return Wait.Seconds(BeatSeconds);
        }
        AudioManager.PlaySound(Sounds.sfxMountEvolution);
        yield return Wait.Seconds(BeatSeconds);
    }

    /// <summary>The sound of a mount eating, which changes from one level to the next.</summary>
    public static void PlayMunch(MountDetail mount) =>
        AudioManager.PlaySound(Sounds.listSFXMountfeed[mount.level % Sounds.listSFXMountfeed.Length]);

    /// <summary>The sound of a mount or a pet joining the team.</summary>
    public static void PlayJoining() => AudioManager.PlaySound(Sounds.sfxEquipPetVsMount);
}
