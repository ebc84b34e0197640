namespace Vortelin.Game;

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

    public void ShowAttackAura(AuraAttackPowerUpController? aura)
    {
        currentAtkPowerUpAuraController = aura;
        aura?.SetVisible();
    }

    public void HideAttackAura()
    {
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

    private T? Create<T>(ITemplate<AuraController>? template, Node mount)
        where T : AuraController
    {
        if (template?.Create(mount) is not T aura)
            return null;

        all.Add(aura);
        return aura;
    }
}
