/*
 * Sets up the bee boss, picks its attacks and clears the field after it. Install spawns the
 * hexagon that carries the swarm, Appear brings both into view, and NextAttack then returns one
 * action's coroutine for each round. The lists hold the bees, stings and hives that are out, so
 * that DestroyAll can reach them.
 */
namespace Vortelin.Game;

/// <summary>The bee boss, which fights with a swarm: stings, volleys of bees, thrown hives and a charge of them all.</summary>
public sealed partial class Boss01_Controller : StoryBossController
{
    private const int LastPhase = 3;

    public required ITemplate<Boss01MiniBee_Controller> prefabMiniBee;
    public required ITemplate<Boss01Beehive_Controller> prefabBeehive;
    public required ITemplate<Boss01Hexagon_Controller> prefabHexagon;
    public required ITemplate<Boss01MiniSting_Controller> prefabMiniSting;
    public required Boss01_Object viewObject;
    public required Boss01Settings_Data settings;

    public readonly List<Boss01MiniBee_Controller> listMiniBees = [];

    private int lastAction;

    public List<Boss01MiniSting_Controller> listMiniStings { get; } = [];

    public List<Boss01Beehive_Controller> listBeehives { get; } = [];

    public Boss01Hexagon_Controller hexagon
    {
        get => field ?? throw new InvalidOperationException("The boss has not been installed.");
        private set;
    }

    public override TypeEnemy typeEnemy => TypeEnemy.Boss01;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        Position = new(0, 10);
        hexagon = Pools.Bosses.Spawn(prefabHexagon, Position, rotation: 0);
        hexagon.Install(this);
        // Matches no action, so the first draw has no predecessor to avoid.
        lastAction = -1;
    }

    protected override IEnumerator Appear()
    {
        // Install leaves following off; without this the hexagon would stay behind at y = 10 while
        // the boss descends.
        hexagon.Follow();
        Trigger("Idle");
        yield return DoActionMoveWithDuration(new(0, 3), 0.5f);
    }

    protected override IEnumerator NextAttack()
    {
        Func<IEnumerator>[] actions = [MoveAndShoot, ShootBeeContinuous, ThrowBeehive, ShootHexagon];
        // Before phase 3 only the first two actions are in the draw; hives and the hexagon charge
        // join from then on.
        lastAction = Rng.OtherThan(lastAction, phase < LastPhase ? 2 : actions.Length);
        return actions[lastAction]();
    }

    /// <summary>A value that slides from its early to its late setting as the boss loses hit points.</summary>
    private float Slide(float early, float late) => Maths.Lerp(early, late, 1 - ratioCurrentHp);

    protected override void DestroyAll()
    {
        // A copy is walked because DestroyMiniBee takes bees out of the list, and changing a list
        // while enumerating it throws.
        foreach (var bee in listMiniBees.ToArray())
            bee.DestroyEnemy();
        foreach (var sting in listMiniStings.ToArray())
            sting.SelfDestruction();
        foreach (var hive in listBeehives.ToArray())
            hive.DestroyEnemy();
        hexagon.SelfDestruction();
    }
}
