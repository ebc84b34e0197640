/*
 * Works out a world position from the mode, spawns the effect there, attaches it to an anchor when
 * one is bound, and can hold the action open for the effect's selfDestructionTime.
 */
namespace Vortelin.Game;

/// <summary>Shows an effect at a point, or keeps it on the boss or the mount.</summary>
public sealed class BossActCreateEffect : IBossAction
{
    public enum Mode
    {
        WorldPos = 0,
        LocalPos = 1,
        SelfPos = 2,
        PlayerPos = 3,
        Binding = 4,
    }

    public Template? effectPrefab;
    public Mode mode;
    public Vector2 Position;
    public bool useRandomOffset;
    public Vector2 randomRangeX = new(-1, 1);
    public Vector2 randomRangeY = new(-1, 1);
    public BossActionUtilities.Binding binding;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        // Only Binding mode has an anchor; the other modes place the effect once and pass
        // SetFollow a null.
        var anchor = mode == Mode.Binding ? BossActionUtilities.Bound(binding, boss) : null;
        var offset = useRandomOffset ? BossActionUtilities.RandomOffset(randomRangeX, randomRangeY) : Vector2.Zero;
        if (PlaceOf(boss, anchor) is not { } place)
            yield break;
        if (GamePlayManager.instance.effectManager.CreateEffect(effectPrefab, place + offset, true) is not { } effect)
            yield break;
        // The offset already used for placing is reused, so a random one is drawn just once per
        // effect.
        effect.SetFollow(anchor, offset);
        if (action.WaitForCompletion)
            yield return Wait.Seconds(effect.selfDestructionTime);
    }

    /// <summary>
    /// Null means there is no place, and Execute then shows nothing: PlayerPos without a mount, or
    /// Binding without an anchor.
    /// </summary>
    private Vector2? PlaceOf(IBossController boss, Node? anchor) =>
        mode switch
        {
            Mode.WorldPos => Position,
            Mode.LocalPos => boss.Node.ToWorld(Position),
            Mode.SelfPos => boss.Position,
            Mode.PlayerPos => GamePlayManager.instance.Mount?.Position,
            Mode.Binding => anchor?.Position,
            _ => Vector2.Zero,
        };
}
