namespace Vortelin.Playtest;

/// <summary>Measures the damage that a team does to real waves and bosses, in hit points a second.</summary>
internal sealed class DamageMeter(Session session, BattlePlan plan)
{
    private static readonly string[] Bosses = ["MiniBoss05", "MiniBoss15", "MiniBoss19", "Boss01", "Boss03", "Boss08"];

    /// <summary>Their enemies are too many and too tough for the teams that are compared, so none is held back.</summary>
    private static readonly int[] Maps = [23, 31, 38, 46];

    private const float SecondsPerBoss = 15;
    private const float SecondsPerMap = 45;

    /// <summary>What the rest of a team would kill, for the pets that wait for it.</summary>
    private const float SecondsPerKill = 1;

    /// <summary>Underlings, chests and the like.</summary>
    private const float SecondsPerKillInBossFight = 3;

    private double nextKill;
    private double nextTap;

    /// <summary>The mount doesn't fire, so that only its pets count.</summary>
    public bool SilencesMount { get; init; }

    /// <summary>What the enemies of the story's waves lose. Damage beyond their last hit point doesn't count.</summary>
    public float OnWaves()
    {
        var damage = 0f;
        foreach (var map in Maps)
        {
            MeetTheSameEnemies(map);
            var battle = session.StartBattle(plan with { Map = map });
            Dictionary<IEnemyController, float> standing = [];
            var end = Time.Now + SecondsPerMap;
            var bot = new Bot { UsesSkill = false };
            (nextKill, nextTap) = (Time.Now, Time.Now);
            session.Fight(
                () =>
                {
                    Ready(battle);
                    Prompt(battle, SecondsPerKill);
                    damage += Losses(battle, standing);
                    return Time.Now > end;
                },
                isInvulnerable: true,
                bot
            );
        }
        return damage / SecondsPerMap / Maps.Length;
    }

    /// <summary>The mount weaves below each boss in turn, unhurt. No boss falls.</summary>
    public float OnBosses()
    {
        var battle = session.StartBattle(plan with { Map = 1 });
        battle.StopAllRoutines();
        var damage = 0f;
        foreach (var name in Bosses)
        {
            MeetTheSameEnemies(Array.IndexOf(Bosses, name));
            var boss = BossArena.Summon(name, hpLevel: 3000);
            session.WaitUntil(() => boss.canBeDamaged, "the boss");
            var end = Time.Now + SecondsPerBoss;
            (nextKill, nextTap) = (Time.Now, Time.Now);
            while (Time.Now < end)
            {
                boss.hp = boss.maxHp;
                Ready(battle);
                if (battle.Mount is { } mount)
                    mount.Position = new(
                        Math.Clamp(boss.Position.X + MathF.Sin((float)Time.Now * 1.5f), -2.5f, 2.5f),
                        -2.5f + 0.3f * MathF.Sin((float)Time.Now)
                    );
                Prompt(battle, SecondsPerKillInBossFight);
                session.Step();
                damage += boss.maxHp - boss.hp;
            }
            boss.hp = 0;
            boss.SetUpDie();
            session.WaitUntil(() => !Pool.IsSpawned(boss), "the boss's end");
        }
        return damage / SecondsPerBoss / Bosses.Length;
    }

    /// <summary>What one team did before changes nothing for the next.</summary>
    private void MeetTheSameEnemies(int battle) => Rng.Seed(100 * session.Host.Seed + battle);

    private void Ready(GamePlayManager battle)
    {
        if (battle.Mount is not { } mount)
            return;
        mount.immortal = true;
        if (!SilencesMount)
            return;

        // Said anew in every frame, since its skills begin to fire at different times.
        mount.isSilent = false;
        mount.SetUpSilent();
    }

    /// <summary>Some pets fight only when an enemy falls or the finger taps.</summary>
    private void Prompt(GamePlayManager battle, float secondsPerKill)
    {
        if (!SilencesMount)
            return;
        if (Time.Now >= nextKill)
        {
            nextKill += secondsPerKill;
            battle.callbackManager.callbackEnemyDie?.Invoke();
        }
        if (Time.Now >= nextTap)
        {
            nextTap++;
            Bot.LetGo();
            Input.SendPress(Screen.Size / 2);
            Input.SendRelease(Screen.Size / 2);
        }
    }

    private static float Losses(GamePlayManager battle, Dictionary<IEnemyController, float> standing)
    {
        var losses = 0f;
        var present = battle.enemyContainer.listEnemies;
        foreach (var (enemy, hp) in standing.ToArray())
        {
            var isPresent = present.Contains(enemy);
            if (enemy != null && enemy.hp < hp && (isPresent || enemy.hp <= 0))
                losses += hp - Math.Max(0, enemy.hp);
            if (!isPresent)
                standing.Remove(enemy!);
        }
        foreach (var enemy in present.Where(enemy => enemy != null))
            standing[enemy] = Math.Max(0, enemy.hp);
        return losses;
    }
}
