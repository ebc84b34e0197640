/*
 * Each step is a routine that spawns its waves through SpawnWave, waits as long as it needs, and
 * calls PlayNextScene to move the tutorial on. PlayWaves and the magic chest wait until their
 * waves finish, while the last wave is only given a head start. The boss step goes through
 * AnnounceBoss and SummonBoss before the fight starts, and leaves moving on to the boss.
 */
namespace Vortelin.Game;

// The scripted waves, and the boss's entrance.
public sealed partial class GamePlayTutorialController
{
    private const int BossLevelShown = 9999;

    public required List<ITemplate<WaveController>> listFirstWaveMonster;
    public required List<ITemplate<WaveController>> listSecondWaveMonster;
    public required List<ITemplate<WaveController>> listWaveDropSuperItem;
    public required List<ITemplate<WaveController>> listWaveBeforeSummonPet;
    public required List<ITemplate<WaveController>> listWaveAfterSummonPet;
    public required ITemplate<WaveController> waveMonsterFinal;
    public required ITemplate<WaveController> waveMonsterMagicChest;
    public required ITemplate<WaveController> waveBoss;
    public required string bossNameTerm;
    public required BossAnimationEvent animationEventSummonBoss;

    private static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    /// <summary>
    /// Looked up on each use. First throws when the boss isn't among the enemies, so this can be
    /// read only once waveBoss has been spawned.
    /// </summary>
    private static Boss07Tutorial_Controller Boss =>
        manager.enemyContainer.listEnemies.OfType<Boss07Tutorial_Controller>().First();

    private WaveController SpawnWave(ITemplate<WaveController> template)
    {
        var wave = Pools.Waves.Spawn(template, parent: Node);
        wave.Install(manager.waveManager.waveHpLevel, manager.waveManager.waveAttackLevel, 0);
        wave.Run();
        return wave;
    }

    /// <summary>
    /// Turns the wave's OnFinished callback into something a routine can wait for.
    /// </summary>
    private IEnumerator PlayWave(ITemplate<WaveController> template)
    {
        var isDone = false;
        SpawnWave(template).OnFinished = _ => isDone = true;
        yield return Wait.Until(() => isDone);
    }

    private IEnumerator PlayWaves(List<ITemplate<WaveController>> waves, bool waitsForPowerUps = false)
    {
        foreach (var wave in waves)
        {
            // Raised before the event, so that the event carries the number of the wave about to
            // start. As a field, it counts on from one list of waves to the next.
            currentWaveIndex++;
            SendStartWaveEvent();
            yield return PlayWave(wave);
            // The next wave holds back until no power-up is left in the container.
            if (waitsForPowerUps)
                yield return Wait.Until(() => manager.powerUpContainer.listPowerUp.Count == 0);
            yield return Wait.Seconds(0.5f);
        }
        PlayNextScene(0);
    }

    /// <summary>This wave fights on during the next steps.</summary>
    private IEnumerator CreateLastWaveMonster()
    {
        // Still locked when this step ends. LetPlayerPressButtonSkill makes the button
        // interactable for the press.
        SkillButton.myButton.Interactable = false;
        SkillButton.SetTutorTouchActive(false);
        // The last wave is being made, with the skill button locked until the next step.
        Log.Info("Phase chặn: Đang tạo last wave monster, nút skill bị khóa");
        SpawnWave(waveMonsterFinal);
        yield return Wait.Seconds(3.5f);
        Log.Info("Phase chặn kết thúc: Mở lại nút skill và chuyển scene");
        PlayNextScene(0);
    }

    private IEnumerator CreateWaveMagicChestRoutine()
    {
        yield return PlayWave(waveMonsterMagicChest);
        PlayNextScene(0);
    }

    /// <summary>The boss itself ends this step.</summary>
    private IEnumerator CreateWaveBossRoutine()
    {
        SendBossWarningEvent();
        // Mount and pets hold their fire through the whole entrance, until Shoot and
        // SetUpFinishSilent at the end of this routine.
        Mount.StopShooting();
        manager.Pets.ForEach(pet => pet.SetUpSilent());
        yield return AnnounceBoss();
        yield return SummonBoss();

        // AnnounceBoss has faded the music out, so the new track needs the fade back to 1 to be
        // heard.
        AudioManager.PlayMusic(Rng.Pick(Sounds.listBGMFightBoss));
        AudioManager.FadeMusic(2, to: 1);
        yield return Wait.Seconds(0.5f);
        manager.backgroundManager.UnDimBG();
        yield return Wait.Seconds(1.5f);

        // Runs on the boss and isn't waited for, so the mount and pets resume fire at once.
        Boss.StartRoutine(Boss.Tutorial_ControlRoutine());
        Mount.Shoot();
        manager.Pets.ForEach(pet => pet.SetUpFinishSilent());
    }

    private IEnumerator AnnounceBoss()
    {
        AudioManager.FadeMusic(1, to: 0);
        AudioManager.PlaySound(Sounds.bossWarning);
        manager.bossWarning.Show(
            ICharacterController.Element.water,
            Loc.Get(bossNameTerm),
            BossLevelShown,
            IEnemyController.TypeEnemy.Boss07
        );
        yield return Wait.Seconds(0.5f);
        AudioManager.PlaySound(Sounds.bossComing);
        yield return Wait.Seconds(2.5f);
        manager.bossWarning.Hide();
        yield return null;

        // The collect display and the skill button make way for the boss; ShowDialogue_4 shows the
        // button again.
        manager.collectObject.Show(false);
        SkillButton.Show(false);
        manager.lootItemIndicatorController.Show();
        manager.backgroundManager.DimBG();
        yield return Wait.Seconds(2);
    }

    private IEnumerator SummonBoss()
    {
        animationEventSummonBoss.Node.SetActive(true);
        animationEventSummonBoss.ResetState();
        // The boss is spawned partway through the animation, at its activation point, and the
        // animation's node is hidden only when it has played to the end.
        yield return animationEventSummonBoss.WaitUntilActivate();
        SpawnWave(waveBoss);
        // Needs the spawn above, since Boss searches the enemy list.
        // DestroyBossAfterSkillPressedRoutine removes this handler before it kills the boss, and
        // moves on by itself after the explosion.
        Boss.callbackDie += SetEndTutorialStep;
        yield return animationEventSummonBoss.WaitUntilComplete();
        animationEventSummonBoss.Node.SetActive(false);
    }
}
