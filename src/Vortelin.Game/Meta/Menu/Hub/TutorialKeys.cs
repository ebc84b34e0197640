namespace Vortelin.Game;

/// <summary>The guided tutorials of the menu. Saves list the completed ones by these keys.</summary>
public static class TutorialKeys
{
    public const string FirstStage = "stage11";
    public const string SecondStage = "stage12";
    public const string FeedMount = "feedBrivi";
    public const string EquipPet = "equipPet";
    public const string EndlessMode = "endlessMode";
    public const string StartMission = "startMission";
    public const string LoseGame = "loseGame";
    public const string PetRescue = "PetRescue";
}
