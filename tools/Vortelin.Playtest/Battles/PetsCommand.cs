namespace Vortelin.Playtest;

/// <summary>Compares the pets by the damage that they do on a firing range, which favours splash, and to bosses.</summary>
internal sealed class PetsCommand : ICommand
{
    public string Usage => "pets [--only NUMBER,NUMBER] [--seconds N] [--shots DIR]";
    public string Summary =>
        "Measures each pet's damage a second at level 1, on a firing range and to bosses, and sums up by rarity.";

    private static readonly string[] Opponents = ["MiniBoss05", "MiniBoss15", "MiniBoss19"];

    /// <summary>Underlings, chests and the like.</summary>
    private const float SecondsPerKillInBossFight = 3;

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        session.StartBattle();
        var only = arguments
            .Text("only")
            ?.Split(',')
            .Select(number => IPetInfo.PetType.Pet_00 + int.Parse(number))
            .ToList();
        var kinds = PetRange.Kinds.Where(info => only?.Contains(info.petType) ?? true);
        foreach (var rarity in kinds.GroupBy(info => info.rarityValue).OrderBy(group => group.Key))
        {
            var results = rarity
                .Select(info =>
                    (Kind: info.petType, Range: Measure(session, info, arguments), Boss: MeasureOnBosses(session, info))
                )
                .OrderBy(pet => pet.Range + pet.Boss)
                .ToList();
            var (_, range, boss) = results[results.Count / 2];
            Console.WriteLine($"{rarity.Key} stars, middle one {(range + boss) / 2:0} (range/bosses):");
            Console.WriteLine(
                "  " + string.Join(", ", results.Select(pet => $"{pet.Kind} {pet.Range:0}/{pet.Boss:0}"))
            );
        }
    }

    private static float Measure(Session session, IPetInfo info, Arguments arguments)
    {
        const float pictureTime = 3.3f;
        var seconds = arguments.Number("seconds", 30);
        session.StartBattle(new() { Pets = [info.petType], Level = 1 });
        var range = PetRange.Open();
        session.Wait(pictureTime);
        range.Damage = 0;
        if (arguments.Text("shots") is { } folder)
            Screenshot.Save(Path.Combine(folder, $"{info.petType}.png"));
        session.Wait(seconds);
        return range.Damage / seconds;
    }

    /// <summary>The mount weaves below each boss in turn, unhurt and without firing.</summary>
    private static float MeasureOnBosses(Session session, IPetInfo info)
    {
        const float secondsPerBoss = 15;
        var battle = session.StartBattle(
            new()
            {
                Pets = [info.petType],
                Level = 1,
                Map = 1,
            }
        );
        battle.StopAllRoutines();
        battle.Mount?.StopShooting();
        battle.Mount?.BecomeImmortal();
        var damage = 0f;
        foreach (var name in Opponents)
        {
            var boss = BossArena.Summon(name, hpLevel: 3000);
            session.WaitUntil(() => boss.canBeDamaged, "the boss");
            var (end, nextKill, nextTap) = (Time.Now + secondsPerBoss, Time.Now, Time.Now);
            while (Time.Now < end)
            {
                boss.hp = boss.maxHp;
                if (battle.Mount is { } mount)
                    mount.Position = new(
                        Math.Clamp(boss.Position.X + MathF.Sin((float)Time.Now * 1.5f), -2.5f, 2.5f),
                        -2.5f + 0.3f * MathF.Sin((float)Time.Now)
                    );
                if (Time.Now >= nextKill)
                {
                    nextKill += SecondsPerKillInBossFight;
                    battle.callbackManager.callbackEnemyDie?.Invoke();
                }
                if (Time.Now >= nextTap)
                {
                    nextTap++;
                    Input.SendPress(Screen.Size / 2);
                    Input.SendRelease(Screen.Size / 2);
                }
                session.Step();
                damage += boss.maxHp - boss.hp;
            }
            boss.hp = 0;
            boss.SetUpDie();
            session.WaitUntil(() => !Pool.IsSpawned(boss), "the boss's end");
        }
        return damage / secondsPerBoss / Opponents.Length;
    }
}
