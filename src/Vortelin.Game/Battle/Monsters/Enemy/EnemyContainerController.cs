namespace Vortelin.Game;

/// <summary>The battle's installed enemies, on screen or not. On request it reports when they become a crowd.</summary>
public sealed class EnemyContainerController : Component
{
    // Apart, so that one enemy coming and going doesn't switch the report back and forth.
    private const int CrowdSize = 6;
    private const int ThinnedSize = 4;

    private bool checkQuantityEnemiesInScreen;
    private bool beingSurrounded;

    /// <summary>Someone has asked for reports since the last crowd, and so hasn't heard of it.</summary>
    private bool hasNewListener;

    public List<IEnemyController> listEnemies { get; set; } = new(200);

    private static CallbackInGamePlay Callbacks => GamePlayManager.instance.callbackManager;

    public void AddEnemy(IEnemyController enemy)
    {
        listEnemies.Add(enemy);
        var isKnown = beingSurrounded && !hasNewListener;
        if (!checkQuantityEnemiesInScreen || isKnown || listEnemies.Count < CrowdSize)
            return;
        (beingSurrounded, hasNewListener) = (true, false);
        Log.Guard(Callbacks.callbackWhenHaveManyEnemiesInScreen);
    }

    public void RemoveEnemy(IEnemyController enemy)
    {
        listEnemies.Remove(enemy);
        if (!checkQuantityEnemiesInScreen || !beingSurrounded || listEnemies.Count > ThinnedSize)
            return;
        beingSurrounded = false;
        Log.Guard(Callbacks.callbackWhenHaveNotMuchEnemiesInScreen);
    }

    public void RegisterActionCheckQuantityEnemiesInScreen()
    {
        checkQuantityEnemiesInScreen = hasNewListener = true;
        Callbacks.callbackEndGame += UnRegisterActionCheckQuantityEnemiesInScreen;
    }

    public void UnRegisterActionCheckQuantityEnemiesInScreen() => checkQuantityEnemiesInScreen = false;
}
