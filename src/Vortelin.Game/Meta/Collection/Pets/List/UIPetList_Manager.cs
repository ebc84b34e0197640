/*
 * Looks up the pet list's manager in the main menu, while its base creates the screen.
 */
namespace Vortelin.Game;

/// <summary>Opens the list of pets.</summary>
public sealed class UIPetList_Manager : PetScreenManager<UIPetList_Controller, PetListUIData>
{
    public static UIPetList_Manager instance =>
        MainMenuScreenController.instance.GetScreen<UIPetList_Manager>(UIKeys.PetList);
}
