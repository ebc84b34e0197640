namespace Vortelin.Playtest;

/// <summary>Plays a battle through the pointer alone: it lines up with enemies, dodges, collects and fires its skill.</summary>
public sealed class Bot
{
    private const float CruisingHeight = 2;
    private const int CrowdWorthASkill = 5;

    private static readonly Vector2 Grip = new(Screen.Width / 2, Screen.Height / 3);

    private readonly Threats threats = new();
    private Vector2 destination;
    private double nextDecision;

    /// <summary>Someone who is new to the game, for tuning its first maps.</summary>
    public static Bot Novice =>
        new()
        {
            HandSpeed = 3,
            ReactionTime = 0.45f,
            UsesSkill = false,
        };

    /// <summary>Someone who has played for some days and reacts like a person, for tuning the economy.</summary>
    public static Bot Regular => new() { HandSpeed = 5, ReactionTime = 0.25f };

    /// <summary>In units a second; by default about as fast as a practised hand.</summary>
    public float HandSpeed { get; init; } = 7;

    public float ReactionTime { get; init; } = 0.05f;

    public bool UsesSkill { get; init; } = true;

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
            battle.waveManager.currentState == WaveManager.State.CreateWaveBoss && threats.Enemies.Count > 0
            || threats.Enemies.Count >= CrowdWorthASkill;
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
        if (Time.Now >= nextDecision - Time.RealDelta / 2)
        {
            nextDecision = Time.Now + ReactionTime;
            threats.Observe(view);
            destination = SafestPlace(mount.Position, Goal(mount.Position, view), view.Expanded(-0.4f));
        }

        // A drag moves the mount by as much as the pointer moves, wherever that is.
        var step = (destination - mount.Position).Limited(HandSpeed * Time.RealDelta);
        var pointer = Input.PointerPosition + step * (Screen.Height / view.Height);
        if (new Rect(0, 0, Screen.Width, Screen.Height).Contains(pointer))
            Input.SendMove(pointer);
        else
            LetGo();
    }

    /// <summary>A pick-up within reach, or else the place below the nearest enemy.</summary>
    private Vector2 Goal(Vector2 from, Rect view)
    {
        var reach = view with { Height = view.Height * (threats.Enemies.Count > 0 ? 0.4f : 0.7f) };
        var pickUps = Pools
            .Items.SubPools.SelectMany(kind => kind.Spawned)
            .Where(item => reach.Contains(item.Position) && item.Get<ItemController>() is { canBeCollected: true })
            .Select(item => (item.Position, IsGold: item.Get<ItemGoldController>() != null))
            .Where(item => !item.IsGold || threats.Enemies.Count == 0 || Vector2.Distance(item.Position, from) < 1)
            .OrderBy(item => (item.IsGold, Vector2.Distance(item.Position, from)));
        foreach (var (position, _) in pickUps)
            return position;

        var height = view.Bottom + CruisingHeight;
        var target = threats
            .Enemies.Where(enemy => enemy.Y > height)
            .DefaultIfEmpty(view.Center)
            .MinBy(enemy => Math.Abs(enemy.X - from.X) + (enemy.Y - height) / 2);
        return new(target.X, height);
    }

    private Vector2 SafestPlace(Vector2 from, Vector2 goal, Rect room) =>
        PlacesAround(from)
            .Append(goal)
            .Select(room.Clamp)
            .MinBy(place => threats.DangerOfMoving(from, place, HandSpeed) + Vector2.Distance(place, goal));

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
