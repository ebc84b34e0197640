/*
 * Declares the short particle effects for hits, deaths, level-ups, arrivals and stopped shots.
 * Each is an Effects.Timed template with the same duration and its own set of emitters. The
 * templates are static, so prefab fields in Mounts, Guards and elsewhere share them.
 */
namespace Vortelin.Content;

/// <summary>The effects of a mount's own ups and downs.</summary>
public static class MountEffects
{
    private const float Seconds = 0.85f;

    /// <summary>
    /// Static fields initialise from top to bottom. Keep this above the templates, or a function
    /// run during initialisation would read a default colour.
    /// </summary>
    private static readonly Color Hurt = Color.Hex("#ff5a5a");

    /// <summary>
    /// The emitters come from a function, so each call yields a new set that no other effect holds.
    /// </summary>
    public static readonly Template<EffectController> Hit = Effects.Timed(
        "MountHit",
        Seconds,
        1.3f,
        () => [Emitters.Flash(Hurt), Emitters.Ring(Color.White), Emitters.Sparks(Hurt, 12)]
    );

    public static readonly Template<EffectController> Death = Effects.Timed(
        "MountDeath",
        Seconds,
        2.4f,
        () =>
            [
                Emitters.Puffs(Palette.Soft, 12),
                Emitters.Flash(Color.White),
                Emitters.Ring(Hurt),
                Emitters.Debris(Color.White, "leaf", 14),
                Emitters.Sparks(Palette.Gold, 16),
            ]
    );

    public static readonly Template<EffectController> LevelUp = Effects.Timed(
        "MountLevelUp",
        Seconds,
        1.7f,
        () => [Emitters.Flash(Palette.Gold), Emitters.Ring(Palette.Gold), Emitters.Debris(Palette.Gold, "sparkle", 14)]
    );

    /// <summary>A pet, minion or decoy comes or goes.</summary>
    public static readonly Template<EffectController> Puff = Effects.Timed(
        "FriendPuff",
        Seconds,
        1,
        () => [Emitters.Puffs(Color.White), Emitters.Ring(Palette.Sky)]
    );

    /// <summary>A shot is stopped by a shield or a decoy.</summary>
    public static readonly Template<EffectController> Blocked = Effects.Timed(
        "ShotBlocked",
        Seconds,
        0.7f,
        () => [Emitters.Ring(Color.White), Emitters.Sparks(Palette.Soft, 8)]
    );
}
