namespace Vortelin.Game;

/// <summary>A reward cell that also lights the effect of its number of stars.</summary>
public sealed class RewardCellV2Controller : RewardCellController
{
    public required Dictionary<int, Node> effectStarDict;

    public override void SetStar(int numberOfStar)
    {
        base.SetStar(numberOfStar);
        SetEffectStar(numberOfStar);
    }

    public void SetEffectStar(int numberOfStar)
    {
        foreach (var (starCount, effect) in effectStarDict)
            effect.SetActive(starCount == numberOfStar);
    }
}
