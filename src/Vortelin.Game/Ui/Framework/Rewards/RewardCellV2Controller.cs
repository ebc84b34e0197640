/*
 * Extends the plain cell with a name, which ShowName takes from the reward that SetData stored and
 * so must be called after it, and with effects that follow each change of stars.
 */
namespace Vortelin.Game;

/// <summary>A reward cell with its reward's name, which also lights the effect of its number of stars.</summary>
public sealed class RewardCellV2Controller : RewardCellController
{
    public required Dictionary<int, Node> effectStarDict;
    public required Label txtName;

    public void ShowName() =>
        txtName.Text = rewardType switch
        {
            RewardType.Item => RewardLook.NameOf(item?.FindInfo()),
            RewardType.Pet => petDetail?.myInfo.petName ?? "",
            RewardType.Equipment => equipmentItemData?.FindInfo()?.myName ?? "",
            _ => rewardName,
        };

    public override void SetStar(int numberOfStar)
    {
        base.SetStar(numberOfStar);
        SetEffectStar(numberOfStar);
    }

    public void SetEffectStar(int numberOfStar)
    {
        // Visits all effects so that the one from the last reward goes out; a count without a key
        // leaves them all dark.
        foreach (var (starCount, effect) in effectStarDict)
            effect.SetActive(starCount == numberOfStar);
    }
}
