namespace Vortelin.Game;

/// <summary>Shows a pooled effect on a screen outside the battle.</summary>
public static class ParticleSystemManager
{
    /// <summary>
    /// An effect without a controller of its own is taken back after the duration, if that is above 0.
    /// </summary>
    public static EffectController? CreateEffect(ITemplate? template, Vector2 position, Node? parent, float duration)
    {
        if (template is null)
            return null;
        var effect = Pools.Effects.SpawnNode(template, position, parent);
        var controller = effect.Get<EffectController>();
        if (controller == null && duration > 0)
            Pools.Effects.Despawn(effect, duration);
        return controller;
    }
}
