namespace Vortelin.Content;

/// <summary>
/// A behaviour-tree task that leads a group's holders to their places in a formation, which may turn as they keep
/// them. It never ends by itself.
/// </summary>
/// <param name="formation">It has a place for each holder.</param>
/// <param name="degreesPerSecond">Anticlockwise.</param>
public sealed class TakeFormation(LE_Formation formation, float degreesPerSecond = 0) : BehaviourTask
{
    private const float Speed = 4.5f;

    public override bool Step(Blackboard board)
    {
        var holders = board.Get<LE_ObjectGroupBT>(LE_ObjectGroupBT.GroupVariable).listEnemies.ListAllEnemies;
        formation.Node.LocalRotation += degreesPerSecond * Time.Delta;
        for (var i = 0; i < holders.Count; i++)
        {
            var place = formation.GetPositionAtIndex(i);
            var step = Speed * holders[i].Pace * Time.Delta;
            holders[i].MoveGuilderToPosition(Vector2.MoveTowards(holders[i].Position, place, step));
        }
        return false;
    }
}
