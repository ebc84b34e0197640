/*
 * Describes gallery pictures of monsters, each as a name with an action that sets the scene up in
 * a session. Both kinds of scene begin with a battle emptied of waves. Line-ups then create
 * monsters in a grid without running them, with the canvas and the mount hidden; action scenes
 * spawn, install and run a few monsters with both left in place.
 */
namespace Vortelin.Playtest;

/// <summary>Every monster side by side, the grades of a few, and some of them at their tricks.</summary>
internal sealed class MonsterGallery : IGallerySection
{
    /// <summary>
    /// Eight rows of the default five columns. At 1.2 units a row they reach from 5 down to -4.6.
    /// </summary>
    private const int PerPage = 40;
    private const float GiantSize = 1.3f;

    /// <summary>
    /// The x is minus half the grid's width of 5.65, which centres the grid on 0.
    /// </summary>
    private static readonly Vector2 TopLeft = new(-2.825f, 5);
    private static readonly string[] Graded = ["Monster01", "Monster03", "Monster32", "Monster36", "Monster23"];

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("monsters-1", session => LineUp(session, Kinds(giants: false).Take(PerPage))),
            new("monsters-2", session => LineUp(session, Kinds(giants: false).Skip(PerPage))),
            new("monsters-giants", session => LineUp(session, Kinds(giants: true), columns: 2)),
            new("monsters-grades", session => LineUp(session, Grades)),
            InAction("shooters", 2.4f, "Monster47", "Monster41", "Monster49", "Monster36", "Monster19", "Monster04"),
            InAction("tricks", 3.2f, "Monster09", "Monster24", "Monster29", "MagicChest", "Monster18", "Monster56"),
        ];

    /// <summary>
    /// Goes grade by grade through the same five kinds, so with five columns each row shows one
    /// grade and each column one kind.
    /// </summary>
    private static IEnumerable<Template> Grades =>
        MonsterTable.Instance.grades.SelectMany((_, grade) => Graded.Select(kind => Monsters.Of(kind, grade)));

    /// <summary>
    /// The comparison of sizes binds tighter than the equality, so this keeps rows whose being
    /// larger than 1.3 matches the argument. A size of exactly 1.3 is no giant.
    /// </summary>
    private static IEnumerable<Template> Kinds(bool giants) =>
        MonsterTable.Instance.kinds.Where(row => giants == row.size > GiantSize).Select(row => Monsters.Of(row.id));

    private static void LineUp(Session session, IEnumerable<Template> templates, int columns = 5)
    {
        var cell = new Vector2(5.65f, 6) / columns;
        var battle = OpenEmptyField(session);
        battle.myCanvas.Node.SetActive(false);
        battle.Mount?.Node.SetActive(false);
        // Half a cell is added to reach its centre. With five columns, i = 7 is column 2 of row 1:
        // (2.5, -1.5) times (1.13, 1.2) plus the corner gives (0, 3.2).
        foreach (var (i, template) in templates.Index())
            template.CreateNode(position: new Vector2(i % columns + 0.5f, -(i / columns) - 0.5f) * cell + TopLeft);
    }

    private static GalleryPicture InAction(string name, float seconds, params string[] kinds) =>
        new($"monsters-{name}", session => Release(session, kinds)) { SettleTime = seconds };

    private static void Release(Session session, string[] kinds)
    {
        OpenEmptyField(session);
        foreach (var (i, kind) in kinds.Index())
        {
            // Three to a row, 1.9 apart and centred: i = 4 lands at (0, 1.2).
            var monster = Pools.Monsters.Spawn(Monsters.Of(kind), new(1.9f * (i % 3 - 1), 3.4f - 2.2f * (i / 3)));
            monster.Install(hpLevel: 100, atkLevel: 100, index: 10 * i);
            monster.Run();
        }
    }

    /// <summary>A battle in which no wave comes and the mount holds its fire.</summary>
    private static GamePlayManager OpenEmptyField(Session session)
    {
        // The routines are stopped before any waiting, or a wave could come in meanwhile. The last
        // second gives shots already fired time to fly on.
        var battle = session.StartBattle();
        battle.StopAllRoutines();
        session.Wait(2);
        battle.Mount?.gunController.SetUpStopShot();
        session.Wait(1);
        return battle;
    }
}
