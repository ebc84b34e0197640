using static Vortelin.Game.UIMountDetailEquipmentUpgradeEstimate_Controller;

namespace Vortelin.Game;

/// <summary>One stat of the piece that is being upgraded. After a rise it reads: old value, arrow, new value.</summary>
public sealed class UIMountDetailEquipmentUpgradeEstimateStat_Controller : Component
{
    private const int Decimals = 2;

    public required Label textStatValue;
    public required Label testStatResult;
    public required Image imageArrow;

    /// <summary>An upgrade changes a stat in place, so the value shown is kept to compare with. Null on an empty line.</summary>
    private float? oldStatValue;

    public void StartShow(EquipmentItemStatData? stat)
    {
        oldStatValue = stat?.value;
        Node.SetActive(stat != null);
        textStatValue.Text = stat == null ? "" : EquipmentListing.Describe(stat);
        testStatResult.Text = "";
        imageArrow.Node.SetActive(false);
    }

    public IEnumerator ShowUpgradeResult(EquipmentItemStatData stat)
    {
        if (oldStatValue is not { } before)
        {
            StartShow(stat);
            yield return PopIn(textStatValue);
        }
        else if (
            Math.Round(stat.value, Decimals) > Math.Round(before, Decimals)
            && stat.id != EquipmentItemStatId.Immune
        )
        {
            oldStatValue = stat.value;
            yield return PopIn(imageArrow);
            testStatResult.Text = GameInformation.instance.equipmentInfos.statDescription.WithUnit(
                stat.id,
                $"{stat.value:#,0.##}"
            );
            yield return PopIn(testStatResult);
        }
    }

    private static Wait PopIn(Node node)
    {
        node.SetActive(true);
        return node.TweenScale(1, StepSeconds).From(Vector2.Zero).Eased(Ease.InOutSine).WaitForEnd();
    }
}
