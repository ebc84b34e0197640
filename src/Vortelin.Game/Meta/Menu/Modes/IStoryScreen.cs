namespace Vortelin.Game;

/// <summary>What the Battle screen needs of the story screen that it hosts.</summary>
public interface IStoryScreen
{
    /// <summary>Runs once, after creation. The owner has the handlers for closing and for the other modes' buttons.</summary>
    void Initialize(BattleController battleController);

    /// <summary>Run by the owner, after it has activated the screen.</summary>
    IEnumerator Show();

    IEnumerator HideRoutine();

    /// <summary>Refreshes its offer buttons.</summary>
    void CheckAndShowEventBtn();

    /// <summary>Refreshes the buttons of the other modes, and their badges.</summary>
    void CheckAndShowDungeonButton();
}
