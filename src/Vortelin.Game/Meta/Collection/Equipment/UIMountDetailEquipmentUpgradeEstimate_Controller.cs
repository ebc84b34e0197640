/*
 * Shows the present stats of a piece at once, or plays the change after an upgrade one step at a
 * time: the piece, then the primary stat, then the substats. Both ways stop the routines still
 * running here, so a new call cuts off an unfinished display.
 */
namespace Vortelin.Game;

/// <summary>The piece that is being upgraded with its stats, and what an upgrade has done to them.</summary>
public sealed class UIMountDetailEquipmentUpgradeEstimate_Controller : MountScreenPart
{
    /// <summary>The length of each step in showing a result.</summary>
    public const float StepSeconds = 0.4f;

    public required Label textSecondaryStat;
    public required UIMountDetailEquipmentUpgradeEstimateStat_Controller estimateStatPrimary;
    public required IReadOnlyList<UIMountDetailEquipmentUpgradeEstimateStat_Controller> listEstimateStatSecondary;
    public required UIMountDetailEquipmentUpgradeEstimateEquipment_Controller estimateEquipment;

    public void StartShow(EquipmentItemData piece)
    {
        StopAllRoutines();
        textSecondaryStat.Node.SetActive(piece.substats.Count > 0);
        estimateStatPrimary.StartShow(piece.primaryStat);
        // Lines past the last substat are visited too and get the default, which tells them that
        // they have no stat to show.
        foreach (var (i, line) in listEstimateStatSecondary.Index())
            line.StartShow(piece.substats.ElementAtOrDefault(i));
        estimateEquipment.StartShow(piece);
    }

    public Routine StartShowUpgradeResult(EquipmentItemData piece) => Restart(ShowUpgradeResult(piece));

    private IEnumerator ShowUpgradeResult(EquipmentItemData piece)
    {
        yield return estimateEquipment.Change(piece);
        yield return estimateStatPrimary.ShowUpgradeResult(piece.primaryStat);
        // StartShow hides the heading for a piece without substats, so it unfolds here when an
        // upgrade has brought the first one.
        if (piece.substats.Count > 0 && !textSecondaryStat.Node.IsActive)
        {
            textSecondaryStat.Node.SetActive(true);
            yield return textSecondaryStat.Node.TweenScaleY(1, StepSeconds).From(0).WaitForEnd();
        }
        // Zip ends with the shorter list, so lines without a substat are left alone.
        foreach (var (line, stat) in listEstimateStatSecondary.Zip(piece.substats))
            yield return line.ShowUpgradeResult(stat);
    }
}
