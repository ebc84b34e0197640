namespace Vortelin.Game;

/// <summary>An extra gun that a piece of equipment gives for the whole battle.</summary>
public abstract class EquipmentWeaponController : BoundWeaponController<GunParticleController>
{
    private const float PlaybackSpeed = 1.2f;

    public void InitFirst(IMountController host, float percentDamageFromHost)
    {
        if (TryBind(host))
            this.percentDamageFromHost = percentDamageFromHost;
    }

    protected override void OnInstalled()
    {
        foreach (var emitter in gun.guns)
            emitter.gunDetail.SimulationSpeed = PlaybackSpeed;
    }
}

/// <summary>The dancing sabres.</summary>
public sealed class WeaponX00Controller : EquipmentWeaponController;

/// <summary>The magical bolts.</summary>
public sealed class WeaponX01Controller : EquipmentWeaponController;

/// <summary>The piercing sword.</summary>
public sealed class WeaponX02Controller : EquipmentWeaponController;
