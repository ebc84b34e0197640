namespace Vortelin.Game;

/// <summary>Takes visual effects from the pools. A missing template shows nothing.</summary>
public sealed class EffectManager : Component
{
    /// <summary>Answers with the effect's controller only when <paramref name="getBehaviour"/> asks for it.</summary>
    public EffectController? CreateEffect(
        ITemplate? template,
        Vector2 pos,
        bool getBehaviour = false,
        Node? parent = null
    )
    {
        if (template is null)
            return null;
        var effect = Pools.Effects.SpawnNode(template, pos, parent);
        return getBehaviour ? effect.Get<EffectController>() : null;
    }

    public EffectController? CreateEffectPoolOfEnemy(ITemplate? template, Vector2 pos) =>
        template is null ? null : Pools.EffectsOfEnemy.SpawnNode(template, pos).Get<EffectController>();
}
