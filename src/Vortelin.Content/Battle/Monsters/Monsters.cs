namespace Vortelin.Content;

/// <summary>The templates of all monsters: one for each row of the table in each grade, and a holder that picks the grade.</summary>
public sealed partial class Monsters : IContentModule
{
    public const string Folder = "Prefabs/GamePlay/Characters/Enemies/Monsters/";
    private const string Prefix = "Monster";

    /// <param name="kind">The id of its row.</param>
    /// <param name="grade">Its place in the table's list of grades.</param>
    public static Template<IMonsterController> Of(string kind, int grade = 0) => Of<IMonsterController>(kind, grade);

    /// <summary>For a link that needs the kind's own class.</summary>
    public static Template<T> Of<T>(string kind, int grade = 0)
        where T : IMonsterController =>
        SharedTemplates.Of(
            grade == 0 ? kind : $"{kind}_{MonsterTable.Instance.grades[grade].id}",
            typeof(T),
            node => (T)new MonsterBuilder(node, kind, grade).Build()
        );

    internal static Row RowOf(string kind) =>
        Array.Find(Rows, row => row.Kind == kind)
        ?? throw new InvalidOperationException($"Monsters.Rows.cs has no row {kind}.");

    public void Register()
    {
        foreach (var row in MonsterTable.Instance.kinds)
        {
            Catalog.Register($"{Folder}{row.id}/{row.id}", Of(row.id));
            Catalog.Register(
                MonsterInfoItem.Folder + row.id,
                new MonsterInfoItem { element = row.element, avatarPath = row.PortraitPath }
            );
            if (row.HasGrades)
                RegisterGrades(row.id);
        }
    }

    private static void RegisterGrades(string kind)
    {
        var grades = MonsterTable.Instance.grades;
        for (var grade = 0; grade < grades.Count; grade++)
            Catalog.Register($"{Folder}{kind}/{kind}_{grades[grade].id}", Of(kind, grade));

        var name = $"MonsterHolder_{kind[Prefix.Length..]}";
        Catalog.Register($"{Folder}{kind}/{name}", SharedTemplates.Of(name, null, node => node.Attach(Holder(kind))));
    }

    private static MonsterHolderController Holder(string kind) =>
        new()
        {
            prefabDefault = Of(kind),
            listMonsterInfo =
            [
                .. MonsterTable
                    .Instance.grades.Index()
                    .Where(grade => grade.Item.fromLevel > 0)
                    .Select(grade => new MonsterCustomLevelInfo
                    {
                        prefab = Of(kind, grade.Index),
                        minLevelCanSummon = grade.Item.fromLevel,
                    }),
            ],
        };

    /// <param name="Kind">The id of its row in the table.</param>
    /// <param name="Build">Gives it its controller and its clips: how it moves, shoots and dies.</param>
    /// <param name="Threat">What it costs of a wave's budget, as a factor on its formation's weight.</param>
    /// <param name="Formations">In which it comes. One that others bring has none.</param>
    internal sealed record Row(
        string Kind,
        Func<MonsterBuilder, IMonsterController> Build,
        float Threat,
        Formation[] Formations
    )
    {
        public Row(string kind, Func<MonsterBuilder, IMonsterController> build)
            : this(kind, build, Threat: 0, Formations: []) { }

        /// <summary>Unknown for one without a number.</summary>
        public IEnemyController.TypeEnemy Type { get; } =
            Enum.TryParse(Kind.Replace("Monster", "Monster_"), out IEnemyController.TypeEnemy type) ? type : default;
    }
}
