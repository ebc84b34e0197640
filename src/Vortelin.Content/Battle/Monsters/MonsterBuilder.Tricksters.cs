/*
 * Supplies the controllers of monster kinds that need clips or parts of their own, for the rows of
 * Monsters to call. By then the constructor has made the drawing, the hit area and the guns. A
 * method here creates its controller and ties clips of the rig to the controller's callbacks;
 * Build then fills in the numbers that kinds have in common. Where a method reads Arms[0], the
 * table row must list at least one gun, or the index throws.
 */
namespace Vortelin.Content;

// The path monsters with an act of their own, and those that keep a formation.
internal sealed partial class MonsterBuilder
{
    private const float BlastDamage = 900;

    /// <summary>
    /// The clip that the animator got first, so clips added by the methods here come after it and
    /// don't displace it. With no clip at all this throws.
    /// </summary>
    private Clip IdleClip => Rig.Animator.Clips.First();

    /// <summary>
    /// A repeating gun is built to fire endlessly at its own gap, so it gets a shot speed of 0
    /// here. Any other gets the inverse of Interval: 2.5 seconds make 0.4.
    /// </summary>
    public DelayedGun Weapon() =>
        new()
        {
            gun = Arms[0],
            listRandomSfxShot = Sounds,
            baseStartShotDelay = new(0.8f, Interval),
            shotSpeed = row.guns[0].repeats ? 0 : 1 / Interval,
        };

    public Monster16Controller Puffgrump()
    {
        Rig.Hold("Die", Gesture.Perish);

        // Swells with the drawing.
        hitArea.Node.SetParent(Rig.Node);
        return new()
        {
            finalGun = Arms[0],
            scaledBodyPartOnHit = Rig,
            maxScale = 1.6f,
        };
    }

    public Monster17Controller Jinglebag()
    {
        var monster = new Monster17Controller { itemDropRateWhenHit = 0.35f, sfxMove = "throwItem" };
        IdleClip.Event(0.5f, monster.PlaySfxMove);
        Node.Attach(Emitters.Twinkles(Color.Yellow));
        return monster;
    }

    public Monster20Controller Snapdragon()
    {
        const float windUp = 0.7f;
        const float recovery = 0.5f;
        var monster = new Monster20Controller { sfxAtk = "enemyShotHeavy" };
        // The drop starts at 0.55 seconds, is 1.7 units deep at 0.7, and is undone by 1.2.
        Keyframe<float>[] lunge =
        [
            (windUp - 0.15f, 0),
            (windUp, -1.7f, Ease.InQuad),
            (windUp + recovery, 0, Ease.InOutCubic),
        ];
        // The hit area hangs beside the figure, not under it, so both need the same keyframes;
        // otherwise the drawing would leave its body behind.
        Rig.Act("Attack", Gesture.Lunge, monster.PlaySfxAttack, monster.OnAttackFinished, windUp, recovery)
            .MoveY(figure, lunge)
            .MoveY(hitArea, lunge);

        // It flies on only between its attacks, so a higher grade shortens that time alone.
        const float attack = windUp + recovery;
        // With a row interval of 2.5 and a grade factor of 0.8 this is 1.2 + 1.3 * 0.8 = 2.24
        // seconds, where Interval would give 2.
        return Rounds(Scheduled(monster, monster.Attack), attack + (row.interval - attack) * grade.interval);
    }

    /// <summary>Ends in a blast, which hurts the player if it is in the enemies' colour, and monsters if in any other.</summary>
    public T Explodes<T>(string palette, float radius)
        where T : ExplodingMonster, new()
    {
        var monster = new T { explosionPrefab = Explosions.Blast(palette, radius), explosionDamage = BlastDamage };
        if (palette != Paints.Foe)
        {
            DyingAct(monster, 0.45f);
            return monster;
        }

        // Its blast hurts the mount, so the fuse shows how far that will reach.
        var reach = WeaponParts.Picture(Node, "Effects/Marks/landing", 2 * radius, SortingLayer.Default, spin: 90);
        // Hidden until the death clip shows it from its first moment. A radius of 1.1 makes the
        // mark 2.2 across.
        reach.Node.SetActive(false);
        DyingAct(monster, 0.9f).Visible(reach.Node, 0);
        return monster;
    }

    public Monster43Controller Scattercone()
    {
        var monster = new Monster43Controller { gun = Arms[0] };
        DyingAct(monster, 0.6f);
        return monster;
    }

    public Monster24Controller Mendlotus()
    {
        const float radius = 2;
        var monster = new Monster24Controller
        {
            radiusOfAuraHealing = radius,
            healAmount = 250,
            healEffectPrefab = MonsterEffects.Heal,
            sfxHeal = "createShield",
        };
        // Its size is twice the healing radius, so the two must change together. It doesn't play
        // by itself; the Heal clip starts it at 0.4 seconds.
        var ring = Emitters.Ring(Paints.ColorOf("wood").SetAlpha(0.6f));
        (ring.PlaysOnEnable, ring.StartSize, ring.StartLifetime) = (false, 2 * radius, 0.6f);
        Node.AddChild("Pulse").Attach(ring);
        Rig.Act("Heal", Gesture.Cheer, monster.OnHealAnimationEventCallback).Event(0.4f, ring.Play);
        // Fills the wait before Heal. An Interval of 4 leaves 2.5 seconds of rest; one of 1.5 or
        // less would leave the clip no length.
        Rig.Animator.Add(new Clip("Rest", Interval - 1.5f), then: "Heal");
        IdleClip.Event(0.75f, () => Rig.Animator.SetTrigger("Rest"));
        return monster;
    }

    public Monster26MinionController CoilwormSegment()
    {
        var segment = new Monster26MinionController { finalGun = Arms[0] };
        Rig.Sustain("Explode", Gesture.Perish, segment.OnAnimExplodeFinised, seconds: 0.6f);
        return segment;
    }

    public Monster27Controller Grumblehorn()
    {
        Rig.Sustain("Angry", Gesture.Roar, seconds: 0.2f);
        Rig.Recover("Normal", Gesture.Roar);
        Rig.Animator.Add(new Clip("IdleNormal", 1).Loop());
        // Only the delay between shots follows the grade, through Interval. The limits and the
        // time to calm down are the same for all grades.
        return new()
        {
            angryGun = Arms[0],
            sfxShot = row.sound,
            limitToAngry = 5,
            limitBulletPerShot = 3,
            baseTimeDelayToShot = Interval,
            timeDelayToCalmDown = 2,
        };
    }

    public EventMonster01Controller Partycrasher()
    {
        // Created before the clips, because the Attack act needs its callbacks.
        var monster = new EventMonster01Controller
        {
            angryGun = Arms[0],
            sfxShot = row.sound,
            sfxMove = "bossMove",
            sfxAngry = "bossSummon",
            speedWhenAngry = 6,
        };
        Rig.Sustain("Angry", Gesture.Roar, seconds: 0.2f);
        Rig.Act("Attack", Gesture.ThrowLeft, monster.SetUpShot, monster.SetUpSwitchHand, recovery: 0.25f);
        return monster;
    }

    /// <summary>
    /// The length passed here sets how long the dying act takes: 0.45 or 0.9 seconds for exploding
    /// monsters, 0.6 for Monster43.
    /// </summary>
    private Clip DyingAct(LastActMonster monster, float seconds) =>
        Rig.Sustain("Die", Gesture.Perish, monster.OnAnimationDieFinished, seconds);
}
