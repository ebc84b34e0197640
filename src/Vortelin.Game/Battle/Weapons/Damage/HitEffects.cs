namespace Vortelin.Game;

/// <summary>
/// Shows what a shot's record asks for at a hit: on the target if one is given, else at the point of contact.
/// </summary>
public static class HitEffects
{
    private const float Scatter = 0.1f;
    private const float BlastShakeSeconds = 0.5f;
    private const float BlastShakeStrength = 0.2f;

    internal static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    public static void ShowHit(ITemplate? effect, Node? target, Vector2 posOfHit)
    {
        if (effect is null || PlaceOf(target, posOfHit) is not { } place)
            return;
        var offset = new Vector2(Rng.Cosmetic.Range(-Scatter, Scatter), Rng.Cosmetic.Range(-Scatter, Scatter));
        AudioManager.PlaySound(Sounds.hit);
        Show(effect, place + offset);
    }

    public static void ShowCritical(ITemplate? effect, Node? target, Vector2 posOfHit)
    {
        if (effect is null || PlaceOf(target, posOfHit) is not { } place)
            return;
        AudioManager.PlaySound(Sounds.critical);
        Show(effect, place);
    }

    /// <summary>Sets off a shot's explosion. The shot rolls its critical first, so that the two share it.</summary>
    public static ExplosionController? Explode(ITemplate? explosion, IBulletInfo? shot, Node? target, Vector2 posOfHit)
    {
        if (shot is null)
            return null;
        shot.SetCritical();
        return PlaceOf(target, posOfHit) is { } place
            ? GamePlayManager.instance.explosionManager.CreateExplosion(explosion, place, shot)
            : null;
    }

    internal static EffectController? Show(ITemplate? effect, Vector2 place) =>
        GamePlayManager.instance.effectManager.CreateEffect(effect, place, getBehaviour: true);

    /// <summary>The jolt of a skill's blast.</summary>
    internal static void ShakeWorld(string? sound = null)
    {
        if (sound != null)
            AudioManager.PlaySound(sound);
        GamePlayManager.instance.shakeController.SetUpShakeWorldPoint(BlastShakeSeconds, BlastShakeStrength);
    }

    private static Vector2? PlaceOf(Node? target, Vector2 posOfHit)
    {
        if (target != null)
            return target.Position;
        return Constant.V2Equal(posOfHit, Constant.posOfHitNull) ? null : posOfHit;
    }
}
