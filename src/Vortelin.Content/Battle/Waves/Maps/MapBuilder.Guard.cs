using static Vortelin.Game.IEnemyController;

namespace Vortelin.Content;

// The encounter in which enemies drill around a power-up.
public sealed partial class MapBuilder
{
    private const int GuardCount = 8;
    private const int GuardsPerGunner = 4;
    private const int DrillRounds = 2;
    private const float SecondsInFormation = 2.6f;
    private const float GiftSpeed = 4;

    /// <summary>Longer than any guard takes to carry out its last order.</summary>
    private const float LastOrderSeconds = 15;

    /// <summary>In the view, so that the gift isn't taken for lost.</summary>
    private static readonly Vector2 GiftEntry = new(0, 5.4f);
    private static readonly Vector2 GuardPost = new(0, 2.2f);

    /// <summary>A last order for guards that can move by themselves.</summary>
    public static void BreakRanks(LE_EnemyHolder guard) => guard.SetEnemyMovementControlStatus(EnemyControlMode.Free);

    /// <summary>
    /// Holds the camera while guards change formation around a gift and fire on command. Beaten, they drop it.
    /// </summary>
    /// <param name="kind">The rank and file.</param>
    /// <param name="gunner">Two of the guards. Only a kind with listed guns takes orders to fire.</param>
    /// <param name="gift">The power-up in their midst.</param>
    /// <param name="lastOrder">What each does when the drill is over; without one, they make off with the gift.</param>
    public MapBuilder Guard(EnemyType kind, EnemyType gunner, Template gift, Action<LE_EnemyHolder>? lastOrder = null)
    {
        var field = AddField();
        var guards = Enumerable
            .Range(0, GuardCount)
            .Select(i => AddHolder(field, i % GuardsPerGunner == 0 ? gunner : kind, new(i * 0.6f - 2.1f, Flight.Top)))
            .ToList();

        var ring = AddFormation(field, i => Flight.OnEllipse(i / (float)GuardCount, 1.45f, 1.45f));
        var ranks = AddFormation(field, i => new((i + i / 4 * 3) % 4 * 1.2f - 1.8f, i / 4 * 1.8f - 0.9f));
        var wedge = AddFormation(field, i => new((i - 3.5f) * 0.62f, Math.Abs(i - 3.5f) * 0.8f - 1.7f));
        var drill = Behave.InTurn(
            Keep(new TakeFormation(ring, degreesPerSecond: 50)),
            Order(guard => guard.SetFireAtWillMode(EnemyControlMode.GroupControl)),
            Keep(new TakeFormation(ranks)),
            Keep(new TakeFormation(wedge))
        );
        var ending = lastOrder == null ? FlyOff(field) : Behave.InTurn(Order(lastOrder), Behave.Rest(LastOrderSeconds));

        var holder = field.AddChild("Gift", GiftEntry).Attach(new LE_ItemHolder { _prefab = gift });
        var carrying = Behave.Repeat(Behave.Do(_ => Carry(holder, ring.Position)));
        var tree = Behave.During(Behave.InTurn(Behave.Repeat(drill, DrillRounds), ending), carrying);
        var group = AddTreeGroup(field, guards, tree, holder);
        group.triggerActionOnStart = holder.SetUpReadyToMove;
        return this;

        BehaviourTask Order(Action<LE_EnemyHolder> order) => Behave.Do(_ => guards.ForEach(order));

        BehaviourTask Keep(TakeFormation formation) =>
            Behave.During(Behave.InTurn(Behave.Rest(SecondsInFormation), Order(guard => guard.Shoot())), formation);
    }

    private static void Carry(LE_ItemHolder gift, Vector2 place) =>
        gift.MoveGuilderToPosition(Vector2.MoveTowards(gift.Position, place, GiftSpeed * Time.Delta));

    private static LE_Formation AddFormation(Node field, Func<int, Vector2> placeOf) =>
        field
            .AddChild("Formation", GuardPost)
            .Attach(new LE_Formation { listPosition = [.. Enumerable.Range(0, GuardCount).Select(placeOf)] });
}
