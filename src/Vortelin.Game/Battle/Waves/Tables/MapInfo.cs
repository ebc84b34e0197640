namespace Vortelin.Game;

/// <summary>A map of the story, the tower or a dungeon event.</summary>
public sealed class MapInfo
{
    public enum StyleMap
    {
        Normal = 0,

        /// <summary>The team can't shoot: the mount's hit points burn down and the score grows with time.</summary>
        BurningLife = 1,
    }

    public StyleMap styleMap;
    public int staminaCost = 1;

    /// <summary>The enemies that the map's screen shows.</summary>
    public List<EnemyInfo> listEnemyInfo = [];
    public MapDetail mapDetail = new();
    public DataDialogueList? dialogueFirstTimePlayGeme;
    public List<WSRewardData> rewards = [];

    // Challenge marks, which apply to every enemy of the map.
    public bool armoredMonster;
    public bool boostElemental;
    public bool increaseResistanceCold;
    public bool increasePoisonResistance;

    /// <summary>An enemy that the map's screen shows.</summary>
    public sealed class EnemyInfo
    {
        public IEnemyController.TypeEnemy monsterType;

        public static EnemyInfo FromTable(string kind) =>
            new() { monsterType = Enum.Parse<IEnemyController.TypeEnemy>(kind) };
    }
}
