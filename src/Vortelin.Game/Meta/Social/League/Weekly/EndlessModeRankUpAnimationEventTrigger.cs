/*
 * Gives the rank-up clip its shakes, punches and sounds. SetEnemyCount must run before the clip
 * starts, as EndlessModeRankUpController does, because the count decides which rivals' rows show
 * and which of their sounds play.
 */
namespace Vortelin.Game;

/// <summary>What the clip of the rank-up screen calls. An index is a rival's, counted from the highest.</summary>
public sealed class EndlessModeRankUpAnimationEventTrigger : Component
{
    public required Node panelPlayer;
    public required IReadOnlyList<Node> panelsToShake;
    public required IReadOnlyList<Node> panelTextDefeated;
    public required float shakeDuration;
    public required float shakeStrength;
    public required int shakeVibration;
    public required Vector2 punchStrenght;
    public required float punchDuration;
    public required int punchVibration;
    public required string sfxSlideIn;
    public required string sfxMoveUp;
    public required string sfxDefeat;
    public required string sfxAttack;
    public required string sfxRankUp;

    public int enemyCount { get; private set; }

    public void SetEnemyCount(int count)
    {
        enemyCount = count;
        panelsToShake.ShowFirst(count);
        panelTextDefeated.ShowFirst(count);
    }

    public void ShakePlayerPanel(int index)
    {
        // Running tweens are finished first, so that a new shake does not start from a position
        // that is still displaced.
        panelsToShake[index].CompleteTweens();
        panelsToShake[index].ShakePosition(shakeStrength, shakeDuration, shakeVibration);
        PlayFor(index, sfxDefeat);
    }

    public void PunchPlayerPanel(int index) =>
        panelsToShake[index].PunchPosition(punchStrenght, punchDuration, punchVibration);

    public void PlaySFXSlineIn(int index) => PlayFor(index, sfxSlideIn);

    public void SetPlayerAbove() => panelPlayer.MoveToLast();

    public void PlaySFXMoveUp() => AudioManager.PlaySound(sfxMoveUp);

    public void PlaySFXAttack() => AudioManager.PlaySound(sfxAttack);

    public void PlaySFXRankUp() => AudioManager.PlaySound(sfxRankUp);

    private void PlayFor(int index, string sound)
    {
        // With two rivals, indexes 0 and 1 sound and index 2 stays silent. Shakes and punches have
        // no such check: they move the panel at any index, which must exist in panelsToShake.
        if (index < enemyCount)
            AudioManager.PlaySound(sound);
    }
}
