/*
 * Runs a small armed follower with two routines that share a queue of path points. Install starts
 * the one that moves the mini pet each frame, and StartFollowHost the one that records where the
 * host has been. While the queue is empty the mover makes for the default target, otherwise for
 * the oldest point. Hiding stops the recorder and reviving starts it again, while the mover keeps
 * running until the host is gone.
 */
namespace Vortelin.Game;

/// <summary>A small copy of the mount, which trails it along the path that it has flown.</summary>
public sealed class MiniPetController : IPetController
{
    private const float PointSpacing = 0.1f;
    private const float SmoothTime = 0.1f;

    public ITemplate? effDiePrefab;

    /// <summary>Places in the view, which may travel itself.</summary>
    private readonly Queue<Vector2> paths = [];
    private int distanceToTarget;
    private Node? defaultTarget;
    private Routine? actionCheckGetPath;

    /// <summary>The mini pet waits at the default target, and later stays that distance, in points of the path, behind.</summary>
    public void Install(
        IMountController host,
        float damageOfGun,
        float atkSpeedOfGun,
        Node defaultTarget,
        int distanceToTarget
    )
    {
        // A second pass would start a second mover, and the two would move the node twice in each
        // frame.
        if (isInstalled)
            return;

        (this.host, this.defaultTarget, this.distanceToTarget) = (host, defaultTarget, distanceToTarget);

        // Its hits count as the mount's.
        gunController.Install(host, 1);
        gunController.basicDamage = damageOfGun;
        gunController.basicAttackSpeed = atkSpeedOfGun;
        gunController.SetInfoAgain();
        showEvolution?.Invoke(host.mountDetail.levelEvolution);
        paths.Clear();
        StartRoutine(DoActionFollow(defaultTarget));
        CreatePrefabInPoolFirst();
        isInstalled = true;
    }

    public void SetDamageFromHostAgain(float damage)
    {
        gunController.basicDamage = damage;
        gunController.SetInfoAgain();
    }

    public void StartFollowHost()
    {
        if (isInstalled && !actionCheckGetPath.IsActive)
            actionCheckGetPath = StartRoutine(DoActionCheckGetPath());
    }

    public override void SetUpSilent() => gunController.PauseShot();

    public override void SetUpFinishSilent() => gunController.ResumeShot();

    public override void HideAndWaitToRevive()
    {
        if (!isInstalled)
            return;

        // With the queue emptied and its recorder stopped, the mover has only the default target
        // to go to, so it doesn't undo the jump made below.
        paths.Clear();
        actionCheckGetPath?.Stop();
        gunController.SetUpStopShot();
        Position = defaultTarget?.Position ?? Position;
    }

    public override void SetUpRevive()
    {
        StartFollowHost();
        gunController.SetUpShot();
    }

    public override void SelfDestruction()
    {
        Battle.effectManager.CreateEffect(effDiePrefab, Position);
        base.SelfDestruction();
    }

    private IEnumerator DoActionCheckGetPath()
    {
        // Starts from the mini pet's own place, so the first point queued is where it already is,
        // and it sets off without a jump.
        var tmpLastPos = CameraController.PlaceInView(Node);
        yield return null;
        while (host != null)
        {
            var place = CameraController.PlaceInView(host.Node);
            if (Vector2.Distance(place, tmpLastPos) >= PointSpacing)
            {
                paths.Enqueue(tmpLastPos);
                tmpLastPos = place;
            }

            // With a distance of 5, the sixth point pushes out the first, which keeps the goal
            // some 0.5 units of path or more behind the host. A host at rest adds no points, so
            // the mini pet stops short of it.
            if (paths.Count > distanceToTarget)
                paths.Dequeue();
            yield return null;
        }
    }

    private IEnumerator DoActionFollow(Node home)
    {
        var (velocity, view) = (Vector2.Zero, new ViewTravel());
        while (host != null)
        {
            Node.Move(view.Next());
            var goal = paths.TryPeek(out var oldest) ? CameraController.CameraPosition + oldest : home.Position;
            Position = Vector2.SmoothDamp(Position, goal, ref velocity, SmoothTime);
            yield return null;
        }
    }
}
