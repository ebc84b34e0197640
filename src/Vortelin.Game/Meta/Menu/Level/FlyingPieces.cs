namespace Vortelin.Game;

/// <summary>Little pictures that burst from where points were earned, and fly into the bar that counts them.</summary>
internal static class FlyingPieces
{
    private const int Fewest = 4;
    private const int Most = 15;
    private const float DelayBetweenPieces = 0.07f;
    private const float BurstSeconds = 0.3f;
    private const float FlightSeconds = 1;

    /// <param name="wanted">How many pieces the points are worth; it is held to a number that looks good.</param>
    /// <param name="onArrived">Runs when the last piece has landed.</param>
    public static void Throw(ITemplate template, Node holder, int wanted, Vector2 from, Node goal, Action? onArrived)
    {
        var count = Math.Clamp(wanted, Fewest, Most);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.mission_collectExp);
        for (var number = 1; number <= count; number++)
            Fly(
                template.CreateNode(holder),
                from,
                goal,
                DelayBetweenPieces * number,
                number == count ? onArrived : null
            );
    }

    private static void Fly(Node piece, Vector2 from, Node goal, float delay, Action? onArrived)
    {
        (piece.Position, piece.Scale) = (from, Vector2.Zero);
        var spot = from + new Vector2(Rng.Range(-0.5f, 0.5f), Rng.Range(0f, 1f));
        Tween
            .Sequence(piece)
            .Rest(delay)
            .Then(piece.TweenPosition(spot, BurstSeconds))
            .With(piece.TweenScale(1, BurstSeconds))
            .Then(piece.TweenPosition(goal.Position, FlightSeconds))
            .With(piece.TweenScale(0.5f, FlightSeconds))
            .OnComplete(() =>
            {
                AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.collectCoint);
                piece.Destroy();
                onArrived?.Invoke();
            });
    }
}
