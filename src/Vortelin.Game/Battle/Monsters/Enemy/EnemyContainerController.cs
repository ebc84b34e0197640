namespace Vortelin.Game;

/// <summary>The battle's installed enemies, on screen or not. On request it reports when they become a crowd.</summary>
public sealed class EnemyContainerController : Component
{
    // Apart, so that one enemy coming and going doesn't switch the report back and forth.
    private const int CrowdSize = 6;
    private const int ThinnedSize = 4;

    private bool checkQuantityEnemiesInScreen;
    private bool beingSurrounded;

    public List<IEnemyController> listEnemies { get; set; } = new(200);

    private static CallbackInGamePlay Callbacks => GamePlayManager.instance.callbackManager;

    public void AddEnemy(IEnemyController enemy)
    {
        listEnemies.Add(enemy);
        if (!checkQuantityEnemiesInScreen || beingSurrounded || listEnemies.Count < CrowdSize)
            return;
        beingSurrounded = true;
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
        (checkQuantityEnemiesInScreen, beingSurrounded) = (true, false);
        Callbacks.callbackEndGame += UnRegisterActionCheckQuantityEnemiesInScreen;
    }

    public void UnRegisterActionCheckQuantityEnemiesInScreen() => checkQuantityEnemiesInScreen = false;
}
