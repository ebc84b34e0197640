namespace Vortelin.Game;

/// <summary>Opens the pet book.</summary>
public sealed class Vudidodu_Manager : PetScreenManager<Vudidodu_Controller, VudidoduUIData>
{
    public static Vudidodu_Manager instance =>
        MainMenuScreenController.instance.GetScreen<Vudidodu_Manager>(UIKeys.Vudidodu);
}
