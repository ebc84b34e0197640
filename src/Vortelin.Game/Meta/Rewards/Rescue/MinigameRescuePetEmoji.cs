/*
 * Each handler picks the list that fits an event and hands it to PlayEmoji, which shows a random
 * sprite from it and runs PopUp for the opening, hold and closing animations. A new event cuts off
 * the bubble that is still showing. Between bubbles OnUpdate counts the quiet time and plays an
 * idle one when it reaches idleEmojiInterval.
 */
namespace Vortelin.Game;

/// <summary>The bubble in which the caged pet shows what it makes of the climb.</summary>
public sealed class MinigameRescuePetEmoji : Component
{
    private const int FirstLineNearCage = 6;

    public required Image emojiImage;
    public required Animator emojiAnimator;
    public List<Sprite?> idleEmoji = [];
    public List<Sprite?> emojiOnIntro = [];
    public List<Sprite?> emojiOnPlayerDie = [];
    public List<Sprite?> emojiOnPlayerDodge = [];
    public List<Sprite?> emojiOnPlayerRevive = [];
    public List<Sprite?> emojiOnPlayerCloseToCage = [];
    public float idleEmojiInterval = 10;
    public float holdEmojiTime = 3;

    private Routine? playing;
    private float _idleEmojiTimer;

    private static MinigameRescueManager Manager => MinigameRescueManager.Instance;

    public void HandleIntro() => PlayEmoji(emojiOnIntro);

    public void HandlePlayerDie() => PlayEmoji(emojiOnPlayerDie);

    public void HandlePlayerDodge() => PlayEmoji(emojiOnPlayerDodge);

    public void HandlePlayerRevive() => PlayEmoji(emojiOnPlayerRevive);

    public void HandlePlayerOnMove()
    {
        // The row counts from 0 upwards, so a move to y = 5 shows nothing, while y = 6 and beyond
        // do.
        if (Manager.playerPos.y >= FirstLineNearCage)
            PlayEmoji(emojiOnPlayerCloseToCage);
    }

    protected override void OnUpdate()
    {
        // The timer stands still while a bubble is up, so the interval is measured from the end of
        // one bubble to the next.
        if (playing.IsActive)
            return;
        _idleEmojiTimer += Time.Delta;
        if (_idleEmojiTimer >= idleEmojiInterval)
            PlayEmoji(Manager.isDie ? emojiOnPlayerDie : idleEmoji);
    }

    private void PlayEmoji(List<Sprite?> emoji)
    {
        // Reset before the early return, so that an empty list is tried again after a full
        // interval and not on each frame.
        _idleEmojiTimer = 0;
        if (emoji.Count == 0 || !IsActiveAndEnabled)
            return;
        playing?.Stop();
        emojiImage.Sprite = emoji[Rng.Cosmetic.Range(0, emoji.Count)];
        playing = StartRoutine(PopUp());
    }

    private IEnumerator PopUp()
    {
        emojiAnimator.Play("start");
        yield return emojiAnimator.WaitForFinish("start");
        yield return Wait.Seconds(holdEmojiTime);
        emojiAnimator.Play("end");
        yield return emojiAnimator.WaitForFinish("end");
    }
}
