namespace Vortelin.Playtest;

/// <summary>Plays a battle through the pointer alone: it lines up with enemies, dodges, collects and fires its skill.</summary>
public sealed class Bot
{
    private const float CruisingHeight = 2;

    /// <summary>Seconds after which a bot that is stuck behind a wall of enemies flies through it.</summary>
    private const float PatienceBehindEnemies = 30;
    private const int CrowdWorthASkill = 5;

    private static readonly Vector2 Grip = new(Screen.Width / 2, Screen.Height / 3);

    private readonly Threats threats = new();
    private Sighting sighting = new(0, [], []);
    private Vector2 destination;
    private double nextDecision;
    private double? lastInLowerHalf;

    /// <summary>In units a second; by default about as fast as a practised hand.</summary>
    public float HandSpeed { get; init; } = 7;

    /// <summary>The seconds between two looks at the field.</summary>
    public float LookInterval { get; init; } = 0.05f;

    public bool UsesSkill { get; init; } = true;

    /// <summary>The bot never leaves its <see cref="Post"/>.</summary>
    public bool HoldsStill { get; init; }

    /// <summary>From the middle of the view; by default wherever the mount starts.</summary>
    public Vector2? Post { get; init; }

    /// <summary>Without them the bot sees everything, at once and exactly.</summary>
    public HumanLimits? Limits { get; init; }

    /// <summary>Someone who is new to this kind of game, and stays so.</summary>
    public static Bot Novice(int seed) =>
        new()
        {
            HandSpeed = 4,
            LookInterval = 0.15f,
            Limits = new(seed)
            {
                ReactionTime = 0.25f,
                ThreatsFollowed = 5,
                Misjudgement = 0.16f,
                Unsteadiness = 0.12f,
                SecondsBetweenLapses = 8,
            },
        };

    /// <summary>Someone who has played such games before.</summary>
    public static Bot Regular(int seed) =>
        new()
        {
            HandSpeed = 5.5f,
            LookInterval = 0.1f,
            Limits = new(seed)
            {
                ReactionTime = 0.2f,
                ThreatsFollowed = 8,
                Misjudgement = 0.1f,
                Unsteadiness = 0.08f,
                SecondsBetweenLapses = 16,
            },
        };

    /// <summary>Call before every frame.</summary>
    public void Act()
    {
        if (Input.HasPendingEvents)
            return;
        if (GamePlayManager.Current is not { Mount: { canTouch: true } mount } battle || Time.Scale == 0)
            LetGo();
        else if (SkillButton(battle) is { } button)
            Tap(button);
        else if (!Input.IsPointerDown)
            Input.SendPress(Grip);
        else
            Steer(battle, mount);
    }

    public static void LetGo()
    {
        if (Input.IsPointerDown)
            Input.SendRelease(Input.PointerPosition);
    }

    private static void Tap(Vector2 point)
    {
        LetGo();
        Input.SendPress(point);
        Input.SendRelease(point);
    }

    private Vector2? SkillButton(GamePlayManager battle)
    {
        var isWorthIt =
            battle.waveManager.currentState == WaveManager.State.CreateWaveBoss && sighting.Enemies.Count > 0
            || sighting.Enemies.Count >= CrowdWorthASkill;
        return
            UsesSkill
            && isWorthIt
            && battle.btnSkill is { canBeTouched: true, totalQuantitySpecialSkillPotion: > 0 }
            && CheckLogicGamePlay.CanBeSetUpSkill(battle.Mount)
            ? UiProbe.PointToTap(battle.btnSkill.myButton)
            : null;
    }

    private void Steer(GamePlayManager battle, IMountController mount)
    {
        var view = Rect.FromCenter(CameraController.CameraPosition, battle.MainCamera.Camera.ViewSize);
        if (HoldsStill)
            destination = Post is { } post ? view.Center + post : mount.Position;
        else if (Time.Now >= nextDecision - Time.RealDelta / 2)
        {
            nextDecision = Time.Now + LookInterval * (Limits is null ? 1 : Time.Scale);
            Decide(mount.Position, view);
        }

        DragTowards(mount, destination, HandSpeed);
    }

    /// <summary>One frame of a drag. The mount moves by as much as the pointer does, wherever that is.</summary>
    public static void DragTowards(IMountController mount, Vector2 place, float speed)
    {
        var step = (place - mount.Position).Limited(speed * Time.RealDelta);
        var pointer = Input.PointerPosition + step * (Screen.Height / Camera.Main.ViewSize.Y);
        if (new Rect(0, 0, Screen.Width, Screen.Height).Contains(pointer))
            Input.SendMove(pointer);
        else
            LetGo();
    }

    private void Decide(Vector2 from, Rect view)
    {
        sighting = threats.Observe(view);
        sighting = Limits?.Perceive(sighting, from) ?? sighting;
        if (from.Y < view.Center.Y || lastInLowerHalf is null)
            lastInLowerHalf = Time.Now;
        if (Time.Now - lastInLowerHalf > PatienceBehindEnemies)
            destination = Goal(from, view);
        else if (Limits?.IsDistracted() != true)
            destination = SafestPlace(from, Goal(from, view), view.Expanded(-0.4f)) + (Limits?.Slip() ?? default);
    }

    /// <summary>A pick-up within reach, or else the place below the nearest enemy.</summary>
    private Vector2 Goal(Vector2 from, Rect view)
    {
        var reach = view with { Height = view.Height * (sighting.Enemies.Count > 0 ? 0.4f : 0.7f) };
        var pickUps = Pools
            .Items.SubPools.SelectMany(kind => kind.Spawned)
            .Where(item => reach.Contains(item.Position) && item.Get<ItemController>() is { canBeCollected: true })
            .Select(item => (item.Position, IsGold: item.Get<ItemGoldController>() != null))
            .Where(item => !item.IsGold || sighting.Enemies.Count == 0 || Vector2.Distance(item.Position, from) < 1)
            .OrderBy(item => (item.IsGold, Vector2.Distance(item.Position, from)));
        foreach (var (position, _) in pickUps)
            return position;

        var height = view.Bottom + CruisingHeight;
        var target = sighting
            .Enemies.Select(enemy => enemy.Box.Center)
            .Where(enemy => enemy.Y > height)
            .DefaultIfEmpty(view.Center)
            .MinBy(enemy => Math.Abs(enemy.X - from.X) + (enemy.Y - height) / 2);
        return new(target.X, height);
    }

    private Vector2 SafestPlace(Vector2 from, Vector2 goal, Rect room) =>
        PlacesAround(from)
            .Append(goal)
            .Select(room.Clamp)
            .MinBy(place => sighting.DangerOfMoving(from, place, HandSpeed) + Vector2.Distance(place, goal));

    private static IEnumerable<Vector2> PlacesAround(Vector2 centre)
    {
        yield return centre;
        for (var angle = 0; angle < 360; angle += 30)
        {
            yield return centre + Vector2.FromAngle(angle) * 0.35f;
            yield return centre + Vector2.FromAngle(angle) * 0.9f;
            yield return centre + Vector2.FromAngle(angle) * 2;
        }
    }
}
