/*
 * Attaches effects to the enemy's body, with one dictionary entry per template. The public methods
 * pick a template, by the enemy's own element where that matters, and end in ShowAura, which
 * either restarts the aura already recorded or has CreateAura make one. A new aura follows the
 * enemy's node and stays subscribed to callbackDie until its own callback, Forget, unhooks it and
 * clears its entry.
 */
namespace Vortelin.Game;

// The signs that tell the player why a shot did less or more than usual.
public abstract partial class IEnemyController
{
    public const float ratioSizeEffFreezeDependOnBodySize = 1.8f;
    public const float ratioSizeEffHealDependOnBodySize = 1.6f;
    private const float ratioSizeEffArmoredDependOnBodySize = 1.8f;
    private const float BadgeSize = 0.7f;

    private static readonly Vector2 ratioPosEffBoostElement = new(0.45f, 0.45f);
    private static readonly Vector2 ratioPosEffAntiColdAndPoisonElement = new(-0.45f, 0.45f);

    /// <summary>The auras that are showing, by their templates.</summary>
    private readonly Dictionary<Template, EffectAuraController> auras = [];

    protected static PoolManagerForGamePlay SharedEffects => Battle.poolManager;

    public virtual void CreateEffectArmored() =>
        ShowAura(SharedEffects.effectArmoredDefault, ratioSizeEffArmoredDependOnBodySize, Vector2.Zero);

    public virtual void CreateEffectAntiPoison() => ShowResistance(SharedEffects.effectResistancePoisonDefault);

    public virtual void CreateEffectAntiCold() => ShowResistance(SharedEffects.effectResistanceColdDefault);

    /// <summary>Shows that the enemy's element has the better of a shot's.</summary>
    public void CreateEffectIncreaseElemental() =>
        ShowElement(
            element switch
            {
                Element.fire => SharedEffects.effectInscreaseElementalFireDefault,
                Element.wood => SharedEffects.effectInscreaseElementalWoodDefault,
                _ => SharedEffects.effectInscreaseElementalWaterDefault,
            }
        );

    /// <summary>Shows that a shot's element has the better of the enemy's.</summary>
    public void CreateEffectDecreaseElemental() =>
        ShowElement(
            element switch
            {
                Element.fire => SharedEffects.effectDescreaseElementalFireDefault,
                Element.wood => SharedEffects.effectDescreaseElementalWoodDefault,
                _ => SharedEffects.effectDescreaseElementalWaterDefault,
            }
        );

    private void ShowResistance(Template template) =>
        ShowAura(template, BadgeSize, ratioPosEffAntiColdAndPoisonElement);

    private void ShowElement(Template template) => ShowAura(template, BadgeSize, ratioPosEffBoostElement);

    /// <summary>Size and place are shares of the body's size.</summary>
    private void ShowAura(Template template, float size, Vector2 place)
    {
        // A repeated sign restarts the count of the aura already showing, so rapid hits don't
        // stack copies of it.
        if (auras.TryGetValue(template, out var showing))
            showing.ResetCountTime();
        else
            CreateAura(template, size * sizeEffectDependOnBodySize, place * sizeEffectDependOnBodySize);
    }

    private void CreateAura(Template template, Vector2 size, Vector2 offset)
    {
        // Size and offset arrive already scaled: for a body size of 2, a badge is 0.7 * 2 = 1.4
        // large and sits 0.45 * 2 = 0.9 up and to the side of the body's centre.
        offset += bodyCharInfo.centerPos;
        // Without an aura nothing is recorded, so the next call tries again.
        if (Battle.effectManager.CreateEffect(template, Position + offset, true) is not EffectAuraController aura)
            return;
        auras[template] = aura;
        aura.Install(size, Forget);
        aura.SetFollow(Node, offset);
        callbackDie += aura.ForcedToDisappear;

        // The entry goes only if it still holds this aura. After ForgetAuras a newer aura may
        // stand under the same template, and a late callback from the old one must not remove it.
        void Forget()
        {
            callbackDie -= aura.ForcedToDisappear;
            if (auras.GetValueOrDefault(template) == aura)
                auras.Remove(template);
        }
    }

    private void ForgetAuras()
    {
        // Drops the entries without ending the auras themselves.
        auras.Clear();
        effectFreeze = null;
    }
}
