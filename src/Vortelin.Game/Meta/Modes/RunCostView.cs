namespace Vortelin.Game;

/// <summary>The stamina on a play button, which floats away when it is paid.</summary>
public sealed class RunCostView : Component
{
    public required Label txtEnergyCost;
    public required Label txtEnergyConsumed;
    public required Node effectConsumeEnergy;
    public required string consumeEnergySound;

    public void Show(int cost) => txtEnergyCost.Text = txtEnergyConsumed.Text = $"{cost}";

    public void PlayPayment()
    {
        txtEnergyCost.Alpha = 0;
        effectConsumeEnergy.SetActive(true);
        AudioManager.PlaySound(consumeEnergySound);
    }
}
