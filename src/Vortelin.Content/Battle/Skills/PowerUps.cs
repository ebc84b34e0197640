/*
 * Defines the templates of the items that are picked up in battle, and registers them together.
 * Badge makes all of them but the pet: its lambda chooses the controller class, and the name, art
 * and notice follow from that class and its typePowerUp. The pet has a layout of its own and is
 * put together by hand. Other code can use the static fields directly, while Register passes on
 * what All lists, so a new item needs both a field and an entry there.
 */
using static Vortelin.Content.Collectible;
using NoticeType = Vortelin.Game.PowerUp_NotificationController.Type;

namespace Vortelin.Content;

/// <summary>The power-ups. Each is a winged badge, drawn in Items/PowerUps and named in the texts after its type.</summary>
public sealed class PowerUps : IContentModule
{
    /// <summary>
    /// A second notice for the team level-up, with the same NoticeType but its own key. Badge still
    /// gives that item the ordinary one, at Pickup/TeamLevelUp.
    /// </summary>
    private static readonly Template<EffectController> TopLevelNotice = Notice(
        "Pickup/TopLevel",
        NoticeType.TeamLevelUp
    );

    public static readonly Template<PowerUpController> DualGun = Badge(body => new ItemDualGunController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> DoubleScore = Badge(body => new ItemDoubleScoreController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> SpecialSkill = Badge(body => new ItemBrivelSpecialSkillController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> TeamLevelUp = Badge(body => new ItemTeamLevelUp
    {
        myPhysic2DController = body,
        topLevelNotice = TopLevelNotice,
    });
    public static readonly Template<PowerUpController> HpBonus = Badge(body => new ItemHpBonusController
    {
        myPhysic2DController = body,
        hpBonus = 1,
    });
    public static readonly Template<PowerUpController> ThunderBall = Badge(body => new ItemWeaponThunderBallController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> IceBall = Badge(body => new ItemWeaponIceBallController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> IcePierce = Badge(body => new ItemWeaponIcePierceController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> HomingLeaf = Badge(body => new ItemWeaponHomingLeafController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> Thorn = Badge(body => new ItemWeaponThornController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> FireStorm = Badge(body => new ItemWeaponFireStormController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> FireAir = Badge(body => new ItemWeaponFireAirController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> FlyingLeaf = Badge(body => new ItemWeaponFlyingLeafController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> SuperShot = Badge(body => new ItemWeaponSuperShotController
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> SpreadShot = Badge(body => new ItemSpreadShot
    {
        myPhysic2DController = body,
    });
    public static readonly Template<PowerUpController> HomingShot = Badge(body => new ItemHomingShot
    {
        myPhysic2DController = body,
    });

    private static readonly Template<EffectController> PetNotice = Notice("Pickup/Zudirav", "Icons/Glyphs/paw");

    public static readonly Template<ItemPet> Pet = new(
        "ItemPet",
        node =>
        {
            // The bubble is added first, but its order of 3 puts it over the paw's 2, so the paw
            // is seen inside it. Only the paw's renderer is given to the controller.
            var figure = Prize(node, Palette.Sky, out _);
            Picture(figure, "Items/Loot/bubble", order: 3);
            return node.Attach(
                new ItemPet
                {
                    spriteRenderer = Picture(figure, "Icons/Glyphs/paw", order: 2, size: 0.62f),
                    myPhysic2DController = Drifting(node),
                    effectCollectedPrefab = PickUpGlint,
                    notificationController = PetNotice,
                }
            );
        }
    );

    /// <summary>
    /// Each read builds a new list. The element type is the plain Template because the pet's
    /// template has another type argument than the badges.
    /// </summary>
    public static IReadOnlyList<Template> All =>
        [
            DualGun,
            DoubleScore,
            SpecialSkill,
            TeamLevelUp,
            HpBonus,
            ThunderBall,
            IceBall,
            IcePierce,
            HomingLeaf,
            Thorn,
            FireStorm,
            FireAir,
            FlyingLeaf,
            SuperShot,
            SpreadShot,
            HomingShot,
            Pet,
        ];

    /// <summary>
    /// The class name is needed here, since a bare Register would find this method, which takes no
    /// arguments.
    /// </summary>
    public void Register() => Collectible.Register([.. All]);

    /// <summary>The template takes its name from the controller's class.</summary>
    private static Template<PowerUpController> Badge<T>(Func<MyPhysic2DController, T> create)
        where T : PowerUpController
    {
        // Each call of Badge has its own variable, shared by all the items its template builds. It
        // stays empty for now because the notice depends on typePowerUp, which is read from a
        // built item.
        Template<EffectController>? notice = null;
        // T is the class the lambda creates, not PowerUpController. ItemDualGunController gives
        // "ItemDualGun", while ItemTeamLevelUp stays as it is; renaming a class therefore renames
        // its template.
        return new(
            typeof(T).Name.Replace("Controller", ""),
            node =>
            {
                var item = node.Attach(create(Drifting(node)));
                // The enum member's name is part of the picture's path: DoubleScore leads to
                // Items/PowerUps/DoubleScore. Rename the member and the picture together.
                var art = $"Items/PowerUps/{item.typePowerUp}";
                Picture(Prize(node, Palette.Gold, out _), art, order: 2);
                item.effectCollectedPrefab = PickUpGlint;
                // The first item built makes the notice and later ones reuse it. The HP bonus is
                // left without one.
                if (item is not ItemHpBonusController)
                    item.notificationController = notice ??= NoticeOf(item.typePowerUp, art);
                return item;
            }
        );
    }

    /// <summary>
    /// Four kinds have a NoticeType of their own. Any other kind falls through to the last arm and
    /// shows its badge picture, so a new kind gets a notice without a change here.
    /// </summary>
    private static Template<EffectController> NoticeOf(PowerUpController.TypePowerUp kind, string art)
    {
        var key = $"Pickup/{kind}";
        return kind switch
        {
            PowerUpController.TypePowerUp.SuperShot => Notice(key, NoticeType.SuperShotPowerUp),
            PowerUpController.TypePowerUp.DoubleScore => Notice(key, NoticeType.DoubleScorePowerUp),
            PowerUpController.TypePowerUp.BrivelSpecialSkill => Notice(key, NoticeType.SpecialSkillPowerUp),
            PowerUpController.TypePowerUp.TeamLevelUp => Notice(key, NoticeType.TeamLevelUp),
            _ => Notice(key, art),
        };
    }
}
