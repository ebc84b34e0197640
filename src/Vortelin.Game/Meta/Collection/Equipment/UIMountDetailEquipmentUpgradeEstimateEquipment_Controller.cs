/*
 * Draws the piece under upgrade and offers the effects as separate steps, which the caller has to
 * put in order. The charge effect is begun, waited for and ended by the caller; the result effect
 * and Change are likewise started from outside. Both fades in Change last StepSeconds, a constant
 * taken from the estimate controller.
 */
using static Vortelin.Game.UIMountDetailEquipmentUpgradeEstimate_Controller;

namespace Vortelin.Game;

/// <summary>The large picture of the piece that is being upgraded, on which the effects play.</summary>
public sealed class UIMountDetailEquipmentUpgradeEstimateEquipment_Controller : Component
{
    private const float ChargeSeconds = 1;

    public required EquipmentCell viewObject;
    public required Label textEquipmentName;
    public required ParticleEmitter particleCharge;
    public required ParticleEmitter particleSuccessfull;
    public required ParticleEmitter particleFailed;

    public void StartShow(EquipmentItemData piece)
    {
        viewObject.Show(piece);
        // Must follow the cell's own Show, which writes the level without padding: level 5 reads
        // "+5" there and "+05" here. Level 0 stays blank.
        viewObject.textLevel.Text = piece.level > 0 ? $"+{piece.level:00}" : "";
        textEquipmentName.Text = piece.myInfo.myName;
    }

    /// <summary>Flashes, and shows the piece's new state at the brightest moment.</summary>
    public IEnumerator Change(EquipmentItemData piece)
    {
        yield return viewObject.imageIcon.TweenFlash(1, StepSeconds).WaitForEnd();
        StartShow(piece);
        yield return viewObject.imageIcon.TweenFlash(0, StepSeconds).WaitForEnd();
    }

    /// <summary>
    /// Starts the particles and returns a wait of one second without stopping them; the caller
    /// yields it and then calls StartShowChargeEffectEnd.
    /// </summary>
    public Wait StartShowChargeEffectBegin()
    {
        particleCharge.Play();
        return Wait.Seconds(ChargeSeconds);
    }

    public void StartShowChargeEffectEnd() => particleCharge.Stop();

    public void StartShowUpgradeEffect(bool isSuccess) => (isSuccess ? particleSuccessfull : particleFailed).Play();
}
