/*
 * Shows the pieces that the player's level has unlocked, and the page's text once the last of them
 * is there. SetData puts the page in its settled state. To celebrate a piece, the book calls
 * HoldBack after SetData and then ShowUnlockEffect, which fades the piece in, sets off the
 * particles over it and lastly brings back the text.
 */
namespace Vortelin.Game;

/// <summary>A page of the story book, whose tale shows once its picture is whole.</summary>
public sealed class StoryPageController : Component
{
    private const float PieceFadeSeconds = 0.3f;
    private const float BurstDelay = 0.1f;
    private const float TextSeconds = 0.2f;

    public required Label txtContent;
    public required IReadOnlyList<StoryPieceController> pieceCtrls;
    public required Node unlockParticle;

    public void SetData(int pageIndex, int level)
    {
        var book = GameInformation.instance.levelUpInfos;
        unlockParticle.SetActive(false);
        foreach (var (index, piece) in pieceCtrls.Index())
        {
            var isUnlocked = LevelUpInfo.IsPieceUnlocked(level, pageIndex, index);
            piece.SetData(isUnlocked, isUnlocked ? book.getUnlockedStoryPiece(pageIndex, index) : null);
        }
        // Only the last piece is tested, which relies on pieces unlocking in order: with four of
        // them, the one at index 3 makes the page whole.
        var isWhole = LevelUpInfo.IsPieceUnlocked(level, pageIndex, pieceCtrls.Count - 1);
        txtContent.Key = isWhole ? book.storyPages[pageIndex].storyTerm : "UI/StoryBook Collect All";
        // Brings the text back if an earlier reveal was held back and cut short.
        txtContent.Alpha = 1;
    }

    /// <summary>Keeps a new piece and the text out of sight until <see cref="ShowUnlockEffect"/>.</summary>
    public void HoldBack(StoryPieceController piece) => piece.image.Alpha = txtContent.Alpha = 0;

    public void ShowUnlockEffect(StoryPieceController piece) => StartRoutine(Unlock(piece));

    private IEnumerator Unlock(StoryPieceController piece)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.storyPieceUnlock);
        piece.FadeIn(PieceFadeSeconds);
        yield return Wait.Seconds(BurstDelay);

        unlockParticle.Position = piece.image.Position;
        unlockParticle.SetActive(true);
        // The wait makes the text start as the piece finishes: 0.1 seconds before the burst and
        // 0.2 after it equal the 0.3 of the fade.
        txtContent.TweenAlpha(1, TextSeconds).Linear().Delayed(TextSeconds);
    }
}

/// <summary>A quarter of a page's picture.</summary>
public sealed record StoryPieceController(Image image)
{
    /// <summary>
    /// Restoring the alpha matters as much as the picture, since HoldBack may have left it at 0.
    /// </summary>
    public void SetData(bool isUnlocked, Sprite? picture) =>
        (image.Enabled, image.Sprite, image.Alpha) = (isUnlocked, picture, 1);

    public void FadeIn(float seconds) => image.TweenAlpha(1, seconds).Linear();
}
