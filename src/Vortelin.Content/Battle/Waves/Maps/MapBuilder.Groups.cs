using static Vortelin.Game.LE_Activator;

namespace Vortelin.Content;

// The encounters of an authored map.
public sealed partial class MapBuilder
{
    private const float LongestAmbush = 24;

    /// <summary>Holds the camera while a formation attacks. Whatever outlasts the ambush flies off.</summary>
    public MapBuilder Ambush(EnemyType kind, Formation formation, Template? gift = null)
    {
        var field = AddField();
        var (holders, flying) = AddFlights(field, kind, formation);
        var tree = Behave.During(Behave.InTurn(Behave.Rest(LongestAmbush), FlyOff(field)), flying);
        var holder =
            gift == null ? null : field.AddChild("Gift", new(0, 3)).Attach(new LE_ItemHolder { _prefab = gift });
        AddTreeGroup(field, holders, tree, holder);
        return this;
    }

    /// <summary>Holds the camera until every enemy of the formation is beaten.</summary>
    public MapBuilder Showdown(EnemyType kind, Formation formation)
    {
        var field = AddField();
        var (holders, flying) = AddFlights(field, kind, formation);
        AddTreeGroup(field, holders, flying);
        return this;
    }

    /// <summary>Enemies that fly a formation ahead of the moving camera. Leave 8 units of flight after it.</summary>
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
    public MapBuilder Blockade(params EnemyType[] rowsFromFront) => Blockade(grade, rowsFromFront);

    /// <summary>A blockade whose front row is of a grade of its own, such as an armoured one.</summary>
    public MapBuilder Blockade(GradeType frontGrade, params EnemyType[] rowsFromFront)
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
            {
                var place = new Vector2((column - (columns - 1) / 2f) * 1.05f - Sway, Flight.Top + row);
                var point = AddPoint(group, kind, place);
                point._enemyGrade = row == 0 ? frontGrade : grade;
                GiveUpInTime(point);
            }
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
                        _canFreeAttack = true,
                        _countLoop = 1000,
                        _loopMode = LoopMode.Yoyo,
                    },
                ],
            }
        );
        return this;
    }

    /// <summary>A team too weak for a blockade would otherwise face it for ever.</summary>
    private static void GiveUpInTime(EnemyEditor point)
    {
        const float Patience = 60;
        var leave = new CustomTweenAnim
        {
            _tween = () => point.Node.TweenY(point.Node.Position.Y + Flight.Top, 1.5f).Eased(Ease.InQuad),
            _delayPlayTime = Patience,
        };
        point._isDestroyWhenMoveEnd = true;
        point._enemyBehaviourController = point.Node.Attach(new EnemyTweenController { _listTween = [leave] });
    }

    private static BehaviourTask FlyOff(Node field) =>
        Behave.InTurn(
            Behave.Do(_ => field.TweenY(field.Position.Y + Flight.Top, 1.5f).Eased(Ease.InQuad)),
            Behave.Rest(1.8f)
        );

    private static EnemyType KindOf(Flight flight, EnemyType own) =>
        flight.Kind == null ? own : Enum.Parse<EnemyType>(flight.Kind);

    /// <summary>A group that starts when the camera comes to where it is now.</summary>
    private ObjectGroup AddScriptedGroup()
    {
        var node = content.Node.AddChild("ScriptedGroup", here);
        var edgeOfView = here.MoveY(zoom / Screen.Aspect / 2 + 0.5f);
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

    /// <summary>A new group's share of the map. Formations are drawn for the usual view, and grow with it.</summary>
    private Node AddField()
    {
        var field = content.Node.AddChild("TreeGroup", here);
        field.Scale = new Vector2(zoom / Camera.DefaultSize);
        return field;
    }

    private (List<LE_EnemyHolder> Holders, FlyFormation Flying) AddFlights(
        Node field,
        EnemyType kind,
        Formation formation
    )
    {
        var holders = formation
            .Flights.Select(flight => AddHolder(field, KindOf(flight, kind), flight.Route[0]))
            .ToList();
        holders.ForEach(holder => holder.waitsForCue = true);
        return (holders, new FlyFormation(field, [.. holders.Zip(formation.Flights)]));
    }

    /// <summary>A group that starts, and holds the camera, at the waypoint that comes next.</summary>
    private LE_ObjectGroupBT AddTreeGroup(
        Node field,
        List<LE_EnemyHolder> holders,
        BehaviourTask tree,
        LE_ItemHolder? gift = null
    )
    {
        var activator = new LE_Activator
        {
            type = TypeOfActivator.OnReachCameraWaypoint,
            indexWayPointTrigger = path.ListWayPoints.Count,
        };
        var group = new LE_ObjectGroupBT
        {
            stopTheCamera = true,
            activator = field.Attach(activator),
            behaviourTreeOwner = field.Attach(new BehaviourTreeOwner { Root = tree }),
            listEnemies = field.Attach(new LE_ListEnemies { ListAllEnemies = holders }),
            listItems = gift == null ? null : field.Attach(new LE_ListItems { ListItems = [gift] }),
        };
        content.ListEnemyGroup.Add(field.Attach(group));
        return group;
    }

    private LE_EnemyHolder AddHolder(Node field, EnemyType kind, Vector2 place)
    {
        var enemy =
            Catalog.Load<ITemplate>(EnemyEditor.PathOf(kind, grade)) ?? throw new ArgumentException($"No {kind}");
        return field.AddChild("Holder", place).Attach(new LE_EnemyHolder { _prefab = enemy });
    }
}
