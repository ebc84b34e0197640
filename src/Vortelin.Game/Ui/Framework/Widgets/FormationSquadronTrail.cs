namespace Vortelin.Game;

/// <summary>The lines that join the places of a formation.</summary>
public sealed class FormationSquadronTrail : Component
{
    public required IReadOnlyList<CloneRectTransformPosition> cloneRectTransformPositions;
    public required SquadronLineDrawer line;

    /// <summary>
    /// Catches up with places that have just moved, without waiting for the next frame.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void ForceUpdateTrail()
    {
        foreach (var marker in cloneRectTransformPositions)
            marker.ForceUpdate();
        line.ForceUpdate();
    }
}

/// <summary>Keeps its node where another one is, whatever their parents.</summary>
public sealed class CloneRectTransformPosition : Component
{
    public required Node target;

    public void ForceUpdate() => (Position, Node.LocalRotation) = (target.Position, target.LocalRotation);

    protected override void OnUpdate() => ForceUpdate();
}

/// <summary>Keeps a line from each pet's marker to the mount's. The markers and the lines share an origin.</summary>
public sealed class SquadronLineDrawer : Component
{
    public required Node fakeShipTarget;
    public required Node fakeLeftDroneTarget;
    public required Node fakeRightDroneTarget;
    public required Polyline leftLine;
    public required Polyline rightLine;

    public void ForceUpdate()
    {
        Join(leftLine, fakeLeftDroneTarget);
        Join(rightLine, fakeRightDroneTarget);
    }

    protected override void OnLateUpdate() => ForceUpdate();

    private void Join(Polyline line, Node pet)
    {
        line.Points.Clear();
        line.Points.AddRange(pet.LocalPosition, fakeShipTarget.LocalPosition);
    }
}
