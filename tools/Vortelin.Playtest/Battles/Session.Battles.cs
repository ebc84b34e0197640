namespace Vortelin.Playtest;

// Going into a battle and letting the bot play it.
internal sealed partial class Session
{
    /// <summary>A battle in which no wave, kill or point is counted for this many seconds has stopped advancing.</summary>
    private const float LongestLull = 90;
    private const float LongestTakeOff = 1;
    private const int MostTapsOnPopups = 10;

    /// <summary>Boots if need be, opens the battle and makes the first touch, unless it is to wait for that.</summary>
    public GamePlayManager StartBattle(BattlePlan? plan = null, bool touches = true)
    {
        if (!DataManager.isInited || Scenes.CurrentName == SceneNames.Boot)
        {
            Scenes.Register(SceneNames.Login, _ => { });
            WaitUntil(() => Scenes.CurrentName == SceneNames.Login, "the game to boot");
        }
        WaitUntil(() => !SceneLoader.isLoading, "the scene to load");
        (plan ?? new()).Launch();
        WaitUntil(() => BattlePlan.IsReadyForTouch, "the mount to fly in");
        var battle = GamePlayManager.instance;
        if (touches)
            TouchOff(battle);
        return battle;
    }

    /// <summary>Taps until the battle begins. Only a popup that lies over it may take a tap.</summary>
    private void TouchOff(GamePlayManager battle)
    {
        var isCovered = true;
        for (var taps = 0; !battle.IsPlaying; taps++)
        {
            if (!isCovered || taps == MostTapsOnPopups)
                throw Failure($"{taps} taps have not begun the battle.");
            isCovered = UiPointer.HitTest(Screen.Size / 2) != null;
            Tap(Screen.Size / 2);
            var end = Time.RealNow + LongestTakeOff;
            WaitUntil(() => battle.IsPlaying || Time.RealNow > end, "the battle to begin");
        }
    }

    /// <summary>Lets the bot play until a condition holds or the battle's scene is left. It turns revivals down, unless <see cref="AcceptOffer"/> takes them.</summary>
    /// <param name="until">Asked before every frame.</param>
    /// <param name="isInvulnerable">Tops the mount's health up, for reaching what the bot would not survive to see.</param>
    /// <param name="bot">In place of one that plays as well as it can.</param>
    public void Fight(Func<bool>? until = null, bool isInvulnerable = false, Bot? bot = null)
    {
        bot ??= new();
        var battle = GamePlayManager.Current ?? throw Failure("There is no battle to fight.");
        var (progress, lastAdvance) = (ProgressOf(battle), Time.RealNow);
        while (battle != null && until?.Invoke() != true)
        {
            if (isInvulnerable)
                KeepAlive(battle);
            if (!AnswerWhatIsAsked(battle))
                bot.Act();
            Step();

            if (ProgressOf(battle) != progress)
                (progress, lastAdvance) = (ProgressOf(battle), Time.RealNow);
            else if (Time.RealNow - lastAdvance > LongestLull)
                throw Failure($"The battle has not advanced for {LongestLull} s.\n{BattleReport.Standing(battle)}");
        }
        Bot.LetGo();
        DeliverInput();
    }

    /// <summary>Lets whoever sits at the window play.</summary>
    public void HandOver(Func<bool> until)
    {
        var input = window ?? throw new PlaytestFailure("Playing by hand needs --window.");
        input.PassesInput = true;
        WaitUntil(until, "the player", float.PositiveInfinity);
        input.PassesInput = false;
    }

    public static void KeepAlive(GamePlayManager battle)
    {
        if (battle.Mount is { } mount && CheckLogicGamePlay.IsFlying(mount))
            mount.hp = Math.Max(mount.hp, battle.GetBaseHp);
    }

    private static (int, int, int, float) ProgressOf(GamePlayManager battle) =>
        (
            battle.waveManager.indexWave,
            battle.collectionInfo.numEnemiesKilled,
            battle.collectionInfo.BossRaidScore,
            BattleReport.BossHealth(battle)
        );

    /// <summary>Declines a revival, and taps through a conversation; false while neither waits for the player.</summary>
    public bool AnswerWhatIsAsked(GamePlayManager battle)
    {
        if (Time.Scale != 0 && !Dialogue_Manager.instance.IsPlaying && !battle.panelAskForRevive.Node.IsActive)
            return false;
        Bot.LetGo();
        Wait(0.5f);
        if (AcceptOffer?.Invoke() == true)
            return true;
        TryTap(
            battle.panelAskForRevive.Node.IsActive ? Target.Of(battle.panelAskForRevive.btn_Cancel) : Target.Anywhere
        );
        return true;
    }

    public void WaitForResult() =>
        WaitUntil(() => !SceneLoader.isLoading && ApplicationManager.IsShowingGameOver, "the result");
}
