namespace Vortelin.Game;

/// <summary>Flies a piece of the story along a bent path. It swells on the way and arrives as a spark.</summary>
public sealed class StoryUnlockEffectController : Component
{
    public required Image storyPiece;
    public Action? onFinished;
    public float timeMove = 2;
    public Ease easeType = Ease.InOutSine;

    /// <summary>The share of the way at which the path bends, and how far sideways, in world units.</summary>
    public float midPoint = 0.5f;
    public Vector2 midPointDeltaX;

    /// <summary>Its size at the start, after a third of the time, and at the end.</summary>
    public float scale1 = 0.2f;
    public float scale2 = 0.4f;
    public float scale3 = 0.1f;

    private static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    public void ShowUnlockEffect(Sprite? picture, Vector2 from, Vector2 to)
    {
        Node.SetActive(true);
        AudioManager.PlaySound(Sounds.storyPieceFly);
        var piece = storyPiece.Node;
        (storyPiece.Sprite, piece.Position, piece.Scale) = (picture, from, new Vector2(scale1));

        var sideways = new Vector2(Rng.Range(midPointDeltaX.X, midPointDeltaX.Y), 0);
        var bend = Vector2.Lerp(from, to, Maths.Clamp01(midPoint)) + sideways;
        piece.TweenPath([bend, to], timeMove).Eased(easeType).OnComplete(Finish);
        Tween
            .Sequence(piece)
            .Then(piece.TweenScale(scale2, timeMove / 3).Eased(easeType))
            .Then(piece.TweenScale(scale3, timeMove * 2 / 3).Eased(easeType));
    }

    // A flight ends with the screen that it is on.
    protected override void OnDisable() => Tween.KillAll(storyPiece.Node);

    private void Finish()
    {
        AudioManager.PlaySound(Sounds.storyPieceReach);
        SLog.Log("Unlock Effect Finished");
        onFinished?.Invoke();
        Node.SetActive(false);
    }
}
