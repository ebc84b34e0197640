namespace Vortelin.Game;

/// <summary>Progress in the pet-rescue minigame. The members and their order are the save format.</summary>
public class MinigameRescueData
{
    /// <summary>The highest story stage whose minigame has been unlocked.</summary>
    public int unlockStage;

    /// <summary>The stage of the last game brought to an end, won or lost.</summary>
    public int lastClearedStageIndex;
    public bool isLastGameWin;

    /// <summary>The game under way, kept so that it can be resumed.</summary>
    public MinigameRescueGameData? currentGameData;

    /// <summary>The stage that the minigame's scene plays; the world map sets it before loading the scene.</summary>
    public int SelectedStageIndex { get; set; } = -1;

    public bool HasFinishedGame => currentGameData == null;

    /// <summary>
    /// The stored game is over, but the application closed before its ending played. One that closed before the player had
    /// answered the offer of a revive goes on with that offer.
    /// </summary>
    public bool IsGameEndedWithoutConclusion => currentGameData is { IsGameOver: true } && !CanStillRevive;

    private bool CanStillRevive => currentGameData is { isDie: true, remainLife: > 0 };

    public void InitData()
    {
        currentGameData = null;
        lastClearedStageIndex = 0;
        isLastGameWin = false;
        SelectedStageIndex = -1;
    }

    public void ClearCurrentGameData() => currentGameData = null;
}
