using static Vortelin.Game.LE_Activator;

namespace Vortelin.Content;

// The encounters of an authored map.
public sealed partial class MapBuilder
{
    private const float LongestAmbush = 24;

    /// <summary>Holds the camera while a formation attacks. Whatever outlasts the ambush flies off.</summary>
    public MapBuilder Ambush(EnemyType kind, Formation formation, Template? gift = null)
    {
        var group = AddTreeGroup(kind, formation, out var flying);
        var leaving = Behave.InTurn(
            Behave.Do(_ => group.Node.TweenY(group.Position.Y + Flight.Top, 1.5f).Eased(Ease.InQuad)),
            Behave.Rest(1.8f)
        );
        group.behaviourTreeOwner.Root = Behave.During(Behave.InTurn(Behave.Rest(LongestAmbush), leaving), flying);
        if (gift != null)
        {
            var holder = group.Node.AddChild("Gift", new(0, 3)).Attach(new LE_ItemHolder { _prefab = gift });
            group.listItems = group.Node.Attach(new LE_ListItems { ListItems = [holder] });
        }
        return this;
    }

    /// <summary>Holds the camera until every enemy of the formation is beaten.</summary>
    public MapBuilder Showdown(EnemyType kind, Formation formation)
    {
        AddTreeGroup(kind, formation, out _);
        return this;
    }

    /// <summary>Enemies that fly a formation ahead of the moving camera. Leave 14 units of flight after it.</summary>
    public MapBuilder Passing(EnemyType kind, Formation formation)
    {
        var group = AddScriptedGroup();

        // The camera flies into the formation, so that starts higher up and needs less speed of its own.
        foreach (var flight in formation.Flights)
        {
            var route = flight.Shifted(0, 1 + flight.Time * 3).Route;
            var point = AddPoint(group, KindOf(flight, kind), route[0]);
            point._delayToActivate = flight.Time;
            point._isDestroyWhenMoveEnd = true;
            point._enemyBehaviourController = point.Node.Attach(
                new EnemySWPController
                {
                    _splineMove = point.Node.Attach(new SplineMover { Speed = flight.Speed * 0.6f }),
                    _listPath = [new() { _path = WaypointPath.Create(group.Node, "Route", route) }],
                }
            );
        }
        return this;
    }

    /// <summary>Rows that drop in, sway from side to side and hold the camera until they are beaten.</summary>
    public MapBuilder Blockade(params EnemyType[] rowsFromFront)
    {
        const int Columns = 5;
        const float Drop = 4.2f;
        const float Sway = 0.4f;

        var group = AddScriptedGroup();
        group._forceStopCamera = true;
        foreach (var (row, kind) in rowsFromFront.Index())
        {
            var columns = Columns - row;
            for (var column = 0; column < columns; column++)
                AddPoint(group, kind, new((column - (columns - 1) / 2f) * 1.05f - Sway, Flight.Top + row));
        }

        var (node, start) = (group.Node, here);
        group._enemyBehaviourController = node.Attach(
            new EnemyTweenController
            {
                _listTween =
                [
                    new()
                    {
                        _tween = () => node.TweenY(start.Y - Drop, 1.3f),
                        _immortalInPath = true,
                        _delayPlayTime = 0.1f,
                    },
                    new()
                    {
                        _tween = () => node.TweenX(start.X + 2 * Sway, 1.8f).Eased(Ease.InOutSine),
                        _waitForPrevious = true,
                        _countLoop = 1000,
                        _loopMode = LoopMode.Yoyo,
                    },
                ],
            }
        );
        return this;
    }

    private static EnemyType KindOf(Flight flight, EnemyType own) =>
        flight.Kind == null ? own : Enum.Parse<EnemyType>(flight.Kind);

    /// <summary>A group that starts when the camera comes to where it is now.</summary>
    private ObjectGroup AddScriptedGroup()
    {
        var node = content.Node.AddChild("ScriptedGroup", here);
        var edgeOfView = here + new Vector2(0, zoom / Screen.Aspect / 2 + 0.5f);
        var activator = content.Node.AddChild("Activator", edgeOfView).Attach(new MapActivator());
        var group = node.Attach(new ObjectGroup { _activator = activator });
        content.ListEnemyGroup.Add(group);
        return group;
    }

    private EnemyEditor AddPoint(ObjectGroup group, EnemyType kind, Vector2 place)
    {
        var point = group
            .Node.AddChild("Point", place)
            .Attach(new EnemyEditor { _enemyType = kind, _enemyGrade = grade });
        group._listEnemy.Add(point);
        return point;
    }

    private LE_ObjectGroupBT AddTreeGroup(EnemyType kind, Formation formation, out BehaviourTask flying)
    {
        var node = content.Node.AddChild("TreeGroup", here);

        // Formations are drawn for the usual view, and grow with it.
        var field = node.AddChild("Field");
        field.Scale = new Vector2(zoom / Camera.DefaultSize);
        var members = formation
            .Flights.Select(flight => (AddHolder(field, KindOf(flight, kind), flight), flight))
            .ToList();
        flying = new FlyFormation(field, members);

        var activator = new LE_Activator
        {
            type = TypeOfActivator.OnReachCameraWaypoint,
            indexWayPointTrigger = path.ListWayPoints.Count,
        };
        var group = new LE_ObjectGroupBT
        {
            stopTheCamera = true,
            activator = node.Attach(activator),
            behaviourTreeOwner = node.Attach(new BehaviourTreeOwner { Root = flying }),
            listEnemies = node.Attach(
                new LE_ListEnemies { ListAllEnemies = [.. members.Select(member => member.Item1)] }
            ),
        };
        content.ListEnemyGroup.Add(node.Attach(group));
        return group;
    }

    private LE_EnemyHolder AddHolder(Node field, EnemyType kind, Flight flight)
    {
        var enemy =
            Catalog.Load<ITemplate>(EnemyEditor.PathOf(kind, grade)) ?? throw new ArgumentException($"No {kind}");
        return field
            .AddChild("Holder", flight.Route[0])
            .Attach(new LE_EnemyHolder { _prefab = enemy, waitsForCue = true });
    }
}
