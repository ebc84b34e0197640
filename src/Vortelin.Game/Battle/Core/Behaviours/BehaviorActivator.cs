namespace Vortelin.Game;

/// <summary>Sets enemies going that were placed by hand, for trying out their behaviour.</summary>
public sealed class BehaviorActivator : Component
{
    public List<IEnemyController> enemyController = [];

    public void Install()
    {
        foreach (var enemy in enemyController.Where(enemy => enemy.Node.IsActive))
        {
            enemy.Install(1, 1, 1);
            enemy.MovementStatus = IEnemyController.EnemyControlMode.Free;
            enemy.Run();
        }
    }
}
