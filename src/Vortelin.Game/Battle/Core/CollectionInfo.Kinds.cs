namespace Vortelin.Game;

// Kills by kind of enemy, both by number and by name.
public partial class CollectionInfo
{
    /// <summary>Later kinds count in the totals only.</summary>
    public const int MonsterKinds = 55;
    public const int BossKinds = 8;

    private readonly int[] monsterKills = new int[MonsterKinds];
    private readonly int[] bossKills = new int[BossKinds];

    public ref int numBoss06Killed => ref KillsOfBoss(6);
    public ref int numBoss08Killed => ref KillsOfBoss(8);

    /// <summary>The counter of the monster kind with this number, from 1.</summary>
    public ref int KillsOfMonster(int number) => ref monsterKills[number - 1];

    /// <summary>The counter of the boss with this number, from 1.</summary>
    public ref int KillsOfBoss(int number) => ref bossKills[number - 1];
}
