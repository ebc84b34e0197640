/*
 * Replaces the steps of the base battle with a shorter course: install background and player, hide
 * the HUD, play the intro, then wait for a touch. OpenFire is what brings the target in. The
 * labels are filled by MonsterTestController, which reaches them through its battle.
 */
namespace Vortelin.Game;

/// <summary>The root of the firing range: the player's team against one target, with no HUD and no end.</summary>
public sealed class TestWeaponManager(BattleField battleField, CanvasGameplayController hud, BattleModes modes)
    : GamePlayManager(battleField, hud, modes)
{
    public required IMonsterController enemyForTest;
    public required Label txtTotalDamage;
    public required Label txtBasicDamage;
    public required Label txtTimeFreeze;
    public required Label txtSlowSpeed;
    public required Label txtTotalDamagedByPoison;
    public required Label txtTotalPercentDamageBonusByBurned;
    public required Label txtDamageBonusByBurned;

    /// <summary>
    /// Left empty so that neither a win nor a loss ends the firing range.
    /// </summary>
    public override void SetUpEndGame(bool _isWin, bool _userQuit = false) { }

    protected override IEnumerator InstallGameRoutine()
    {
        DataManagerUI.Create();
        backgroundManager.Install(BackgroundManager.TypeBackground.Begin);
        yield return playerManager.Install();
    }

    protected override void SetUpUiBeforeStart()
    {
        myCanvas.Node.SetActive(false);
        stageTitle.Node.SetActive(false);
        SetupHandGuide();
    }

    protected override IEnumerator ShowPlayerAndStartRoutine()
    {
        canShowScene = true;
        currentState = State.play;
        playerManager.SetUpIntro(InviteFirstTouch);
        // Without a mount nothing is subscribed, and the target is never installed.
        Mount?.myCallbackManager.onFirstTouch += OpenFire;
        yield return null;
    }

    private void OpenFire()
    {
        // The target is installed only now, after the first touch, so it takes no part in the
        // intro.
        TakeOff();
        _handGuide.OrNull()?.Hide();
        enemyForTest.InstallForTest();
    }
}
