using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>What every bullet is built from, for the kinds that link to these or change them.</summary>
public readonly record struct BulletParts(Node Node, SpriteRenderer Picture, CircleCollider HitArea);

/// <summary>Templates of bullets. Asking twice for the same one gives the same template.</summary>
public static partial class Bullets
{
    // Shares of a shot's size. An enemy's bullet hits with its core only, so that a graze is a miss.
    internal const float FoeRadius = 0.22f;
    private const float FriendRadius = 0.38f;
    private const float BodyShare = 0.65f;
    private const float ShiningShare = 1.25f;
    private const float HaloShare = 2.3f;

    /// <summary>The enemies' ordinary round bullet.</summary>
    public static Template<BulletController> FoeOrb => Plain(Shot.Foe());

    /// <summary>A bullet that flies straight, or chases a target when its gun says so.</summary>
    public static Template<BulletController> Plain(Shot shot) => Kind("Plain", shot, null, _ => new BulletController());

    /// <summary>
    /// A bullet of any class. If <paramref name="make"/> captures anything, keep the result in a static field.
    /// </summary>
    public static Template<T> Of<T>(Shot shot, Func<BulletParts, T> make)
        where T : BulletController => Kind(typeof(T).Name, shot, make, make);

    /// <summary>Adds a target finder that looks for the other side.</summary>
    internal static FindTargetController Finder(Node node, bool isFoe) =>
        node.Attach(
            new FindTargetController
            {
                targetType = isFoe ? FindTargetController.TargetType.player : FindTargetController.TargetType.enemy,
            }
        );

    private static Template<T> Kind<T>(string kind, Shot shot, object? settings, Func<BulletParts, T> make)
        where T : BulletController =>
        SharedTemplates.Of(
            $"{kind} {shot.Shape}",
            (shot, settings),
            node =>
            {
                var layer = shot.IsFoe ? SortingLayer.BulletOfEnemy : SortingLayer.BulletOfPlayer;
                var drawnSize = shot.Shines ? shot.Size * ShiningShare : shot.Size;
                var picture = Picture(node, shot.SpritePath, drawnSize, layer, shot.Spin);
                if (shot.Shines)
                    AddHalo(picture, shot);
                var area = HitArea(node, shot.Size * (shot.IsFoe ? FoeRadius : FriendRadius), shot.IsFoe);
                if (shot.HasTrail)
                    AddTrail(node, shot, layer);
                var bullet = make(new BulletParts(node, picture, area));
                Fit(bullet, shot, area);
                bullet.findTargetController = Finder(node, shot.IsFoe);
                area.Node.Attach(new BulletLink { mainController = bullet });
                return node.Attach(bullet);
            }
        );

    /// <summary>Fills in what the kind has not set for itself.</summary>
    private static void Fit(BulletController bullet, Shot shot, Collider area)
    {
        bullet.bodyInfo = new BodyCharInfo { sizeOnCamera = new(shot.Size), bodySize = new(shot.Size * BodyShare) };
        bullet.isBulletOfEnemy = shot.IsFoe;
        bullet.autoDestroyWhenOutOfCamera = true;
        bullet.timeFollowTarget = shot.ChaseSeconds;
        bullet.autoReTargeting = !shot.IsFoe;
        bullet.explosionBonus ??= shot.Explosion;
        if (bullet.rotSpeed == 0)
            bullet.rotSpeed = shot.Turn;
        if (!shot.IsFoe)
        {
            bullet.effectHit ??= Effects.Hit(shot.Palette);
            bullet.effectCritical ??= Effects.Critical(shot.Palette);
        }

        var record = bullet.bulletInfo;
        record.mainCollider = area;
        record.canPenetrated |= shot.Pierces;
        record.canExplode |= shot.Explosion != null;
        record.valueDetail.element = Paints.ElementOf(shot.Palette);
    }

    private static void AddHalo(SpriteRenderer picture, Shot shot)
    {
        var halo = Picture(picture.Node, "Effects/Particles/glow", shot.Size * HaloShare, picture.SortingLayer);
        (halo.Color, halo.SortingOrder) = (Paints.ColorOf(shot.Palette).SetAlpha(0.85f), -1);
    }

    private static void AddTrail(Node node, Shot shot, SortingLayer layer)
    {
        var color = Paints.ColorOf(shot.Palette);
        node.Attach(
            new TrailRenderer
            {
                SortingLayer = layer,
                SortingOrder = -1,
                Lifetime = 0.16f,
                StartWidth = shot.Size * 0.45f,
                StartColor = color.SetAlpha(0.8f),
                EndColor = color.SetAlpha(0),
            }
        );
    }
}
