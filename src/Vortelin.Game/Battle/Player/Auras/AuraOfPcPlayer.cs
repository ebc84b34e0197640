/*
 * Makes a mount's auras from shared templates and switches them on and off. CreateUnder has to run
 * first, while the GamePlayManager instance exists; it fills the fields and leaves every aura off.
 * Attack auras then go through ShowAttackAura and HideAttackAura, which keep track of the current
 * one, while ResetAura cuts everything short.
 */
namespace Vortelin.Game;

/// <summary>An aura's template, and where it sits on the mount.</summary>
public sealed record AuraInfo(ITemplate<AuraController>? auraPrefab = null, Vector2 positionLocal = default);

/// <summary>The auras of one mount. Every mount of a battle makes them from the templates of the <see cref="PlayerManager"/>.</summary>
public sealed class AuraOfPcPlayer
{
    public AuraController? shotSlowlyAuraController;
    public AuraParticleController? doubleScoreAuraController;
    public AuraAttackPowerUpController? atkPowerUpAuraYellowController;
    public AuraAttackPowerUpController? atkPowerUpAuraPurpleController;
    public AuraAttackPowerUpController? atkPowerUpAuraBlueController;
    public AuraAttackPowerUpController? atkPowerUpAuraGreenController;
    public AuraAttackPowerUpController? currentAtkPowerUpAuraController;

    /// <summary>
    /// Holds just the auras that were really made, so ResetAura needs no null checks. An aura made
    /// without Create would be missed there.
    /// </summary>
    private readonly List<AuraController> all = [];

    public void CreateUnder(Node mount)
    {
        var team = GamePlayManager.instance.playerManager;
        shotSlowlyAuraController = Create<AuraController>(team.auraShotSlowly, mount);
        doubleScoreAuraController = Create<AuraParticleController>(team.auraDoubleScore, mount);
        atkPowerUpAuraYellowController = Create<AuraAttackPowerUpController>(team.auraAtkPowerUp_Yellow, mount);
        atkPowerUpAuraPurpleController = Create<AuraAttackPowerUpController>(team.auraAtkPowerUp_Purple, mount);
        atkPowerUpAuraBlueController = Create<AuraAttackPowerUpController>(team.auraAtkPowerUp_Blue, mount);
        atkPowerUpAuraGreenController = Create<AuraAttackPowerUpController>(team.auraAtkPowerUp_Green, mount);
        ResetAura();
    }

    /// <summary>
    /// Remembers one aura and leaves an earlier one showing, so call HideAttackAura before changing
    /// to another. Null only clears the memory.
    /// </summary>
    public void ShowAttackAura(AuraAttackPowerUpController? aura)
    {
        currentAtkPowerUpAuraController = aura;
        aura?.SetVisible();
    }

    public void HideAttackAura()
    {
        // The aura plays its clip and is switched off when that ends, so it can be forgotten right
        // away.
        currentAtkPowerUpAuraController?.Hide();
        currentAtkPowerUpAuraController = null;
    }

    /// <summary>Switches every aura off at once.</summary>
    public void ResetAura()
    {
        foreach (var aura in all)
            aura.SetDisable();
        currentAtkPowerUpAuraController = null;
    }

    private T? Create<T>(AuraInfo info, Node mount)
        where T : AuraController
    {
        // A kind without a template leaves its field null, which users of the field must allow
        // for.
        if (info.auraPrefab?.Create(mount) is not T aura)
            return null;

        aura.Node.LocalPosition = info.positionLocal;
        all.Add(aura);
        return aura;
    }
}
