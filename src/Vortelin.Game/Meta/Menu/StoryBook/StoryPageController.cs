namespace Vortelin.Game;

/// <summary>A page of the story book, whose tale shows once its picture is whole.</summary>
public sealed class StoryPageController : Component
{
    private const float UnlockDelay = 0.6f;

    public required Label txtContent;
    public required IReadOnlyList<Image> pieceCtrls;
    public required Node unlockParticle;

    public void SetData(int pageIndex, int level)
    {
        var book = GameInformation.instance.levelUpInfos;
        unlockParticle.SetActive(false);
        foreach (var (index, piece) in pieceCtrls.Index())
        {
            piece.Enabled = LevelUpInfo.IsPieceUnlocked(level, pageIndex, index);
            (piece.Sprite, piece.Alpha) = (piece.Enabled ? book.getUnlockedStoryPiece(pageIndex, index) : null, 1);
        }
        txtContent.Key = pieceCtrls[^1].Enabled ? book.storyPages[pageIndex].storyTerm : "UI/StoryBook Collect All";
        txtContent.Alpha = 1;
    }

    public void ShowUnlockEffect(int pieceIndex)
    {
        if (pieceCtrls.ElementAtOrDefault(pieceIndex) is { } piece)
            StartRoutine(Unlock(piece));
    }

    private IEnumerator Unlock(Image piece)
    {
        piece.Alpha = txtContent.Alpha = 0;
        yield return Wait.Seconds(UnlockDelay);

        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.storyPieceUnlock);
        piece.TweenAlpha(1, 0.3f);
        yield return Wait.Seconds(0.1f);

        unlockParticle.Position = piece.Position;
        unlockParticle.SetActive(true);
        txtContent.TweenAlpha(1, 0.2f).Delayed(0.2f);
    }
}
