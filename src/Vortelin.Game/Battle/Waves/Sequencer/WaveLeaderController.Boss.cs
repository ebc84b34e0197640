/*
 * Stages the boss's arrival as one routine: hide the HUD, spawn and install the boss's pattern,
 * play the warning, show the HUD again, and only then let the boss act. SetUpCreateWave starts it
 * in place of the summoning loop, and from Launch on the pattern ends through OnPatternFinished
 * like the other kinds.
 */
namespace Vortelin.Game;

// The boss's entrance: the HUD makes way for a warning, and the music changes.
public sealed partial class WaveLeaderController
{
    private static void HideHud()
    {
        Battle.btnPause.Hide(true);
        Battle.fightBossProgressBar.Hide(true);
        Battle.bossRaidTimer.Hide();
        Battle.collectObject.Hide(true);
        Battle.btnSkill.Hide(true);
        Battle.lootItemIndicatorController.Hide();
    }

    /// <summary>
    /// The progress bar that HideHud took away is not brought back here; WaveManager shows it
    /// again, set to zero, when the next stage begins.
    /// </summary>
    private static void ShowHud()
    {
        Battle.btnPause.Show(false);
        Battle.collectObject.Show(false);
        Battle.btnSkill.Show(false, null);
        Battle.lootItemIndicatorController.Show();
        if (GameSetting.gamePlayMode != GameSetting.GamePlayMode.BossRaid)
            return;
        var timeLimit = GameInformation.instance.bossRaidInfo.TimeLimit;
        Battle.bossRaidTimer.Show(timeLimit);
        // Running out of time ends the stage through the same method that follows a beaten boss.
        Battle.bossRaidTimer.StartCountdown(timeLimit, Battle.waveManager.EndAndChangeStage);
    }

    /// <summary>
    /// The waits add up to about 3 seconds (0.5 + 1 + 1.5), which the boss spends installed but not
    /// yet running.
    /// </summary>
    private static IEnumerator Announce(WaveController wave)
    {
        var sounds = DataAudioList.Instance.listAudioInGamePlay;
        AudioManager.FadeMusic(1, to: 0);
        AudioManager.PlaySound(sounds.bossWarning);
        Battle.bossWarning.Show(
            wave.elementOfBoss,
            wave.bossName,
            Battle.waveManager.waveHpLevel,
            wave.kindOfBoss,
            wave.avatarOfBoss
        );
        yield return Wait.Seconds(0.5f);

        AudioManager.PlaySound(sounds.bossComing);
        yield return Wait.Seconds(1);

        AudioManager.PlayMusic(Rng.Pick(sounds.listBGMFightBoss));
        AudioManager.FadeMusic(2, to: 1);
        yield return Wait.Seconds(1.5f);

        Battle.bossWarning.Hide();
        yield return null;
    }

    private IEnumerator DoActionCreatePatternWaveBoss()
    {
        HideHud();
        var wave = Pools.Waves.Spawn(listWaveCanSummon.Peek());
        yield return wave.InstallMe(hpLvWave, atkLvWave, waveSummoned);
        yield return Announce(wave);
        ShowHud();
        Launch(wave);
    }
}
