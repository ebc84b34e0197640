namespace Vortelin.Content;

// The path monsters with an act of their own, and those that keep a formation.
internal sealed partial class MonsterBuilder
{
    private const float BlastDamage = 900;

    private IMonsterController? CreateTrickster() =>
        row.id switch
        {
            "Monster09" => new Monster09Controller
            {
                splineMove = Mover(),
                trailPrefab = MonsterEffects.SporeTrail,
                trailPlaceHolder = node,
            },
            "Monster29" => new Monster29Controller
            {
                splineMove = Mover(),
                trailPrefab = MonsterEffects.SilencingDust,
                trailPlaceHolder = node.AddChild("Dust", new(0, -1.1f)),
            },
            "Monster30" => new Monster30Controller { splineMove = Mover(), fogPrefab = MonsterEffects.Fog },
            "Monster16" => Puffer(),
            "Monster17" => Purse(),
            "Monster20" => Snapper(),
            "Monster21" => new Monster21Controller
            {
                splineMove = Mover(),
                bombPrefab = Monsters.Of<Monster21BombController>("Monster21Bomb"),
            },
            "Monster22" => Exploding(new Monster22Controller { splineMove = Mover() }, "amber", radius: 1.5f),
            "Monster54" => Exploding(new Monster54Controller { splineMove = Mover() }, Paints.Foe, radius: 1.1f),
            "Monster43" => WithLastAct(new Monster43Controller { splineMove = Mover(), gun = guns[0] }),
            "Monster24" => Healer(),
            "Monster26" => Leaning(new Monster26Controller { splineMove = Mover() }),
            "Monster26Minion" => Segment(),
            "Monster27" => Grump(),
            "EventMonster01" => Rampager(),
            "MonsterCS02" => new MonsterCS02Controller { splineMove = Mover(), weapon = Weapon() },
            "MonsterCS03" => new MonsterCS03Controller
            {
                splineMove = Mover(),
                weapon = Weapon(),
                findTarget = Finder(),
                jumpSpeed = 4,
            },
            "MonsterCS03b" => new MonsterCS03Controller2
            {
                splineMove = Mover(),
                weapon = Weapon(),
                findTarget = Finder(),
                jumpSpeed = 4.5f,
                baseStartAttackDelay = new(2, 4),
                attackSpeed = 1 / 8f,
            },
            "MonsterCS05" => new MonsterCS05Controller { splineMove = Mover(), weapon = Weapon() },
            "MonsterCS06" => new MonsterCS06Controller
            {
                splineMove = Mover(),
                weapon = Weapon(),
                findTarget = Finder(),
            },
            _ => null,
        };

    private DelayedGun Weapon() =>
        new()
        {
            gun = guns[0],
            listRandomSfxShot = Sounds,
            baseStartShotDelay = new(0.8f, Interval),
            shotSpeed = row.guns[0].repeats ? 0 : 1 / Interval,
        };

    private Monster16Controller Puffer()
    {
        rig.Hold("Die", Gesture.Perish);

        // Swells with the drawing.
        hitArea.Node.SetParent(rig.Node);
        return new()
        {
            splineMove = Mover(),
            finalGun = guns[0],
            scaledBodyPartOnHit = rig,
            maxScale = 1.6f,
        };
    }

    private Monster17Controller Purse()
    {
        var monster = new Monster17Controller
        {
            splineMove = Mover(),
            itemDropRateWhenHit = 0.35f,
            sfxMove = "throwItem",
        };
        IdleClip.Event(0.5f, monster.PlaySfxMove);
        node.Attach(Emitters.Twinkles(Color.Yellow));
        return monster;
    }

    private Clip IdleClip => rig.Animator.Clips.First();

    private Monster20Controller Snapper()
    {
        const float windUp = 0.7f;
        const float recovery = 0.5f;
        var monster = new Monster20Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            sfxAtk = "enemyShotHeavy",
        };
        Keyframe<float>[] lunge =
        [
            (windUp - 0.15f, 0),
            (windUp, -1.7f, Ease.InQuad),
            (windUp + recovery, 0, Ease.InOutCubic),
        ];
        rig.Act("Attack", Gesture.Lunge, monster.PlaySfxAttack, monster.OnAttackFinished, windUp, recovery)
            .MoveY(figure, lunge)
            .MoveY(hitArea, lunge);

        // It flies on only between its attacks, so a higher grade shortens that time alone.
        const float attack = windUp + recovery;
        return Rounds(Scheduled(monster, monster.Attack), attack + (row.interval - attack) * grade.interval);
    }

    /// <summary>A blast in the enemies' colour hurts the player, and any other hurts monsters.</summary>
    private LastActMonster Exploding(ExplodingMonster monster, string palette, float radius)
    {
        (monster.explosionPrefab, monster.explosionDamage) = (Explosions.Blast(palette, radius), BlastDamage);
        if (palette != Paints.Foe)
            return WithLastAct(monster, 0.45f);

        // Its blast hurts the mount, so the fuse shows how far that will reach.
        var reach = WeaponParts.Picture(node, "Effects/Marks/landing", 2 * radius, SortingLayer.Default, spin: 90);
        reach.Node.SetActive(false);
        DyingAct(monster, 0.9f).Visible(reach.Node, 0);
        return monster;
    }

    private LastActMonster WithLastAct(LastActMonster monster, float seconds = 0.6f)
    {
        DyingAct(monster, seconds);
        return monster;
    }

    private Clip DyingAct(LastActMonster monster, float seconds) =>
        rig.Sustain("Die", Gesture.Perish, monster.OnAnimationDieFinished, seconds);

    private Monster24Controller Healer()
    {
        const float radius = 2;
        var monster = new Monster24Controller
        {
            splineMove = Mover(),
            radiusOfAuraHealing = radius,
            healAmount = 250,
            healEffectPrefab = MonsterEffects.Heal,
            sfxHeal = "createShield",
        };
        var ring = Emitters.Ring(Paints.ColorOf("wood").SetAlpha(0.6f));
        (ring.PlaysOnEnable, ring.StartSize, ring.StartLifetime) = (false, 2 * radius, 0.6f);
        node.AddChild("Pulse").Attach(ring);
        rig.Act("Heal", Gesture.Cheer, monster.OnHealAnimationEventCallback).Event(0.4f, ring.Play);
        rig.Animator.Add(new Clip("Rest", Interval - 1.5f), then: "Heal");
        IdleClip.Event(0.75f, () => rig.Animator.SetTrigger("Rest"));
        return monster;
    }

    private Monster26MinionController Segment()
    {
        var segment = new Monster26MinionController { splineMove = Mover(), finalGun = guns[0] };
        rig.Sustain("Explode", Gesture.Perish, segment.OnAnimExplodeFinised, seconds: 0.6f);
        return segment;
    }

    private Monster27Controller Grump()
    {
        rig.Sustain("Angry", Gesture.Roar, seconds: 0.2f);
        rig.Recover("Normal", Gesture.Roar);
        rig.Animator.Add(new Clip("IdleNormal", 1).Loop());
        return new()
        {
            splineMove = Mover(),
            angryGun = guns[0],
            sfxShot = row.sound,
            limitToAngry = 5,
            limitBulletPerShot = 3,
            baseTimeDelayToShot = Interval,
            timeDelayToCalmDown = 2,
        };
    }

    private EventMonster01Controller Rampager()
    {
        var monster = new EventMonster01Controller
        {
            splineMove = Mover(),
            angryGun = guns[0],
            sfxShot = row.sound,
            sfxMove = "bossMove",
            sfxAngry = "bossSummon",
            speedWhenAngry = 6,
        };
        rig.Sustain("Angry", Gesture.Roar, seconds: 0.2f);
        rig.Act("Attack", Gesture.ThrowLeft, monster.SetUpShot, monster.SetUpSwitchHand, recovery: 0.25f);
        return monster;
    }
}
