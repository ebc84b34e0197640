namespace Vortelin.Game;

// Kills by kind of enemy, both by number and by name.
public partial class CollectionInfo
{
    private const int MonsterKinds = 55;
    public const int BossKinds = 8;

    private readonly int[] monsterKills = new int[MonsterKinds];
    private readonly int[] bossKills = new int[BossKinds];

    public ref int numBoss01Killed => ref KillsOfBoss(1);
    public ref int numBoss02Killed => ref KillsOfBoss(2);
    public ref int numBoss03Killed => ref KillsOfBoss(3);
    public ref int numBoss04Killed => ref KillsOfBoss(4);
    public ref int numBoss05Killed => ref KillsOfBoss(5);
    public ref int numBoss06Killed => ref KillsOfBoss(6);
    public ref int numBoss07Killed => ref KillsOfBoss(7);
    public ref int numBoss08Killed => ref KillsOfBoss(8);

    public ref int numMonster01Killed => ref KillsOfMonster(1);
    public ref int numMonster02Killed => ref KillsOfMonster(2);
    public ref int numMonster03Killed => ref KillsOfMonster(3);
    public ref int numMonster04Killed => ref KillsOfMonster(4);
    public ref int numMonster05Killed => ref KillsOfMonster(5);
    public ref int numMonster06Killed => ref KillsOfMonster(6);
    public ref int numMonster07Killed => ref KillsOfMonster(7);
    public ref int numMonster08Killed => ref KillsOfMonster(8);
    public ref int numMonster09Killed => ref KillsOfMonster(9);
    public ref int numMonster10Killed => ref KillsOfMonster(10);
    public ref int numMonster11Killed => ref KillsOfMonster(11);
    public ref int numMonster12Killed => ref KillsOfMonster(12);
    public ref int numMonster13Killed => ref KillsOfMonster(13);
    public ref int numMonster14Killed => ref KillsOfMonster(14);
    public ref int numMonster15Killed => ref KillsOfMonster(15);
    public ref int numMonster16Killed => ref KillsOfMonster(16);
    public ref int numMonster17Killed => ref KillsOfMonster(17);
    public ref int numMonster18Killed => ref KillsOfMonster(18);
    public ref int numMonster19Killed => ref KillsOfMonster(19);
    public ref int numMonster20Killed => ref KillsOfMonster(20);
    public ref int numMonster21Killed => ref KillsOfMonster(21);
    public ref int numMonster22Killed => ref KillsOfMonster(22);
    public ref int numMonster23Killed => ref KillsOfMonster(23);
    public ref int numMonster24Killed => ref KillsOfMonster(24);
    public ref int numMonster25Killed => ref KillsOfMonster(25);
    public ref int numMonster26Killed => ref KillsOfMonster(26);
    public ref int numMonster27Killed => ref KillsOfMonster(27);
    public ref int numMonster28Killed => ref KillsOfMonster(28);
    public ref int numMonster29Killed => ref KillsOfMonster(29);
    public ref int numMonster30Killed => ref KillsOfMonster(30);
    public ref int numMonster31Killed => ref KillsOfMonster(31);
    public ref int numMonster32Killed => ref KillsOfMonster(32);
    public ref int numMonster33Killed => ref KillsOfMonster(33);
    public ref int numMonster34Killed => ref KillsOfMonster(34);
    public ref int numMonster35Killed => ref KillsOfMonster(35);
    public ref int numMonster36Killed => ref KillsOfMonster(36);
    public ref int numMonster37Killed => ref KillsOfMonster(37);
    public ref int numMonster38Killed => ref KillsOfMonster(38);
    public ref int numMonster39Killed => ref KillsOfMonster(39);
    public ref int numMonster40Killed => ref KillsOfMonster(40);
    public ref int numMonster41Killed => ref KillsOfMonster(41);
    public ref int numMonster42Killed => ref KillsOfMonster(42);
    public ref int numMonster43Killed => ref KillsOfMonster(43);
    public ref int numMonster44Killed => ref KillsOfMonster(44);
    public ref int numMonster45Killed => ref KillsOfMonster(45);
    public ref int numMonster46Killed => ref KillsOfMonster(46);
    public ref int numMonster47Killed => ref KillsOfMonster(47);
    public ref int numMonster48Killed => ref KillsOfMonster(48);
    public ref int numMonster49Killed => ref KillsOfMonster(49);
    public ref int numMonster50Killed => ref KillsOfMonster(50);
    public ref int numMonster51Killed => ref KillsOfMonster(51);
    public ref int numMonster52Killed => ref KillsOfMonster(52);
    public ref int numMonster53Killed => ref KillsOfMonster(53);
    public ref int numMonster54Killed => ref KillsOfMonster(54);
    public ref int numMonster55Killed => ref KillsOfMonster(55);

    /// <summary>The counter of the monster kind with this number, from 1.</summary>
    public ref int KillsOfMonster(int number) => ref monsterKills[number - 1];

    /// <summary>The counter of the boss with this number, from 1.</summary>
    public ref int KillsOfBoss(int number) => ref bossKills[number - 1];
}
