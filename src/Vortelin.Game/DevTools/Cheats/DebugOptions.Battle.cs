namespace Vortelin.Game;

// Cheats for a running battle.
public sealed partial class DebugOptions
{
    private const string Gameplay = "Gameplay";
    private const string League = "League";
    private const string Mount = "Mount";

    [Option(League)]
    public int Score { get; set; } = 100;

    /// <summary>The coins that an alchemy blast may spawn while <see cref="IsTestGold"/> is on; always above 0.</summary>
    [Option(Gameplay)]
    public int SpawnGoldLimit
    {
        get;
        set => field = value > 0 ? value : field;
    } = 1;

    [Option(Gameplay)]
    public bool IsTestGold { get; set; }

    private static GamePlayManager? Battle => GamePlayManager.Current;

    [Option(Utils, 6)]
    public void WinBattle() => Battle?.SetUpEndGame(_isWin: true);

    [Option(Mount)]
    public void EnebaleAutoMove() => IsAutoMove = true;

    [Option(Mount)]
    public void DisableAutoMove() => IsAutoMove = false;

    [Option(Mount)]
    public void SetImmuneToDamage() => Battle?.Mount?.myMainCollider.Enabled = false;

    [Option]
    public void DieInBattle() => Battle?.Mount?.SetUpDie();

    [Option(League)]
    public void CheatScore() => Battle?.collectionInfo.score += Score;

    [Option(Gameplay)]
    public void CollectSpecialSkill() => Battle?.btnSkill.CollectSpecialSkillItem();
}
