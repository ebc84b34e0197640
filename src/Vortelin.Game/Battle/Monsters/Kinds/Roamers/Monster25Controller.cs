/*
 * Runs a gold thief on two routines: one flies the monster in and then chases targets, the other
 * swallows the pieces that its body touches. Run starts the first, which starts the second once
 * the entry is over. Both work with listItemRobbed in mind: its count sends the monster into
 * Retreat, and DestroyEnemy pays its worths out. Retreat swaps the chase for a flight down and out
 * of view.
 */
namespace Vortelin.Game;

/// <summary>Chases and swallows gold, and flees when it is full. Killed, it gives back twice what it took.</summary>
public sealed class Monster25Controller : IMonsterController
{
    private const float EntryY = 6;
    private const float EntrySpread = 2;
    private const float Down = 180;

    public required Node compass;
    public required FindTargetController findTargetController;
    public required MyCollider2D myCollider;

    /// <summary>Draws the gold around the thief to it.</summary>
    public required MyCollider2D myAuraCollider;

    /// <summary>A single coin. Each stolen piece comes back as two, worth as much as that piece.</summary>
    public required Template goldPrefab;
    public float speed;

    /// <summary>It flees with one piece more than this.</summary>
    public int maxGoldCollect = 5;

    /// <summary>The worth of each piece that it has swallowed.</summary>
    private readonly List<int> listItemRobbed = [];
    private Node? targetLocked;
    private Routine? flight;
    private Routine? actionCollectGold;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_25;
    public bool canMove => !isFreeze && !isKnockBack && !isGravitated;

    private static ItemGoldContainerController Gold => Battle.itemGoldContainer;

    public override void InstallExtras()
    {
        listItemRobbed.Clear();
        targetLocked = null;
        Position = new(Rng.Range(-EntrySpread, EntrySpread), EntryY);
    }

    public override void Run()
    {
        base.Run();
        Intro();
    }

    public void Intro()
    {
        // A call during a flight changes nothing, so that a second routine doesn't steer against
        // the first.
        if (!flight.IsActive)
            flight = StartRoutine(DoActionMoveToFirstPoint());
    }

    public override void Retreat()
    {
        if (isDestroyed || state is State.retreat or State.die)
            return;
        base.Retreat();
        // The entry or the chase ends first, or it would go on turning the compass against the way
        // down.
        flight?.Stop();
        flight = StartRoutine(DoActionRetreat());
    }

    public override void DestroyEnemy()
    {
        // Also one that got away, but had no hit points left.
        if (state == State.die || hp <= 0)
            GiveBackDouble();
        Gold.RemoveColliderNeedToCheck(myAuraCollider);
        base.DestroyEnemy();
    }

    private IEnumerator DoActionMoveToFirstPoint()
    {
        compass.Rotation = Down;
        // With a half height of 5, the entry from 6 ends at 4 or just under.
        while (Position.Y > Constant.HalfSizeOfCamera().Y - 1)
        {
            yield return Wait.PhysicsStep;
            Advance();
        }
        Gold.AddToColliderNeedToCheck(myAuraCollider);
        if (!actionCollectGold.IsActive)
            actionCollectGold = StartRoutine(DoActionCheckCollectGold());
        yield return DoActionFollowGold();
    }

    private IEnumerator DoActionFollowGold()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            // The step spent on a search doesn't move it. With nothing found, it stays put and
            // asks again at the next step.
            if (!Targets.IsLive(targetLocked))
            {
                targetLocked = findTargetController.FindTarget();
                continue;
            }
            compass.Rotation = Heading.Towards(compass.Position, targetLocked.Position);
            Advance();
        }
    }

    private IEnumerator DoActionCheckCollectGold()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            if (Gold.GoldIsOverLap(myCollider) is not { } piece)
                continue;
            listItemRobbed.Add(piece.Worth);
            piece.SelfDestruction();
            // With a maximum of 5, the sixth piece triggers it.
            if (listItemRobbed.Count > maxGoldCollect)
                Retreat();
        }
    }

    private void GiveBackDouble()
    {
        // Pieces worth 3 and 5 come back as 3, 5, 3, 5. Concat reads the list as the loop goes, so
        // it is cleared only afterwards.
        foreach (var worth in listItemRobbed.Concat(listItemRobbed))
            Battle.itemManager.CreateItem(goldPrefab, Position, itemRatio: worth);
        listItemRobbed.Clear();
    }

    private IEnumerator DoActionRetreat()
    {
        compass.Rotation = Down;
        do
        {
            // A dying monster stays in this loop even out of view, so that LeaveField doesn't cut
            // in on its death.
            yield return Wait.PhysicsStep;
            Advance();
        } while (IsInView || state == State.die);
        LeaveField();
    }

    private void Advance()
    {
        // A freeze or a knock-back only skips the step; the routines run on and move it again
        // later.
        if (canMove)
            Constant.TweenMoveAtObjBaseOnCompass(Node, compass, speed * moveSpeedMultiplierThisLevel * slowFactor);
    }
}
