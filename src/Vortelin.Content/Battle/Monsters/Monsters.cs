namespace Vortelin.Content;

/// <summary>The templates of all monsters: one for each row of the table in each grade, and a holder that picks the grade.</summary>
public sealed class Monsters : IContentModule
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
}
