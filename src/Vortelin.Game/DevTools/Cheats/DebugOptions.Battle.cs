/*
 * Acts on the battle in progress: ends it, changes its score, moves or shields the mount, and
 * shows its camera effects and skill values. Each action looks up the current battle when pressed
 * and does nothing if there is none. The settings Score, SpawnGoldLimit and IsTestGold can be
 * changed at any time.
 */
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
        // Zero and negative input is ignored: after 5, entering 0 leaves 5.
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

    /// <summary>
    /// Adds to the score on every press, so two presses at the default give 200 more.
    /// </summary>
    [Option(League)]
    public void CheatScore() => Battle?.collectionInfo.score += Score;

    [Option(Gameplay)]
    public void CollectSpecialSkill() => Battle?.btnSkill.CollectSpecialSkillItem();

    [Option(Gameplay)]
    public void TestShake() => Battle?.shakeController.SetUpShakeWorldPoint(0.5f, 0.2f);

    [Option(Gameplay)]
    public void ZoomOnMount()
    {
        // A camera that is already focusing is left alone, so two zooms never start over each
        // other from here.
        if (Battle is { Mount: { } mount, MainCamera: { IsFocusing: false } camera })
            camera.StartRoutine(camera.ZoomFocus(mount.Position, zoomSize: 3, zoomInDuration: 1.5f));
    }

    /// <summary>
    /// A negative selected map is shown as map 0.
    /// </summary>
    [Option(Gameplay)]
    public void ShowMapDetails() =>
        Battle?.StartShowMapDetails(Math.Max(0, DataManager.Instance.storyModeData.CurrentMapSelected));

    [Option(Mount)]
    public void LogSkillValues()
    {
        Battle?.playerManager.ShowMountActiveSkillInfo();
        Battle?.playerManager.ShowPassiveSkillInfoOfPetsAndMount();
    }
}
