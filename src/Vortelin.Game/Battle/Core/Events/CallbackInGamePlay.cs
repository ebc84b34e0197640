/*
 * Lets parts of a battle signal one another without holding references to each other. Listeners
 * attach to a delegate field with += and detach with -=, and whoever causes an event invokes the
 * field directly. A field is null while nobody listens, so it has to be raised with a null check.
 * Plain assignment replaces the listeners already there, which Destroy uses to cut them off.
 */
namespace Vortelin.Game;

/// <summary>The battle's event hub. The events are plain delegates, since whoever causes one raises it.</summary>
public sealed class CallbackInGamePlay
{
    public Action? callbackFightBoss;
    public Action? callbackFinishBoss;
    public Action? callbackEnemyDie;
    public Action? callbackBossDying;
    public Action? callbackWhenHaveManyEnemiesInScreen;
    public Action? callbackWhenHaveNotMuchEnemiesInScreen;
    public Action<IEnemyController>? callbackDestroyEnemy;
    public Action? callbackBonusExpToPet;
    public Action? callbackBonusScore;
    public Action? callbackBonusGold;
    public Action? callbackActiveSkillFinished;
    public Action? callbackSpecialSkillIsReady;
    public Action? callbackSpecialSkillIsNotReady;
    public Action? callbackClearAllObject;
    public Action<Vector2>? callbackMountMoved;
    public Action? callbackMountIsBleeding;
    public Action? callbackGetSpecialSkillItem;
    public Action? callbackChangeStage;
    public Action? callbackFinishChangeStage;
    public Action? callbackEndGame;
    /// <summary>
    /// Destroy leaves this field and callbackResumeGame as they are, so a listener here has to
    /// detach itself. One that subscribed again on the same hub without doing so would be called
    /// twice for each pause.
    /// </summary>
    public Action? callbackPauseGame;
    public Action? callbackResumeGame;
    public Action? callbackFinalStage;

    public Action? onNeedToStopCameraNow;
    public Action? onNeedToStopCameraNextWaypoint;
    public Action? onNeedToResumeCamera;
    public Action? onCameraReachEndPath;
    public Action<int>? onCameraReachWaypoint;

    /// <summary>With a duration and a magnitude.</summary>
    public Action<float, float>? onNeedToShakeCamera;

    /// <summary>Drops the listeners of the battle's events. Those of the pause and of the camera stay.</summary>
    public void Destroy()
    {
        // Assigning null drops a field's whole list of listeners at once. The list is kept by
        // hand: a new battle event needs its own line here, or its listeners outlive the call.
        callbackFightBoss = null;
        callbackFinishBoss = null;
        callbackEnemyDie = null;
        callbackBossDying = null;
        callbackWhenHaveManyEnemiesInScreen = null;
        callbackWhenHaveNotMuchEnemiesInScreen = null;
        callbackDestroyEnemy = null;
        callbackBonusExpToPet = null;
        callbackBonusScore = null;
        callbackBonusGold = null;
        callbackActiveSkillFinished = null;
        callbackClearAllObject = null;
        callbackMountMoved = null;
        callbackMountIsBleeding = null;
        callbackSpecialSkillIsReady = null;
        callbackSpecialSkillIsNotReady = null;
        callbackGetSpecialSkillItem = null;
        callbackChangeStage = null;
        callbackFinishChangeStage = null;
        callbackEndGame = null;
        callbackFinalStage = null;
    }
}
