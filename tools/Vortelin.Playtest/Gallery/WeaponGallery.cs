/*
 * Stages pictures of weapons, enemy bullets and effects, each in a battle whose own routines are
 * stopped and where five dummies are placed as targets. Each picture goes through OnRange, which
 * readies the battle and only then calls the picture's own action with the mount. The actions can
 * therefore count on the mount and the dummies being there, and ShowEffects does so when it
 * indexes the first five enemies.
 */
namespace Vortelin.Playtest;

/// <summary>
/// The mount's weapons and a few of the other kinds at work on dummies, the enemies' bullets, and the effects.
/// </summary>
internal sealed class WeaponGallery : IGallerySection
{
    private static readonly (string Name, Action<IMountController> Take)[] PickUps =
    [
        ("fire-air", mount => mount.GetItemWeaponFireAir()),
        ("fire-storm", mount => mount.GetItemWeaponFireStorm()),
        ("flying-leaf", mount => mount.GetItemWeaponFlyingLeaf()),
        ("homing-leaf", mount => mount.GetItemWeaponHomingLeaf()),
        ("ice-ball", mount => mount.GetItemWeaponIceBall()),
        ("ice-pierce", mount => mount.GetItemWeaponIcePierce()),
        ("school-fish", mount => mount.GetItemWeaponSchoolFish()),
        ("tanuki", mount => mount.GetItemWeaponTanuki()),
        ("thorn", mount => mount.GetItemWeaponThorn()),
        ("thunder-ball", mount => mount.GetItemWeaponThunderBall()),
        ("spread-shot", mount => mount.GetItemWeapon(IWeaponXController.Type.SpreadShot)),
        ("homing-shot", mount => mount.GetItemWeapon(IWeaponXController.Type.HomingShot)),
    ];

    /// <summary>
    /// Each name is both a key into Armoury.Samples and the end of the picture's name. The lookup
    /// happens when the picture is staged, not when the list is built.
    /// </summary>
    private static readonly string[] Samples =
    [
        "chain",
        "laser",
        "spray",
        "dark-hole",
        "gas",
        "zone",
        "electrified",
        "fire-rally",
        "frozen-orb",
        "sowing",
    ];

    /// <summary>
    /// False keeps these pictures out of the buttons command, which crawls playable sections only.
    /// </summary>
    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            .. PickUps.Select(pickUp => OnRange(pickUp.Name, pickUp.Take)),
            .. Samples.Select(name => OnRange(name, mount => ShowSample(mount, name))),
            OnRange("enemy-bullets", _ => ShowEnemyBullets()),
            OnRange("effects", _ => ShowEffects()) with
            {
                SettleTime = 0.12f,
            },
        ];

    private static GalleryPicture OnRange(string name, Action<IMountController> show) =>
        new(
            $"weapon-{name}",
            session =>
            {
                var battle = session.StartBattle();
                // Has to come before the dummies are placed and the weapon is shown, so that the
                // battle's own course does not mix with the staged scene.
                battle.StopAllRoutines();
                session.Wait(2);
                // One dummy on the centre line and two mirrored pairs, wider apart as y grows.
                // ShowEffects needs all five.
                foreach (var (x, y) in new[] { (0f, 1.6f), (-1.1f, 2.1f), (1.1f, 2.1f), (-2f, 3.2f), (2f, 3.2f) })
                    Dummy.Place(x, y);
                // Without a mount the picture ends in a failure that says so, rather than in a
                // null passed on to the action.
                show(battle.Mount ?? throw session.Failure("No mount is flying."));
            }
        )
        {
            SettleTime = 1.25f,
        };

    private static void ShowSample(IMountController mount, string name)
    {
        mount.gunController.SetUpStopShot();
        Armoury.Stand(Armoury.Samples[name], mount.Position + new Vector2(0, 0.5f)).SetUpShot();
    }

    private static void ShowEnemyBullets()
    {
        string[] shapes = ["needle", "star", "orb", "crescent", "missile"];
        foreach (var (index, shape) in shapes.Index())
        {
            var fan = new GunSpreadController { numerOfBulletPerWave = 3, dDegree = 25 };
            // Indexes 0 to 4 give x from -2 to 2, one column for each shape. A sixth shape would
            // land at 3, outside the centred row.
            var place = new Vector2(index - 2, 2);
            Armoury
                .Stand(host => Guns.Foe(host, fan, Bullets.Plain(Shot.Foe(shape)), interval: 0.7f), place)
                .SetUpShot();
        }
    }

    private static void ShowEffects()
    {
        Template[] effects =
        [
            Effects.Hit("fire"),
            Effects.Hit("water"),
            Effects.Critical("wood"),
            Effects.MonsterDieSmall,
            Effects.Burst("water", 1.4f),
            Effects.Burst(Paints.Foe, 1.4f),
        ];
        // Fills rows of three: the remainder picks the column at x -1.8, 0 or 1.8, and the integer
        // division picks the row. Index 4 gives column 1 and row 1, so x 0 and y -1.1.
        foreach (var (index, effect) in effects.Index())
            GamePlayManager.instance.effectManager.CreateEffect(
                effect,
                new Vector2(index % 3 * 1.8f - 1.8f, 0.4f - index / 3 * 1.5f)
            );

        var dummies = GamePlayManager.instance.enemyContainer.listEnemies;
        dummies[0].CreateEffectArmored();
        dummies[1].SetUpFreeze(3);
        dummies[2].CreateEffectAntiCold();
        dummies[3].CreateEffectDecreaseElemental();
        dummies[4].CreateEffectAntiPoison();
    }
}
