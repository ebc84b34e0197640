namespace Vortelin.Game;

/// <summary>Opens the screen of one pet.</summary>
public sealed class UIPetDetail_Manager : PetScreenManager<UIPetDetail_Controller, PetDetailUIData>
{
    public static UIPetDetail_Manager instance =>
        MainMenuScreenController.instance.GetScreen<UIPetDetail_Manager>(UIKeys.PetDetail);
}
