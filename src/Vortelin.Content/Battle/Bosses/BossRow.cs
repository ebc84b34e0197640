namespace Vortelin.Content;

/// <summary>The numbers of one boss or underling. A boss's name is the text "MonsterInfo/&lt;id&gt;_Name".</summary>
public sealed class BossRow
{
    public required string id;

    /// <summary>A file of "Creatures/Bosses".</summary>
    public required string drawing;
    public int stage = 1;
    public ICharacterController.Element element;

    /// <summary>In place of the drawing's own.</summary>
    public string? palette;

    /// <summary>At level 0.</summary>
    public float hp;

    /// <summary>
    /// A mini-boss's hit points for each level of an endless run. Levels there follow the team's power, so its fight lasts
    /// about as long for every team.
    /// </summary>
    public float endlessHp;
    public int score;

    /// <summary>The scale of the drawing, and of the body with it.</summary>
    public float size = 1;

    /// <summary>What shots and the mount touch.</summary>
    public Vector2 body = Vector2.One;

    /// <summary>The attack level at which it has its designed speeds.</summary>
    public int baseLevel = 100;
    public string sound = "enemyShot";

    /// <summary>How many coins it drops; the maximum is excluded.</summary>
    public RandomValue drops = new();

    public static BossRow Of(string id) =>
        Tables.Load<List<BossRow>>("bosses/kinds").Find(row => row.id == id)
        ?? throw new InvalidOperationException($"The boss table has no row {id}.");
}
