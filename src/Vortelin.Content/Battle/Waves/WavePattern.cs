namespace Vortelin.Content;

/// <summary>Builds a wave from a monster and a formation, giving each slot the paths that its monster moves by.</summary>
public static class WavePattern
{
    /// <summary>Flights are drawn for the middle of the story, where monsters are slower than at their base level.</summary>
    private const float SpeedAtBaseLevel = 1.08f;
    private const float ArrivalSpeed = 4.4f;
    private const float LongerThanAnyArrival = 30;
    private const float DashSpeed = 7;
    private const float DashWarning = 0.8f;
    private const float StationPlay = 0.5f;
    private const float LanePlay = 0.6f;
    private const float OutermostLane = 2.2f;

    /// <summary>A chest that is called back flies on, but only then does it count as spared at the end of its path.</summary>
    private const float ChestRecall = 1;

    /// <summary>The holder that picks a monster's grade by level; the monster itself when it has no grades.</summary>
    public static ITemplate? MonsterOf(string kind) =>
        Catalog.Find<ITemplate>($"{Monsters.Folder}{kind}/MonsterHolder_{kind.Replace("Monster", "")}")
        ?? Catalog.Load<ITemplate>($"{Monsters.Folder}{kind}/{kind}");

    public static WaveController Build(Node node, string kind, Formation formation, Func<WaveContainer>? newSlot = null)
    {
        var wave = node.Attach(new WaveController { linkNextMonster = formation.IsChain });
        var own = Monsters.Of(kind).Prototype;
        var keepsRanks = own is FormationMonster;
        var ranks = keepsRanks ? node.AddChild("Ranks") : node;
        var field = ranks.AddChild("Field");
        field.Attach(new RotationRandomizer { anglesY = [0, 180] });
        wave.positionRandomizer = field.Attach(Shifter(field, keepsRanks ? formation with { Play = 0 } : formation));

        foreach (var flight in formation.Flights.OrderBy(flight => flight.Time))
        {
            var slot = AddSlot(
                wave,
                field,
                newSlot?.Invoke() ?? (keepsRanks ? new MonsterWithIntroPathContainer() : new WaveContainer()),
                MonsterOf(flight.Kind ?? kind),
                flight.Route[0]
            );
            slot.time = flight.Time;
            LayPaths(slot, field, flight, isAlone: formation.Flights.Count == 1);
        }

        if (keepsRanks)
            Manoeuvres.SetInMotion(wave, ranks, formation);
        else if (formation.Holds)
            wave.retreatTime = wave.monsters[^1].time + formation.Stay;
        else if (own is ChestMonster)
            wave.retreatTime = ChestRecall;
        return wave;
    }

    public static T AddSlot<T>(WaveController wave, Node parent, T slot, ITemplate? member, Vector2 position)
        where T : WaveContainer
    {
        parent.AddChild("Slot", position).Attach(slot);
        slot.defaultPrefab = member;
        slot.GeneratePaths();
        wave.monsters.Add(slot);
        return slot;
    }

    /// <summary>A row of "story/talks", held in the middle of a battle.</summary>
    public static WaveContainer AddTalk(WaveController wave, string row)
    {
        var dialogue = Tables.Load<DataDialogueList>("story/talks#" + row);
        var step = new Template("Dialogue", node => node.Attach(new DialogDisplayerController { dialogue = dialogue }));
        return AddSlot(wave, wave.Node, new WaveContainer(), step, Vector2.Zero);
    }

    /// <summary>A wave of one boss, which finds its own way in from above the field.</summary>
    public static WaveController BuildBoss(Node node, ITemplate? boss)
    {
        var wave = node.Attach(new WaveController());
        AddSlot(wave, node, new WaveContainer(), boss, new(0, 8));
        return wave;
    }

    private static TransformsPositionRandomizer Shifter(Node field, Formation formation)
    {
        var shift = new TransformsPositionRandomizer.RandomPositionSetting
        {
            isLocal = true,
            randomX = true,
            xRange = new(-formation.Play, formation.Play),

            // Two patterns that hold at once would otherwise stand on each other.
            randomY = formation.Holds,
            yRange = new(-StationPlay, StationPlay),
        };
        return new() { randomedTransforms = [new() { transform = [field], posibleRandomSettings = [shift] }] };
    }

    private static void LayPaths(WaveContainer slot, Node field, Flight flight, bool isAlone)
    {
        slot.overideMonsterSpeed = flight.Speed * SpeedAtBaseLevel;
        switch (slot.TemplateAt(1)?.PrototypeNode.Get<IEnemyController>())
        {
            case MonsterWithCustomPathController:
                LayRoute(slot, field, flight);
                break;
            case MonsterWithIntroPathController:
                slot.introPath = WaypointPath.Create(field, "Intro", flight.Route);
                slot.overideMonsterSpeed = ArrivalSpeed;
                slot.Node.LocalPosition = flight.Route[^1];
                break;
            case MonsterWithGenericMovePathController:
                LayDash(slot, field, flight);
                break;
            case Monster51Controller:
                slot.initialDirection = new(-flight.Route[^1].X, -0.5f);
                slot.initialMoveSpeed = 1.8f;
                ScatterLane(slot, flight, isAlone);
                break;
            case { } drifter when drifter.Node.Get<DriftWithGround>() != null:
                ScatterLane(slot, flight, isAlone);
                break;
        }
    }

    /// <summary>What falls from its slot comes down anywhere in its part of the field.</summary>
    private static void ScatterLane(WaveContainer slot, Flight flight, bool isAlone)
    {
        var (middle, play) = isAlone ? (0, OutermostLane) : (flight.Route[^1].X, LanePlay);
        slot.Node.Attach(new PositionRandomMizer { randomX = true, xRange = new(middle - play, middle + play) });
    }

    private static void LayRoute(WaveContainer slot, Node field, Flight flight)
    {
        slot.movePath = WaypointPath.Create(field, "Route", flight.Route);
        slot.destroyMonsterWhenFinished = !flight.Holds;

        var end = flight.Route[^1];
        slot.retreatPath = WaypointPath.Create(field, "Retreat", flight.Holds ? new Vector2(end.X, Flight.Top) : end);
        slot.IntroPathSpeedMultiplier = Flight.DartSpeed / flight.Speed;
        slot.IntroPathSpeedUpDuration = Flight.DartSeconds;
        if (flight.Round.Length == 0)
            return;

        slot.idlePath = WaypointPath.Create(field, "Round", flight.Round);
        slot.idlePathLoopType = IdlePathLoopType.Loop;
        slot.IntroPathSpeedMultiplier = ArrivalSpeed / flight.Speed;
        slot.IntroPathSpeedUpDuration = LongerThanAnyArrival;
    }

    /// <summary>It flies to its station, takes aim for a moment, and dashes at the mount.</summary>
    private static void LayDash(WaveContainer slot, Node field, Flight flight)
    {
        var station = flight.Route[^1];
        var exit = new Vector2(station.X, Flight.Bottom);
        slot.retreatPath = WaypointPath.Create(field, "Retreat", exit);
        slot.movePaths =
        [
            new()
            {
                path = WaypointPath.Create(field, "Approach", flight.Route),
                speed = ArrivalSpeed,
                delay = DashWarning,
            },
            new()
            {
                path = WaypointPath.Create(field, "Dash", station, exit),
                speed = DashSpeed,
                aimToPlayer = true,
            },
        ];
    }
}
